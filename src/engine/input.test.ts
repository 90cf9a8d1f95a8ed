import { beforeEach, describe, expect, it } from 'vitest';
import { node } from './blueprint';
import { Component } from './Component';
import { input } from './input';
import type { Node } from './Node';
import { centreOf, clearScene, mount, tap } from './testing/stage';

let heard: string[];
let panel: Node;
let button: Node;

beforeEach(() => {
  clearScene();
  heard = [];
  panel = mount(node('panel', { w: 400, h: 400, angle: 90 }));
  button = mount(node('button', { x: 100, w: 40, h: 40 }), panel);
  mount(node('deaf', { w: 720, h: 1280 }));
  for (const target of [panel, button]) {
    for (const name of ['capture:touch-end', 'touch-end', 'touch-cancel'] as const) {
      target.on(name, () => heard.push(`${target.name} ${name}`));
    }
  }
});

describe('touches', () => {
  it('pass nodes that do not listen, go down to the target and come back up', () => {
    tap({ x: 360, y: 740 });
    expect(heard).toEqual([
      'panel capture:touch-end',
      'button capture:touch-end',
      'button touch-end',
      'panel touch-end',
    ]);
  });

  it.each([
    ['stopPropagation', 'second'],
    ['stopImmediatePropagation', 'button touch-end'],
  ] as const)('after %s are last heard by "%s"', (stop, last) => {
    button.on('touch-end', (event) => event[stop]());
    button.on('touch-end', () => heard.push('second'));
    tap(button);
    expect(heard.at(-1)).toBe(last);
  });

  it('are cancelled when they lift outside, and a second finger is ignored', () => {
    input.pointerDown(centreOf(button), 1);
    input.pointerDown(centreOf(panel), 2);
    input.pointerUp(centreOf(panel), 2);
    input.pointerUp(centreOf(panel), 1);
    expect(heard).toEqual(['button touch-cancel', 'panel touch-cancel']);
  });

  it('still reach the parents of a target that went away under the finger', () => {
    const point = centreOf(button);
    input.pointerDown(point);
    button.destroy();
    input.pointerUp(point);
    expect(heard).toEqual(['panel touch-cancel']);
  });

  it('honour the least tap size and a clipping ancestor', () => {
    const beside = { x: 390, y: 740 };
    button.minTapSize = 72;
    tap(beside);
    expect(heard.splice(0)).toContain('button touch-end');
    panel.addComponent(Component, { admitsTouch: () => false });
    tap(beside);
    expect(heard).toEqual([]);
  });
});
