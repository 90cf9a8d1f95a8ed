import { veltro } from '@/framework/veltro';
import { noteAccount } from '@/net/proxies/forgetAccount';
import { toastIfAny } from '@/net/toastIfAny';
import { RewardedAdCode, type RewardedAdResult } from '@/platform/bridge/protocol';
import { NativeUtils } from '@/platform/NativeUtils';

interface RewardedAdSteps {
  /** Runs when the advertisement has paid. While a promise that it returns is pending, nothing is released. */
  claim(): unknown;
  /** Frees the controls: after the claim, whatever came of it, and when the advertisement fails or closes. */
  release?(): void;
  /** Says why it did not pay. By default, "Play failed". */
  tellFailure?(result: RewardedAdResult): void;
}

const tellPlayFailed = () => veltro.gui.toast('translate_147', true);

/** In the phone's own words. The bridge has already shown those of an advertisement that failed to load. */
export function tellHostMessage({ code, message }: RewardedAdResult): void {
  if (code !== RewardedAdCode.LoadFailed) toastIfAny(message);
}

/** Whether an advertisement plays or has yet to be paid for: nobody watches a second one meanwhile. */
let isUnderWay = () => false;

/** Plays an advertisement for a reward. The caller has disabled its controls. */
export function playRewardedAd(
  unitId: string,
  { claim, release, tellFailure = tellPlayFailed }: RewardedAdSteps,
): void {
  if (isUnderWay()) return void release?.();
  // A claim never settles for a player who signs out.
  const isThisOne = noteAccount();
  isUnderWay = isThisOne;
  let isPaid = false;

  function end(): void {
    if (isUnderWay === isThisOne) isUnderWay = () => false;
    release?.();
  }

  async function onResult(result: RewardedAdResult): Promise<void> {
    isPaid = result.code === RewardedAdCode.Rewarded;
    try {
      if (isPaid) await claim();
      else tellFailure(result);
    } finally {
      end();
    }
  }

  NativeUtils.General.showGoogleRewardedAdById(
    unitId,
    (result) => void onResult(result),
    ({ state }) => isPaid || state === 'onAdShowedFullScreenContent' || end(),
  );
}
