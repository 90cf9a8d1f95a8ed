/** Asking for a friendship from the card, and ending one. Each answers whether the server agreed. */
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import { OnlineStatus } from '@/model/records/players';
import { Routing } from '@/net/api/Routing';
import { reloadFriends } from '@/net/dispatch/socialMessages';
import { ask, succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { requestFriend } from '../requestFriend';
import type { PlayerInfoParams } from './PlayerInfo.layout';

/**
 * The Record type demands an entry for each source, so a new one fails to compile until it is
 * decided here. Undefined marks a source that sends no event.
 */
const EVENTS_BY_SOURCE: Record<`${PlayerInfoSource}`, string | undefined> = {
  Crush: undefined,
  MoreFriends: 'add_friend_more_friends_online',
  PublicChat: 'add_friend_public_chat',
  Gaming: 'add_friend_gaming',
  Leadboard: 'add_friend_leadboard',
  PrivacyRoomInviteAutoRec: 'add_friend_privacy_suggestions',
  Result: 'add_friend_result',
};

export function befriend({ viewedUserId, source, onLineStatus }: PlayerInfoParams): Promise<boolean> {
  // The request starts first and its promise is returned without being awaited, so the event below
  // is sent whatever the server answers.
  const request = requestFriend(String(viewedUserId));
  const event = source && EVENTS_BY_SOURCE[source];
  // From MoreFriends the event is sent for a player in the hall and for no other status; the
  // remaining sources ignore the status.
  const counts = source !== PlayerInfoSource.MoreFriends || onLineStatus === OnlineStatus.InHall;
  if (event && counts) FirebaseAnalysis.analytics(event);
  return request;
}

/**
 * The answer rests on the removal alone, as the reload of the friends list is not awaited.
 */
export async function unfriend({ viewedUserId }: PlayerInfoParams): Promise<boolean> {
  const removed = await succeeds(ask(Routing.apis.DelFriend, { userId: viewedUserId }));
  // A refusal may mean that it has ended already.
  void reloadFriends();
  return removed;
}
