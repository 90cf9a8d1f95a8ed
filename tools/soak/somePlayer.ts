import { testPhone } from '@standins/phone/testing/testPhone';
import type { AccountChanges } from '@standins/server/controls/accountControls';
import { run, runUntil } from '@/engine/testing/stage';
import { LANGUAGES } from '@/framework/language/languages';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { isShown, launchClient, relaunch, type Session } from '@/startup/testing/launchClient';
import { giveAPast } from './pastAndNews';
import type { Round } from './rounds';

interface Launch {
  account?: AccountChanges;
  dataDir?: string;
  /** Changes the account before the client that is tried has seen it. */
  prepare?: (session: Session) => void;
}

export type Player = Session & { phone?: ReturnType<typeof testPhone> };

const LATENCIES_MS = [0, 20, 80, 300];

export const someLatency = ({ chance }: Round): number => chance.pick(LATENCIES_MS);

/** In turn, so that even a sample of two rounds reads in both directions. */
export const languageOf = (round: Round): string => round.inTurn(LANGUAGES);

/** As a player who has chosen that language on an earlier visit. */
async function relaunchIn(language: string): Promise<void> {
  veltro.storage.set('language', language);
  await relaunch();
  await runUntil(() => veltro.language.current === language && isShown(UIID.Hall) && ModelLocator.isConnectedServer);
  await run(0.1);
}

/** In any language, in a browser or on a phone, on a quick line or a slow one. */
export async function launch(round: Round, { account, dataDir, prepare }: Launch): Promise<Player> {
  const { chance } = round;
  const phone = chance.pick([undefined, testPhone(), testPhone({ os: 'ios', channel: 'default' })]);
  if (phone) phone.person.choice = chance.pick(['complete', 'complete', 'cancel', 'fail'] as const);
  const session = await launchClient({ phone, account, dataDir, prepare: ({ controls }) => controls.seed(round.seed) });
  prepare?.(session);
  await relaunchIn(languageOf(round));
  session.network.latencyMs = someLatency(round);
  return { ...session, phone };
}

/** Launches to the hall: rich or poor, new or seasoned, with nothing done yet. */
export function launchSomePlayer(round: Round): Promise<Player> {
  const { chance } = round;
  const account = {
    coin: chance.pick([0, 600, 45_000, 45_000, 5_000_000]),
    diamond: chance.pick([0, 500]),
    level: chance.pick([1, 3, 10, 50]),
  };
  return launch(round, { account });
}

/** Launches to the hall with everything unlocked, and with something on every list. */
export function launchVeteran(round: Round, { dataDir, prepare }: Omit<Launch, 'account'> = {}): Promise<Player> {
  const { chance } = round;
  const account = { coin: chance.pick([200_000, 5_000_000]), diamond: 20_000, level: chance.pick([10, 50]) };
  return launch(round, {
    account,
    dataDir,
    prepare(session) {
      giveAPast(round, session);
      prepare?.(session);
    },
  });
}
