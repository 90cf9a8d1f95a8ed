/*
 * Checks which pop-ups the hall brings up by itself, in what order and how often, for the server's
 * list and for the membership and bankruptcy offers. enterWith scripts the configuration before
 * the hall opens, and popUps then closes whatever comes up and collects the names. Storage lasts
 * through a test, so reopening the hall shows what has been used up for the day.
 */
import { describe, expect, it } from 'vitest';
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameStatus } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { ActivityConfig } from '@/net/api/hall';
import type { Session } from '@/startup/testing/launchClient';
import { ResManager } from '@/ui/res/ResManager';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { isVisible, openScreen, openScreens, run } from '@/ui/testing/startUi';
import { enterHall } from '../testing/enterHall';

const HOUR = 3_600_000;
/**
 * DailyMatchPopUp and PosterShopLucky are not among these blanks, so they open as the real
 * screens.
 */
const POP_UPS = [
  UIID.PosterCrush,
  UIID.ShopGiftGrade,
  UIID.SignPopUp,
  UIID.BuyVIP,
  UIID.shopNoticePopUp,
  UIID.RoomView,
];

const listed = (...ids: number[]) => ({ homePagePopList: ids.map((popUpId) => ({ popUpId, show: true })) });

function enterWith(config: () => ActivityConfig, more?: (session: Session) => void) {
  // The configuration is a function so that times in it are worked out on entering. The extra step
  // runs after it has been scripted, so it can change other answers or put a room in the way.
  return enterHall({
    before(session) {
      usePlainScreens(...POP_UPS);
      session.controls.failPath('/index/config', { code: 200, data: config() });
      more?.(session);
    },
  });
}

/** Closes one pop-up after another, and gives their names. */
async function popUps(): Promise<string[]> {
  // Half a second lets the queue bring up its next pop-up. The calls end when nothing but the hall
  // is left.
  await run(0.5);
  const top = veltro.gui.shown.find((id) => id !== UIID.Hall);
  if (!top) return [];
  veltro.gui.remove(top);
  return [UIID[top], ...(await popUps())];
}

async function reopenHall(): Promise<void> {
  veltro.gui.remove(UIID.Hall);
  await openScreen(UIID.Hall);
}

describe('the pop-up chain', () => {
  it("follows the server's order, and repeats only the sign-in on the same day", async () => {
    // Seven ids give five pop-ups, as 3 and 99 bring up nothing.
    await enterWith(() => listed(8, 3, 1, 5, 99, 2, 6));
    expect(await popUps()).toEqual(['DailyMatchPopUp', 'PosterCrush', 'SignPopUp', 'ShopGiftGrade', 'PosterShopLucky']);
    await reopenHall();
    expect([await popUps(), isVisible('dailyMatch')]).toEqual([['SignPopUp'], true]);
    // The remainder gives a day that differs from today's and exists in every month: the 12th
    // becomes 13, the 28th becomes 1 and the 31st becomes 4. The poster is thus due again.
    veltro.storage.set('JoinUsPopUp', (clock.date().getDate() % 28) + 1);
    await reopenHall();
    expect(await popUps()).toEqual(['PosterCrush', 'SignPopUp']);
  });

  it('waits while the player is back in a room', async () => {
    await enterWith(
      () => listed(5, 8),
      ({ controls, userId }) => controls.openRoom(userId, '40003'),
    );
    await run(1);
    expect(openScreens()).toEqual(['Hall', 'RoomView']);
    veltro.gui.remove(UIID.RoomView);
    expect(await popUps()).toEqual(['SignPopUp', 'DailyMatchPopUp']);
  });

  it('offers no sign-in that was collected while it waited', async () => {
    await enterWith(
      () => listed(5),
      () => veltro.gui.request(UIID.RoomView),
    );
    await run(1);
    // Collected after the chain was set up but before its turn, so the chain must look again when
    // the turn comes.
    void Apps.httpProxy.dailySignIn();
    await run(0.5);
    veltro.gui.remove(UIID.RoomView);
    expect(await popUps()).toEqual([]);
  });

  it('comes up later in the day if a match began before its turn', async () => {
    await enterWith(
      () => ({ ...listed(1, 8, 2, 6), vipInfo: { vipType: 0 } }),
      () => veltro.gui.request(UIID.RoomView),
    );
    await run(1);
    expect(openScreens()).toEqual(['RoomView', 'Hall']);
    ResManager.Ins.clear();
    await openScreen(UIID.Hall);
    // In alphabetical order, since the test asks whether all five come back, not in which order.
    const missed = ['BuyVIP', 'DailyMatchPopUp', 'PosterCrush', 'PosterShopLucky', 'ShopGiftGrade'];
    expect((await popUps()).sort()).toEqual(missed);
    await reopenHall();
    expect(await popUps()).toEqual([]);
  });

  it('waits for the reward of a sign-in that was closed by a tap beside it', async () => {
    await enterWith(() => listed(5, 8));
    await run(0.5);
    // The reward opens before the sign-in closes, so the chain finds it in the way and has to let
    // it go first.
    veltro.gui.open(UIID.RewardPopUp, { rewards: [] });
    veltro.gui.remove(UIID.SignPopUp);
    await run(0.5);
    expect(openScreens()).toEqual(['Hall', 'RewardPopUp']);
    expect(await popUps()).toEqual(['RewardPopUp', 'DailyMatchPopUp']);
  });

  it('passes over what is switched off, above the level, empty or failing', async () => {
    const homePagePopList = [
      { popUpId: 1, show: false },
      { popUpId: 5, show: true, showLevelLimit: 2 },
      ...listed(2, 8, 6).homePagePopList,
    ];
    await enterWith(
      () => ({ homePagePopList, signActivity: { id: 8, show: false } }),
      ({ controls }) => {
        // The gift's request succeeds with no products and the daily match's request fails. Either
        // way the chain must go on to the last entry.
        controls.failPath('/pay/listSpecialPacksV2', { code: 200, data: { levelSpecPacks: { specProducts: [] } } });
        controls.failPath('/task/queryRecord');
      },
    );
    expect(await popUps()).toEqual(['PosterShopLucky']);
    expect([veltro.storage.get('PopUpGiftGrade'), isVisible('signEntry'), isVisible('dailyMatch')]).toEqual([
      '',
      false,
      false,
    ]);
  });

  it('spends no day while a guide runs', async () => {
    await enterWith(
      () => listed(1, 2, 5, 6, 8),
      () => Apps.gameStatusProxy.SwitchGameStatus(GameStatus.Guiding),
    );
    await run(0.5);
    // The end of the guide brings nothing up by itself. All five come on reopening, which shows
    // that the guide used up none of their days.
    Apps.gameStatusProxy.SwitchGameStatus(GameStatus.Gaming);
    expect(await popUps()).toEqual([]);
    await reopenHall();
    expect(await popUps()).toHaveLength(5);
  });

  it('queues nothing once the page is gone', async () => {
    await enterWith(
      () => listed(8, 6),
      ({ controls }) => controls.failPath('/task/queryRecord', { delayMs: 600 }),
    );
    // The daily match's answer is still 600 ms away when the hall closes, and the second run below
    // outlasts it.
    veltro.gui.remove(UIID.Hall);
    await run(1);
    expect(veltro.gui.shown).toEqual([]);
  });
});

describe('the offers', () => {
  // Gives a configuration whose offer began that many milliseconds ago. An offer runs for 24
  // hours, so the reminders start at an age of 22.
  const offerOfAge = (ms: number) => () => ({ bankruptcyInfo: { bankruptcyBenefitsStartSec: clock.now() - ms } });

  it('offers the membership once on a device', async () => {
    await enterWith(() => ({ vipInfo: { vipType: 0 } }));
    expect(await popUps()).toEqual(['BuyVIP']);
    await reopenHall();
    expect(await popUps()).toEqual([]);
  });

  it('reminds of the bankruptcy offer in its last two hours, once an hour', async () => {
    await enterWith(offerOfAge(22 * HOUR - 4000));
    // The offer is still short of 22 hours, so nothing comes up yet. The next run takes it past
    // that mark.
    await run(1.5);
    expect([await popUps(), isVisible('star')]).toEqual([[], true]);
    await run(3);
    expect(await popUps()).toEqual(['shopNoticePopUp']);
    await run(2);
    expect(await popUps()).toEqual([]);
    // An hour exactly is not enough, since the wait must be longer than that. The second run next
    // makes the difference.
    veltro.storage.set('checkShopFreePop', clock.now() - HOUR);
    await run(1);
    expect(await popUps()).toEqual(['shopNoticePopUp']);
  });

  it('does not remind of a new offer when the one before it would have been due', async () => {
    const { controls } = await enterWith(offerOfAge(22 * HOUR - 3000));
    await run(1);
    // A new offer replaces the old one two seconds before its reminder was due, and the five
    // seconds after that pass without one.
    controls.failPath('/index/config', { code: 200, data: offerOfAge(0)() });
    Apps.facade.sendNotification(Notices.Home.APP_HOME_UPDATESHOPFREE);
    await run(5);
    expect(await popUps()).toEqual([]);
  });

  it('spaces the reminders of the next offer anew', async () => {
    await enterWith(offerOfAge(24 * HOUR - 5000));
    await run(2);
    expect(veltro.gui.has(UIID.shopNoticePopUp)).toBe(true);
    // The offer ends during this run, and the check that sees it end removes the time of the last
    // reminder, so the next offer does not inherit the wait.
    await run(4);
    expect(veltro.storage.get('checkShopFreePop')).toBe('');
  });

  it('reminds a player who was in a room once, and only of an offer that still runs', async () => {
    await enterWith(offerOfAge(22 * HOUR), () => veltro.gui.request(UIID.RoomView));
    await run(2);
    // By the hour rule a reminder is due, so it is the room alone that holds it back.
    veltro.storage.set('checkShopFreePop', clock.now() - 2 * HOUR);
    await run(2);
    veltro.gui.remove(UIID.RoomView);
    await run(1);
    expect(await popUps()).toEqual(['shopNoticePopUp']);

    veltro.gui.request(UIID.RoomView);
    veltro.storage.remove('checkShopFreePop');
    await run(2);
    // The offer ends while the player is in the room. A reminder queued there would still come up
    // after the room closes.
    ModelLocator.shopFreeTime = 0;
    veltro.gui.remove(UIID.RoomView);
    await run(1);
    expect(await popUps()).toEqual([]);
  });

  it('does not advertise an offer that has been used meanwhile', async () => {
    await enterWith(offerOfAge(23 * HOUR));
    // Ends the offer within its reminding hours, as using it would, so the later checks find no
    // time left.
    ModelLocator.shopFreeTime = 0;
    await run(2);
    expect(await popUps()).toEqual([]);
  });
});
