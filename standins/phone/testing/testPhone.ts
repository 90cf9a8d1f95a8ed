/*
 * Builds a phone that runs without a page: a scripted person answers its sheets, and a map in
 * memory takes the place of device storage. Tests set `person.choice` before an action, then read
 * `sheets` and `done` to see what the phone showed and did.
 */
import type { DeviceStore } from '@/engine/localStore';
import type { Answer, PhoneProfile, PhoneSurface, Sheet } from '../Handset';
import { DEFAULT_PROFILE, SimulatedPhone } from '../SimulatedPhone';

/** A person who makes the same `choice` on every sheet, and a record of what the phone did. */
export class ScriptedSurface implements PhoneSurface {
  choice: 'complete' | 'fail' | 'cancel' = 'complete';
  readonly sheets: string[] = [];
  readonly done: [action: string, detail: unknown][] = [];

  async ask<Choice extends string>({ title, field }: Sheet<Choice>): Promise<Answer<Choice>> {
    this.sheets.push(title);
    // The choice is read when the sheet opens, so a test can change it between sheets. A field
    // keeps its suggested value, so a sign-in uses the profile's owner.
    return { choice: this.choice as Choice, value: field?.value ?? '' };
  }

  readonly note = this.noting('note');
  readonly banner = this.noting('banner');
  readonly openWeb = this.noting('openWeb');
  readonly copy = this.noting('copy');
  readonly vibrate = () => {};

  private noting(action: string) {
    // Each act is added in order as a pair, such as "copy" and the text. Vibration leaves no
    // record.
    return (detail: unknown) => void this.done.push([action, detail]);
  }
}

function memoryStore(): DeviceStore {
  const items = new Map<string, string>();
  return {
    get length() {
      return items.size;
    },
    // A map keeps the order of insertion, which gives each key a steady index while nothing is
    // removed.
    key: (index) => [...items.keys()][index] ?? null,
    getItem: (key) => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, value),
    removeItem: (key) => void items.delete(key),
    clear: () => items.clear(),
  };
}

/** The simulated phone without a page, for `launchClient({ phone })`. */
export function testPhone(profile: Partial<PhoneProfile> = {}) {
  const person = new ScriptedSurface();
  // Every call makes a new store, so phones share no files or purchases. A client relaunched on
  // the same phone still finds them.
  return Object.assign(new SimulatedPhone({ ...DEFAULT_PROFILE, ...profile }, person, memoryStore()), { person });
}
