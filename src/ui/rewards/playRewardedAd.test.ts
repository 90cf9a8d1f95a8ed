import { expect, it, vi } from 'vitest';
import { settle } from '@/engine/testing/stage';
import { NativeUtils } from '@/platform/NativeUtils';
import { playRewardedAd } from './playRewardedAd';

it('plays no second advertisement before the first has been paid for, or has closed', async () => {
  const show = vi.spyOn(NativeUtils.General, 'showGoogleRewardedAdById').mockReturnValue(undefined);
  const release = vi.fn();
  const unpaid: (() => void)[] = [];
  const claim = () => new Promise<void>((resolve) => void unpaid.push(resolve));
  const play = () => playRewardedAd('unit', { claim, release });
  const report = () => show.mock.lastCall ?? expect.unreachable();

  play();
  play();
  expect([show.mock.calls.length, release.mock.calls.length]).toEqual([1, 1]);
  report()[1]({ code: 0, message: '' });
  play();
  expect(show).toHaveBeenCalledTimes(1);
  unpaid[0]?.();
  await settle();
  play();
  report()[2]?.({ state: 'onAdDismissedFullScreenContent' });
  play();
  expect(show).toHaveBeenCalledTimes(3);
});
