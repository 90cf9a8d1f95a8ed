import { getUrlParam } from '../webAddress';

/** What stands for a device in a browser, where there is none. */
export interface GuestIdentity {
  deviceIDFA: string;
  deviceIMEI: string;
  deviceId: string;
  userId: string;
}

const DEFAULT_NAME = 'test';

const identity = (device: string, deviceId: string, userId: string): GuestIdentity => ({
  deviceIDFA: device,
  deviceIMEI: device,
  deviceId,
  userId,
});

const DEFAULT_IDENTITY = identity(
  'k3v8q1m6z4t9c2x7h5b0n8r3w6j1f4d9',
  'p7s2g9y4l1e6u3a8o5i0k7v2q9m4',
  '7305186429073518642',
);

export const GuestAccounts = new Map([
  [DEFAULT_NAME, DEFAULT_IDENTITY],
  ['amber', identity('r6d1w8j3f0t5b2n7x4c9h6z1m8q3v0k5', 'e4u9a2o7i1y6g3s8p5l0d7w2j9f4', '8416297530184629753')],
  ['basil', identity('m2h7c4x9n1b6t3f8j5w0d7r2k9v4q1z6', 'y8l3p0s5g2i7o4a9u1e6t3b8n5x0', '9527308641295730864')],
]);

/** The page's "user" parameter, if it is a name. It goes into headers and storage keys, so other letters than theirs are spelt out. */
export function guestName(): string {
  const name = getUrlParam('user').normalize();
  return /^[\p{L}\p{M}\p{N}_-]+$/u.test(name) ? encodeURIComponent(name).replaceAll('%', '_') : DEFAULT_NAME;
}

/** A new name gets the default identity, with the name written over the start of each value. */
export function guestIdentity(name = guestName()): GuestIdentity {
  const stamp = (value: string) => name + value.slice(name.length);
  const { deviceIDFA, deviceId, userId } = DEFAULT_IDENTITY;
  const guest = GuestAccounts.get(name) ?? identity(stamp(deviceIDFA), stamp(deviceId), stamp(userId));
  GuestAccounts.set(name, guest);
  return guest;
}
