import { parseRecord } from '@/model/wire/json';
import type { HostCall, HostEvent, HostMethods, PhoneHost } from '../bridge/protocol';

/** A host that notes every call and says what a test tells it to. `General.register()` makes the client listen. */
export class ScriptedPhone implements PhoneHost {
  readonly calls: [HostCall, string | undefined][] = [];
  readonly methods: HostMethods = {};
  private receiver?: (event: HostEvent, payload?: string) => void;

  /** From here on the client is on this phone. */
  constructor(readonly os: PhoneHost['os'] = 'android') {
    globalThis.ludoHost = this;
  }

  /** Back to a plain browser. */
  static remove(): void {
    globalThis.ludoHost = undefined;
  }

  send(call: HostCall, payload?: string): void {
    this.calls.push([call, payload]);
  }

  listen(receiver: (event: HostEvent, payload?: string) => void): void {
    this.receiver = receiver;
  }

  emit(event: HostEvent, payload?: string | object): void {
    this.receiver?.(event, typeof payload === 'object' ? JSON.stringify(payload) : payload);
  }

  /** The payloads of one call, oldest first; records are parsed. */
  sent(call: HostCall): unknown[] {
    return this.calls.filter(([name]) => name === call).map(([, payload]) => parseRecord(payload) ?? payload);
  }
}

/** A scripted phone that a whole client can start on: it describes itself when asked, and is silent otherwise. */
export class StartablePhone extends ScriptedPhone {
  override send(call: HostCall, payload?: string): void {
    super.send(call, payload);
    if (call === 'mobileInfo') this.emit('mobileInfo', { id: 'test-device', os: this.os, language: 'en', device: {} });
  }
}
