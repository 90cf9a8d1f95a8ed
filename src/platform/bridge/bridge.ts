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

  /** For an event that carries a record. Anything else is dropped, and not logged: it may hold a token. */
  onRecord<Payload = JsonRecord>(event: HostEvent, listener: (record: Payload, json: string) => unknown): void {
    this.on(event, (json) => {
      const record = parseRecord(json);
      if (record) listener(record as Payload, json);
      else console.error(`The host sent ${json.length} characters that are not a JSON record`);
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
