import { expect, it } from 'vitest';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import type { Session } from '@/startup/testing/launchClient';
import { openScreen, openScreens, run, tapOn } from '@/ui/testing/startUi';
import { robot } from './friends.fixture';
import { enterSocialPage } from './page/socialPage.fixture';

const befriend = ({ controls, userId }: Session) => {
  controls.makeFriends(userId, robot(1));
  controls.sendFreeGold(robot(1), userId);
};

it.each([
  ['free gold', '/friend/receiveFreeCoin', [{ rewardType: 1, reward: 100 }], ['goldReceiveBtn']],
  ['a gift', '/gift/sendGift', { timestamp: 1, coin: 1, diamond: 1 }, ['giftBtn', 'giftItemBtn']],
  ['a seat', '/seat/join', { roomId: '1', entranceId: '40001' }, ['battleBtn']],
] as const)(
  '%s that is granted only after a sign-out shows nothing to the next player',
  async (_, path, data, taps) => {
    const { controls } = await enterSocialPage({ before: befriend });
    if (path === '/gift/sendGift') await openScreen(UIID.PlayerInfoNew, { viewedUserId: Number(robot(1)) });
    controls.failPath(path, { code: 200, data, delayMs: 1000 });
    for (const control of taps) await tapOn(control);
    Apps.loginProxy.fullLogout();
    await run(1.5);
    expect([controls.requests(path).length, openScreens()]).toEqual([1, ['Login']]);
  },
);
