/*
 * Checks the frame's shape limits, the pacer's step counts and the scaled clock. The clock tests
 * run on a manual base clock, so time moves only through `advance` and the expected values are
 * exact.
 */
import { expect, it } from 'vitest';
import { ManualClock } from '../testing/ManualClock';
import { frameIn } from './frame';
import { Pacer } from './pacing';
import { ScaledClock } from './ScaledClock';

it.each([
  ['a 16:9 phone', [360, 640], [360, 640]],
  ['a tall phone', [390, 844], [390, 844]],
  ['a sliver beyond 21:9', [300, 900], [300, 700]],
  ['a tablet', [768, 1024], [576, 1024]],
  ['a desktop', [1920, 1080], [608, 1080]],
])('frames the game in %s', (_, [width = 0, height = 0], expected) => {
  expect(Object.values(frameIn({ width, height }))).toEqual(expected);
});

it.each([
  { display: 60, frameRate: 60, speed: 1, steps: 600 },
  { display: 144, frameRate: 60, speed: 1, steps: 600 },
  { display: 60, frameRate: 30, speed: 1, steps: 300 },
  { display: 24, frameRate: 60, speed: 1, steps: 240 },
  { display: 24, frameRate: 60, speed: 8, steps: 4800 },
])('paces ten seconds without losing time: %o', ({ display, frameRate, speed, steps }) => {
  const pacer = new Pacer();
  const taken = Array.from({ length: display * 10 }, () => pacer.stepsFor(1 / display, frameRate, speed)).flat();
  expect(Math.abs(taken.length - steps)).toBeLessThanOrEqual(1);
  expect(taken.reduce((sum, step) => sum + step)).toBeCloseTo(10 * speed, 1);
});

// At speed 1, 200 ms pass; at speed 8, 100 ms count as 800, so the timer fires at exactly 1000.
// The last 2000 ms bring the total to 3000. Cancelling after the speed change shows that a timer
// armed anew can still be cancelled.
it('speeds up the date and the timers that are already waiting, and never turns time back', () => {
  const base = new ManualClock();
  const time = new ScaledClock(base);
  const start = time.now();
  const fired: number[] = [];
  time.after(1000, () => fired.push(time.now() - start));
  const cancel = time.after(500, () => fired.push(-1));
  base.advance(200);
  time.speed = 8;
  cancel();
  base.advance(100);
  time.speed = 1;
  base.advance(2000);
  expect([fired, time.now() - start]).toEqual([[1000], 3000]);
});

// The second clock is made 5000 ms late, yet starts 10,000 ms ahead of the base because it is
// given the same `began`. After 6000 base ms both show 18,000.
it('shows one date on all clocks of one speed, whenever each is made', () => {
  const base = new ManualClock();
  const began = base.now();
  const server = new ScaledClock(base, 3, began);
  base.advance(5000);
  const page = new ScaledClock(base, 3, began);
  base.advance(1000);
  expect([server.now() - began, page.now() - began]).toEqual([18_000, 18_000]);
});
