/*
 * Runs countdowns, tickers and stored lifetimes against a test clock, with fresh services before
 * each test. `step` lets the game run, while `testClock.advance` only moves time on, which is how
 * a stay in the background or a missed tick is imitated.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { step, testClock } from '@/engine/testing/stage';
import { LocalStorageTools } from '../storage/LocalStorageTools';
import { freshServices } from '../testing/services';
import { veltro } from '../veltro';
import { TimerUtil } from './TimerUtil';

beforeEach(freshServices);

describe('countdowns', () => {
  test('tell of each second, then of the end, once', () => {
    const chest = { left: 3 };
    const heard: unknown[] = [];
    veltro.timer.register(
      chest,
      'left',
      () => heard.push(chest.left),
      () => heard.push('open'),
    );
    step(5);
    // The finished countdown has unregistered itself, so `load` finds nothing to end a second
    // time.
    veltro.timer.load();
    expect(heard).toEqual([2, 1, 'open']);
  });

  // 4900 ms count as 4 whole seconds, so 10 becomes 6; 12 seconds would give -2, which is held at
  // 0 and ends the countdown.
  test.each([
    [4900, 6, 0],
    [12_000, 0, 1],
  ])('%i ms in the background leave %i of 10 seconds', (away, left, ends) => {
    const chest = { left: 10 };
    const ended = vi.fn();
    veltro.timer.register(chest, 'left', null, ended);
    veltro.timer.save();
    testClock.advance(away);
    veltro.timer.load();
    // The first `load` used up the saved moment, so this one takes nothing off.
    veltro.timer.load();
    expect([chest.left, ended.mock.calls.length]).toEqual([left, ends]);
  });

  test("the server's time does not follow the device's date", () => {
    veltro.timer.setServerTime(1_000_000);
    testClock.setDate(testClock.now() + 86_400_000);
    testClock.advance(1500);
    expect(veltro.timer.getServerTime()).toBe(1_001_500);
  });
});

describe('tickers', () => {
  test('two timeouts that end in one tick both fire, once', () => {
    const fired = vi.fn();
    TimerUtil.timeout(110, fired);
    TimerUtil.timeout(120, fired);
    // 100 ms have passed, short of both periods; the next tick brings 150 and completes both,
    // though the first removes itself during the walk.
    step(0.1);
    expect(fired).not.toHaveBeenCalled();
    step(0.05);
    expect(fired).toHaveBeenCalledTimes(2);
    step(1);
    expect(fired).toHaveBeenCalledTimes(2);
  });

  test('missed periods are made up in one tick, until the timer completes or clears itself', () => {
    const heard: unknown[] = [];
    TimerUtil.timer(
      1000,
      3,
      (count) => heard.push(count),
      () => heard.push('done'),
    );
    // Clearing on the second call also zeroes the time still owed, which stops the catch-up loop
    // with eight periods left.
    const id: number = TimerUtil.update(1000, (count) => (count < 2 ? heard.push('tick') : TimerUtil.clear(id)));
    testClock.advance(10_000);
    step(0.05);
    expect(heard).toEqual([1, 2, 3, 'done', 'tick']);
  });
});

test('a stored value expires, also when it was written again without a lifetime', () => {
  LocalStorageTools.set('offer', new Map([['gold', 5]]), 60);
  testClock.advance(60_000);
  // The expiry moment itself still counts as valid; only a later time removes the value.
  expect(LocalStorageTools.get('offer')).toEqual([['gold', 5]]);
  // Written without a lifetime, so the first expiry stays and takes the new value with it 1 ms
  // later.
  LocalStorageTools.set('offer', 'new');
  testClock.advance(1);
  expect(LocalStorageTools.get('offer')).toBeNull();
});
