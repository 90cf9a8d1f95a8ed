import { expect, it } from 'vitest';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { openScreen, openScreens, run, tapOn } from '@/ui/testing/startUi';
import { serve } from './shared/serving.fixture';

const GOLD = [{ rewardType: 1, reward: 100 }];
const READY = { taskCode: 1, realtimeTaskRemainSeconds: 0, taskConfigs: [{ taskCode: 1, needRealOnlineSeconds: 60 }] };

it.each([
  ['relief', '/userCapital/receiveAlms', GOLD, () => openScreen(UIID.AlmsPopUp)],
  ['Gold Rush relief', '/userCapital/goldRushAlmsRec', { rewardList: GOLD }, () => openScreen(UIID.AlmsGoldRushPopup)],
  ['online chest', '/task/finishOnlineRealtime', { rewards: GOLD }, () => openScreen(UIID.OnLineReward)],
  [
    'daily reward of a member',
    '/vip/receiveDailyRewards',
    GOLD,
    () => openScreen(UIID.BuyVIP, { vipType: 1, availableDays: 1 }),
  ],
] as const)(
  'the %s that is answered after a sign-out does not show to the next player',
  async (_, path, data, open) => {
    const { controls } = await startSignedIn();
    serve('/task/getRealtimeTaskInfo', READY);
    controls.failPath(path, { code: 200, data, delayMs: 1000 });
    await open();
    await tapOn(path.startsWith('/vip') ? 'dailyBtn' : 'getBtn');
    Apps.loginProxy.fullLogout();
    await run(2);
    expect([controls.requests(path).length, openScreens()]).toEqual([1, ['Login']]);
  },
);
