/*
 * Drives the chest screen by taps and simulated seconds against a test server, then checks both
 * what the player sees and which requests were sent. Most cases start with openWith, which grants
 * chests and opens the screen, and go on with tapAll. The pauses matter, because many cases depend
 * on a second tap landing before an answer or an animation is over. The shelf's rules are tested
 * without a screen, and the embedded view and the list row have cases of their own at the end.
 */
import { chest } from '@standins/server/core/rewards';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { TestPlayer } from '@standins/server/testing/TestPlayer';
import { describe, expect, it, vi } from 'vitest';
import { instantiate, ScrollView, Skeleton, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { type ChestConfig, ChestStatus, type UserChest } from '@/net/api/ranked';
import { NativeUtils } from '@/platform/NativeUtils';
import { buyWith, startShop } from '@/shop/testing/startShop';
import { ResManager } from '@/ui/res/ResManager';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  showView,
  startUi,
  tapOn,
  textOf,
  textsOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { pictureOf } from '../ranked.fixture';
import { ChestShelf } from './ChestShelf';
import { RMChestItemOld } from './chestItems';
import { RankMatchChest } from './RankMatchChest';
import { RankMatchChestReflex } from './RankMatchChestReflex';

const VIP = { vipUntil: 9e12 };
/** Longer than the opening's animation and its request. */
const OPENING_SECONDS = 2;

async function own(grades: number[], options: Parameters<typeof startShop>[0] = {}) {
  // The account is merged separately, since options.account would otherwise replace the default
  // level along with everything else.
  const session = await startShop({ ...options, account: { level: 20, ...options.account } });
  session.controls.grant(session.userId, ...grades.map(chest));
  // Marks the guide as done, so that it does not come between the test and the buttons.
  veltro.storage.set('GuideRMChest', '1');
  await run(0.3);
  return session;
}

async function openWith(...args: Parameters<typeof own>) {
  const session = await own(...args);
  await openScreen(UIID.RankMatchChest);
  await run(0.6);
  return session;
}

const screen = () => viewOf(RankMatchChest);
const counts = () => textsOf('scrollView').join(' ');
/**
 * With one chest unlocking, the five slots that are not selected turn grey; 0 means that the
 * selection is free.
 */
const greySlots = () => screen().chestItemList.filter(({ bgSpr }) => bgSpr.grey).length;
/**
 * Filters on active because both skeletons stay in the tree. Two entries would mean that a chest
 * was left behind after a change.
 */
const chestsOnShow = () =>
  findNode('Chests')
    .getComponentsInChildren(Skeleton)
    .filter(({ node }) => node.active)
    .map(({ skin, animation }) => `${skin} ${animation}`);

async function tapAll(...buttons: string[]): Promise<void> {
  // Taps run one after another with half a second between them, so four names take two seconds.
  // Cases with delayed answers count on this.
  for (const button of buttons) await tapOn(button, 0.5);
}

describe('a chest', () => {
  it('is unlocked, sped up, finished and opened', async () => {
    const { controls, userId } = await openWith([2], { account: { diamond: 9 } });
    expect([textOf('layoutRewardLb'), PromptRed.Ins.RedPoint.chestRedPoint.remainTimes]).toEqual([
      '800-2000 2-4 0-1 0-1 20',
      0,
    ]);
    await tapOn('unlockBtn', 3);
    // Tapped while the chest is unlocking, the arrow must not move the selection: chest 2 stays on
    // show. The two pauses add up to 3.5 seconds, hence 00:59:57 of the hour.
    await tapAll('rightBtn');
    expect([textOf('GuideUnlockTimeNode'), greySlots(), chestsOnShow()]).toEqual(['00:59:57 0/2', 5, ['2 default']]);

    // One advertisement takes 15 minutes off, from 59 minutes and some seconds to 44, and closes
    // the dialog.
    await tapAll('forceBtn', 'speedAdBtn');
    expect([textOf('unlockTimeTxt'), isVisible('speedUp')]).toEqual([expect.stringMatching(/^00:44:5/), false]);
    // The price is now 10 diamonds and the player has 9, so the shop opens instead. With exactly
    // 10 the purchase goes through and leaves 0.
    await tapAll('forceBtn', 'forceNowBtn');
    expect([textOf('forceDiaTxt'), openScreens().at(-1)]).toEqual(['x10', 'ShopQuick']);
    veltro.gui.remove(UIID.ShopQuick);
    controls.setAccount(userId, { diamond: 10 });
    await run(0.3);
    await tapAll('forceNowBtn');
    expect([textOf('chestBtns'), textOf('diamondTxt'), chestsOnShow()]).toEqual(['OPEN', '0', ['2 To be opened']]);

    // The second tap and the reload both fall within the opening. Neither may restart it or send
    // another request, which is why exactly one is expected below.
    await tapAll('openBtn', 'openBtn');
    void veltro.gui.reload();
    await run(0.2);
    expect(chestsOnShow()).toEqual(['2 open']);
    await run(OPENING_SECONDS);
    expect([openScreens().at(-1), controls.requests('/chest/openChest').length]).toEqual(['RewardPopUp', 1]);
    expect([counts(), greySlots(), chestsOnShow()]).toEqual(['x0 x0 x0 x0 x0 x0', 0, []]);
  });

  it('becomes ready on screen by a match and its wait alone', async () => {
    const session = await openWith([1]);
    const player = new HeadlessPlayer(session);
    await tapAll('unlockBtn', 'backBtn');
    await player.sitDown(10001, QUICK_WIN);
    await player.playToTheEnd();
    // Empties the resource cache, so the reopened screen has to load its pictures afresh.
    ResManager.Ins.clear();
    session.controls.hastenChest(session.userId, 1700);
    await openScreen(UIID.RankMatchChest);
    await run(1);
    // The match is played but the wait still runs, so speeding up is what is offered; both
    // conditions must be met.
    expect([textOf('unlockGamesTxt'), textOf('chestBtns')]).toEqual(['1/1', 'Speed Up']);
    // Lets the remaining wait run out with the screen open. The open button has to appear without
    // a tap or a reopening.
    await run(screen().taskTimer + 1);
    await tapOn('openBtn', OPENING_SECONDS);
    expect([openScreens().at(-1), counts()]).toEqual(['RewardPopUp', 'x0 x0 x0 x0 x0 x0']);
  });

  it('opens at once for a VIP, whose purchase frees the selection and doubles nothing', async () => {
    await openWith([1, 3, 3]);
    await tapAll('unlockBtn', 'forceBtn', 'goto2Btn');
    await buyWith('discountBtn');
    veltro.gui.remove(UIID.BuyVIP);
    await run(0.5);
    expect([counts(), greySlots(), chestsOnShow()]).toEqual(['x1 x0 x2 x0 x0 x0', 0, ['1 To be opened']]);

    // Two steps lead from slot 0 to slot 2, which holds the two chests of grade 3. Each pass opens
    // one with a single tap on unlock, so the count goes from 2 to 1 to 0 while grade 1 keeps its
    // own.
    await tapAll('rightBtn', 'rightBtn');
    for (const left of [1, 0]) {
      await tapOn('unlockBtn', OPENING_SECONDS);
      expect(counts()).toBe(`x1 x0 x${left} x0 x0 x0`);
      await tapOn('blackBgBtn', 4);
    }
  });

  it('gets its answer though another slot has been selected since', async () => {
    const { controls } = await openWith([1, 2]);
    controls.failPath('/chest/unlockChest', { delayMs: 1000 });
    // The selection moves on after half a second and the answer comes after a full one. It must
    // reach chest 1, the one it was asked for, and leave chest 2 locked.
    await tapAll('unlockBtn', 'rightBtn');
    await run(1);
    expect([chestsOnShow(), textOf('chestBtns')]).toEqual([['1 default'], 'Speed Up']);
    expect(screen().shelf.headOf(1)?.chestData.status).toBe(ChestStatus.Locked);
  });

  it('stays after a refused opening, goes without a pop-up when empty, and is kept when the screen closes first', async () => {
    const { controls } = await openWith([1, 1], { account: VIP });
    // A refusal shows the server's message, brings the chest back and greys nothing, so the player
    // can try again.
    controls.failPath('/chest/openChest', { code: 409, message: 'No', times: 1 });
    await tapOn('unlockBtn', OPENING_SECONDS);
    expect([toasts(), chestsOnShow(), greySlots()]).toEqual([['No'], ['1 default'], 0]);
    // A success without any rewards still uses up the chest, so the count falls from 2 to 1, but
    // no pop-up opens.
    controls.failPath('/chest/openChest', { code: 200, times: 1 });
    await tapOn('unlockBtn', OPENING_SECONDS);
    expect([openScreens(), counts(), greySlots()]).toEqual([['RankMatchChest'], 'x1 x0 x0 x0 x0 x0', 0]);
    // Leaving half a second after the tap comes before the request is sent. The total stays at the
    // two requests made above, and the chest is not spent.
    await tapAll('unlockBtn', 'backBtn');
    await run(OPENING_SECONDS);
    expect(controls.requests('/chest/openChest')).toHaveLength(2);
  });

  it.each([
    ['a tap', 'Unlock', false],
    ['the answer to a tap', 'Speed Up', true],
  ])('tells that %s was lost, and offers "%s"', async (_, offer, isCarriedOut) => {
    // In both cases the client gets no answer and warns of the connection. When the server did
    // carry the tap out, the button must still show the server's state and not the one from before
    // the tap.
    const { server } = await openWith([1]);
    vi.spyOn(server, 'intercept').mockImplementationOnce((_path, answer, respond) => {
      if (isCarriedOut) answer();
      respond();
    });
    await tapAll('unlockBtn');
    expect([toasts(), textOf('chestBtns')]).toEqual([[expect.stringContaining('unstable')], offer]);
  });

  it('names the price of this moment for speeding it up', async () => {
    const { server, controls, userId } = await openWith([1]);
    await tapAll('unlockBtn');
    // A second client with the same account's token reads the chest as the server lists it, so
    // that the price alone can be changed.
    const token = server.accounts.issueToken(server.accounts.get(userId));
    const [[held] = []] = Object.assign(new TestPlayer(server), { token })
      .call('/chest/listUserChests')
      .map((list) => list ?? []);
    // The price of 2 exists only in lists fetched from now on. Seeing it proves that opening the
    // dialog asks again and does not reuse the list the screen started with.
    controls.failPath('/chest/listUserChests', { code: 200, data: [[{ ...held, lockDiamonds: 2 }]] });
    await tapAll('forceBtn');
    expect(textOf('forceDiaTxt')).toBe('x2');

    // The list now takes 4 seconds and the taps only 2, so the dialog has to be visible before its
    // answer arrives.
    controls.failPath('/chest/listUserChests', { delayMs: 4000 });
    await tapAll('speedCloseBtn', 'forceBtn', 'speedCloseBtn', 'forceBtn');
    expect(isVisible('speedUp')).toBe(true);
  });

  it('is not finished with diamonds while the server still counts an advertisement', async () => {
    const { controls } = await openWith([1]);
    controls.failPath('/task/adNotify', { delayMs: 3000 });
    // Both the second advertisement and the diamonds are tapped while the first advertisement is
    // still being counted. Neither may send a request: one notice and no finish are expected.
    await tapAll('unlockBtn', 'forceBtn', 'speedAdBtn', 'forceBtn', 'speedAdBtn', 'forceNowBtn');
    await run(2);
    expect([controls.requests('/chest/forceFinishTask'), controls.requests('/task/adNotify').length]).toEqual([[], 1]);
    // The half hour of a grade 1 chest less 15 minutes and a few seconds. Once this is counted,
    // the diamonds work again.
    expect(textOf('unlockTimeTxt')).toMatch(/^00:14:5/);
    await tapAll('forceNowBtn');
    expect(textOf('chestBtns')).toBe('OPEN');
  });

  it('can be finished after an advertisement that fails, or never answers', async () => {
    const { phone } = await openWith([1]);
    phone.person.choice = 'fail';
    await tapAll('unlockBtn', 'forceBtn', 'speedAdBtn');
    expect(toasts()).toContain('Play failed');

    // The advertisement never calls back. Diamonds tapped half a second later are still refused,
    // but the hold has to end by itself within the 10 seconds that follow.
    vi.spyOn(NativeUtils.General, 'showGoogleRewardedAdById').mockImplementationOnce(() => {});
    await tapAll('speedAdBtn', 'forceNowBtn');
    expect(['chestBtns', 'speedAdBtn'].map(textOf)).toEqual(['Speed Up', '-15 min']);
    await run(10);
    await tapAll('forceNowBtn');
    expect(textOf('chestBtns')).toBe('OPEN');
  });
});

// Six slots make five steps, so the second slot lies at 1 / 5 = 0.2 of the way. Arabic mirrors the
// strip, which swaps the arrows and gives 1 - 0.2 = 0.8. Going back twice from slot 1 passes 0 and
// wraps to 5.
it.each([
  ['en', 'rightBtn', 'leftBtn', 0.2],
  ['ar', 'leftBtn', 'rightBtn', 0.8],
])('in %s the strip goes on by %s, and wraps round', async (language, onward, backward, ratio) => {
  await openWith([], { language });
  const strip = findNode('scrollView').getOrAddComponent(ScrollView);
  await tapAll(onward);
  expect(screen().curSelectIndex).toBe(1);
  expect(strip.offset.x / strip.maxOffset.x).toBeCloseTo(ratio);
  await tapAll(backward, backward);
  expect([screen().curSelectIndex, textOf('gold0Txt'), textOf('chestBtns')]).toEqual([5, '7200-18K', '']);
});

describe('the shelf', () => {
  // Knows just the chest kind 1, and entries get that id unless they bring another. The casts
  // allow rows that name no more than the fields under test.
  function shelfOf(lists: Partial<UserChest>[][], kind: Partial<ChestConfig> = {}): ChestShelf {
    const shelf = new ChestShelf();
    shelf.chestConfig = { 1: { chestId: 1, ...kind } as ChestConfig };
    shelf.load(lists.map((list) => list.map((fields) => ({ chestId: 1, ...fields }) as UserChest)));
    return shelf;
  }

  it('leaves out a seventh list and a chest of no known kind', () => {
    // The unknown id 99 is dropped and its neighbour kept, giving a length of 1. The ready chest
    // is in the seventh list, so it must not count as the one in progress either.
    const shelf = shelfOf([[{ chestId: 99 }, {}], [], [], [], [], [{}], [{ status: ChestStatus.Ready }]]);
    expect([shelf.chestDataList.map(({ length }) => length), shelf.curTaskingIndex]).toEqual([
      [1, 0, 0, 0, 0, 1],
      undefined,
    ]);
  });

  // Ready needs no seconds left and all matches played: "1" with 3 of 3 passes, while "1" with 2
  // of 3 does not. The last row expects that a kind without a wait is not made ready by the
  // countdown.
  it.each([
    ['2', 3, 3600, 'Unlocking'],
    ['1', 3, 3600, 'Ready'],
    ['1', 2, 3600, 'Unlocking'],
    ['0', 3, 0, 'Unlocking'],
  ])(
    'with "%s" seconds left, %i of 3 matches and a wait of %i, a second later is %s',
    (remainSecs, gamesPlayed, unlockSecs, status) => {
      const shelf = shelfOf([[{ status: ChestStatus.Unlocking, remainSecs, gamesPlayed }]], {
        unlockSecs,
        unlockGames: 3,
      });
      // The seconds arrive as text, so they are converted before one is taken off.
      shelf.countDown(0, Number(remainSecs) - 1);
      expect(ChestStatus[shelf.headOf(0)?.chestData.status ?? 0]).toBe(status);
    },
  );
});

it('embedded, it ends with one chest and one flag however fast the slots change, and hides its arrows when locked', async () => {
  await own([1, 2, 3, 4]);
  const view = await showView(RankMatchChestReflex);
  await run(0.5);
  // The first pauses are too short for a change of slot to settle. Three taps lead from grade 1 to
  // grade 4, and the flag must end at x 0 with no second one beside it.
  for (const pause of [0.1, 0.3, 1.5]) await tapOn('rightBtn', pause);
  const flags = findNodes('flag1Spr').map((flag) => [pictureOf(flag.getOrAddComponent(Sprite)), flag.x]);
  expect([chestsOnShow(), flags, textOf('expTxt')]).toEqual([['4 default'], [['rm-flag-4', 0]], '40']);

  await tapAll('unlockBtn', 'moreBtn');
  expect([isVisible('rightBtn'), openScreens()]).toEqual([false, []]);
  await tapAll('backBtn');
  expect(view.isValid).toBe(false);
});

it('as a list row, a slot rises at once when drawn and slowly when selected', async () => {
  await startUi();
  const row = instantiate(RMChestItemOld).getOrAddComponent(RMChestItemOld);
  veltro.gui.ui.addChild(row.node);
  row.updateInfo({ select: true });
  // Drawn at 10 and sent to 0 over 0.2 seconds, the slot is halfway at 5 after 0.1. The rim does
  // not wait for the move and is off at once.
  row.updateSelect({ select: false });
  await run(0.1);
  expect([row.select.active, Math.round(row.container.y)]).toEqual([false, 5]);
});
