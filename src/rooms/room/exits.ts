/** The ways out of the room screen that do not lead into the match. Closing the screen leaves the voice channel. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';

export function leaveRoom(roomId: string, isVip: boolean): void {
  void Apps.seatKeeper.leaveRoom(roomId);
  closeRoom(isVip);
}

/** The server has no seat for the player, so there is none to give up. */
export function leaveRefusedRoom(gameType: GameMatchingType | undefined): void {
  if (gameType === GameMatchingType.Race) veltro.gui.remove(UIID.RaceMain);
  closeRoom(gameType === GameMatchingType.VIP);
}

function closeRoom(isVip: boolean): void {
  const { gui } = veltro;
  const lobby = isVip || gui.has(UIID.VIP) ? UIID.VIP : UIID.Hall;
  gui.remove(UIID.RoomView);
  if (!gui.has(lobby)) gui.open(lobby);
  ModelLocator.curPlayerPosition = PlayerPosition.HallHome;
}
