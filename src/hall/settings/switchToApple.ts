import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { backToHall } from '@/ui/match/backToHall';

/** Apple is not bound to the guest, as Facebook and Google are: it brings a player of its own. */
export async function switchToApple(): Promise<void> {
  const login = Apps.loginProxy;
  veltro.gui.waitOpen();
  const signedIn = await login.switchAccount();
  veltro.gui.waitClose();
  if (!signedIn) return;
  backToHall();
  veltro.gui.toast('login_logged_in', true);
  login.loggedCallback();
}
