/** The way back into the match, room or tournament where the server still has the player seated. */

import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { UserRoomInfo } from '@/net/api/match';
import { NativeUtils } from '@/platform/NativeUtils';
import { openMatch } from './openMatch';

const NOWHERE = 0;
const IN_ROOM = -1;

/** A seat that names no place is none to return to, nor is a result that the player has left. */
const isPlaying = ({ gameStatus, roomId, playNo, tournamentRoom }: UserRoomInfo): boolean =>
  Number(gameStatus) > NOWHERE &&
  Boolean(roomId || tournamentRoom) &&
  !(playNo && playNo === ModelLocator.leftBattleId);

export const isInRoom = ({ gameStatus }: UserRoomInfo): boolean => gameStatus === IN_ROOM;

/** A match that has begun is paid for, so the player must not miss it. */
export function returnIfPlaying(seat: UserRoomInfo): boolean {
  if (!isPlaying(seat)) return false;
  const isOnShow = veltro.gui.has(UIID.Ludo) && ModelLocator.battleId === seat.playNo;
  if (!isOnShow) returnToSeat(seat);
  return true;
}

export function returnToSeat(seat: UserRoomInfo): void {
  const { roomId, tournamentRoom, tournamentPlayNo = '', tournamentRoomId = '' } = seat;
  if (tournamentRoom) {
    const tournament = { raceCfgId: seat.tournamentId ?? 0, racePlayNo: tournamentPlayNo, raceId: tournamentRoomId };
    Object.assign(Apps.raceMainProxy, tournament);
  }
  if (roomId) enterGameLogic({ ...seat, roomId });
  else if (!tournamentRoom) NativeUtils.General.requestRoom();
  else if (tournamentPlayNo && tournamentRoomId) enterTournament(tournamentPlayNo, tournamentRoomId);
  else console.log('[Hall] The tournament to return to has no ids');
}

export function enterGameLogic(seat: UserRoomInfo & { roomId: string }): void {
  const { roomId, playNo = '', gameStatus = NOWHERE, entranceId = '', tournamentRoom } = seat;
  if (tournamentRoom) enterTournament(playNo, roomId);
  else if (gameStatus === NOWHERE) leaveRoomScreen();
  else if (isInRoom(seat)) enterRoom(roomId, entranceId);
  else if (isPlaying(seat)) openMatch({ gRoomId: roomId, battleId: playNo, entranceId });
}

function enterTournament(battleId: string, roomId: string): void {
  Apps.facade.sendNotification(Notices.Race.APP_RACE_REQ_ENTER_ROOM, { battleId, roomId });
}

function leaveRoomScreen(): void {
  if (veltro.gui.has(UIID.RoomView)) veltro.gui.remove(UIID.RoomView);
  NativeUtils.General.requestRoom();
}

/**
 * A join whose answer was lost has seated the player elsewhere, and that room takes the place of the one on show. Who was not
 * ready there may have said so: only their own tap stakes anything.
 */
function enterRoom(roomId: string, entranceId: string): void {
  const isOnShow = veltro.gui.has(UIID.RoomView) && ModelLocator.roomId === roomId;
  if (!isOnShow) Apps.pageProxy.openRoom({ roomId, entranceId, autoReady: false });
}
