/** Who walks the ways, each on a phone and against a server of their own. */
import { testPhone } from '@standins/phone/testing/testPhone';
import type { AccountChanges } from '@standins/server/controls/accountControls';
import { chest, item, vipDays } from '@standins/server/core/rewards';
import { run, runUntil } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { TOURNAMENT_TICKET } from '@/net/api/tournament';
import { collector } from '@/rewards/collection/collection.fixture';
import { arriveAt, coldStart, isShown, type Session } from '@/startup/testing/launchClient';
import { tapOn } from '@/ui/testing/startUi';
import { BadLine } from '../BadLine';

/** Robots of the stand-in server. */
export const [AMIRA, OMAR, PRIYA] = ['9000001', '9000002', '9000003'] as const;

export interface Player extends Session {
  line: BadLine;
  /** The code of the room that this is about. */
  room: string;
  /** What they saw of their purse before the way began. */
  had: { coin: number; diamond: number };
}

type Step = (player: Player) => unknown;

const FACEBOOK = 'simulated-facebook';

/** Somebody who has installed the game, and looks at its login screen. */
export async function newcomer(): Promise<Player> {
  const standIn = await coldStart({ phone: testPhone() });
  const line = new BadLine(standIn.network);
  await arriveAt(UIID.Login);
  return { ...standIn, line, userId: '', room: '', had: { coin: 0, diamond: 0 } };
}

async function rest(player: Player): Promise<Player> {
  await run(1);
  const { coin, diamond } = Monetary.Ins;
  return Object.assign(player, { had: { coin, diamond } });
}

async function signIn(player: Player, button: string): Promise<Player> {
  await tapOn(button, 0);
  await runUntil(() => isShown(UIID.Hall) && ModelLocator.isConnectedServer);
  veltro.storage.set('FirstOpenRank', '1');
  await run(1);
  return rest(Object.assign(player, { userId: ModelLocator.userId }));
}

/** In the hall after some weeks of play, with these changes, and after all that has happened since. */
export const having =
  (account: AccountChanges, ...since: Step[]) =>
  async (): Promise<Player> => {
    const player = await newcomer();
    const { controls } = player;
    const { userId } = controls.createAccount(ModelLocator.deviceIDFA, {
      coin: 5_000_000,
      level: 12,
      ...collector(),
      diamond: 20_000,
      ...account,
    });
    controls.makeFriends(userId, AMIRA, OMAR);
    controls.grant(userId, vipDays(30), chest(1), chest(3), item(TOURNAMENT_TICKET, 3));
    await signIn(player, 'playBtn');
    for (const step of since) await step(player);
    return rest(player);
  };

export const after = (...since: Step[]) => having({}, ...since);

/** Signed in with an account that is not the one of the phone's guest. */
export async function facebookPlayer(): Promise<Player> {
  const player = await newcomer();
  const { controls, server } = player;
  server.accounts.identify(server.accounts.create(), 'facebook', FACEBOOK);
  controls.setConfig({ newPlayerEntranceIdList: [] });
  return signIn(player, 'facebookBtn');
}
