/** What a tap leads to in a plain browser, where the bridge is silent. */
import { clipboard } from '@/framework/utils/clipboard';
import { OS } from '@/framework/utils/OS';
import { veltro } from '@/framework/veltro';
import { succeeds } from '@/net/http/ask';
import { General } from './bridge/General';
import { openWindow } from './webAddress';

/** Opens a link that the player has tapped: through the host, or else in a new tab. */
export function followLink(url: string): void {
  if (OS.os.native) General.openWeb(url);
  else if (!openWindow(url)) veltro.gui.toast('screen_open_failed', true);
}

/** Copies a text and says so; on a phone the host does both. Resolves with false if the browser refused. */
export async function copyText(text: string): Promise<boolean> {
  if (OS.os.native) {
    General.clipboard(text);
    return true;
  }
  const copied = await succeeds(clipboard(text));
  veltro.gui.toast(copied ? 'copy_to_clipboard' : 'copy_failed', true);
  return copied;
}

/** Answers a share button: with the host's share sheet, or else by copying the text for the player to paste. */
export function shareText(text: string, callback?: (success: boolean, platform: string) => void): void {
  if (OS.os.native) General.shareTextWithCallback(text, callback);
  else void copyText(text).then((copied) => callback?.(copied, 'clipboard'));
}

/** Waits for the host's sign-in. With no host to answer, the wait ends at once and the player is told why. */
export function awaitSignIn(ask: () => void): void {
  veltro.gui.waitOpen();
  ask();
  if (OS.os.native) return;
  veltro.gui.waitClose();
  veltro.gui.toast('sign_in_needs_app', true);
}
