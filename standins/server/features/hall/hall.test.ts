/*
 * Exercises the hall features through test players on a fresh server for each case, with time
 * moved by hand. `call` returns the reply and throws on a refusal, while `ask` returns the reply
 * with its code, so refusals are checked through either.
 */
import { expect, it } from 'vitest';
import { MsgId } from '@/model/wire/ludo';
import { item } from '../../core/rewards';
import { DAY, MINUTE } from '../../core/time';
import { matches } from '../../match/matches';
import { testServer } from '../../testing/TestPlayer';

it('counts only time online toward the chest, and pays each stage once', () => {
  const { join, clock } = testServer();
  const ana = join('ana');
  clock.advance(2 * MINUTE);
  ana.disconnect();
  clock.advance(10 * MINUTE);
  ana.connect();
  // Two minutes online count and the ten offline do not, which leaves 3 of the first stage's 5
  // minutes, or 180 seconds.
  expect(ana.call('/task/getRealtimeTaskInfo').realtimeTaskRemainSeconds).toBe(180);
  expect(ana.ask('/task/finishOnlineRealtime').code).not.toBe(200);
  clock.advance(3 * MINUTE);
  // Exactly one push: the timer set at the first connection must have been called off, or a second
  // notice could arrive.
  expect(ana.inbox.filter(({ cmd }) => cmd === MsgId.EventCommonNotify)).toHaveLength(1);
  // The second stage asks for 15 minutes in all and 5 are already credited, so 600 seconds remain.
  expect(ana.call('/task/finishOnlineRealtime')).toMatchObject({ nextTaskRemainSeconds: 600 });
  // The second try is refused and the coins rise only by the first stage's 300.
  expect([ana.ask('/task/finishOnlineRealtime').code === 200, ana.account.coin]).toEqual([false, 5300]);
});

it('pays a sign-in once a day, with a milestone on the seventh, and then starts the week anew', () => {
  const { join, clock } = testServer();
  const ana = join('ana');
  const signedDays = () => ana.call('/sign/getSignInfo').rewardList.filter(({ received }) => received).length;
  const milestones = [];
  for (let day = 0; day < 7; day++) {
    clock.advance(DAY);
    expect(ana.call('/index/redPoint').signRedPoint?.remainTimes).toBe(1);
    milestones.push(ana.call('/sign/dailySignIn').accumulateRewardList?.length);
    expect(ana.ask('/sign/dailySignIn').code).not.toBe(200);
  }
  // The seventh day brings the milestone's two rewards, gold and a frame. The week still shows
  // seven signed days until the date changes.
  expect([milestones, signedDays()]).toEqual([[0, 0, 0, 0, 0, 0, 2], 7]);
  clock.advance(DAY);
  expect(signedDays()).toBe(0);
});

it("takes a promoter's id as a gift code, from others and once", () => {
  const { join, controls } = testServer();
  const [ana, ben] = [join('ana'), join('ben')];
  const accepts = (player: typeof ana) =>
    player.ask('/activityCode/exchange', { activityCode: ana.userId }).code === 200;
  expect(accepts(ben)).toBe(false);
  controls.makePromoter(ana.userId);
  // The calls run from left to right: Ana may not use her own id, Ben may once, and his repeat is
  // refused.
  expect([accepts(ana), accepts(ben), accepts(ben)]).toEqual([false, true, false]);
});

it('marks a new collectible and its category, once, until each is acknowledged', () => {
  const { join, server } = testServer();
  const ana = join('ana');
  const marks = () => {
    const { diceCollectionPoint, dicePoints } = ana.call('/index/redPoint');
    return [diceCollectionPoint?.remainTimes, dicePoints?.map(({ module }) => module)];
  };
  // Two copies are granted, yet the mark must be 1, since only the first copy of an item is new.
  for (let copy = 0; copy < 2; copy++) server.wallet.grant(ana.account, item(103002));
  expect(marks()).toEqual([1, ['103002']]);
  // Looking at the category clears its count but leaves the item marked; the item needs its own
  // acknowledgement with its collection type.
  ana.call('/index/redPointAck', { module: 'collection.DICE' });
  expect(marks()).toEqual([0, ['103002']]);
  ana.call('/index/redPointAck', { module: '103002', collectionType: 'DICE' });
  expect(marks()).toEqual([0, []]);
});

it("puts the daily task's chest on the player's shelf", () => {
  const { join, controls } = testServer();
  const ana = join('ana');
  controls.setDailyMatches(ana.userId, 3);
  ana.call('/task/receiveReward', { taskId: 10201 });
  // The shelf holds the chest by its grade, 3, not by the id 2003 from the task's record.
  expect(ana.call('/chest/listUserChests').flat()).toMatchObject([{ chestId: 3 }]);
});

it("counts a finished match toward the daily task, and announces a big win without the winner's markup", () => {
  const { join, server } = testServer();
  const ana = join('ana', { nickname: '<b>Ana' });
  const outcome = { seat: { account: ana.account }, row: { coinAdd: 9000 }, won: true };
  // The casts let a bare match through; the listeners under test need only the account and the
  // coins won. 9000 is above the 5000 that makes a win big.
  server.use(matches).ended.emit({ people: [], seats: [], entrance: {} } as never, [outcome as never]);
  expect(ana.call('/task/queryRecord', { taskGroup: 102 }).dayTaskRecordMap?.[1]?.[0]?.currentValue).toBe(1);
  // One match of three leaves the task unfinished, so the claim must be refused.
  expect(ana.ask('/task/receiveReward', { taskId: 10201 }).message).toBe('Finish the task first.');
  expect(ana.call('/index/randomMarquee').content?.[0]?.content).toContain('&lt;b&gt;Ana');
});

// `constructor` is a property that plain objects inherit, so a careless lookup by language would
// find a function instead of falling back to English.
it.each([
  ['fr', 'Bienvenue'],
  ['constructor', 'Welcome'],
])('words the marquee for a client that asks in "%s"', (language, greeting) => {
  const ana = testServer().join('ana');
  ana.language = language;
  expect(ana.call('/index/randomMarquee').content?.[0]?.content).toContain(greeting);
});

it('words a refusal in the language of the client', () => {
  const ana = testServer().join('ana');
  ana.language = 'fr';
  expect(() => ana.call('/activityCode/exchange', { activityCode: 'NOPE' })).toThrow('Ce code cadeau');
});
