/** The ways from a chat or a card into a room. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { RoomRecord } from '@/net/api/rooms';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { createRoomWith, joinRoom } from '@/ui/match/seatRequests';
import { whileHere, whileOnScreen } from '@/ui/match/whileHere';

/**
 * Makes a private room for a game with one partner, sits down and opens it; the room then sends the invitation.
 * A failure has been told when it resolves.
 */
export async function playNow(partnerId: number | string): Promise<void> {
  FirebaseAnalysis.analytics('click_chat_msg_play_now');
  const seat = await Apps.seatKeeper.sit(createRoomWith(Number(partnerId)), whileOnScreen()).catch(() => undefined);
  if (seat) Apps.pageProxy.openRoom({ ...seat, invite: String(partnerId), fromPlayMsg: '1' });
}

/** Why the player got no seat. A room that could not be looked up has no record. */
export interface JoinFailure {
  room?: RoomRecord;
  /** The server's code; nothing when it did not answer. */
  code: unknown;
}

/** Takes a seat and opens the room, whose card has named this entrance. Beyond the fee, all is the server's to check. */
export async function joinInvitedRoom(roomId: string, entranceId: string): Promise<JoinFailure | undefined> {
  const isWanted = whileOnScreen();
  let room: RoomRecord | undefined;
  try {
    room = await Apps.httpProxy.lookUpRoom(roomId);
    const { entranceFee, entranceFeeType = Money.Gold } = entranceOf(room?.entranceId);
    if (!room || !isWanted() || !Monetary.Ins.consumptionVerification(entranceFee, entranceFeeType)) return undefined;
    if (await Apps.seatKeeper.sit(joinRoom(roomId), isWanted)) Apps.pageProxy.openRoom({ roomId, entranceId });
    return undefined;
  } catch (code) {
    if (!room && code !== undefined) veltro.gui.toast('translate_110', true);
    return { room, code };
  }
}

/** Shows what a tournament costs, and joins it from there, unless its card `isGone` by then. */
export async function showTournament(code: string, isGone = () => false): Promise<void> {
  const { raceRoomListProxy: lobby } = Apps;
  const isHere = whileHere();
  const found = await lobby.tournamentSearch(code).catch(() => undefined);
  if (isGone() || !isHere() || !found?.[0]) return;
  lobby.CurRoomDataDetaile = found[0];
  veltro.gui.open(UIID.RaceRoomDetaile);
}
