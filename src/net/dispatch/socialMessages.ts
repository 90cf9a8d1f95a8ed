/*
 * Handles what reaches the player from other people: invitations, friend requests, changes of a
 * friend's status and match orders. Invitations and friend requests become cards with a deadline,
 * which go to the invitations port. Lists are fetched anew before their notice goes out, and a
 * failed fetch sends none. A match order opens a dialog whose two buttons both lead to
 * `answerOrder`.
 */
import { clock } from '@/engine/clock';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { FriendInviteType, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { BuddyVO, type Invitation } from '@/model/records/BuddyVO';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { AddFriendNotifyResp, DispatchOrderPushNotifyResp, FriendStatusNotifyResp } from '@/model/wire/ludo';
import { succeeds } from '../http/ask';
import { netPorts } from '../netPorts';
import { notify } from './notify';

/** Milliseconds. */
export const INVITATION_LIFETIME = 10_000;
const ORDER_VIBRATION = 500;
/** An order that the server hands out; every other kind is one player's direct request. */
const DISPATCHED = 0;

export function invite(message: Invitation, type: FriendInviteType): void {
  const card = new BuddyVO(message, type);
  // Counted from the arrival on the client's clock: a card that comes at 50,000 lapses at 60,000.
  // It is set before the port receives the card.
  card.deadline = clock.now() + INVITATION_LIFETIME;
  netPorts.invitations?.invitingMsg(card);
}

export async function onFriendRequest(message: AddFriendNotifyResp): Promise<void> {
  invite(message, FriendInviteType.FRIEND_ASK);
  await reloadRequests();
}

/** A request has come, or has been settled elsewhere. The friends' red dot counts them. */
export async function reloadRequests(): Promise<void> {
  Apps.redProxy.redPoint();
  // A failure becomes undefined, so callers that do not await this cause no unhandled rejection.
  // An empty list is still announced, which lets the last request disappear.
  const requests = await Apps.redProxy.applyFriendsList(true).catch(() => undefined);
  if (requests) notify(Notices.Friends.APP_FRIENDS_LIST_ADD_REQUEST, requests);
}

/** A friend has been won or lost. */
export async function reloadFriends(): Promise<void> {
  if (await succeeds(Apps.httpProxy.friendsList(true))) notify(Notices.Friends.APP_FRIENDS_LIST_UPDATE, false);
}

export function onFriendStatus(message: FriendStatusNotifyResp): void {
  // Works on the friends already held, without a request, and stays quiet when the update reports
  // no change.
  if (Apps.httpProxy.updateFriendsList(message)) notify(Notices.Friends.APP_FRIENDS_UPDATE_FRIENDLIST_BYCACHE);
}

/** A host is also asked between two matches. */
function isFreeForOrders(): boolean {
  const { isAnchor, isCrush } = ModelLocator.user;
  // The hall is enough for anyone; the settlement dialog counts only when both flags are 1.
  return veltro.gui.has(UIID.Hall) || (isAnchor === 1 && isCrush === 1 && veltro.gui.has(UIID.SettlementDialog));
}

export function onMatchOrder(order: DispatchOrderPushNotifyResp): void {
  // Comes before the check, so the phone also vibrates for an order that is then passed over.
  netPorts.phone?.vibrate(ORDER_VIBRATION);
  if (!isFreeForOrders()) {
    console.log('A match order was passed over: the player is busy');
    return;
  }
  const { entranceId } = order;
  const withHost = entranceOf(entranceId).gameType === GameMatchingType.Crush;
  const prompt = {
    title: '',
    entranceId,
    content: LanguageData.getLangByID(withHost ? 'translate_553' : 'general_dialog_words1'),
    okWord: LanguageData.getLangByID('btn_accept'),
    cancelWord: LanguageData.getLangByID('btn_reject'),
    needCancel: true,
    // Both answers hold on to their own order, so a later one cannot be answered by this dialog.
    okFunc: () => answerOrder(order, true),
    cancelFunc: () => answerOrder(order, false),
  };
  veltro.gui.open(UIID.AlertDialog, prompt, netPorts.tips?.getPopCommonEffect());
}

/**
 * A dispatched order is answered either way. A direct request is answered only when accepted;
 * rejecting it sends nothing.
 */
function answerOrder(order: DispatchOrderPushNotifyResp, accept: boolean): void {
  // An absent type counts as dispatched.
  const { dispatchType = DISPATCHED, dispatchId, entranceId, fromUserId } = order;
  if (dispatchType === DISPATCHED) {
    netPorts.phone?.analytics(accept ? 'crush_game_invite_accept' : 'crush_game_invite_reject');
    Apps.httpProxy.dispatchOrder(dispatchId, accept);
  } else if (accept) {
    Apps.httpProxy.acceptMatch(dispatchId, entranceId, fromUserId);
  }
}
