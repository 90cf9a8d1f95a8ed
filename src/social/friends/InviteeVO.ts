import type { FriendRecord } from '@/net/api/friends';

/** A player offered for an invitation or a friend request. The mark lives here, because lists recycle their rows. */
export class InviteeVO {
  invited = false;

  constructor(readonly data: FriendRecord) {}
}
