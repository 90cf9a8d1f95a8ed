/*
 * Exercises the daily tasks, the sign-in, the advertisements and the dice game from the player's
 * side. Each test builds its own server, joins a player, acts through routes or test controls, and
 * reads the outcome from replies, the inbox or the account. Time moves by an explicit advance of
 * the clock or while a match is played out, so day changes happen where a test asks for them.
 */
import { describe, expect, it } from 'vitest';
import { TaskStatus } from '@/model/records/TaskStatus';
import { MsgId } from '@/model/wire/ludo';
import { AdClass } from '@/net/api/rewards';
import { DiceBetType } from '@/rewards/dice/DiceBetType';
import { DAY } from '../../core/time';
import { QUICK_WIN } from '../../testing/plans';
import { playUntil, sitDown } from '../../testing/playing';
import { type TestPlayer, testServer } from '../../testing/TestPlayer';
import { home } from '../hall/home';

const periodOf = (player: TestPlayer) => player.call('/task/queryRecord', { taskGroup: 101 });
const daysOf = (player: TestPlayer) => Object.values(periodOf(player).dayTaskRecordMap ?? {});
const statusesOf = (player: TestPlayer, day: number) => daysOf(player)[day - 1]?.map(({ taskStatus }) => taskStatus);
const marksOf = (player: TestPlayer) => player.call('/index/redPoint');

describe('the daily tasks', () => {
  it('count a real match, are announced after its result, and pay once', () => {
    const { join, clock, controls } = testServer();
    const ana = join('ana');
    ana.language = 'fr';
    // Picks the first and third tasks of day 1 and the first of day 2 before the match, to be sent
    // later as claims.
    const [[play, , capture] = [], [locked] = []] = daysOf(ana);
    controls.planMatch(QUICK_WIN);
    playUntil(clock, sitDown(clock, 10001, ana), [ana]);
    const order = ana.inbox.map(({ cmd }) => cmd);
    expect(order.indexOf(MsgId.PopupMsgNotify)).toBeGreaterThan(order.indexOf(MsgId.GameResultNotify));
    expect(ana.last(MsgId.PopupMsgNotify)?.content).toContain('Gagnez');
    // One won match finishes the match and win tasks, status 2, and leaves capture, ranked and
    // pack at 0. Two finished tasks are short of the first milestone at 5, so the mark shows 2.
    expect([statusesOf(ana, 1), marksOf(ana).dailyTaskRedPoint?.remainTimes]).toEqual([[2, 2, 0, 0, 0], 2]);

    // In order: a first claim that pays, the same one again, an unfinished task and one from a
    // locked day. With one reward collected, the win task is left and the mark falls to 1.
    const pays = [play, play, capture, locked].map((task) => ana.ask('/task/receiveReward', task).code === 200);
    expect([pays, marksOf(ana).dailyTaskRedPoint?.remainTimes]).toEqual([[true, false, false, false], 1]);
  });

  it('open a day at a time, always with a way to the ranked page, and begin anew after a week', () => {
    const { join, clock, controls } = testServer();
    const ana = join('ana');
    for (let day = 1; day <= 7; day++) {
      for (let match = 0; match < 4; match++) controls.doDeed(ana.userId, 'ranked');
      const open = daysOf(ana).filter(([first]) => first?.taskStatus !== TaskStatus.Locked);
      const ways = open.at(-1)?.filter(({ redirectPage }) => redirectPage === 'Hall|4|0');
      // Four ranked deeds at a target of 2 fill two rounds and open a third, hence 2, 2, 0 on the
      // newest day. Earlier days were already full and take no more.
      expect([open.length, ways?.map(({ taskStatus }) => taskStatus)]).toEqual([day, [2, 2, 0]]);
      // Not advanced after day 7, because an eighth day would start a new week and wipe the counts
      // that the milestones are read from.
      if (day < 7) clock.advance(DAY);
    }
    const { cumulativeTaskRecords = [], remainingSec = 0 } = periodOf(ana);
    // Two finished rounds on each of seven days make 14, which reaches the milestones at 5 and 10
    // and leaves the one at 15 under way.
    expect(cumulativeTaskRecords.map(({ taskStatus }) => taskStatus)).toEqual([2, 2, 1]);
    clock.advance(remainingSec * 1000);
    expect([statusesOf(ana, 1), statusesOf(ana, 2)]).toEqual([Array(5).fill(0), Array(4).fill(-1)]);
  });
});

it("leaves a newcomer's first day in peace, and brings up the sign-in from the second", () => {
  const { join, clock, server } = testServer();
  const ana = join('ana');
  server.use(home).homeOf(ana.account).popUps = undefined;
  const levelNeeded = () =>
    ana.call('/index/config').homePagePopList?.find(({ popUpId }) => popUpId === 5)?.showLevelLimit;
  expect(levelNeeded()).toBe(2);
  clock.advance(DAY);
  expect(levelNeeded()).toBe(1);
});

describe('advertisements', () => {
  it('sign the day for double pay, once by either road', () => {
    const ana = testServer().join('ana');
    const sign = () => ana.ask('/task/adNotify', { adClass: AdClass.SignIn }).code;
    expect([sign(), ana.account.exp]).toEqual([200, 60]);
    // The advertisement and the plain sign-in route share one record of the day, so after the
    // first success both answer 409.
    expect([sign(), ana.ask('/sign/dailySignIn').code]).toEqual([409, 409]);
  });

  it('shorten the wait of the named stage alone, and the last chest holds five kinds', () => {
    const { join, server } = testServer();
    const ana = join('ana');
    const watch = (taskCode: string) => ana.ask('/task/adNotify', { adClass: AdClass.OnlineChest, taskCode });
    // The first stage is still online_5, so an advertisement that names a later one is refused.
    expect(watch('online_15').code).not.toBe(200);
    for (const code of ['online_5', 'online_15', 'online_30']) {
      watch(code);
      ana.call('/task/finishOnlineRealtime');
    }
    // The clock stands still here, so advertisements alone clear the waits. One is enough for each
    // of the first three stages, but the last still has 900 seconds to go and needs a second.
    expect(watch('online_60').data?.realtimeTaskInfo?.realtimeTaskRemainSeconds).toBe(900);
    watch('online_60');
    expect(ana.call('/task/finishOnlineRealtime').rewards).toHaveLength(5);
    expect(server.wallet.doubleExpSecondsOf(ana.account)).toBe(3600);
  });

  it('fill the box six times a day', () => {
    const { join, clock } = testServer();
    const ana = join('ana');
    const paid = Array.from(
      { length: 7 },
      () => ana.ask('/task/adNotify', { adClass: AdClass.RewardBox }).code === 200,
    );
    // Index 5 is the sixth of seven attempts, so the last one went unpaid and the mark has nothing
    // left to show.
    expect([paid.lastIndexOf(true), marksOf(ana).adRedPoint?.remain]).toEqual([5, false]);
    clock.advance(DAY);
    expect(ana.call('/task/listAdTask').finishedAdTimes).toBe(0);
  });
});

describe('the dice game', () => {
  // The rows cover a level below 5, amounts that are refused and a bet type that does not exist.
  // The third row brings 200,000 coins, so its 100,500 is not turned down for want of money.
  it.each([
    [{ level: 4 }, 500, DiceBetType.Big],
    [{}, 499, DiceBetType.Big],
    [{ coin: 200_000 }, 100_500, DiceBetType.Big],
    [{}, 5500, DiceBetType.Big],
    [{}, 500, 4],
  ])('refuses %o a bet of %i on %i, and takes nothing', (changes, betAmount, guessBetType) => {
    const ana = testServer().join('ana', { level: 5, ...changes });
    const { coin } = ana.account;
    expect(ana.ask('/dice/game/play', { betAmount, guessBetType }).code).not.toBe(200);
    expect(ana.account.coin).toBe(coin);
  });

  it('moves the balance once, so that the last coin can win without a bankruptcy', () => {
    const { join, controls } = testServer();
    const ana = join('ana', { coin: 500 });
    ana.call('/activityCode/exchange', { activityCode: 'level5' });
    // Set again after the code exchange, so that the stake is exactly the whole balance whatever
    // the exchange did to it.
    controls.setAccount(ana.userId, { coin: 500 });
    controls.planBets(true);
    ana.inbox = [];
    expect(ana.call('/dice/game/play', { betAmount: 500, guessBetType: DiceBetType.Seven }).result).toBe(1);
    // A win on Seven adds the net 1000 to the 500 held. The array must match in length too, so a
    // separate message for the stake would fail the test.
    expect(ana.inbox).toMatchObject([{ cmd: MsgId.CapitalChangeNotify, record: { currentCoin: 1500 } }]);
  });
});
