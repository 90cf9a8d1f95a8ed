/*
 * Plays the native side of the bridge. `send` finds the handler for a call by its name, and the
 * handler answers later through `emit`, which reaches the one receiver that `listen` has set. Only
 * `methods` answer directly, with a return value. One device store is split by prefix into the
 * phone's memory and its files, so both last as long as that store does.
 */
import { clock } from '@/engine/clock';
import type { DeviceStore } from '@/engine/localStore';
import { guard } from '@/engine/report';
import type { HostCall, HostEvent, HostMethods, PhoneHost } from '@/platform/bridge/protocol';
import { advertisements } from './calls/advertisements';
import { appStore } from './calls/appStore';
import { device } from './calls/device';
import { push } from './calls/push';
import { sharing } from './calls/sharing';
import { signIn } from './calls/signIn';
import { voice } from './calls/voice';
import type { Calls, Handset, PhoneProfile, PhoneSurface } from './Handset';
import { PhoneFiles } from './PhoneFiles';
import { ScopedStore } from './ScopedStore';

const SERVICES = [device, signIn, appStore, advertisements, sharing, voice, push];

/** A phone application for the client to run in. It takes a call that needs no answer, such as analytics, in silence. */
export class SimulatedPhone implements PhoneHost, Handset {
  readonly os: PhoneHost['os'];
  readonly memory: ScopedStore;
  readonly files: PhoneFiles;
  readonly methods: HostMethods = {
    unzipFile: (archive, directory) => this.files.unzip(archive, directory),
    getFullDiagnosticReport: (domain) =>
      JSON.stringify({ domain, simulated: true, online: globalThis.navigator?.onLine }),
  };

  private readonly calls: Calls;
  private receiver?: (event: HostEvent, payload?: string) => void;

  constructor(
    readonly profile: PhoneProfile,
    readonly surface: PhoneSurface,
    storage: DeviceStore,
  ) {
    this.os = profile.os;
    this.memory = new ScopedStore(storage, 'memory:');
    this.files = new PhoneFiles(new ScopedStore(storage, 'file:'));
    // Must come last: the services take `profile`, `surface` and `memory` from this phone as soon
    // as they are called. If two services named the same call, the later one in SERVICES would
    // win.
    this.calls = Object.assign({}, ...SERVICES.map((service) => service(this)));
  }

  send(call: HostCall, payload = ''): void {
    guard(() => this.calls[call]?.(payload));
  }

  /**
   * A new receiver replaces the one before, and also gets the events still waiting in `emit`.
   */
  listen(receiver: (event: HostEvent, payload?: string) => void): void {
    this.receiver = receiver;
  }

  /** Never within the call that it answers: a real host is another process. */
  emit(event: HostEvent, payload: string | object = ''): void {
    // Turned into text at once, so changes to the object after `emit` do not reach the receiver.
    const text = typeof payload === 'string' ? payload : JSON.stringify(payload);
    // The receiver is looked up when the timer fires. An event that finds none is dropped.
    clock.setTimeout(() => this.receiver?.(event, text));
  }
}

export const DEFAULT_PROFILE: PhoneProfile = {
  os: 'android',
  owner: 'player',
  deviceId: 'simulated-phone',
  channel: 'google',
  versionCode: '2010009',
  language: 'en',
  country: 'US',
  roomLink: '',
  notificationsOn: true,
};
