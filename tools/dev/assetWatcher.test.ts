/*
 * Checks how calls are merged by holding each job open until the test calls its finisher, so edits
 * can be made while a build is surely running.
 */
import { expect, it, vi } from 'vitest';
import { oneAtATime } from './assetWatcher';

it('makes one build of a burst of edits, and one more of the edits made during that build', async () => {
  const finishers: (() => void)[] = [];
  const edit = oneAtATime(() => new Promise((finish) => finishers.push(finish)), 0);
  const burst = Promise.all([edit(), edit()]);
  await vi.waitUntil(() => finishers.length > 0);
  const during = Promise.all([edit(), edit()]);
  finishers[0]?.();
  await burst;
  expect(finishers).toHaveLength(1);
  await vi.waitUntil(() => finishers.length > 1);
  finishers[1]?.();
  await during;
  expect(finishers).toHaveLength(2);
});
