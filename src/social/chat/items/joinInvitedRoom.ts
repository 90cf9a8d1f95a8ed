import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { RoomRecord } from '@/net/api/rooms';
import { whileHere } from '@/ui/match/whileHere';

/** Why the player got no seat. A room that could not be looked up has no record. */
export interface JoinFailure {
  room?: RoomRecord;
  /** The server's code; nothing when it did not answer. */
  code: unknown;
}

/** Takes a seat and opens the room. Only the fee is checked here; the rest is the server's to say. */
export async function joinInvitedRoom(roomId: string): Promise<JoinFailure | undefined> {
  let room: RoomRecord | undefined;
  try {
    room = await Apps.httpProxy.lookUpRoom(roomId);
    const { entranceFee, entranceFeeType = Money.Gold } = entranceOf(room?.entranceId);
    if (!room || !Monetary.Ins.consumptionVerification(entranceFee, entranceFeeType)) return undefined;
    const seat = await Apps.seatKeeper.sit(() => Apps.httpProxy.roomSeat(roomId), whileHere());
    if (seat) Apps.pageProxy.openRoom(seat);
    return undefined;
  } catch (code) {
    if (!room && code !== undefined) veltro.gui.toast('translate_110', true);
    return { room, code };
  }
}
