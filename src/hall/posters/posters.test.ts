/*
 * Drives the posters through the started client and a controllable server, and checks what the
 * player sees, which screens are left open and what was sent. Tests about queued pop-ups enter the
 * hall with a given list, where 8 is Daily Dice and 6 is Lucky Smash; the others sign in and open
 * one screen directly. Taps and short runs of time take the place of the player, so the order of
 * taps and waits is part of each case.
 */
import { beforeAll, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Button, director, Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GoodsType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { promotions } from '@/ui/goldGet/promotions';
import { GuidFirstBuyGiftReflex } from '@/ui/posters/packPages';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  run,
  runUntil,
  showView,
  tap,
  tapOn,
  textOf,
  toasts,
  typeInto,
  viewOf,
} from '@/ui/testing/startUi';
import { HallView2 } from '../shell/HallView2';
import { enterHall, usePlainPages } from '../testing/enterHall';
import { JoinUsPopUp } from './JoinUsPopUp';

/**
 * The hall's current page together with the parameters it was opened with, which tells the friends
 * list from the plain friends page.
 */
const shownPage = () => [viewOf(HallView2).curPageEnum, viewOf(HallView2).infoPage?.params];

/**
 * Enters the hall with these pop-ups queued in the given order, the first one in front. The number
 * of matches played sets the progress of the daily task, and 3 makes it claimable. Both must be
 * set before the hall asks for them.
 */
async function meet(popUps: number[], matchesPlayed = 0) {
  const session = await enterHall({
    before({ controls, userId }) {
      controls.setPopUps(userId, popUps);
      controls.setDailyMatches(userId, matchesPlayed);
    },
  });
  await run(0.5);
  return session;
}

/**
 * Listens for the end of the app and detaches the listener after the test, so that later tests do
 * not reach this spy.
 */
function watchForTheEnd() {
  const ended = vi.fn();
  director.on('end', ended);
  onTestFinished(() => director.off('end', ended));
  return ended;
}

beforeAll(usePlainPages);

describe('Daily Dice', () => {
  it('can be claimed again after a refusal, and only once after that', async () => {
    const { controls } = await meet([8], 3);
    expect([textOf('tip'), findNode('chest').getComponent(Skeleton)?.skin]).toEqual([
      'Play with a Game Buddy 3/3',
      '3',
    ]);
    // Refuses one claim; the next one goes through.
    controls.failPath('/task/receiveReward', { code: 500, message: 'Busy', times: 1 });
    await tapOn('btnClaim');
    expect([toasts(), isVisible('dailyMatch')]).toEqual([['Busy'], true]);
    // Two taps in a row, with no time run between them, must lead to a single claim.
    tap(findNode('btnClaim'));
    await tapOn('btnClaim');
    // Two requests in all, the refused one and the paid one, though the button was tapped three
    // times.
    expect([openScreens().at(-1), Monetary.Ins.coin, controls.requests('/task/receiveReward').length]).toEqual([
      'RewardPopUp',
      6500,
      2,
    ]);
    expect([isVisible('btnClaim'), isVisible('dailyMatch')]).toEqual([false, false]);
  });

  // The pop-up stays open under the reward, so a reload can hand it the next day's task.
  it('has its entry again on the next day, and pays for the task that it shows by then', async () => {
    const { controls } = await meet([8], 3);
    await tapOn('btnClaim');
    veltro.gui.remove(UIID.RewardPopUp);
    // Chest id 2005 must turn into skin 5.
    const rewards = [{ rewardType: 10, subId: 2005, reward: 1 }];
    const task = { taskId: 10202, sort: 1, rewards, currentValue: 3, targetValue: 3, taskStatus: 2 };
    const reading = vi.spyOn(Apps.httpProxy, 'taskQueryRecord').mockResolvedValue({ dayTaskRecordMap: { 1: [task] } });
    onTestFinished(() => reading.mockRestore());
    void veltro.gui.reload();
    await run(0.5);
    expect([isVisible('dailyMatch'), findNode('chest').getComponent(Skeleton)?.skin]).toEqual([true, '5']);
    await tapOn('btnClaim');
    // The id comes from the reloaded task, not from the one the pop-up was opened with.
    expect(controls.requests('/task/receiveReward').at(-1)?.body).toMatchObject({ taskId: 10202 });
  });

  it.each([
    ['btnPublic', undefined],
    ['btnGameBuddies', { pageSub: -1 }],
  ])('leads by %s to the friends page, and drops the pop-ups behind it', async (button, params) => {
    // Lucky Smash waits behind Daily Dice here. It must not turn up once the friends page is open.
    await meet([8, 6]);
    expect(isVisible('btnClaim')).toBe(false);
    await tapOn(button, 0.5);
    expect([openScreens(), shownPage()]).toEqual([['Hall'], ['Friend', params]]);
  });

  it('opens a private room unless a ranked search is running', async () => {
    await meet([8, 6]);
    // Set by hand to stand for a running search. The refused tap leaves the pop-up where it is and
    // shows a toast.
    ModelLocator.isRankMatching = true;
    await tapOn('btnPrivateRoom');
    expect([openScreens().at(-1), toasts()]).toEqual(['DailyMatchPopUp', ['Matching in progress']]);
    ModelLocator.isRankMatching = false;
    await tapOn('btnPrivateRoom');
    // The room dialog takes the pop-up's place instead of lying on top of it, and the queued
    // poster is gone.
    expect(openScreens()).toEqual(['Hall', 'PrivacyCreateDialog']);
  });

  it('closes on a tap outside, and comes back once for a double tap on its entry', async () => {
    await meet([8]);
    // The point lies outside the panel, and the time covers the closing animation.
    const tapOutside = async () => {
      tap({ x: 360, y: 20 });
      await run(0.6);
    };
    await tapOutside();
    tap(findNode('dailyMatch'));
    tap(findNode('dailyMatch'));
    await runUntil(() => veltro.gui.has(UIID.DailyMatchPopUp));
    // On a slow line the pop-up is still being fetched now, and the entry is not yet covered.
    findNode('dailyMatch').getComponent(Button)?.click();
    // Whatever the third click started has time to show before the screens are counted.
    await run(0.5);
    expect(openScreens()).toEqual(['Hall', 'DailyMatchPopUp']);
    await tapOutside();
    expect(openScreens()).toEqual(['Hall']);
  });
});

it('Lucky Smash leads to the lucky bags, past the pop-ups behind it', async () => {
  // The reverse order of the cases above, so that Lucky Smash is in front and Daily Dice is what
  // gets dropped.
  await meet([6, 8]);
  await tapOn('goBtn', 0.5);
  expect([openScreens(), shownPage()]).toEqual([['Hall'], ['Shop', GoodsType.ShopLucky]]);
});

it('the community poster reports a join and leads to Magic', async () => {
  const { controls } = await startSignedIn();
  await openScreen(UIID.JoinUsPopUp);
  await tapOn('joinBtn');
  await tapOn('gotoRankBtn');
  expect(controls.requests('/index/client').at(-1)?.body).toMatchObject({ type: 2, device: '' });
  // Type 0 is the ordinary match. The poster itself is no longer among the open screens.
  expect([openScreens(), paramsOf(UIID.Schema)]).toEqual([['Schema'], { type: 0, mode: GameMatchingMode.MAGIC }]);
});

it('the community gift pays, hides its button and acknowledges its dot', async () => {
  const { controls } = await startSignedIn();
  await openScreen(UIID.JoinUsPopUp);
  // The gift button starts hidden in this session, so the test switches it on by hand to reach the
  // claim.
  expect(isVisible('giftBtn')).toBe(false);
  viewOf(JoinUsPopUp).giftBtn.node.active = true;
  await tapOn('giftBtn', 0.5);
  expect([openScreens().at(-1), Monetary.Ins.coin, isVisible('giftBtn')]).toEqual(['RewardPopUp', 5500, false]);
  // The acknowledgement is sent once, and it follows a paid claim.
  expect(controls.requests('/index/redPointAck')).toMatchObject([{ body: { module: 'officialGroup' } }]);
});

it('the events hub stays beneath what it opens, and closes on a tap beside its entries', async () => {
  await enterHall();
  await tapOn('menuCap');
  await tapOn('evtBtnDaily');
  expect([openScreens(), paramsOf(UIID.SignPopUp)]).toMatchObject([
    ['Hall', 'EventPopUp', 'SignPopUp'],
    { todayCanSignIn: true },
  ]);
  veltro.gui.remove(UIID.SignPopUp);
  // A point beside the cards, which falls on the closing area that fills the screen. The run of
  // 0.3 seconds outlasts the closing time of 0.2.
  tap({ x: 360, y: 100 });
  await run(0.3);
  expect(openScreens()).toEqual(['Hall']);
});

describe('leaving', () => {
  it('the exit dialog ends the app, or leads to Crush by its picture', async () => {
    await startSignedIn();
    const ended = watchForTheEnd();
    await openScreen(UIID.ExitGame);
    await tapOn('exitBtn');
    // The dialog still stands after the exit button, since the test merely listens for the end, so
    // the picture can be tried in the same run. The count of 1 shows that the picture did not end
    // the app again.
    await tapOn('gameBtn');
    expect([ended.mock.calls.length, openScreens()]).toEqual([1, ['CrushSpouseView']]);
  });

  it('the survey sends the ticked rows and the free text, and rewards staying', async () => {
    const { controls, userId } = await startSignedIn();
    await openScreen(UIID.NewExitGame);
    expect([textOf('itemTxtLayer'), isVisible('rewardBg')]).toEqual([
      expect.stringContaining('Ran out of gold Game'),
      true,
    ]);
    // Row 1 is tapped twice and so ends unticked. Rows 2 and 4 remain, and they are sent as 1 and
    // 3 in list order, not in the order of the taps.
    for (const row of [4, 1, 2, 1]) await tapOn(`itemBg${row}`);
    typeInto('otherEditBox', 'slow');
    await tapOn('useBtn', 0.5);
    expect(controls.feedback(userId)).toEqual([{ content: ['1', '3', 'input-slow'], stay: true }]);
    // The dialog marks the day as it goes, so the mark is there although the player stayed.
    expect([openScreens(), veltro.storage.get('NewExitGamePop')]).toEqual([
      ['RewardPopUp'],
      expect.stringMatching(/^\d+$/),
    ]);
  });

  // A reply after 800 ms comes within the parting time of 1500 ms and is received. A stalled
  // request is not, yet the app must still end.
  it.each([
    [{ delayMs: 800 }, 1],
    [{ network: 'stall' } as const, 0],
  ])('the survey waits a moment for its post before the app ends (%o)', async (fault, received) => {
    const { controls, userId } = await startSignedIn();
    const ended = watchForTheEnd();
    controls.failPath('/user/profile/feedback', fault);
    await openScreen(UIID.NewExitGame);
    await tapOn('cancelBtn');
    // Right after the tap the post is still on its way in both cases.
    expect(ended).not.toHaveBeenCalled();
    // The limit of 2 seconds leaves room for the full 1.5 seconds of waiting.
    await runUntil(() => ended.mock.calls.length, 2);
    expect(controls.feedback(userId)).toHaveLength(received);
  });
});

describe('the pack pages', () => {
  // A page depends on the level packs being named in the data, even if they are empty. The rank
  // packs alone add none.
  it.each([
    [{ battlePassPacks: {}, levelSpecPacks: {}, rankSpecPacks: {} }, 1],
    [{ rankSpecPacks: {} }, 0],
  ])('make of %o a carousel of %i', async (data, count) => {
    await startSignedIn();
    await promotions.show?.(veltro.gui.ui, data);
    await run(0.3);
    expect(findNodes('TipPage/pageView/View/content/GuidLevelReward')).toHaveLength(count);
  });

  // Up to three rewards go into the single row and a fourth moves them to the other holder; these
  // two counts stand on either side of that change.
  it.each([
    [3, 'contentSingle'],
    [4, 'content'],
  ])('lay %i rewards out in %s, and sell them', async (count, holder) => {
    await startSignedIn();
    // Replaced so that no payment starts; the calls are what the test looks at.
    const pay = vi.spyOn(Apps.paymentProxy, 'pay').mockReturnValue(undefined);
    const reward = Array.from({ length: count }, () => ({ rewardType: 1, reward: 100 }));
    await showView(GuidFirstBuyGiftReflex, { productId: '1', outerProductId: 'starter', reward });
    await tapOn('buyBtn');
    // The sale goes by the outer product id, not by the product id of 1.
    expect([findNode(holder).children.length, textOf('priceTxt'), pay.mock.calls]).toEqual([
      count,
      '0.99 USD',
      [['starter']],
    ]);
  });
});
