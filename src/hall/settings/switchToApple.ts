import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { ResManager } from '@/ui/res/ResManager';

/** Apple is not bound to the guest, as Facebook and Google are: it brings a player of its own. */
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
