import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import type { Id } from '@/net/api/common';
import { succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';

/** Asks a player for friendship, tells how it went, and answers whether the request was made. */
export async function requestFriend(userId: Id): Promise<boolean> {
  FirebaseAnalysis.analytics('social_add_friend');
  const isSent = await succeeds(Apps.httpProxy.addFriend(userId));
  if (isSent) veltro.gui.toast('tips_friend_request_sent', true);
  return isSent;
}
