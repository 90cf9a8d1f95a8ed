/** What a result lets the player do about the others at the table. */
import type { Node } from '@/engine';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { type GamePlayerResult, MsgId } from '@/model/wire/ludo';
import { Friendship } from '@/net/api/friends';
import { ProtoUtil } from '@/net/ProtoUtil';
import { requestFriend } from '@/social/friends/requestFriend';

const CAN_BE_ASKED: Record<number, boolean | undefined> = {
  [Friendship.None]: true,
  [Friendship.Friends]: false,
  [Friendship.Asked]: false,
};

/** Nothing is counted until the server reports the like. */
export function sendLike({ userId = '' }: GamePlayerResult): void {
  ProtoUtil.send(MsgId.SettleLikeUser, { battleId: ModelLocator.battleId, likedUserId: userId });
}

/** The button goes at once, and comes back if the request fails. */
export async function requestFriendBy(button: Node, player: GamePlayerResult): Promise<void> {
  button.active = false;
  if (!(await requestFriend(player.userId ?? '')) && button.isValid) button.active = true;
}

/** Shows the add-friend button for a stranger alone; without an answer it stays as it is. Gives what the profile said. */
export async function offerFriendship(button: Node, userId: string | number) {
  const info = (await Apps.httpProxy.userDetail(userId).catch(() => undefined))?.userExtraInfo;
  if (button.isValid) button.active = CAN_BE_ASKED[info?.friendShipStatus ?? 0] ?? button.active;
  return info;
}
