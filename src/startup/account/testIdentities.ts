import { setting } from '@/framework/settings';
import { type GuestIdentity, guestIdentity } from '@/platform/adapters/guestIdentities';

export type TestIdentity = Pick<GuestIdentity, 'deviceIDFA' | 'deviceIMEI' | 'userId'>;

const TESTERS = 'amira01,omar02,priya03,ravi04,layla05,diego06,sari07,karim08,chloe09';

/**
 * Who a browser is. The team's testers, whose names end in a two-digit number, have a user id that ends in it too.
 * Anyone else is derived from the default identity, "test".
 */
export function testIdentity(name: string): TestIdentity {
  const identity = guestIdentity(name);
  if (!setting('TESTERS', TESTERS).split(',').includes(name)) return identity;
  return { ...identity, userId: guestIdentity('test').userId.slice(0, -2) + name.slice(-2) };
}
