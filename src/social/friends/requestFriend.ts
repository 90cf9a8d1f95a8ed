import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import type { Id } from '@/net/api/common';
import { tellFailure } from '@/net/ensureFailureIsTold';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';

/** Asks a player for friendship, tells how it went, and answers whether the request was made. */
export async function requestFriend(userId: Id): Promise<boolean> {
  FirebaseAnalysis.analytics('social_add_friend');
  try {
    await Apps.httpProxy.addFriend(userId);
  } catch (message) {
    tellFailure(message);
    return false;
  }
  veltro.gui.toast('tips_friend_request_sent', true);
  return true;
}
