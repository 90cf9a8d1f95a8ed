/*
 * Checks how the proxy's stored record behaves when a later request fails.
 */
import { expect, it } from 'vitest';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { startUi, toasts } from '@/ui/testing/startUi';
import { PassesHttpProxy } from './PassesHttpProxy';

it('keeps the last record through a refusal, of which the player sees nothing', async () => {
  await startUi();
  const { http } = scriptedNet();
  const passes = new PassesHttpProxy();
  http.reply('/newUser/listBattlePassInfo', { season: 3 });
  await passes.getPassesInfo();
  http.refuse('/newUser/listBattlePassInfo', 409, 'No season');
  // The rejection is a string, and since it comes before the assignment to `passesData`, season 3
  // stays in place.
  await expect(passes.getPassesInfo()).rejects.toBeTypeOf('string');
  expect([passes.passesData, toasts()]).toEqual([{ season: 3 }, []]);
});
