import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { FirebaseAnalysis } from './analytics/FirebaseAnalysis';
import { FirebaseEventNames } from './analytics/FirebaseEventNames';
import { TABizUtils } from './analytics/TABizUtils';
import { TALaunchToLoginToHallPath } from './analytics/TADefine';

/** Binds the social account that has just signed in on the phone to the guest who is playing. */
export function bindAccount(provider: 'FACEBOOK' | 'GOOGLE'): void {
  const step = `REQUEST_BIND_LOGIN_${provider}` as const;
  TABizUtils.appLaunchToLoginToHall(TALaunchToLoginToHallPath[step]);
  FirebaseAnalysis.analytics(FirebaseEventNames[step]);
  Apps.facade.sendNotification(Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE_BIND);
}
