/*
 * Plays the two curved flights on a mounted node, moving time on by hand to check positions and
 * the moment of completion.
 */
import { expect, test, vi } from 'vitest';
import { node } from '@/engine';
import { mount, step } from '@/engine/testing/stage';
import { Utils } from './Utils';

test('a parabola peaks halfway to its control point and takes 31/30 of its time', () => {
  const coin = mount(node('coin'));
  const landed = vi.fn();
  Utils.Physics.moveAlongParabola(coin, { x: 0, y: 0 }, { x: 100, y: 0 }, 1, 200, landed);
  // The first of 31 steps only reaches the start, so 16 steps give t = 0.5 and a height of 0.5 *
  // 200 = 100.
  step(16 / 30);
  expect(coin.worldPosition).toEqual({ x: expect.closeTo(50), y: expect.closeTo(100) });
  step(14 / 30);
  expect(landed).not.toHaveBeenCalled();
  step(1 / 30);
  expect(landed).toHaveBeenCalledWith(coin);
});

test('a flight with a heading appears after its delay and points the way it goes', async () => {
  const gift = mount(node('gift', { active: false }));
  const flight = Utils.Physics.__beSSeLMove(
    gift,
    { x: 0, y: 0 },
    { x: 100, y: 0 },
    { x: 50, y: 0 },
    1,
    0.5,
    'linear',
    true,
  );
  step(0.4);
  expect(gift.active).toBe(false);
  step(1.1);
  await flight;
  // Flying right gives atan2 180 degrees; adding 90 makes 270.
  expect([gift.active, gift.angle, gift.worldPosition.x]).toEqual([true, 270, 100]);
});
