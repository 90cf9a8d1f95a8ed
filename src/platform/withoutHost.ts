/** What a tap leads to in a plain browser, where the bridge is silent. */
import { OS } from '@/framework/utils/OS';
import { veltro } from '@/framework/veltro';
import { General } from './bridge/General';
import { openWindow } from './webAddress';

/** Opens a link that the player has tapped: through the host, or else in a new tab. */
export function followLink(url: string): void {
  if (OS.os.native) General.openWeb(url);
  else openWindow(url);
}

/** Waits for the host's sign-in. With no host to answer, the wait ends at once and the player is told why. */
export function awaitSignIn(ask: () => void): void {
  veltro.gui.waitOpen();
  ask();
  if (OS.os.native) return;
  veltro.gui.waitClose();
  veltro.gui.toast('sign_in_needs_app', true);
}
