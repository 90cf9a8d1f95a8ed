import { beforeEach, expect, it, vi } from 'vitest';
import { Component, Node } from '@/engine';
import { clearScene, mount, step, testClock } from '@/engine/testing/stage';
import { Countdown } from './Countdown';

let view: Component;

beforeEach(() => {
  clearScene();
  view = mount(new Node('View')).addComponent(Component);
});

function count(seconds: number, mayRun?: () => boolean) {
  const shown: (number | string)[] = [];
  const countdown = new Countdown(view, { tick: (left) => shown.push(left), end: () => shown.push('end'), mayRun });
  countdown.start(seconds);
  return { countdown, shown };
}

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

it('counts the time in which the app was hidden, and ends in the next frame if it has run out', () => {
  const { shown } = count(60);
  testClock.advance(50_500);
  step();
  testClock.advance(600_000);
  step();
  expect(shown).toEqual([60, 10, 0, 'end']);
});

it('with a condition, counts only the frames in which it holds', () => {
  const mayRun = vi.fn(() => true);
  const { shown } = count(3, mayRun);
  testClock.advance(600_000);
  step(1);
  mayRun.mockReturnValue(false);
  step(10);
  expect(shown).toEqual([3, 2]);
});

it('starts anew, and ends with its view', () => {
  const { countdown, shown } = count(3);
  step(2);
  countdown.start(3);
  step(1);
  view.node.destroy();
  step(5);
  expect(shown).toEqual([3, 2, 1, 3, 2]);
});
