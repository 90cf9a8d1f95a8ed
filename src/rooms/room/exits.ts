/** The ways out of the room screen that do not lead into the match. Closing the screen leaves the voice channel. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';

/** The room, and the pop-ups that make no sense without it. */
const OF_THE_ROOM = [UIID.RoomView, UIID.Chat, UIID.Emoji, UIID.RoomInviteDialog, UIID.KickPopUp, UIID.PaymentDialog];

function closeRoomScreens(): void {
  for (const id of OF_THE_ROOM) veltro.gui.remove(id);
}

function ensureOpen(id: UIID.Hall | UIID.VIP): void {
  if (!veltro.gui.has(id)) veltro.gui.open(id);
}

export function leaveRoom(roomId: string, isVip: boolean): void {
  void Apps.seatKeeper.leaveRoom(roomId);
  closeRoomScreens();
  if (isVip) ensureOpen(UIID.VIP);
  else if (!veltro.gui.has(UIID.VIP)) ensureOpen(UIID.Hall);
  ModelLocator.curPlayerPosition = PlayerPosition.HallHome;
}

/** The server has no seat for the player, so there is none to give up. */
export function leaveRefusedRoom(gameType: GameMatchingType | undefined): void {
  closeRoomScreens();
  if (gameType === GameMatchingType.Race) veltro.gui.remove(UIID.RaceMain);
  else ensureOpen(gameType === GameMatchingType.VIP ? UIID.VIP : UIID.Hall);
}
