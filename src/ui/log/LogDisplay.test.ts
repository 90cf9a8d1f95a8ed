/*
 * Mounts the display, writes to the real console and checks the label's text, the scroll position
 * and the console's recovery.
 */
import { expect, test } from 'vitest';
import { clearScene, mount, run } from '@/engine/testing/stage';
import { freshServices } from '@/framework/testing/services';
import { LogDisplay } from './LogDisplay';

test('shows the last lines at or above its level, letter for letter, and gives the console back', async () => {
  freshServices();
  const { warn } = console;
  const display = mount(LogDisplay).getOrAddComponent(LogDisplay);
  // With these limits the first warning falls out by count, as the third line to qualify, and the
  // plain line by its level.
  Object.assign(display, { maxLines: 2, logLevel: 2 });
  console.warn('dropped');
  console.warn('<color=#FF0000>Ana</color>');
  console.log('below the level');
  console.error({ code: 500 });
  await run();
  // The leading time differs from run to run, so it is cut off before comparing.
  const lines = display.logLabel?.plainText.split('\n').map((line) => line.replace(/^\[[\d:.]+\] /, ''));
  expect(lines).toEqual(['[WARN] <color=#FF0000>Ana</color>', '[ERROR] {"code":500}']);
  clearScene();
  // Clearing the scene destroys the display, whose onDestroy must put back the very function saved
  // above.
  expect(console.warn).toBe(warn);
});

test('follows a burst of lines to its end', async () => {
  freshServices();
  const { scrollView } = mount(LogDisplay).getOrAddComponent(LogDisplay);
  for (let line = 0; line < 90; line++) console.log(line);
  await run(0.3);
  expect(scrollView?.offset.y).toBeGreaterThan(0);
  expect(scrollView?.offset.y).toBeCloseTo(scrollView?.maxOffset.y ?? 0);
  clearScene();
});
