/** What a result lets the player do about the others at the table, and what they say to a rematch. */
import type { Node } from '@/engine';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { type GamePlayerResult, MsgId, type RematchActionNotifyResp } from '@/model/wire/ludo';
import { Friendship } from '@/net/api/friends';
import { ProtoUtil } from '@/net/ProtoUtil';
import { requestFriend } from '@/social/friends/requestFriend';

export enum RematchAction {
  Decline = 0,
  Ask = 1,
}

/** A player of this room may have left before the result was on the screen. */
export function storedRefusal(): RematchActionNotifyResp | undefined {
  const { rematchNotify: answer, roomId } = ModelLocator;
  return answer?.action === RematchAction.Decline && answer.roomId === roomId ? answer : undefined;
}

/** The echo of the player's own refusal is none. */
export function isNews({ userId, action }: RematchActionNotifyResp): boolean {
  if (!userId) return false;
  return action === RematchAction.Ask || (action === RematchAction.Decline && userId !== ModelLocator.user.userId);
}

export function showRematchAnswer({ action }: RematchActionNotifyResp, wish: Node, refusal: Node): void {
  wish.active = action === RematchAction.Ask;
  refusal.active = !wish.active;
}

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
