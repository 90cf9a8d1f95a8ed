import { Apps } from '@/model/Apps';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { whileHere } from '@/ui/match/whileHere';

/**
 * Makes a private room for a game with one partner, sits down and opens it; the room then sends the invitation.
 * A failure has been told when it resolves.
 */
export async function playNow(partnerId: number | string): Promise<void> {
  FirebaseAnalysis.analytics('click_chat_msg_play_now');
  const { httpProxy, pageProxy, seatKeeper } = Apps;
  const takeSeat = async () => {
    const room = await httpProxy.invitePlay(Number(partnerId));
    return room && httpProxy.roomSeat(room.roomId);
  };
  const seat = await seatKeeper.sit(takeSeat, whileHere()).catch(() => undefined);
  if (seat) pageProxy.openRoom({ ...seat, invite: String(partnerId), fromPlayMsg: '1' });
}
