/** Answering a friend request, from the friend list or from a card. */
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { isVip } from '@/model/player/isVip';
import type { FriendApplyRecord } from '@/model/records/players';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { Answer } from '@/net/api/friends';
import { Routing } from '@/net/api/Routing';
import { reloadFriends, reloadRequests } from '@/net/dispatch/socialMessages';
import { ask, bare, succeeds } from '@/net/http/ask';
import { tips } from '@/ui/dialogs/tips';

type Request = Partial<Pick<FriendApplyRecord, 'applyId' | 'fromUserId'>>;

/**
 * An answered request is gone from all that shows it, and `onFriend` hears when a new friend is in the lists. False when the
 * server did not take the answer: the player has then been told, and the requests are on their way.
 */
export async function answerRequest(
  { applyId = '', fromUserId = '' }: Request,
  status: Answer,
  onFriend?: () => void,
): Promise<boolean> {
  const isTaken = await succeeds(ask(Routing.apis.FriendsUpdateApply, { applyId, fromUserId, status }, bare));
  if (isTaken) forgetRequest({ applyId });
  else void reloadRequests();
  // A request that is refused may have been accepted on another device.
  if (!isTaken) void reloadFriends();
  else if (status === Answer.Accept) void reloadFriends().then(onFriend);
  return isTaken;
}

/** False for a request that has been answered. Before the requests have come, any may be open. */
export const isOpen = ({ applyId }: Request): boolean =>
  PromptRed.Ins.applyFriends?.some((request) => request.applyId === applyId) ?? true;

/** Takes an answered request out of the cache, and out of the counts behind the red dots. */
export function forgetRequest({ applyId }: Request): void {
  const cache = PromptRed.Ins;
  cache.applyFriends &&= cache.applyFriends.filter((request) => request.applyId !== applyId);
  Apps.redProxy.redPoint();
  Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_LIST_ADD_REQUEST, cache.applyFriends ?? []);
}

/**
 * Whether the list is full. If so a member is told, and anyone else is offered the longer list of a membership. Of a list
 * that has not come only the server knows.
 */
export function checkFriendLimit(): boolean {
  const circle = Apps.httpProxy.friends;
  if (!circle || circle.friends.length < circle.friendsLimit) return false;
  if (isVip()) veltro.gui.toast('tips_friend_full', true);
  else if (!veltro.gui.has(UIID.ActivateVIPDialog)) offerMembership();
  return true;
}

function offerMembership(): void {
  const prompt = {
    title: LanguageData.getLangByID('title_activate_vip'),
    content: LanguageData.getLangByID('friend_friend_is_full'),
    okWord: LanguageData.getLangByID('btn_open_vip'),
    cancelWord: LanguageData.getLangByID('btn_cancel'),
    okFunc: () => veltro.gui.open(UIID.BuyVIP),
    needCancel: true,
  };
  veltro.gui.open(UIID.ActivateVIPDialog, prompt, tips.getPopCommonEffect());
}
