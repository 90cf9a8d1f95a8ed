import { expect, it } from 'vitest';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { openScreen, toasts } from '@/ui/testing/startUi';

it.each([
  ['online chest', UIID.OnLineReward, '/task/getRealtimeTaskInfo'],
  ['preview of the levels', UIID.LevelRewardPreview, '/task/levelRewardConfig'],
  ['advertisement box', UIID.WatchAdView, '/task/listAdTask'],
  ['daily tasks', UIID.TaskView, '/task/queryRecord'],
] as const)('the %s says why it stays empty when its request gets no answer', async (_, screen, path) => {
  const { controls } = await startSignedIn();
  controls.failPath(path, { network: 'cut' });
  await openScreen(screen);
  expect(toasts()).toEqual(['Network connection is unstable. Please check and try again.']);
});
