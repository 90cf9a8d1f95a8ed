/*
 * Exercises the timers of `Clock` and the device's uptime without real waiting. One test fakes the
 * platform's timers, one advances a time source by hand, and the last feeds readings to the two
 * counts behind uptime.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Clock, deviceClock } from './clock';
import { ManualClock } from './testing/ManualClock';

const DAY_MS = 86_400_000;

afterEach(() => vi.useRealTimers());

it('waits longer than a device’s timer can count, and can be cancelled on the way', () => {
  vi.useFakeTimers();
  const clock = new Clock();
  const [kept, cancelled] = [vi.fn(), vi.fn()];
  clock.setTimeout(kept, 30 * DAY_MS);
  const id = clock.setTimeout(cancelled, 30 * DAY_MS);
  vi.advanceTimersByTime(30 * DAY_MS - 1);
  expect(kept).not.toHaveBeenCalled();
  // 30 days is 2,592,000,000 ms, more than one timer holds, so a second timer is running by now
  // and that one must be cancelled.
  clock.clear(id);
  vi.advanceTimersByTime(1);
  expect([kept.mock.calls.length, cancelled.mock.calls.length]).toEqual([1, 0]);
});

it('has no patience spent while the page sleeps', () => {
  const time = new ManualClock();
  const clock = new Clock(time);
  const wakings: (() => void)[] = [];
  let isAsleep = false;
  vi.spyOn(time, 'after').mockImplementation((ms, callback) =>
    ManualClock.prototype.after.call(time, ms, () => void (isAsleep ? wakings.push(callback) : callback())),
  );
  const [ended, cancelled] = [vi.fn(), vi.fn()];
  clock.setPatience(ended, 2500);
  const id = clock.setPatience(cancelled, 2500);
  time.advance(2400);
  isAsleep = true;
  time.advance(60_000);
  isAsleep = false;
  for (const wake of wakings) wake();
  // The steps are 1000, 1000 and 500 ms. The last began at 2000 and woke a minute late, so its 500
  // ms are counted again.
  time.advance(499);
  expect([ended.mock.calls.length, clock.clear(id)]).toEqual([0, true]);
  time.advance(1);
  expect([ended.mock.calls.length, cancelled.mock.calls.length]).toEqual([1, 0]);
});

it('goes on counting while the device sleeps, and does not follow a date that is set back', () => {
  const [count, date] = [vi.spyOn(performance, 'now'), vi.spyOn(Date, 'now')];
  const uptimeAt = (seconds: number, now: number) => {
    count.mockReturnValue(seconds * 1000);
    date.mockReturnValue(now * 1000);
    return deviceClock.uptime() / 1000;
  };
  const start = uptimeAt(10, 1e9);
  // At 12 s the date has gained 3600 s on the count, which is added as sleep; its later fall takes
  // nothing away.
  const times = [uptimeAt(11, 1e9 + 1), uptimeAt(12, 1e9 + 3602), uptimeAt(13, 1e9)].map((time) => time - start);
  expect(times).toEqual([1, 3602, 3603]);
  vi.restoreAllMocks();
});
