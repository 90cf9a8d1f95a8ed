import { veltro } from '@/framework/veltro';
import { RewardedAdCode } from '@/platform/bridge/protocol';
import { NativeUtils } from '@/platform/NativeUtils';

/**
 * Plays an advertisement, and runs `claim` if it pays. `release` frees the controls: after the claim, whatever came of
 * it, and when the advertisement fails or changes its state, but never while the claim is on its way.
 */
export function playRewardedAd(unitId: string, claim: () => Promise<unknown>, release: () => void): void {
  let claiming = false;

  async function onResult({ code }: { code: number }): Promise<void> {
    if (code === RewardedAdCode.Rewarded) {
      claiming = true;
      await claim();
      claiming = false;
    } else {
      veltro.gui.toast('translate_147', true);
    }
    release();
  }

  NativeUtils.General.showGoogleRewardedAdById(
    unitId,
    (result) => void onResult(result),
    () => claiming || release(),
  );
}
