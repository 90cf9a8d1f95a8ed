/*
 * Plays finished matches through the real result dialog and checks where each page leads: which
 * screen opens, with which parameters, and what was sent to the server. A fresh bench is built
 * before each test, then a test sets the balance or account, opens the ranking with openRanking,
 * and lets time pass with run or presses buttons with tapOn. Balance and account live in global
 * singletons, so they have to be set before the page opens, unless the change itself is under
 * test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { localStore } from '@/engine/localStore';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { hearNotices } from '@/net/testing/spies';
import { NativeUtils } from '@/platform/NativeUtils';
import {
  findNode,
  findNodes,
  isVisible,
  openScreens,
  paramsOf,
  run,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { BATTLE, finishMatch, ROOM } from '../results.fixture';
import { type Bench, openRanking, resultBench } from '../testing/resultBench';
import { getOrdinaryBlitzOrMagicEntranceId } from './SettlementOrdinaryPageReflex';

let bench: Bench;

beforeEach(async () => {
  bench = await resultBench();
});

describe('after a public match', () => {
  // Columns are the table played, the gold held and the table expected. Table 10001 is kept at
  // 3000 gold and left for 10002 at 3600, while 12003 drops to 12001 at 3000. Tables 10006 and
  // 11001 stay even at 250,000, because the function falls back to the played table's own id.
  it.each([
    [10001, 3000, 10001],
    [10001, 3600, 10002],
    [10003, 250_000, 10005],
    [12003, 3000, 12001],
    [10006, 250_000, 10006],
    [11001, 250_000, 11001],
  ])('goes from table %i with %i gold to table %i', (played, gold, next) => {
    Monetary.Ins.coin = gold;
    expect(getOrdinaryBlitzOrMagicEntranceId(`${played}`)).toBe(next);
  });

  // `tap` is the table opened by the button, `alone` the parameters when the countdown runs out
  // untouched. With 20,500 gold after table 10001, a tap opens 10003 for 10K, but waiting leads to
  // 10001 with a reason not to search.
  it.each([
    { played: 10001, ranks: [2, 1], gold: 20_500, price: '10K', tap: 10003, alone: { pid: 10001, reason: 'noSearch' } },
    { played: 12001, ranks: [1, 2], gold: 20_500, price: '10K', tap: 12003, alone: { pid: 12001, reason: 'noSearch' } },
    { played: 10002, ranks: [2, 1], gold: 20_500, price: '10K', tap: 10003, alone: { pid: 10001, reason: 'noSearch' } },
    { played: 10003, ranks: [2, 1], gold: 9000, price: '2500', tap: 10002, alone: { pid: 10002 } },
    { played: 11002, ranks: [2, 1, 3, 4], gold: 9000, price: '2500', tap: 11002, alone: { pid: 11002 } },
    // The dearer table has been offered, and declined.
    { played: 10001, ranks: [1, 2], gold: 20_500, price: '500', tap: 10001, alone: { pid: 10001 } },
  ])('pays what the button names, and without a tap no more than before: %j', async (match) => {
    const { played, ranks, gold, price, tap, alone } = match;
    // Each match is played twice, once ending with a tap and once with 21 seconds of waiting, just
    // past the 20 of the countdown.
    for (const [next, goOn] of [
      [{ pid: tap }, () => tapOn('newOpponentBtn')],
      // Nothing is pressed where there is a reason to be.
      [alone, () => run(21)],
    ] as const) {
      // Both passes must start alike, so whatever the first one stored is wiped.
      localStore.clear();
      Monetary.Ins.coin = gold;
      await openRanking(finishMatch(played, ranks));
      // Closing the offer of a higher table without accepting it counts as declining, and the last
      // case depends on that.
      veltro.gui.remove(UIID.GuideEntranceLvUp);
      expect(textOf('priceTxt')).toBe(price);
      await goOn();
      expect([openScreens(), paramsOf(UIID.Schema)]).toEqual([['Schema'], next]);
    }
  });

  // In the first case the new balance changes both price and table. In the second the price goes
  // from 2000 to 10K while the table stays 61002.
  it.each([
    { played: 10001, gold: [3400, 3900], prices: ['500', '2500'], next: 10002 },
    { played: 61002, gold: [49_000, 51_000], prices: ['2000', '10K'], next: 61002 },
  ])('names the price anew as the balance changes: %j', async ({ played, gold, prices, next }) => {
    Monetary.Ins.coin = gold[0];
    await openRanking(finishMatch(played, [2, 1]));
    expect(textOf('priceTxt')).toBe(prices[0]);
    // As after a reconnection, when nothing is pushed.
    Monetary.Ins.coin = gold[1];
    // No notice is sent after the balance is set, so the page has to pick up the change by itself
    // within this tenth of a second.
    await run(0.1);
    expect(textOf('priceTxt')).toBe(prices[1]);
    await tapOn('newOpponentBtn');
    expect(paramsOf(UIID.Schema)).toEqual({ pid: next });
  });

  it('holds the countdown for an advertisement, and offers it again unless the bonus was paid', async () => {
    const showAd = vi.spyOn(NativeUtils.General, 'showGoogleRewardedAdById').mockImplementation(() => {});
    const host = () => showAd.mock.lastCall ?? expect.unreachable();
    // Taps the advertisement button, answers through the callback with `code`, and reports the
    // count and whether the offer is back. In these cases -1 is a failed advertisement and 0 one
    // that was watched.
    async function watch(code: number): Promise<[left: string, offered: boolean]> {
      await tapOn('adBtn', 10);
      host()[1]({ code });
      await run(1);
      return [textOf('countdownTxt'), !isVisible('adBtnOff')];
    }
    await openRanking(finishMatch(10001, [2, 1]));
    // The count goes from 18 here to 17 after the next attempt: only the second that follows each
    // failure is lost, not the time spent on the advertisement.
    expect(await watch(-1)).toEqual(['(18)', true]);
    bench.http.refuse('/task/adNotify', 409, 'Not now');
    expect([await watch(0), toasts()]).toEqual([['(17)', true], ['Not now']]);
    bench.http.reply('/task/adNotify', {});
    await tapOn('adBtn', 1);
    // The advertisement closes before any bonus is granted, so the state change alone must not
    // resume the count. It stays at 17 with the offer off.
    host()[2]?.({ state: 'onAdDismissedFullScreenContent' });
    await run(1);
    expect([textOf('countdownTxt'), isVisible('adBtnOff')], 'closed early').toEqual(['(17)', false]);
    // The page keeps the battle id it read when it was created. The claim below must therefore
    // still carry BATTLE as playNo.
    ModelLocator.battleId = 'the next match';
    expect(await watch(0)).toEqual(['(17)', false]);
    expect(bench.http.sentTo('/task/adNotify').at(-1)).toEqual({
      adClass: 8,
      drawId: -1,
      propId: -1,
      taskCode: '',
      userChestId: -1,
      playNo: BATTLE,
    });
    // Now that the bonus is paid, closing the advertisement resumes the count. Eighteen seconds
    // use up the 17 and a fraction that were left, and the next match begins.
    host()[2]?.({ state: 'onAdDismissedFullScreenContent' });
    await run(18);
    expect([openScreens(), paramsOf(UIID.Schema)]).toEqual([['Schema'], { pid: 10001 }]);
    showAd.mockRestore();
  });
});

it('starts no match behind the question whether to play a higher table', async () => {
  Monetary.Ins.coin = 30_000;
  await openRanking(finishMatch(10006, [1, 2]));
  // Twice the countdown's length passes, yet nothing starts, because the count runs only while the
  // page is seen. Once the question is gone, 20 seconds are enough.
  await run(40);
  expect(openScreens()).toEqual(['Ludo', 'SettlementDialog', 'GuideEntranceLvUp']);
  veltro.gui.remove(UIID.GuideEntranceLvUp);
  await run(20);
  expect(openScreens()).toEqual(['Schema']);
});

describe('after a Gold Rush', () => {
  // With 20,000 gold the same table opens again; with 9000 the parameters name type, mode and
  // person instead of a table. A single row means that the match goes on, so there is no countdown
  // and the player stays on the result.
  it.each([
    { places: [2, 1, 3, 4], gold: 20_000, left: '(0)', screens: ['Schema'], params: { pid: 61001 } },
    { places: [2, 1, 3, 4], gold: 9000, left: '(0)', screens: ['Schema'], params: { type: 5, mode: 4, person: 4 } },
    { places: [-1], gold: 9000, left: undefined, screens: ['Ludo', 'SettlementDialog'], params: undefined },
  ])(
    'with the places $places and $gold gold, 20 s lead to $screens',
    async ({ places, gold, left, screens, params }) => {
      Monetary.Ins.coin = gold;
      await openRanking(finishMatch(61001, places));
      await run(19);
      // After 19 seconds less than one is left, which is rounded down to 0. The lookup through
      // findNodes gives undefined where no such label is found.
      expect(findNodes('countdownTxt').map(textOf)[0]).toBe(left);
      await run(1.5);
      expect([openScreens(), paramsOf(UIID.Schema)]).toEqual([screens, params]);
    },
  );
});

describe('after a newcomer match', () => {
  // `count` becomes newPlayerGameIndex, and the page claims the reward at count - 1: finish(1)
  // claims the first record and has the second as its next reward.
  async function finish(count: number, accountType = 'guest'): Promise<void> {
    Object.assign(ModelLocator, { newPlayerGaming: true, newPlayerGameIndex: count, accountType });
    await openRanking(finishMatch(10001, [1, 2]));
  }

  beforeEach(() => {
    Apps.httpProxy.newPlayerTaskRecords = [1, 2].map((sort) => ({
      taskId: sort,
      sort,
      rewards: [{ rewardType: 1, reward: 9 }],
    }));
  });

  it.each([
    ['reads the result', () => {}],
    ['is in the hall', () => tapOn('homeBtn')],
  ])('claims its reward until the server answers, while the player %s', async (_, act) => {
    // The first claim gets no answer. The reply set later reaches a second request, so two are
    // expected, even when the player has already left the page.
    bench.http.drop('/task/receiveReward');
    await finish(1);
    await act();
    bench.http.reply('/task/receiveReward', { rewards: [{ rewardType: 1, reward: 9 }] });
    await run(12);
    expect([openScreens().at(-1), bench.http.sentTo('/task/receiveReward').length]).toEqual(['RewardPopUp', 2]);
  });

  it('stays usable when the claim is refused', async () => {
    bench.http.refuse('/task/receiveReward', 409, 'Claimed already');
    await finish(1);
    // The login button is hidden although the player is a guest, because the series is not over
    // after the first match.
    expect([toasts(), isVisible('nextRewardBg'), isVisible('loginOperationBtn')]).toEqual([
      ['Claimed already'],
      false,
      false,
    ]);
    await tapOn('homeBtn');
    expect([openScreens(), ModelLocator.newPlayerGaming]).toEqual([['Hall'], false]);
  });

  it('lets a guest bind an account at the end of the series', async () => {
    const notices = hearNotices();
    await finish(3);
    // With the series over, the price is that of the first open table.
    expect(textOf('opponentBtn')).toBe('Next round 500');
    await tapOn('loginOperationBtn');
    expect(openScreens()).toContain('LoginAccount');
    // The refused sign-in comes first and must bind nothing, so exactly one bind notice is left
    // from the two events.
    for (const success of [false, true]) veltro.message.dispatchEvent(GameEvent.LoginApp_Google, success);
    expect(notices.filter(([name]) => name === Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE_BIND)).toHaveLength(1);
    // The account type has to change before the event, since the page checks again at that moment
    // whether the player is still a guest.
    ModelLocator.accountType = 'google';
    veltro.message.dispatchEvent(GameEvent.LoginAppBindSuccess, 'suc');
    expect(isVisible('loginOperationBtn')).toBe(false);
  });

  it("ends the wait at Apple's answer", async () => {
    await finish(3);
    veltro.gui.waitOpen();
    // The handler ignores the value, so even a failed sign-in closes the wait.
    veltro.message.dispatchEvent(GameEvent.LoginApp_Apple, false);
    expect(veltro.gui.notify.waitOpened).toBe(false);
  });

  it('asks no bound account to log in', async () => {
    await finish(3, 'google');
    expect(isVisible('loginOperationBtn')).toBe(false);
  });
});

describe('after a match with a host', () => {
  const outcome = (errCode: 'SUCC' | 'NO_COIN') =>
    veltro.message.dispatchEvent(GameEvent.RespMatchingMsgNotify, { respCode: { errCode } });

  beforeEach(() => {
    // The price arrives as a string, and the page converts it for display.
    ModelLocator.defaultInitCfg.crushCfgInfo.inviteDiamond = '60';
  });

  it('invites the host once, and after a failure leaves for the hosts in ten seconds', async () => {
    const notices = hearNotices();
    await openRanking(finishMatch(20003, [2, 1]));
    expect(textOf('againBtn')).toBe('One more game(29) 60');
    await tapOn('againBtn');
    // The second tap meets a locked button, so one notice is expected, not two.
    await tapOn('againBtn');
    expect(textOf('againBtn')).toBe('Waiting...');
    expect(notices.filter(([name]) => name === Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY)).toEqual([
      [Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY, { anchorUserId: 8 }],
    ]);
    outcome('NO_COIN');
    // The failure restarted the count at ten seconds. After 9.5 it shows 0 with the button still
    // disabled, and one more second leaves the room and opens the hosts' screen.
    await run(9.5);
    expect([textOf('againBtn'), findNode('againBtn').uiButton?.interactable]).toEqual(['One more game(0) 60', false]);
    await run(1);
    expect([openScreens(), bench.http.sentTo('/game/room/leave')]).toEqual([['CrushSpouseView'], [{ roomId: ROOM }]]);
  });

  it('opens the shop for want of diamonds, and stops counting once a match is found', async () => {
    // One diamond short of the price of 60, so the tap opens the shop and sends no invitation. The
    // button is not locked, which is why againPlay is still visible at the end.
    Monetary.Ins.diamond = 59;
    await openRanking(finishMatch(20003, [2, 1]));
    await tapOn('againBtn', 40);
    veltro.gui.remove(UIID.ShopQuick);
    await run(10);
    outcome('SUCC');
    // The 30 seconds would outlast what is left of the count if the successful outcome had not
    // paused it.
    await run(30);
    expect([openScreens(), isVisible('againPlay')]).toEqual([['Ludo', 'SettlementDialog'], true]);
  });

  it.each([
    [ROOM, true],
    ['another', false],
  ])('keeps a host waiting, and shows who has left room %s: %s', async (roomId, shown) => {
    // Both flags mark the user as a host, who sees "Waiting..." without having tapped.
    Object.assign(ModelLocator.user, { isAnchor: 1, isCrush: 1 });
    // The stored answer is shown only if it belongs to this room. User 8 came second, hence the
    // look at popNode2.
    ModelLocator.rematchNotify = { userId: '8', action: 0, roomId };
    await openRanking(finishMatch(20003, [1, 2]));
    expect([textOf('againBtn'), isVisible('popNode2')]).toEqual(['Waiting...', shown]);
  });
});

describe('after a match in a room', () => {
  const room = { roomId: ROOM, entranceId: '30011', autoReady: false };

  // The case without a button waits for the countdown to end, and like roomBtn it returns without
  // autoReady.
  it.each([
    ['okBtn', { ...room, autoReady: true }],
    ['roomBtn', room],
    [undefined, room],
  ])('returns to it by %s', async (button, params) => {
    // The spy sits on a shared instance, so its calls are cleared to let each case count from
    // zero.
    const relief = vi.spyOn(Monetary.Ins, 'almsVerification').mockClear();
    await openRanking(finishMatch(30011, [1, 2]));
    expect(textOf('okBtn')).toBe('Again (19) 5000');
    await (button ? tapOn(button) : run(20));
    expect([openScreens(), paramsOf(UIID.RoomView)]).toEqual([['Hall', 'RoomView'], params]);
    expect(relief).toHaveBeenCalledTimes(1);
  });

  // With backToRoom set to 1 the button names no price, only the count. A tap from table 30011
  // ends in the VIP screen over the hall, one from 40001 in the hall alone.
  it.each([
    [30011, ['Hall', 'VIP']],
    [40001, ['Hall']],
  ])('goes elsewhere when the server keeps the player out of room table %i', async (entranceId, screens) => {
    await openRanking(finishMatch(entranceId, [1, 2], { backToRoom: 1 }));
    const told = textOf('okBtn');
    await tapOn('okBtn');
    expect([told, openScreens()]).toEqual(['Again (19)', screens]);
  });
});
