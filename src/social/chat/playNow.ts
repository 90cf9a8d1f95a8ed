import { Apps } from '@/model/Apps';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';

/**
 * Makes a private room for a game with one partner, sits down and opens it; the room then sends the invitation.
 * Gives whether it got so far; a refusal has been shown. `whenMade` hears that the first request has settled.
 */
export async function playNow(partnerId: number | string, whenMade?: () => void): Promise<boolean> {
  FirebaseAnalysis.analytics('click_chat_msg_play_now');
  const { httpProxy, pageProxy } = Apps;
  const room = await httpProxy.invitePlay(Number(partnerId)).catch(() => undefined);
  whenMade?.();
  if (!room) return false;
  const { roomId } = room;
  const seat = await httpProxy.roomSeat(roomId).catch(() => undefined);
  if (seat) pageProxy.openRoom({ roomId, entranceId: seat.entranceId, invite: String(partnerId), fromPlayMsg: '1' });
  return seat !== undefined;
}
