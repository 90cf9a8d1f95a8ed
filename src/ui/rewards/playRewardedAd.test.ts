/*
 * Checks that one advertisement at a time can be under way, and who is paid when its result is
 * late. The native call is replaced by a spy, and the tests play the phone's part by calling the
 * callbacks it was given.
 */
import { expect, it, vi } from 'vitest';
import { settle, testClock } from '@/engine/testing/stage';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { NativeUtils } from '@/platform/NativeUtils';
import { playRewardedAd } from './playRewardedAd';

it('plays no second advertisement before the first has been paid for, or has closed', async () => {
  const show = vi.spyOn(NativeUtils.General, 'showGoogleRewardedAdById').mockReturnValue(undefined);
  const unpaid: (() => void)[] = [];
  const claim = () => new Promise<void>((resolve) => void unpaid.push(resolve));
  const play = () => playRewardedAd('unit', { claim });
  const report = () => show.mock.lastCall ?? expect.unreachable();

  play();
  play();
  expect(show).toHaveBeenCalledTimes(1);
  // Argument 1 is the result callback and argument 2 hears the states. The reward is now due but
  // the claim is still open, so the next play is refused.
  report()[1]({ code: 0, message: '' });
  play();
  expect(show).toHaveBeenCalledTimes(1);
  unpaid[0]?.();
  await settle();
  play();
  report()[2]?.({ state: 'onAdDismissedFullScreenContent' });
  await settle();
  play();
  expect(show).toHaveBeenCalledTimes(3);

  // This one never comes.
  testClock.advance(11_000);
  await settle();
  play();
  expect(show).toHaveBeenCalledTimes(4);
});

it('pays for one that comes late, but not the next player', async () => {
  const show = vi.spyOn(NativeUtils.General, 'showGoogleRewardedAdById').mockClear().mockReturnValue(undefined);
  const claim = vi.fn();
  const outwait = () => {
    testClock.advance(11_000);
    return settle();
  };
  // The lock outlives a test, and the one above leaves its last advertisement unanswered, so its
  // patience must run out first.
  await outwait();
  // Both results come after the wait is over; only the one whose player has stayed leads to a
  // claim.
  for (const leave of [() => {}, forgetAccount]) {
    void playRewardedAd('unit', { claim });
    await outwait();
    leave();
    show.mock.lastCall?.[1]({ code: 0 });
  }
  expect([show.mock.calls.length, claim.mock.calls.length]).toEqual([2, 1]);
});
