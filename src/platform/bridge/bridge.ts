import { guard } from '@/engine/report';
import { type JsonRecord, parseRecord } from '@/model/wire/json';
import type { HostCall, HostEvent, HostMethods, PhoneHost } from './protocol';

declare global {
  /** The phone application around the page; absent in a plain browser. */
  var ludoHost: PhoneHost | undefined;
}

type HostListener = (payload: string) => unknown;

/** Named events, each with one text, to and from the host. Without a host it is silent. */
class Bridge {
  private readonly listeners = new Map<HostEvent, readonly HostListener[]>();
  private heard?: PhoneHost;

  get methods(): HostMethods {
    return globalThis.ludoHost?.methods ?? {};
  }

  /** A record travels as its JSON text. */
  send(call: HostCall, payload?: string | object): void {
    globalThis.ludoHost?.send(call, typeof payload === 'object' ? JSON.stringify(payload) : payload);
  }

  on(event: HostEvent, listener: HostListener): void {
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), listener]);
    if (this.heard === globalThis.ludoHost) return;
    this.heard = globalThis.ludoHost;
    this.heard?.listen((name, payload) => this.deliver(name, payload ?? ''));
  }

  /** Hears the next such event only, and then drops every listener of it. */
  once(event: HostEvent, listener: HostListener): void {
    this.on(event, (payload) => {
      this.removeAll(event);
      return listener(payload);
    });
  }

  removeAll(event: HostEvent): void {
    this.listeners.delete(event);
  }

  private deliver(event: HostEvent, payload: string): void {
    for (const listener of this.listeners.get(event) ?? []) guard(() => listener(payload));
  }
}

export const bridge = new Bridge();

/** A listener for an event that carries a record. Anything else is dropped, and not logged: it may hold a token. */
export function withRecord<Payload = JsonRecord>(listener: (record: Payload, text: string) => unknown): HostListener {
  return (text) => {
    const record = parseRecord(text);
    if (record) return listener(record as Payload, text);
    console.error(`The host sent ${text.length} characters that are not a JSON record`);
    return undefined;
  };
}
