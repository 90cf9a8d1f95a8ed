import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { isInNewcomerMatch } from '@/model/player/newcomerTable';
import type { BuddyVO } from '@/model/records/BuddyVO';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';

const isAtTheTable = (userId: string | undefined) =>
  !!userId && ModelLocator.seatInfoList.some((seat) => String(seat.userId) === String(userId));

/** Decides whether an arriving invitation is shown. During a match only the others at the table may interrupt. */
export class VeltroManager {
  static readonly Ins = new VeltroManager();

  invitingMsg(record: BuddyVO): void {
    const { gui } = veltro;
    if (gui.has(UIID.InvitingMessageDialog)) {
      Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_INVITING_MESSAGE_IN, record);
      return;
    }
    const asksFriendship = record.type === FriendInviteType.FRIEND_ASK;
    if (asksFriendship && isInNewcomerMatch()) FirebaseAnalysis.analytics(FirebaseEventNames.newPlayer_friend_request);
    if (asksFriendship || !gui.has(UIID.Ludo) || isAtTheTable(record.data.inviterUserId))
      gui.open(UIID.InvitingMessageDialog, record, { unasked: true });
  }
}

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.InvitingMessageDialog]: BuddyVO;
  }
}
