/*
 * Plays out advertisements as a sheet, a note or a banner, and reports a rewarded one through two
 * events: the state of the screen, and the result. The person's choice on the sheet decides both.
 * Interstitials and banners send no event back.
 */
import { RewardedAdCode, type RewardedAdResult, type RewardedAdState } from '@/platform/bridge/protocol';
import type { Calls, Handset } from '../Handset';

const REWARD: RewardedAdResult = { code: RewardedAdCode.Rewarded, message: 'success', type: 'reward', amount: 1 };
const NO_FILL: RewardedAdResult = { code: RewardedAdCode.LoadFailed, message: 'No advertisement is available.' };

export function advertisements(phone: Handset): Calls {
  const { surface } = phone;
  const become = (state: RewardedAdState['state']) => phone.emit('cbGoogleRewardVideoAdState', { state });

  async function showRewarded(): Promise<void> {
    become('onAdShowedFullScreenContent');
    const { choice } = await surface.ask({
      title: 'Advertisement',
      text: 'A video would play here. The reward comes at its end.',
      choices: { complete: 'Watch to the end', fail: 'Fail to load', cancel: 'Close early' },
    });
    // Closing early sends no result, so the client learns of it only from the dismissed state
    // below. Otherwise the result goes out before the closing state.
    if (choice !== 'cancel') phone.emit('cbGoogleRewardVideoAd', choice === 'complete' ? REWARD : NO_FILL);
    become(choice === 'fail' ? 'onAdFailedToShowFullScreenContent' : 'onAdDismissedFullScreenContent');
  }

  const showInterstitial = () => surface.note('A full-screen advertisement would show here.');

  return {
    ShowGoogleRewardedAd: showRewarded,
    ShowGoogleRewardedAdByID: showRewarded,
    showInterstitialAd: showInterstitial,
    ShowGoogleInterstitialAdByID: showInterstitial,
    ShowGoogleBannerAd: (position) => surface.banner(position),
    // This call wraps the position in JSON, while the one above passes it bare.
    ShowGoogleBannerAdById: (json) => surface.banner(JSON.parse(json).position),
    HideGoogleBannerAd: () => surface.banner(null),
  };
}
