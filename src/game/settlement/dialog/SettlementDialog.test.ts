/*
 * Drives the result dialog through simulated taps, drags and clock steps, with server replies
 * scripted on a bench that is rebuilt before each test. A test usually sets the model, builds a
 * result with `finishMatch`, opens the dialog with it, lets time run and reads texts, visible
 * nodes or open screens. Groups cover the player's own page, turning and leaving the dialog, the
 * ranking rows and the suggestion of a higher table. Since screens, storage and `ModelLocator` are
 * shared state, the order of steps inside a test matters.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { PageView } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { hearEvents, hearNotices } from '@/net/testing/spies';
import { NativeUtils } from '@/platform/NativeUtils';
import { breakScreens } from '@/ui/testing/plainScreens';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  run,
  tap,
  tapOn,
  testClock,
  textOf,
  textsOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { entranceLevelUp } from '../entranceLevelUp';
import { getStatsInfo, updateStatsInfo } from '../LudoStatsInfo';
import { SettlementMyselfPageReflex } from '../myself/SettlementMyselfPageReflex';
import { initCenter, initTop } from '../myself/summaryCard';
import { rankPointsOf } from '../outcome';
import { BATTLE, finishMatch, PROMOTION, ROOM, SETBACK } from '../results.fixture';
import { SettlementRankingItemReflex } from '../rows/SettlementRankingItemReflex';
import { type Bench, column, openRanking, resultBench } from '../testing/resultBench';

let bench: Bench;
const page = () => viewOf(PageView).currentPage;

/**
 * A negative `dx` drags towards the next page and a positive one back. The half second afterwards
 * outlasts the 0.3 second page turn, so the page can be read at once.
 */
async function swipe(dx: number): Promise<void> {
  drag({ x: 360, y: 640 }, { x: dx, y: 0 });
  await run(0.5);
}

/**
 * Goes through the real request instead of setting the numbers directly. The wire carries
 * `winGold` as a string, and `getStatsInfo` is expected to return it as a number.
 */
async function setCareer(winGold: number, defeatNum: number, winNum: number): Promise<void> {
  bench.http.reply('/user/profile/getUserInfoCard', {
    userStatsInfo: { winGold: `${winGold}`, defeatNum, winNum, coin: 0, playNum: 0, winRate: 0 },
  });
  await updateStatsInfo();
}

beforeEach(async () => {
  bench = await resultBench();
});

it('shows nobody the career of the last player on the device', async () => {
  await setCareer(5000, 12, 7);
  // With the request failing, the same player keeps the numbers fetched before.
  bench.http.drop('/user/profile/getUserInfoCard');
  await updateStatsInfo();
  expect(getStatsInfo()).toEqual({ winGold: 5000, defeatNum: 12, winNum: 7 });
  // The request still fails here, so the zeros can come only from the change of player and not
  // from a reply.
  ModelLocator.user.userId = 'somebody else';
  await updateStatsInfo();
  expect(getStatsInfo()).toEqual({ winGold: 0, defeatNum: 0, winNum: 0 });
});

describe('the own page', () => {
  it('counts the gold up, takes the level from the server and moves the career on', async () => {
    await setCareer(0, 4998, 9);
    Object.assign(ModelLocator.user, { level: 3, experience: 80, nextExp: 100 });
    // Holds the answer back, so the page can be read first with the level it has to work out
    // alone: 80 experience plus 30 won gives 110/100, still at level 3.
    const levels = bench.http.hold('/user/profile/computeLevel');
    await openScreen(UIID.SettlementDialog, finishMatch(10006, [1, 2]));
    expect([textOf('goldTxt'), textOf('NodeLevel')]).toEqual(['0', 'Lv.3 110/100']);
    // The server's answer replaces that interim figure: level 4 with 10 of 200.
    levels[0]?.({ level: 4, experience: 10, nextExp: 200 });
    await run(1.5);
    expect(bench.http.sentTo('/user/profile/computeLevel')).toEqual([{ currentExp: 310 }]);
    expect(textsOf('rewards')).toEqual(['+1400', '+30']);
    // One match is added to the career set above: 0 + 1400 gold, 4998 + 3 kills, 9 + 1 wins. The
    // kills have no further goal to show, so their bar stands full at 1, while 10/200 and 10/100
    // give 0.05 and 0.1.
    expect(findNode('goals').children.map(textOf)).toEqual([
      'Lv.4 10/200',
      'Total Earnings 1400/10000',
      'Kill Count 5001',
      'Games Won 10/100',
    ]);
    const bars = ['progressExp', 'progressKillCount', 'progressWinGames'];
    expect(bars.map((bar) => findNode(bar).uiProgressBar?.progress)).toEqual([0.05, 1, 0.1]);
  });

  // The first two rows are wins with no experience and are marked as AUTO. The paid ranked winner
  // also has -500 gold but gained 20 experience, so gold alone must not decide it. A loss or a
  // private match brings no experience either and must stay unmarked.
  it.each([
    ['a winner who was played for', 10006, 1, { coinAdd: -500, expAdd: 0 }, true],
    ['one who was played for in a free ranked match', 50001, 1, { coinAdd: 0, expAdd: 0 }, true],
    ['the winner of a paid ranked match', 50001, 1, { coinAdd: -500, expAdd: 20 }, false],
    ['a loser who had nothing to win', 10006, 2, { coinAdd: -500, expAdd: 0 }, false],
    ['the winner of a private match', 40001, 1, { coinAdd: 0, expAdd: 0 }, false],
  ])('puts it down to AUTO alone that there is no reward: %s', async (_, entranceId, rank, own, isDue) => {
    // `3 - rank` gives the opponent the other of the two places.
    await openScreen(UIID.SettlementDialog, finishMatch(entranceId, [rank, 3 - rank], own));
    expect(isVisible('autoNode')).toBe(isDue);
  });

  // The two readings are two seconds apart because the page first shows the old rank and then
  // moves on. From Bronze 1 with four stars, one point makes the fifth star and the next gives the
  // first star of Silver 5, hence +2.
  it('shows the rank before the match, then the rank after it', async () => {
    await openScreen(UIID.SettlementDialog, finishMatch(10006, [1, 2], { playerRankSettle: PROMOTION }));
    const own = viewOf(SettlementMyselfPageReflex);
    const dan = () => [own.danTxt.string, findNodes('Star', own.starsNode).length];
    expect(dan()).toEqual(['Bronze 1', 4]);
    await run(2);
    expect([...dan(), textOf('rankPointTxt')]).toEqual(['Silver 5', 1, '+2']);
  });

  // The second case crosses a rank boundary: from 0 points in the lowest step of rank 2 down to 3
  // in the top step of rank 1. With five points to a step that is a loss of 2, not a gain of 3.
  // Rank 6 has no steps here, so its points are subtracted directly, 25 - 40 = -15.
  it.each([
    [SETBACK, -1],
    [{ preRankCode: 2, preSubRank: 5, preCurrentPoints: 0, rankCode: 1, subRank: 1, currentPoints: 3 }, -2],
    [{ preRankCode: 6, preCurrentPoints: 40, rankCode: 6, currentPoints: 25 }, -15],
  ])('counts the points of a loss along the ladder: %j', (settle, points) => {
    expect(rankPointsOf(settle, false)).toBe(points);
  });

  it('can fill its compact card', async () => {
    await openScreen(UIID.SettlementDialog, finishMatch(61001, [-1], { mark: 1 }));
    await setCareer(500, 0, 0);
    const own = viewOf(SettlementMyselfPageReflex);
    // The card is switched on and filled by hand, because the test calls `initTop` and
    // `initCenter` itself. The loss of 8200 leaves the earnings at 500, while three kills move
    // that goal from 0 to 3 of 10.
    own.summary.active = true;
    Object.assign(ModelLocator.user, { chessboardEquip: 104000, chessEquip: 105000, diceEquip: 103000 });
    initTop(own);
    await initCenter(own);
    await run();
    expect(['Top', 'centerLose', 'earning', 'kills'].map(textOf)).toEqual([
      '-8200',
      'Defeat Bankrupt',
      '500/1000',
      '3/10 +3',
    ]);
  });
});

describe('the dialog', () => {
  it('lets the player swipe only after Next, and turns once more at ten seconds', async () => {
    const nexts = hearEvents(GameEvent.SettlementNext);
    await openScreen(UIID.SettlementDialog, finishMatch(10006, [1, 2]));
    // The page view is still disabled, so this drag must leave the dialog on page 0.
    await swipe(-400);
    expect([page(), textOf('nextBtn')]).toEqual([0, 'Next (9)']);
    await tapOn('nextBtn', 0.5);
    expect(page()).toBe(1);
    await swipe(400);
    expect([page(), textOf('nextBtn')]).toEqual([0, 'Next']);
    // Next has lost its count after the first turn, but the timer goes on. The tap sent the first
    // `SettlementNext` and the timer sends the second, which turns the page the player had swiped
    // back from.
    await run(8);
    expect([page(), nexts.length]).toEqual([1, 2]);
  });

  // All three delays are shorter than the 0.3 second turn, during which the dialog admits no
  // touch.
  it.each([0.05, 0.15, 0.25])('starts no match by a second tap on Next after %d s', async (seconds) => {
    await openScreen(UIID.SettlementDialog, finishMatch(11001, [1, 2, 3, 4]));
    // Read before the tap, because the button moves away with its page during the turn.
    const { x, y } = findNode('nextBtn').worldPosition;
    await tapOn('nextBtn', seconds);
    tap({ x: x + 100, y: y + 20 });
    await run(0.5);
    expect([openScreens(), page()]).toEqual([['SettlementDialog'], 1]);
  });

  it.each([
    ['an ordinary match', 10006, ROOM, ['Hall', 'Schema']],
    ['a match without a room', 10006, '', ['Hall']],
    ['a Gold Rush', 61001, ROOM, ['Hall']],
  ])('closes %s', async (_, entranceId, roomId, screens) => {
    const analytics = vi.spyOn(NativeUtils.General, 'analytics').mockClear();
    await openRanking(finishMatch(entranceId, [2, 1]));
    // Set to false after opening, so the true expected below must come from closing. The spies on
    // the next line start just as late and hear the way out alone.
    Object.assign(ModelLocator, { roomId, canGuidePlayRecommend: false });
    const [heard, quits] = [hearNotices(), hearEvents(GameEvent.QuitRoom)];
    await tapOn('closeBtn');
    expect([openScreens(), Monetary.Ins.enableAlmsVerification]).toEqual([screens, true]);
    expect(heard).toContainEqual([Notices.Hall.APP_HALL_GUIDEPLAYRECOMMEND]);
    expect([ModelLocator.canGuidePlayRecommend, quits.length]).toEqual([true, 1]);
    expect(bench.http.sentTo('/game/room/leave')).toEqual(roomId ? [{ roomId }] : []);
    // The final 2 is the page index 1 plus one: the player closes from the ranking page. Only the
    // ordinary table reports this event.
    expect(analytics.mock.calls.some(([, event]) => event === 'quickplay_checkout_return2')).toBe(entranceId === 10006);
  });

  // A refusal is told in a toast but must not hold the player on the result.
  it('ends in the hall when the server refuses the leave', async () => {
    bench.http.refuse('/game/room/leave', 409, 'Try later');
    await openRanking(finishMatch(10006, [2, 1]));
    await tapOn('closeBtn');
    expect([openScreens(), toasts()]).toEqual([['Hall'], ['Try later']]);
  });

  it('shows the hall while the server is slow to answer, when no match lies beneath', async () => {
    // The request is never answered in this test, so the hall must come without waiting for it.
    bench.http.hold('/game/room/leave');
    await openScreen(UIID.SettlementDialog, finishMatch(50001, [2, 1]));
    await tapOn('closeBtn');
    expect(openScreens()).toEqual(['Hall']);
  });

  it.each([UIID.Ludo, UIID.RoomView])('leaves screen %i alone, to which the player went on meanwhile', async (next) => {
    const leaves = bench.http.hold('/game/room/leave');
    await openScreen(UIID.SettlementDialog, finishMatch(50001, [2, 1]));
    // An earlier test's leave is still unanswered, and its twin would be dropped.
    ModelLocator.roomId = `room-before-${next}`;
    await tapOn('closeBtn');
    // Stands for the player having moved on: the stack is emptied and another screen requested
    // before the leave is answered.
    veltro.gui.clear();
    veltro.gui.request(next);
    // The late answer must not bring the hall over the new screen.
    leaves[0]?.();
    await run(0.3);
    // `UIID[next]` turns the numeric id back into the name that `openScreens` lists.
    expect([leaves.length, openScreens()]).toEqual([1, [UIID[next]]]);
  });

  it.each([
    [10006, UIID.Schema],
    [20003, UIID.CrushSpouseView],
  ])('ends in the hall when the screen after table %i cannot be loaded', async (entranceId, next) => {
    breakScreens(next);
    await openRanking(finishMatch(entranceId, [2, 1]));
    // Nobody taps here, so the result has to go on by itself within this time, meet the screen
    // that fails to load and fall back to the hall.
    await run(31);
    expect(openScreens()).toEqual(['Hall']);
  });

  it.each([
    { rank: 2, offers: ['AlmsPopUp'] },
    { rank: 1, offers: [] },
  ])('offers $offers a second after place $rank with too little gold', async ({ rank, offers }) => {
    Monetary.Ins.coin = 300;
    Apps.httpProxy.activity = { alms: { almsCoinTimes: 1 } } as typeof Apps.httpProxy.activity;
    // The alms check is scheduled a second after opening and only for a loss. That is why the
    // dialog stands alone at first and the winner gets no offer even with the same 300 gold.
    await openScreen(UIID.SettlementDialog, finishMatch(10006, [rank, 3 - rank]));
    expect(openScreens()).toEqual(['SettlementDialog']);
    await run(1);
    expect(openScreens()).toEqual(['SettlementDialog', ...offers]);
  });

  it.each([10006, 61001, 50001, 20003, 30011, 70001])(
    'shows a result with nothing in it at table %i, and can be left',
    async (entranceId) => {
      // Called for what it sets in the model, such as the game type of the table. Its result is
      // discarded, and the bare ones below are shown instead.
      finishMatch(entranceId, []);
      // The second result has one row without any field and one with place 9, so both missing and
      // unexpected values pass through the rows.
      for (const result of [{}, { gamePlayerResult: [{}, { rank: 9 }] }]) {
        await openRanking(result);
        expect(textsOf().join()).not.toMatch(/undefined|NaN|WINNER/);
        await tapOn('closeBtn');
        expect(openScreens()).toContain('Hall');
      }
    },
  );
});

describe('the rows', () => {
  it('puts a player without a place last, with no badge, and calls that a loss', async () => {
    // The first rank is the player's own. With -1 it sorts behind place 4, although it is the
    // smallest number.
    await openRanking(finishMatch(11001, [-1, 2, 1, 4]));
    expect(column('SettlementRankingItem')).toEqual([
      'No.1 Anika Chowdhury Legend x120 +1400',
      'No.2 Omar Platinum 1 -500',
      'No.4 Luis Bronze 0 -500',
      'Mira Silver 3 -500',
    ]);
    expect([findNodes('bgRankNo').length, isVisible('bgMyselfLose'), textOf('title')]).toEqual([2, true, 'Defeat']);
  });

  it('sends one like for a row, and counts only what the server reports', async () => {
    await openRanking(finishMatch(10006, [1, 2]));
    const report = (...likedUserIds: string[]) => {
      for (const likedUserId of likedUserIds) bench.socket.push(MsgId.SettleLikeNotify, { likedUserId });
      return run(0.2);
    };
    // A like from the server arrives before the player's own tap, so the count is already 1.
    await report('8');
    await tapOn('like2Btn');
    // The second tap must send nothing. The count stays at 1 as well, because the player's own
    // like is not added locally.
    await tapOn('like2Btn');
    expect(bench.socket.sent(MsgId.SettleLikeUser)).toEqual([{ battleId: BATTLE, likedUserId: '8' }]);
    expect(column('like2Txt')).toEqual(['', '1']);

    // The id 99 belongs to no row and changes nothing, whereas the repeated 8 raises the count
    // from 1 to 2.
    await report('99', '8');
    expect(column('like2Txt')).toEqual(['', '2']);
  });

  it('can fill their plain face, whose friend request tells how it went', async () => {
    bench.http.reply('/user/profile/detail', { userExtraInfo: { friendShipStatus: 1, vipType: 2 } });
    bench.http.refuse('/friend/addFriend', 409, 'List is full');
    await openRanking(finishMatch(10006, [1, 2]));
    const row = viewOf(SettlementRankingItemReflex);
    // Flips every child, which hides the face the row is showing and brings out the other one for
    // the fill methods below.
    for (const face of row.node.children) face.active = !face.active;
    for (const fill of [row.initNickname, row.initGoldType, row.initEarnCoin, row.initLike, row.updateFriend])
      await fill.call(row);
    expect([textOf(row), isVisible('vipIcon')]).toEqual(['Omar -500', true]);
    await tapOn('addFriendBtn');
    // After a refusal the button stays, so the player can ask again. It goes once the request has
    // been accepted.
    expect([toasts(), isVisible('addFriendBtn')]).toEqual([['List is full'], true]);
    bench.http.reply('/friend/addFriend');
    await tapOn('addFriendBtn');
    expect([toasts().includes('Friend request sent'), isVisible('addFriendBtn')]).toEqual([true, false]);
  });
});

describe('the suggestion of a higher table', () => {
  async function suggested(entranceId: number, gold: number): Promise<unknown> {
    // Removes the popup of an earlier call, so the parameters read at the end belong to this call
    // or are undefined.
    veltro.gui.remove(UIID.GuideEntranceLvUp);
    Monetary.Ins.coin = gold;
    entranceLevelUp(finishMatch(entranceId, [1]));
    await run(0.1);
    return paramsOf(UIID.GuideEntranceLvUp);
  }

  it('comes once a day, after a win alone, and only for a higher stake and prize', async () => {
    const noBetter = [
      [10001, 3500],
      [10000, 2000],
      [12001, 90_000],
      [11010, 500_000],
      [61000, 90_000],
      [30011, 90_000],
      [1, 90_000],
    ] as const;
    // None of these may use up the day: the mark is stored only when a suggestion is really made,
    // and the next one at table 10006 depends on that.
    for (const [entranceId, gold] of noBetter) expect(await suggested(entranceId, gold)).toBeUndefined();
    expect(entranceLevelUp(finishMatch(10006, [2, 1])), 'after a loss').toBe(false);
    // Both figures rise, the stake from 500 to 10000 and the prize from 950 to 19000, as the
    // suggestion requires.
    expect(await suggested(10006, 30_000)).toEqual({
      fee1: 500,
      fee2: 10_000,
      entranceId1: 10006,
      entranceId2: 10008,
      reward1: 950,
      reward2: 19_000,
      gameType: 0,
      gameMode: 0,
      gamePeople: 2,
    });
    // With 3501 gold this table would earn a suggestion, one more than the 3500 that failed above.
    // It is today's mark that prevents it.
    expect(await suggested(10001, 3501)).toBeUndefined();
    const won = finishMatch(10001, [1]);
    // The mark is stored under the user id, so another player on the same device has a day of
    // their own.
    ModelLocator.userId = 'another on this device';
    entranceLevelUp(won);
    await run(0.1);
    expect(paramsOf(UIID.GuideEntranceLvUp)).toMatchObject({ entranceId2: 10002 });
    // A full day later the stored date no longer equals today's, and the suggestion may come
    // again.
    testClock.advance(24 * 60 * 60 * 1000);
    expect(await suggested(10001, 3501)).toMatchObject({ entranceId2: 10002 });
  });
});
