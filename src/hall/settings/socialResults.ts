/** What follows when a guest has signed in with a social account from the settings. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { TABizUtils } from '@/platform/analytics/TABizUtils';
import { TALaunchToLoginToHallPath } from '@/platform/analytics/TADefine';
import { ResManager } from '@/ui/res/ResManager';

/** Facebook and Google are bound to the player who is here. */
export function bindAccount(provider: 'FACEBOOK' | 'GOOGLE'): void {
  const step = `REQUEST_BIND_LOGIN_${provider}` as const;
  TABizUtils.appLaunchToLoginToHall(TALaunchToLoginToHallPath[step]);
  FirebaseAnalysis.analytics(FirebaseEventNames[step]);
  Apps.facade.sendNotification(Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE_BIND);
}

/** Apple brings a player of its own. */
export async function switchToApple(): Promise<void> {
  const login = Apps.loginProxy;
  login.logout();
  ResManager.Ins.clear();
  const signedIn = (await login.loginByAppPublic()) && (await login.tryLogged());
  if (signedIn) veltro.gui.toast('Login Success');
  // Every screen is closed by now, so any failure has to end somewhere too.
  veltro.gui.open(signedIn ? UIID.Hall : UIID.Login);
  veltro.gui.waitClose();
  if (signedIn) login.loggedCallback();
}
