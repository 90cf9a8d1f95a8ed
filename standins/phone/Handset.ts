import type { HostCall, HostEvent, PhoneHost } from '@/platform/bridge/protocol';
import type { ScopedStore } from './ScopedStore';

/** A question that the phone puts to the person holding it. */
export interface Sheet<Choice extends string = string> {
  title: string;
  text: string;
  /** The buttons' words by their names, the main one first. Dismissing the sheet chooses "cancel". */
  choices: Record<Choice | 'cancel', string>;
  /** A line to fill in. */
  field?: { label: string; value: string };
}

export interface Answer<Choice extends string = string> {
  choice: Choice | 'cancel';
  value: string;
}

/** What the phone does outside the game's picture. A page gives it the DOM, a test a script. */
export interface PhoneSurface {
  ask<Choice extends string>(sheet: Sheet<Choice>): Promise<Answer<Choice>>;
  /** A passing line that needs no answer. */
  note(text: string): void;
  /** Shows the banner advertisement at that edge, or takes it away. */
  banner(position: string | null): void;
  openWeb(url: string): void;
  copy(text: string): void;
  vibrate(ms: number): void;
}

export interface PhoneProfile {
  os: PhoneHost['os'];
  /** Whose phone it is: the name offered at a sign-in. */
  owner: string;
  deviceId: string;
  /** The channel that the app was installed from. */
  channel: string;
  versionCode: string;
  language: string;
  country: string;
  /** The room of the invitation link that the app was opened with, until the app has asked for it. */
  roomLink: string;
  notificationsOn: boolean;
}

/** The phone as the answers to the client's calls see it. */
export interface Handset {
  readonly profile: PhoneProfile;
  readonly surface: PhoneSurface;
  /** Outlives a restart. */
  readonly memory: ScopedStore;
  emit(event: HostEvent, payload?: string | object): void;
}

export type Calls = { [Call in HostCall]?: (payload: string) => unknown };
