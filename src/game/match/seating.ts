/** A server seat is a colour's number. A client seat is a place on this screen, where the local player is always 0. */
import { ModelLocator } from '@/model/ModelLocator';
import type { SeatInfo } from '@/model/records/modelRecords';
import type { Color, RoomPlayerGameData } from '@/model/wire/ludo';
import { CAMPS } from '../rules/LudoDefine';
import { WIRE_COLORS } from '../rules/online';

export const OWN_SEAT = 0;
export const NO_SEAT = -1;

export const getServerColor = (camp: number): Color => WIRE_COLORS[camp] ?? 'RED';

export const campOfColor = (color: Color = 'RED'): number => ModelLocator.serverColor[color];

/** A seat that nobody knows counts as the player's own. */
export const getClientSeatIdByServerSeatId = (sitNo = 0): number =>
  Math.max(
    OWN_SEAT,
    ModelLocator.seatInfoList.findIndex((seat) => seat.sitNo === sitNo),
  );

export const getServerSeatIdByClientSeatId = (clientSeat: number): number =>
  ModelLocator.seatInfoList[clientSeat]?.sitNo ?? NO_SEAT;

export const getPlayerInfoByUserId = (userId: string | undefined): SeatInfo | undefined =>
  userId ? ModelLocator.seatInfoList.find((seat) => seat.userId === userId) : undefined;

export const getPlayerInfoBySitNo = (sitNo: number): SeatInfo | undefined =>
  ModelLocator.seatInfoList.find((seat) => seat.sitNo === sitNo);

/** `NO_SEAT` for a spectator. */
export const getSelfSeatNoOnServer = (): number => getPlayerInfoByUserId(ModelLocator.userId)?.sitNo ?? NO_SEAT;

function seatRecord(sitNo: number, { playerGameData = [], playerEquipInfo = [] }: RoomPlayerGameData): SeatInfo {
  const index = playerGameData.findIndex((player) => (player.sitNo ?? 0) === sitNo);
  const empty = { userId: '', nickName: '', avatar: '', curGift: '', imStatus: 0 };
  return { ...empty, ...playerGameData[index], sitNo, equip: playerEquipInfo[index] ?? {} };
}

/** Seats the room's players round this screen, the local one first. A spectator sees the server's order. */
export function convertServerDataToLocalData(players: RoomPlayerGameData = {}): void {
  const seats = CAMPS.map((sitNo) => seatRecord(sitNo, players));
  const own = Math.max(
    0,
    seats.findIndex(({ userId }) => userId === ModelLocator.userId),
  );
  ModelLocator.seatInfoList = [...seats.slice(own), ...seats.slice(0, own)];
  for (const [clientSeat, { sitNo }] of ModelLocator.seatInfoList.entries()) {
    ModelLocator.clientColor[getServerColor(sitNo)] = clientSeat;
  }
}
