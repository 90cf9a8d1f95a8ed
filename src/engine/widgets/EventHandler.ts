import type { Component } from '../Component';
import type { Node } from '../Node';
import { guard } from '../report';

/** A call written as data, so that a layout can name a method of its view without importing it. */
export interface EventHandler {
  /** Without one, the nearest node upward that has the component. */
  target?: Node | null;
  /** A class name; subclasses count. */
  component: string;
  handler: string;
  /** Passed after the event's own arguments. */
  customEventData?: string;
}

export function callHandler(record: EventHandler, from: Node, ...args: unknown[]): void {
  const { target, component, handler, customEventData } = record;
  if (!(target ?? from).isValid) return;
  guard(() => {
    const owner = target ? target.getComponent(component) : nearest(from, component);
    const method: unknown = owner && Reflect.get(owner, handler);
    if (typeof method !== 'function') throw new Error(`"${from.path}" calls ${component}.${handler}, which is missing`);
    return method.apply(owner, customEventData === undefined ? args : [...args, customEventData]);
  });
}

export function callHandlers(records: readonly EventHandler[], from: Node, ...args: unknown[]): void {
  for (const record of [...records]) callHandler(record, from, ...args);
}

function nearest(node: Node | null, className: string): Component | null {
  return node && (node.getComponent(className) ?? nearest(node.parent, className));
}
