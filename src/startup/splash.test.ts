/*
 * Launches twice and checks that the splash starts to go only when the hall's button is there.
 */
import { expect, test } from 'vitest';
import { clock, director } from '@/engine';
import { findNode, runUntil } from '@/ui/testing/startUi';
import { liftSplashWhenDue } from './splash';
import { launchClient, relaunch } from './testing/launchClient';

test('after a quick start the hall is first seen with its page', async () => {
  // Goes through the login, and the relaunch keeps the device's storage.
  await launchClient();
  await relaunch();
  const seen: string[] = [];
  // Called as the splash is lifted, so it records that moment.
  const classList = { add: () => seen.push(findNode('quickBtn').name) };
  const splash = { classList, addEventListener() {} } as unknown as Element;
  const host = { drawing: true, warmUp() {} };
  liftSplashWhenDue(splash, host, director.scene);
  await runUntil(() => host.drawing);
  expect(clock.uptime()).toBeLessThan(2500);
  expect(seen).toEqual(['quickBtn']);
});
