import type { FriendInviteType } from '../EnumLocator';
import type { AddFriendNotifyResp, InviteGameNotifyResp, InviteTourNotifyResp } from '../wire/ludo';
import type { FriendApplyRecord } from './players';

/** The push or the listed request behind a card; its `type` tells which fields are there. */
export type Invitation = AddFriendNotifyResp & InviteGameNotifyResp & InviteTourNotifyResp & Partial<FriendApplyRecord>;

/** An invitation card: a friend request, or a call to a room or a tournament. */
export class BuddyVO {
  /** When the card goes away, in milliseconds since 1970. */
  deadline = 0;
  /** The player's answer is on its way. */
  isAnswered?: boolean;

  constructor(
    readonly data: Invitation,
    readonly type: FriendInviteType,
  ) {}
}
