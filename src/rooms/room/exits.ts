/** The ways out of the room screen that do not lead into the match. Closing the screen leaves the voice channel. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';

function ensureOpen(id: UIID.Hall | UIID.VIP): void {
  if (!veltro.gui.has(id)) veltro.gui.open(id);
}

export function leaveRoom(roomId: string, isVip: boolean): void {
  void Apps.seatKeeper.leaveRoom(roomId);
  veltro.gui.remove(UIID.RoomView);
  if (isVip) ensureOpen(UIID.VIP);
  else if (!veltro.gui.has(UIID.VIP)) ensureOpen(UIID.Hall);
  ModelLocator.curPlayerPosition = PlayerPosition.HallHome;
}

/** The server has no seat for the player, so there is none to give up. */
export function leaveRefusedRoom(gameType: GameMatchingType | undefined): void {
  veltro.gui.remove(UIID.RoomView);
  if (gameType === GameMatchingType.Race) veltro.gui.remove(UIID.RaceMain);
  else ensureOpen(gameType === GameMatchingType.VIP ? UIID.VIP : UIID.Hall);
}
