import { Apps } from '@/model/Apps';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';

/**
 * Makes a private room for a game with one partner, sits down and opens it; the room then sends the invitation.
 * A failure has been told when it resolves. `whenMade` hears that the first request has settled.
 */
export async function playNow(partnerId: number | string, whenMade?: () => void): Promise<void> {
  FirebaseAnalysis.analytics('click_chat_msg_play_now');
  const { httpProxy, pageProxy } = Apps;
  const room = await httpProxy.invitePlay(Number(partnerId)).catch(() => undefined);
  whenMade?.();
  const seat = room && (await httpProxy.roomSeat(room.roomId).catch(() => undefined));
  if (!seat) return;
  const { roomId } = room;
  pageProxy.openRoom({ roomId, entranceId: seat.entranceId, invite: String(partnerId), fromPlayMsg: '1' });
}
