/** The ways from a chat or a card into a room. */
import type { Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import type { RoomRecord } from '@/net/api/rooms';
import { succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { enterRoom, joinForStake } from '@/ui/match/enterRoom';
import { createRoomWith } from '@/ui/match/seatRequests';
import { whileHere } from '@/ui/match/whileHere';

/**
 * Makes a private room for a game with one partner, sits down and opens it; the room then sends the invitation.
 * A failure has been told when it resolves.
 */
export function playNow(control: Node, partnerId: number | string): Promise<boolean> {
  FirebaseAnalysis.analytics('click_chat_msg_play_now');
  const params = { invite: String(partnerId), fromPlayMsg: '1' } as const;
  return succeeds(enterRoom(control, createRoomWith(Number(partnerId)), params));
}

/** Why the player got no seat. A room that could not be looked up has no record. */
export interface JoinFailure {
  room?: RoomRecord;
  /** The server's code; nothing when it did not answer. */
  code: unknown;
}

/** Takes a seat and opens the room, whose card has named this entrance. Beyond the fee, all is the server's to check. */
export async function joinInvitedRoom(
  control: Node,
  roomId: string,
  entranceId: string,
): Promise<JoinFailure | undefined> {
  let room: RoomRecord | undefined;
  const lookUp = async () => {
    room = await Apps.httpProxy.lookUpRoom(roomId);
    return room && joinForStake(roomId, room.entranceId);
  };
  try {
    await enterRoom(control, lookUp(), { entranceId });
    return undefined;
  } catch (code) {
    if (!room && code !== undefined) veltro.gui.toast('translate_110', true);
    return { room, code };
  }
}

/** Shows what a tournament costs, and joins it from there, unless its card `isGone` by then. Rejects if the look-up fails. */
export async function showTournament(code: string, isGone = () => false): Promise<void> {
  const { raceRoomListProxy: lobby } = Apps;
  const isHere = whileHere();
  const found = await lobby.tournamentSearch(code);
  if (isGone() || !isHere() || !found?.[0]) return;
  lobby.CurRoomDataDetaile = found[0];
  veltro.gui.open(UIID.RaceRoomDetaile);
}
