import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { TABizUtils } from '@/platform/analytics/TABizUtils';
import { TALaunchToLoginToHallPath } from '@/platform/analytics/TADefine';

export type Milestone = keyof typeof TALaunchToLoginToHallPath;

/** Reports a step on the road from launch to the hall, and with it the named event that some steps have. */
export function milestone(step: Milestone, event?: keyof typeof FirebaseEventNames): void {
  TABizUtils.appLaunchToLoginToHall(TALaunchToLoginToHallPath[step]);
  if (event) FirebaseAnalysis.analytics(FirebaseEventNames[event]);
}
