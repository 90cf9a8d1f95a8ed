import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { NativeUtils } from '@/platform/NativeUtils';
import { followLink } from '@/platform/withoutHost';

/** Opens one of the community's pages. `clickEvent` says which button led there. */
export function visitCommunity(address: string, clickEvent?: string): void {
  const { General } = NativeUtils;
  if (clickEvent) FirebaseAnalysis.analytics(clickEvent);
  General.analytics({ join_us: 'facebook' }, 'join_us_facebook');
  followLink(address);
}
