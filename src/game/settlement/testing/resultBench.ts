/** The result screens before a scripted server, with blanks in place of the screens that they lead to. */
import { localStore } from '@/engine/localStore';
import { Apps } from '@/model/Apps';
import { AppModel, ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { RankMatchProxy } from '@/ranked/RankMatchProxy';
import { PageProxy } from '@/rooms/PageProxy';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { findNodes, openScreen, startUi, tapOn, textsOf } from '@/ui/testing/startUi';
import { LADDER } from '../results.fixture';
import { SettlementQuitCmd } from '../SettlementQuitCmd';

const NEIGHBOURS = [
  'Ludo',
  'Hall',
  'Schema',
  'RoomView',
  'VIP',
  'CrushSpouseView',
  'GuideEntranceLvUp',
  'ShopQuick',
  'AlmsPopUp',
  'LoginAccount',
] as const;

export type Bench = ReturnType<typeof scriptedNet>;

export async function resultBench(): Promise<Bench> {
  await startUi();
  localStore.clear();
  Object.assign(ModelLocator, new AppModel());
  Object.assign(Monetary.Ins, { coin: 2000, diamond: 100, enableAlmsVerification: false });
  usePlainScreens(...NEIGHBOURS.map((name) => UIID[name]));
  Apps.facade.registerProxy(new PageProxy());
  Apps.facade.registerProxy(new RankMatchProxy());
  Apps.facade.registerCommand(Notices.Room.APP_ROOM_SETTLEMENTQUIT, SettlementQuitCmd);
  const net = scriptedNet();
  net.http.reply('/game/room/leave');
  net.http.reply('/rank/userRank', LADDER);
  return net;
}

/** Opens the dialog over the match, and turns to its second page. */
export async function openRanking(result: GameResultNotifyResp): Promise<void> {
  await openScreen(UIID.Ludo);
  await openScreen(UIID.SettlementDialog, result);
  await tapOn('nextBtn', 0.4);
}

/** What the nodes of one name say, top to bottom. */
export const column = (path: string): string[] => findNodes(path).map((node) => textsOf(node).join(' '));
