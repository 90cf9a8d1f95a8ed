/*
 * Asks the person on a sheet how a share ends, and copies the text if it succeeds. The calls with
 * a callback take JSON and report the result, while the plain ones take the text itself and report
 * nothing.
 */
import type { ShareResult } from '@/platform/bridge/protocol';
import type { Calls, Handset } from '../Handset';

const PLATFORMS = { complete: 'clipboard', fail: 'error', cancel: 'cancel' };

/** The share sheet, whose one target is the clipboard. */
export function sharing(phone: Handset): Calls {
  async function share(text?: string): Promise<Omit<ShareResult, 'callbackId'>> {
    const choices = { complete: 'Share', fail: 'Fail', cancel: 'Cancel' };
    const { choice } = await phone.surface.ask({ title: 'Share', text: text ?? 'A picture from the game', choices });
    // A picture comes without text, so nothing is copied, yet the share still succeeds.
    if (choice === 'complete' && text) phone.surface.copy(text);
    return { success: choice === 'complete', platform: PLATFORMS[choice] };
  }

  async function shareAndTell(json: string): Promise<void> {
    const { text, callbackId } = JSON.parse(json);
    phone.emit('handleShareCallback', { callbackId, ...(await share(text)) });
  }

  return {
    shareTextWithCallback: shareAndTell,
    shareImageWithCallback: shareAndTell,
    androidShareText: share,
    ShareRoom: share,
  };
}
