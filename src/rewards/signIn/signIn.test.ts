/*
 * Tests the sign-in twice over: the calendar arithmetic on plain records, then the pop-up in a
 * running client with a scripted server. The screen tests open it with a fixture record or let it
 * fetch its own, tap by node name, and let time run to chosen points between the animation steps.
 * Coins, open screens and visible nodes are then compared. An account starts with 5000 coins, so
 * 5500 means that one reward of 500 was paid.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Label } from '@/engine';
import { Monetary } from '@/model/Monetary';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { RewardedAdCode } from '@/platform/bridge/protocol';
import { StartablePhone } from '@/platform/testing/ScriptedPhone';
import { launchClient, startSignedIn } from '@/startup/testing/launchClient';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  tap,
  tapOn,
  textOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { currentDayOf, fillOf, MARKS } from './calendar';
import { SignPopUp } from './SignPopUp';
import { signedFor } from './signIn.fixture';

/**
 * A point near the corner of the screen, beside the panel, so the tap lands on the background.
 */
const tapBeside = () => tap({ x: 8, y: 8 });
const ways = { 'close button': () => tap(findNode('closeBtn')), background: tapBeside };

afterEach(() => StartablePhone.remove());

// Three signed days lie one third of the way from the milestone on day 2 to the one on day 5,
// hence a third of the stretch between the first two marks. Twenty-five days pass the last
// milestone and fill the bar; with no unclaimed day left, the place falls back to 6.
it.each([
  [0, true, 0, 0],
  [3, false, 2, MARKS[0] + (MARKS[1] - MARKS[0]) / 3],
  [5, true, 5, MARKS[1]],
  [25, false, 6, 1],
])('with %i days signed and today open: %s, the current place is %i', (days, open, place, fill) => {
  expect(currentDayOf(signedFor(days, open))).toBe(place);
  expect(fillOf(signedFor(days, open))).toBeCloseTo(fill);
});

describe('the sign-in', () => {
  it('shows all amounts in one size, however many rewards share a day', async () => {
    await startSignedIn();
    const calendar = signedFor(0, true);
    // A second reward on day 1 makes eight amounts over seven days.
    calendar.rewardList[0]?.reward.push({ rewardType: 3, reward: 30 });
    await openScreen(UIID.SignPopUp, calendar);
    await run(0.5);
    const amounts = findNodes('labelTxt').map((node) => node.getOrAddComponent(Label));
    // The font size is multiplied by the node's world scale, so the comparison is of sizes as
    // drawn and not as set.
    const sizes = amounts.map(({ node, actualFontSize }) => Math.round(actualFontSize * node.worldMatrix.a));
    expect([sizes.length, new Set(sizes)]).toEqual([8, new Set([32])]);
  });

  it.each([
    ['collectBtn', 5500],
    ['Day1', 5500],
    // Twice the experience reaches level 2, which pays 500 more.
    ['twoBtn', 6500],
  ])('is paid once by %s, masks the day and puts the dot out', async (target, coin) => {
    await launchClient();
    await tapOn('signBtn', 0.6);
    expect(PromptRed.Ins.sign).toBe(1);
    // Day 2 is not today, so this tap must claim nothing; otherwise the coins below would not add
    // up.
    await tapOn('Day2');
    tap(findNode(target));
    // The second tap comes before any time has run, while the first claim is still pending, and
    // the lock has to swallow it.
    tap(findNode(target));
    await run(1);
    expect([Monetary.Ins.coin, PromptRed.Ins.sign, toasts()]).toEqual([coin, 0, []]);
    expect([findNodes('Day1/mask').length, isVisible('highlight'), isVisible('collectBtn')]).toEqual([1, false, false]);
    // One day signed is a seventh of the first stretch, which ends at 0.22 of a bar 520 wide:
    // about 16.3.
    expect(findNode('progressTop').w).toBeCloseTo((520 * MARKS[0]) / 7);
  });

  it.each([
    ['close button', []],
    ['background', ['RewardPopUp']],
  ] as const)('claims as the %s closes it, and marks the milestone on the way', async (way, left) => {
    await startSignedIn();
    const events = vi.spyOn(FirebaseAnalysis, 'analytics').mockClear();
    // Claiming raises the count from 1 to 2, which reaches the first milestone and is also the
    // retention day.
    await openScreen(UIID.SignPopUp, signedFor(1, true));
    ways[way]();
    // The tick comes at 0.5 seconds and the closing at 1, so 0.8 falls between them: the milestone
    // is marked and the pop-up still open.
    await run(0.8);
    expect([openScreens(), findNodes('Reached').length]).toEqual([['SignPopUp', 'RewardPopUp'], 1]);
    await run(0.8);
    expect([openScreens(), events.mock.calls]).toEqual([left, [['day_2_retention']]]);
  });

  it.each(['close button', 'background'] as const)(
    'lets the %s out past a server that refuses by both roads',
    async (way) => {
      const { controls } = await startSignedIn();
      // Both roads are refused often enough to cover each attempt below, including the one that
      // closing makes.
      for (const path of ['/sign/dailySignIn', '/task/adNotify'] as const)
        controls.failPath(path, { code: 409, times: 9 });
      await openScreen(UIID.SignPopUp, signedFor(0, true));
      await tapOn('twoBtn');
      await tapOn('collectBtn');
      ways[way]();
      await run(0.6);
      expect([openScreens(), Monetary.Ins.coin]).toEqual([[], 5000]);
    },
  );

  it.each(['the claim of the X', 'a claim under way'])(
    'lets the player out past a server that is silent: %s',
    async (by) => {
      const { controls } = await startSignedIn();
      // The answer takes 6 seconds, well past the 2 that the pop-up waits.
      controls.failPath('/sign/dailySignIn', { delayMs: 6000, times: 1 });
      await openScreen(UIID.SignPopUp, signedFor(0, true));
      if (by === 'a claim under way') await tapOn('collectBtn');
      // After 2.5 seconds the pop-up must be gone, whether closing sent the claim itself or found
      // one under way.
      await tapOn('closeBtn', 2.5);
      expect(openScreens()).toEqual([]);
      await run(5);
      // The late answer is still paid and shown, although the pop-up that asked for it has closed.
      expect([openScreens(), Monetary.Ins.coin]).toEqual([['RewardPopUp'], 5500]);
    },
  );

  it('claims nothing for an advertisement that fails, and can still be closed', async () => {
    const phone = new StartablePhone();
    await startSignedIn({ phone });
    await openScreen(UIID.SignPopUp, signedFor(0, true));
    await tapOn('twoBtn');
    // Called on the view directly while the advertisement is pending. The lock is held, so this
    // neither claims nor closes.
    viewOf(SignPopUp).onClickCloseBtn();
    phone.emit('cbGoogleRewardVideoAd', { code: RewardedAdCode.LoadFailed });
    await run(0.3);
    expect([toasts(), Monetary.Ins.coin]).toEqual([['Play failed'], 5000]);
    // The failure has released the lock, so this close claims the ordinary reward and needs the
    // full second of animation before the pop-up goes.
    await tapOn('closeBtn', 1.6);
    expect([openScreens(), Monetary.Ins.coin]).toEqual([[], 5500]);
  });

  it('fetches its record when it is given none, and closes if that fails', async () => {
    const { controls } = await startSignedIn();
    // Fails once only, so the second opening gets its record.
    controls.failPath('/sign/getSignInfo', { code: 500, times: 1 });
    await openScreen(UIID.SignPopUp);
    expect(openScreens()).toEqual([]);
    await openScreen(UIID.SignPopUp);
    expect(textOf('Day1')).toBe('500 30 Day 1');
  });

  it('sorts what it is given, draws what fits, and moves one bubble between the gifts', async () => {
    await startSignedIn();
    const { rewardList, accumulateRewardList, ...rest } = signedFor(1, false);
    // Both lists arrive reversed and short, so correct order on screen proves the sorting, and a
    // hidden third milestone proves that absent entries are not drawn.
    await openScreen(UIID.SignPopUp, {
      ...rest,
      rewardList: rewardList.slice(0, 3).reverse(),
      accumulateRewardList: accumulateRewardList.slice(0, 2).reverse(),
    });
    const outlines = findNodes('dayTxt').map((node) => [textOf(node), node.getComponent(Label)?.outlineColor]);
    expect(outlines).toEqual([
      ['Day 1', '#58A702'],
      ['Day 2', '#FF8700'],
      ['Day 3', '#FF8700'],
    ]);
    const bubbles = [];
    // The first two taps move the bubble from one gift to the next; the repeated tap on the second
    // hides it.
    for (const mark of [1, 2, 2]) {
      await tapOn(`proTemp${mark}/Gift`);
      bubbles.push(findNodes('bubble').map(textOf));
    }
    expect([bubbles, isVisible('proTemp3')]).toEqual([[['2000'], ['5000'], []], false]);
  });
});
