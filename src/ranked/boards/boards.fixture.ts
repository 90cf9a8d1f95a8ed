/*
 * Drives the leaderboard screens for the tests beside it. It opens a board the way a player does,
 * through its card on the hub, reads lists and seats back as plain text, and feeds the client
 * prepared replies and pushed pop-ups.
 */
import { veltro } from '@/framework/veltro';
import { PopupType } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import type { ApiPath } from '@/net/api/Api';
import type { Session } from '@/startup/testing/launchClient';
import { findNode, findNodes, openScreen, run, tapOn, textsOf } from '@/ui/testing/startUi';

export const AMIRA = '9000001';

const CARD_BUTTONS = {
  rich: 'rankBillionaireBtn',
  charm: 'rankLuxuryBtn',
  rookie: 'rankRookieBtn',
  rank: 'rankRankMatchBtn',
};

/** By its card, until the rows have slid in. */
export async function openBoard(board: keyof typeof CARD_BUTTONS): Promise<void> {
  // The hub is opened only when it is not there yet, so a test may go from one board to another
  // without stacking hubs.
  if (!veltro.gui.has(UIID.Rank)) await openScreen(UIID.Rank);
  await tapOn(CARD_BUTTONS[board], 1);
}

/** The nodes of a list's rows, from the top. */
export const rowsIn = (list: string) => [...findNode(`${list}/View/Content`).children].sort((a, b) => b.y - a.y);

export const linesIn = (list: string) => rowsIn(list).map((row) => textsOf(row));

export const isWaiting = () => veltro.gui.notify.waitOpened;

/**
 * With code 200 the reply counts as a success, so the screens take `data` as the server's answer.
 */
export const answer = ({ controls }: Session, path: ApiPath, data: unknown) =>
  controls.failPath(path, { code: 200, data });

export async function pushPopUp(session: Session, type: 'RankChange' | 'RankResult', content: unknown): Promise<void> {
  const message = { popupType: PopupType[type], content: JSON.stringify(content) };
  session.controls.push(session.userId, MsgId.PopupMsgNotify, message);
  await run(0.3);
}

/**
 * A seat without a name yields an empty string, so the result keeps one entry for each seat, in
 * place.
 */
export const seatNames = (within: string) =>
  findNodes('RankBestSeat', findNode(within)).map((seat) => textsOf(seat).join());
