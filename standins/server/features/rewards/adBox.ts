/*
 * Keeps one number per account and day, how many advertisements were watched, and derives the rest
 * from it: the red mark, the hint among the ways to earn, the listing route and the payout. That
 * number doubles as the index of the next step, so a claim both pays and moves the box on.
 */
import { AD_BOX_STEPS } from '@/rewards/adBox/steps';
import type { Account } from '../../core/Accounts';
import { refuse } from '../../core/Refusal';
import { diamonds, gold } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { DAY, secondsLeft } from '../../core/time';
import { AdClass, claims } from '../claims';
import { redPoints } from '../hall/redPoints';
import { waysToEarn } from '../waysToEarn';

/** A few advertisements a day, each paying the step that the client's box shows for it. */
export function adBox(server: Server): void {
  const today = server.dailyState('adBox', () => ({ watched: 0 }));
  const { marks, changed } = server.use(redPoints);
  const leftOf = (account: Account) => AD_BOX_STEPS.length - today(account).watched;

  marks.set('adRedPoint', leftOf);
  server.use(waysToEarn).waiting.set('adItem', (account) => leftOf(account) > 0);

  server.api.route('/task/listAdTask', {}, ({ account }) => ({
    finishedAdTimes: today(account).watched,
    totalAdTimes: AD_BOX_STEPS.length,
    leftSeconds: secondsLeft(DAY - (server.now() % DAY)),
  }));

  server.use(claims).ads.set(AdClass.RewardBox, (account) => {
    // Read before the count rises: with six steps, the sixth claim takes index 5, and the seventh
    // finds no step and is refused with the count unchanged.
    const step = AD_BOX_STEPS[today(account).watched] ?? refuse('There is no reward for this video.');
    const watchedAdTimes = ++today(account).watched;
    changed(account);
    const prize = step.diamondReward ? diamonds(step.diamondReward) : gold(step.coinReward ?? 0);
    return { adTaskVO: { watchedAdTimes }, rewards: server.wallet.grant(account, prize) };
  });
}
