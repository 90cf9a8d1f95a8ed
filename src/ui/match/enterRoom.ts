import { type Node, ScrollView } from '@/engine';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import type { ParamsOf } from '@/model/screenParams';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { UIID } from '@/model/UIID';
import { joinRoom, type Take } from './seatRequests';
import { whileHere } from './whileHere';

/**
 * Takes the seat that the player has asked for on this control, and opens its room. Once the control has left the screen, be
 * it by an X, a tab or the back key, they have called it off. `take` may have to be looked up first. Where the control has
 * named the stake, `params` name its entrance. Any other stake waits for a tap in the room itself. Rejects when there is no
 * seat: with the code of a refusal, of which the player has been told, or with nothing.
 */
export async function enterRoom(
  control: Node,
  take: Take | Promise<Take | undefined>,
  params?: Partial<ParamsOf<UIID.RoomView>>,
): Promise<void> {
  const isHere = whileHere();
  // A row also goes when others come, and its list stays.
  const { node } = control.getComponentInParents(ScrollView) ?? { node: control };
  const seat = await Apps.seatKeeper.sit(take, () => isHere() && node.activeInHierarchy);
  if (!seat) throw undefined;
  const isNamed = params?.entranceId || entranceOf(seat.entranceId).entranceFee === 0;
  Apps.pageProxy.openRoom({ ...seat, ...(!isNamed && { autoReady: false }), ...params });
}

/** Joins a room that has been looked up, for the stake of its entrance. If gold is short, the top-up opens. */
export const joinForStake =
  (roomId: string, entranceId: string): Take =>
  async (isWanted) => {
    const { entranceFee, entranceFeeType = Money.Gold } = entranceOf(entranceId);
    const isPayable = Monetary.Ins.consumptionVerification(entranceFee, entranceFeeType);
    return isPayable ? joinRoom(roomId)(isWanted) : undefined;
  };
