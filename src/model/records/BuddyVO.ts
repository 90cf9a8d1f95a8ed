import type { FriendInviteType } from '../EnumLocator';
import type { AddFriendNotifyResp, InviteGameNotifyResp, InviteTourNotifyResp } from '../wire/ludo';

/** The push behind a card; its `type` tells which fields are there. */
export type Invitation = AddFriendNotifyResp & InviteGameNotifyResp & InviteTourNotifyResp;

/** An invitation card: a friend request, or a call to a room or a tournament. */
export class BuddyVO {
  /** When the card goes away, in milliseconds since 1970. */
  deadline = 0;

  constructor(
    readonly data: Invitation,
    readonly type: FriendInviteType,
  ) {}
}
