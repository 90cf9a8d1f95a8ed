import { afterEach, expect, it, vi } from 'vitest';
import { Clock } from './clock';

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
  clock.clear(id);
  vi.advanceTimersByTime(1);
  expect([kept.mock.calls.length, cancelled.mock.calls.length]).toEqual([1, 0]);
});
