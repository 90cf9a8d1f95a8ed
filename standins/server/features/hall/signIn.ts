/*
 * Pays a reward for each day a player signs in, following a weekly table and a longer cycle of
 * milestones. All of it rests on two stored values, the total of signed days and the last day
 * signed. `signedOf` turns the total into a position within a week or a cycle, which both the
 * overview sent to the client and the payment use.
 */
import { DOUBLE_EXP_CARD } from '@/ui/rewards/rewardLabel';
import type { Account } from '../../core/Accounts';
import { refuse } from '../../core/Refusal';
import { chest, diamonds, experience, gold, item, type Reward } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { dayOf } from '../../core/time';
import { AdClass, claims } from '../claims';
import { startup } from '../startup';
import { redPoints } from './redPoints';

const SIGN_IN_ACTIVITY = 8;
const SIGN_IN_FRAME = 102012;
/**
 * The position is the day, and the length of the list is the length of the week.
 */
const WEEK = [
  [gold(500), experience(30)],
  [gold(800)],
  [diamonds(5)],
  [gold(1200)],
  [item(DOUBLE_EXP_CARD, 2)],
  [diamonds(10)],
  [gold(3000), chest(2), experience(50)],
];
const MILESTONES = [
  { day: 7, reward: [gold(2000), item(SIGN_IN_FRAME)] },
  { day: 14, reward: [gold(4000), diamonds(10)] },
  { day: 21, reward: [gold(6000), diamonds(20)] },
  { day: 28, reward: [gold(10_000), diamonds(40)] },
];
/**
 * Equals the last milestone's day and is four full weeks, so the week and the cycle start over
 * together. On the 35th signed day the position is 7 again and that milestone is paid once more.
 */
const CYCLE = 28;

/** A reward for each day on which a player calls in, and more at the end of every week of them. */
export function dailySignIn(server: Server): void {
  const { api, wallet } = server;
  const { marks, changed } = server.use(redPoints);
  // The total only grows, and a missed day does not reset it. The -1 matches no current day, so a
  // new player can sign in at once.
  const stateOf = server.accounts.state('signIn', () => ({ days: 0, lastDay: -1 }));
  const isOpen = (account: Account) => stateOf(account).lastDay !== dayOf(server.now());

  /** How many days of a cycle are signed. A full cycle starts over on the following day. */
  function signedOf(account: Account, length: number): number {
    const { days } = stateOf(account);
    // With 7 days signed, the player sees 7 of 7 for the rest of that day, as (7 - 1) % 7 + 1 is
    // 7. The next day 7 % 7 gives 0 and the week is empty.
    return isOpen(account) ? days % length : ((days - 1) % length) + 1;
  }

  marks.set('signRedPoint', (account) => Number(isOpen(account)));
  server.use(startup).activities.push(() => ({ signActivity: { id: SIGN_IN_ACTIVITY, show: true } }));

  api.route('/sign/getSignInfo', {}, ({ account }) => {
    const [inWeek, inCycle] = [signedOf(account, WEEK.length), signedOf(account, CYCLE)];
    return {
      todayCanSignIn: isOpen(account),
      totalDay: stateOf(account).days,
      accumulateDay: inCycle,
      accumulateRewardList: MILESTONES.map((milestone) => ({
        ...milestone,
        received: Number(milestone.day <= inCycle),
      })),
      rewardList: WEEK.map((reward, index) => ({ day: index + 1, reward, received: Number(index < inWeek) })),
    };
  });

  /** `times` multiplies the day's own rewards, not a milestone's. */
  function sign(account: Account, times: number) {
    if (!isOpen(account)) refuse('You have already signed in today.');
    // Makes a copy, so the shared table keeps its amounts.
    const multiplied = (one: Reward) => ({ ...one, reward: one.reward * times });
    // Must be read before the state changes: while the day is open, the count of signed days is
    // also the index of today's reward.
    const daily = WEEK[signedOf(account, WEEK.length)]?.map(multiplied) ?? [];
    Object.assign(stateOf(account), { days: stateOf(account).days + 1, lastDay: dayOf(server.now()) });
    // Must be read after the change, when the position includes today. The seventh sign-in moves
    // it from 6 to 7 and so finds the first milestone.
    const milestone = MILESTONES.find(({ day }) => day === signedOf(account, CYCLE))?.reward ?? [];
    wallet.grant(account, ...daily, ...milestone);
    changed(account);
    return { signInRewardList: daily, accumulateRewardList: milestone };
  }

  api.route('/sign/dailySignIn', {}, ({ account }) => sign(account, 1));
  // The ad takes the place of the plain sign-in and uses up the day. On the first day it pays 1000
  // gold instead of 500. The daily and milestone rewards are joined into one list.
  server.use(claims).ads.set(AdClass.SignIn, (account) => ({ rewards: Object.values(sign(account, 2)).flat() }));
}
