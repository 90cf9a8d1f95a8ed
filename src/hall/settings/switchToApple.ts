import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { ResManager } from '@/ui/res/ResManager';

/** Apple is not bound to the guest, as Facebook and Google are: it brings a player of its own. */
export async function switchToApple(): Promise<void> {
  const login = Apps.loginProxy;
  veltro.gui.waitOpen();
  const signedIn = await login.switchAccount();
  // Only now, or the player would wait in front of nothing.
  ResManager.Ins.clear();
  if (signedIn) veltro.gui.toast('Logged in');
  veltro.gui.open(signedIn ? UIID.Hall : UIID.Login);
  veltro.gui.waitClose();
  if (signedIn) login.loggedCallback();
}
