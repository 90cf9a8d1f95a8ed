/*
 * Runs one scenario over several reward screens: the first request is cut, the screen explains
 * itself and stays empty, and a reconnection fills it.
 */
import { expect, it } from 'vitest';
import { director } from '@/engine';
import { UIID } from '@/model/UIID';
import { startCollector } from '@/rewards/collection/testing/startCollection';
import { openScreen, run, runUntil, toasts } from '@/ui/testing/startUi';

it.each([
  ['online chest', UIID.OnLineReward, '/task/getRealtimeTaskInfo', 'OnLineRewardItem'],
  ['preview of the levels', UIID.LevelRewardPreview, '/task/levelRewardConfig', 'LRPreviewItem'],
  ['daily tasks', UIID.TaskView, '/task/queryRecord', 'TaskItem'],
  ['membership', UIID.BuyVIP, '/vip/detail', 'RewardPUItem'],
  ['starter pack', UIID.ShopFirstBuyGiftPopUp, '/pay/listSpecialPacks', 'RewardPUItem'],
] as const)('the %s says why it is empty, and fills when the connection is back', async (_, screen, path, row) => {
  const { controls, userId } = await startCollector();
  controls.failPath(path, { network: 'cut' });
  await openScreen(screen);
  await run(0.6);
  // Counts nodes by the start of their name, over the whole scene.
  const rows = () => [...director.scene.walk()].filter(({ name }) => name.startsWith(row)).length;
  expect([toasts(), rows()]).toEqual([['Network connection is unstable. Please check and try again.'], 0]);
  controls.restore();
  // The path must work again before the socket drops, since the reconnection is what makes the
  // screen ask anew.
  controls.dropSocket(userId);
  await runUntil(() => rows() > 0);
  await run(1);
  // Counted a second after the first row appears, so that late rows are included. A further
  // reconnection must then leave the number unchanged, neither doubling the rows nor losing them.
  const filled = rows();
  controls.dropSocket(userId);
  await run(8);
  expect(rows()).toBe(filled);
});
