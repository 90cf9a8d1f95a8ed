/*
 * Lets a small tree appear and go under a LatestSights, then asks what is still remembered before
 * and after a tap.
 */
import { afterEach, expect, it } from 'vitest';
import { input, Label, node, use } from '@/engine';
import { clearScene, mount, run } from '@/engine/testing/stage';
import { LatestSights } from './LatestSights';

afterEach(clearScene);

it('remembers what has gone since the last tap, by its path and with all that it read', async () => {
  const sights = new LatestSights();
  const row = (name: string, string: string) => node(name, { w: 9, h: 9, with: [use(Label, { string })] });
  const holder = mount(
    node('Result', { w: 90, h: 90 }, node('Rows', { w: 90, h: 90 }, row('first', '7'), row('second', '3'))),
  );
  // 0.2 seconds outlast the 150 ms between looks, so the tree is noted before it is destroyed.
  await run(0.2);
  holder.destroy();
  await run(0.2);
  const has = (path: string, text?: string) => sights.had(path, (read) => text === undefined || read === text);
  // A path may skip levels but not reverse them, hence the false for second/Result.
  expect(['Result/second', 'Rows', 'Result/=7', 'second/Result', 'third'].map((path) => has(path))).toEqual([
    true,
    true,
    true,
    false,
    false,
  ]);
  // Result joins the texts below it into "7 3", while first reads only 7.
  expect([has('Result', '7 3'), has('Rows/first', '3')]).toEqual([true, false]);
  input.pointerDown({ x: 0, y: 0 });
  input.pointerUp({ x: 0, y: 0 });
  expect(has('Result')).toBe(false);
});
