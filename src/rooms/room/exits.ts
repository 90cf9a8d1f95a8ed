/** The ways out of the room screen that do not lead into the match. Closing the screen leaves the voice channel. */
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameMatchingType, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import { ask, withCode } from '@/net/http/ask';
import { noteAccount } from '@/net/proxies/forgetAccount';
import { askOrTell } from '../seatRequests';

/** Long enough for a short loss of the network to pass. */
const SECOND_TRY_MS = 3000;

/** The room, and the pop-ups that make no sense without it. */
const OF_THE_ROOM = [UIID.RoomView, UIID.Chat, UIID.Emoji, UIID.RoomInviteDialog, UIID.KickPopUp, UIID.PaymentDialog];

function closeRoomScreens(): void {
  for (const id of OF_THE_ROOM) veltro.gui.remove(id);
}

function ensureOpen(id: UIID.Hall | UIID.VIP): void {
  if (!veltro.gui.has(id)) veltro.gui.open(id);
}

/** A seat that the server never heard of being left would play on without its player, and for the stake. */
async function giveUpSeat(roomId: string): Promise<void> {
  const { LevelRoom } = Routing.apis;
  const isSameAccount = noteAccount();
  const answered = await ask(LevelRoom, { roomId }, withCode).then(
    () => true,
    (code) => code !== undefined,
  );
  if (answered) return;
  clock.setTimeout(() => {
    const { gui } = veltro;
    const isBack = gui.has(UIID.RoomView) && ModelLocator.roomId === roomId;
    // A match that has begun meanwhile would be given up with the seat.
    if (isSameAccount() && !isBack && !gui.has(UIID.Ludo)) void askOrTell(LevelRoom, { roomId });
  }, SECOND_TRY_MS);
}

export function leaveRoom(roomId: string, isVip: boolean): void {
  void giveUpSeat(roomId);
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
