/*
 * Drives countdowns on the test clock and compares what they report. Every test gets a bare
 * component on a plain screen as the countdown's view, so that the screen does nothing by itself;
 * the mode given in `runs` then decides which stretches of time count.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { Component, director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { usePlainScreens } from '../testing/plainScreens';
import { inBackground, openScreen, startUi, step } from '../testing/startUi';
import { Countdown, type Runs } from './Countdown';

let view: Component;

beforeEach(async () => {
  await startUi();
  usePlainScreens(UIID.LofSettle, UIID.Rules, UIID.PopupMsgNotify);
  await openScreen(UIID.LofSettle, []);
  view = veltro.gui.get(UIID.LofSettle)?.addComponent(Component) ?? expect.unreachable();
});

function count(seconds: number, runs: Runs = 'always') {
  const shown: (number | string)[] = [];
  const countdown = new Countdown(view, { tick: (left) => shown.push(left), end: () => shown.push('end'), runs });
  countdown.start(seconds);
  return { countdown, shown };
}

// Fractions round up, so 1.5 starts at 2. A negative or NaN length counts as 0, which still ticks
// once before it ends.
it.each([
  [3, [3, 2, 1, 0, 'end']],
  [1.5, [2, 1, 0, 'end']],
  [0, [0, 'end']],
  [-7, [0, 'end']],
  [Number.NaN, [0, 'end']],
])('counts %d s down in whole seconds, and ends once', (seconds, all) => {
  const { shown } = count(seconds);
  step(5);
  expect(shown).toEqual(all);
});

// Of 60 s, the 50 in the background count only for "always", which leaves 10. The 20 beneath the
// pop-up then count for "awake" too, leaving 40, and take "always" no lower than 0.
it.each<[Runs, number, number]>([
  ['seen', 60, 60],
  ['awake', 60, 40],
  ['always', 10, 0],
])(
  'of what is "%s" leaves %d s after a while in the background, and then %d s beneath a pop-up',
  async (runs, ...left) => {
    const { countdown } = count(60, runs);
    await inBackground(50);
    step();
    const seen = [countdown.left];
    await openScreen(UIID.Rules);
    step(20);
    expect([...seen, countdown.left]).toEqual(left);
  },
);

it('calls the methods of its view as such', () => {
  const called: unknown[] = [];
  function listener(this: Component) {
    called.push(this);
  }
  new Countdown(view, { tick: listener, frame: listener, end: listener, runs: 'always' }).start(0);
  step();
  expect(called).toEqual([view, view, view]);
});

it('leads nobody on who waits for another screen', () => {
  const { countdown } = count(60, 'seen');
  // A load that does nothing keeps the screen from ever arriving.
  vi.spyOn(veltro.res, 'load').mockImplementationOnce(() => {});
  veltro.gui.open(UIID.Rules);
  step(20);
  expect(countdown.left).toBe(60);
});

// Ten seconds at triple speed take 30 from "awake" but only 10 from "seen".
it.each<[Runs, number]>([
  ['seen', 50],
  ['awake', 30],
])('of what is "%s" leaves %d s after ten in a game three times as fast', (runs, left) => {
  onTestFinished(() => void Object.assign(director, { timeScale: 1 }));
  director.timeScale = 3;
  const { countdown } = count(60, runs);
  step(10);
  expect(countdown.left).toBe(left);
});

it('goes on beneath a banner', async () => {
  const { countdown } = count(60, 'seen');
  veltro.gui.request(UIID.PopupMsgNotify);
  step(20);
  expect(countdown.left).toBe(40);
});

it('starts anew, stands still while it is paused, and ends with its view', () => {
  const { countdown, shown } = count(3);
  step(2);
  countdown.start(3);
  step(1);
  countdown.isPaused = true;
  step(9);
  countdown.isPaused = false;
  step(1);
  view.node.destroy();
  step(5);
  // The first 3, 2, 1 come before the restart and the second after it. The nine paused seconds add
  // nothing, and neither 0 nor the end follows once the node is destroyed.
  expect(shown).toEqual([3, 2, 1, 3, 2, 1]);
});
