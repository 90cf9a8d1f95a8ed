import { Apps } from '@/model/Apps';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { playRewardedAd, tellHostMessage } from '@/ui/rewards/playRewardedAd';

/** The tokens whose fragments are counted, each by an event of its own. */
const EVENTS: Record<number, string> = { 105016: 'ad_fragment_lion', 105017: 'ad_fragment_eagle' };

async function claim(propId: number): Promise<void> {
  const event = EVENTS[propId];
  if ((await succeeds(Apps.httpProxy.taskAdNotifyForFragment(propId))) && event) FirebaseAnalysis.analytics(event);
}

/** Plays an advertisement for one fragment of an item, which then arrives as a push. */
export function earnFragment(propId: number): Promise<void> {
  return playRewardedAd(Exceptionals.AD_ID_EXCHANGE, { claim: () => claim(propId), tellFailure: tellHostMessage });
}
