/*
 * Checks that an answer arriving after a sign-out leaves no trace on the login screen. Each case
 * taps a button that sends a request, signs out while the answer is still under way, and then lets
 * it arrive, once as a success and once as a refusal.
 */
import { describe, expect, it } from 'vitest';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import type { Session } from '@/startup/testing/launchClient';
import { openScreen, openScreens, run, tapOn, toasts } from '@/ui/testing/startUi';
import { robot } from './friends.fixture';
import { enterSocialPage } from './page/socialPage.fixture';

/**
 * Gives the player a friend who has already sent gold, so that the friend's row and the gold to
 * collect exist before the page opens.
 */
const befriend = ({ controls, userId }: Session) => {
  controls.makeFriends(userId, robot(1));
  controls.sendFreeGold(robot(1), userId);
};

describe.each([200, 409])('after a sign-out, an answer of %i', (code) => {
  it.each([
    ['free gold', '/friend/receiveFreeCoin', [{ rewardType: 1, reward: 100 }], ['goldReceiveBtn']],
    ['a gift', '/gift/sendGift', { timestamp: 1, coin: 1, diamond: 1 }, ['giftBtn', 'giftItemBtn']],
    ['a seat', '/seat/join', { roomId: '1', entranceId: '40001' }, ['battleBtn']],
    ['gold for a friend', '/friend/sendFreeCoin', {}, ['goldBtn']],
  ] as const)('for %s shows nothing to the next player', async (_, path, data, taps) => {
    const { controls } = await enterSocialPage({ before: befriend });
    if (path === '/gift/sendGift') await openScreen(UIID.PlayerInfoNew, { viewedUserId: Number(robot(1)) });
    // The answer takes 1 second and the run below lasts 1.5, so it lands after the sign-out but
    // before the check.
    controls.failPath(path, { code, data, message: 'No', delayMs: 1000 });
    for (const control of taps) await tapOn(control);
    Apps.loginProxy.fullLogout();
    await run(1.5);
    // The count of one proves that the taps did send the request; without it, a tap that did
    // nothing would pass too.
    expect([controls.requests(path).length, openScreens(), toasts()]).toEqual([1, ['Login'], []]);
  });
});
