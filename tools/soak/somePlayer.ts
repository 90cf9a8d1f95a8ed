import { testPhone } from '@standins/phone/testing/testPhone';
import { launchClient, type Session } from '@/startup/testing/launchClient';
import type { Round } from './rounds';

const LATENCIES_MS = [0, 20, 80, 300];

export const someLatency = ({ chance }: Round): number => chance.pick(LATENCIES_MS);

/** Launches to the hall: rich or poor, new or seasoned, in a browser or on a phone, on a quick line or a slow one. */
export async function launchSomePlayer(round: Round): Promise<Session> {
  const { chance } = round;
  const phone = chance.pick([undefined, testPhone(), testPhone({ os: 'ios', channel: 'default' })]);
  if (phone) phone.person.choice = chance.pick(['complete', 'complete', 'cancel', 'fail'] as const);
  const account = {
    coin: chance.pick([0, 600, 45_000, 45_000, 5_000_000]),
    diamond: chance.pick([0, 500]),
    level: chance.pick([1, 3, 10, 50]),
  };
  const session = await launchClient({ phone, account, prepare: ({ controls }) => controls.seed(round.seed) });
  session.network.latencyMs = someLatency(round);
  return session;
}
