import type { FriendRecord } from '@/net/api/friends';

export const idOfInvitee = ({ data }: InviteeVO) => data.userId;

/** A player offered for an invitation or a friend request. The mark lives here, because lists recycle their rows. */
export class InviteeVO {
  invited = false;

  constructor(readonly data: FriendRecord) {}
}
