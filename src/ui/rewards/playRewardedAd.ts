import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { noteAccount } from '@/net/proxies/forgetAccount';
import { toastIfAny } from '@/net/toastIfAny';
import { RewardedAdCode, type RewardedAdResult, type RewardedAdState } from '@/platform/bridge/protocol';
import { NativeUtils } from '@/platform/NativeUtils';

interface RewardedAdSteps {
  /** Runs when the advertisement has paid. */
  claim(): unknown;
  /** Says why it did not pay. By default, "Play failed". */
  tellFailure?(result: RewardedAdResult): void;
  /** Hears how the advertisement comes and goes. */
  hearState?(report: RewardedAdState): void;
}

const tellPlayFailed = () => veltro.gui.toast('translate_147', true);

/** In the phone's own words. The bridge has already shown those of an advertisement that failed to load. */
export function tellHostMessage({ code, message }: RewardedAdResult): void {
  if (code !== RewardedAdCode.LoadFailed) toastIfAny(message);
}

/** By then the player has been told to try again. */
const PATIENCE_MS = 10_000;

/** Whether an advertisement plays or has yet to be paid for: nobody watches a second one meanwhile. */
let isUnderWay = () => false;

/** Plays an advertisement for a reward. Resolves when it has been paid for, whatever came of that, has failed or closed. */
export async function playRewardedAd(unitId: string, steps: RewardedAdSteps): Promise<void> {
  if (isUnderWay()) return;
  // A claim never settles for a player who signs out.
  const isThisOne = noteAccount();
  isUnderWay = isThisOne;
  await new Promise<void>((end) => {
    const { claim, tellFailure = tellPlayFailed, hearState } = steps;
    let isLoading = true;
    let isPaid = false;
    const onResult = async (result: RewardedAdResult) => {
      // It comes late, and would pay the next player.
      if (!isThisOne()) return;
      isLoading = false;
      isPaid = result.code === RewardedAdCode.Rewarded;
      if (isPaid) await Promise.resolve(claim()).catch(console.error);
      else tellFailure(result);
      end();
    };
    const onState = (report: RewardedAdState) => {
      isLoading = false;
      hearState?.(report);
      if (!isPaid && report.state !== 'onAdShowedFullScreenContent') end();
    };
    clock.setPatience(() => isLoading && end(), PATIENCE_MS);
    NativeUtils.General.showGoogleRewardedAdById(unitId, onResult, onState);
  });
  if (isUnderWay === isThisOne) isUnderWay = () => false;
}
