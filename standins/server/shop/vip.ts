import { PRODUCTS } from '@/model/tables/shipped';
import type { VipDetail } from '@/net/api/shop';
import { DAILY_REWARD, FIRST_PURCHASE_GIFT, VIP_PRODUCT } from '@/shop/vip/membership';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Account } from '../core/Accounts';
import { progressOf } from '../core/levels';
import { refuse } from '../core/Refusal';
import { itemsFrom, type Reward, vipDays } from '../core/rewards';
import type { Server } from '../core/Server';
import { DAY, dayOf, secondsLeft } from '../core/time';
import { home } from '../features/hall/home';
import { redPoints } from '../features/hall/redPoints';
import { startup } from '../features/startup';

/** A player's very first visit is left in peace. */
const OFFERED_FROM_LEVEL = 2;

interface Membership {
  hasBought: boolean;
  /** Absent until the discount is first shown. */
  discountUntil?: number;
  /** The first day whose reward has not been claimed. */
  unclaimedFrom: number;
}

/** VIP membership: its price and one discount, its daily reward, and the items that come with it. */
export function vip(server: Server) {
  const { api, wallet, now } = server;
  const { homeOf } = server.use(home);
  const { marks, changed } = server.use(redPoints);
  const stateOf = server.accounts.state<Membership>('vip', () => ({ hasBought: false, unclaimedFrom: dayOf(now()) }));

  const secondsUntil = (time = 0) => secondsLeft(time - now());
  const discountSecondsOf = (account: Account) => secondsUntil(stateOf(account).discountUntil);

  /** The day on which a membership ends brings nothing, so that thirty days bring thirty rewards. */
  function availableDaysOf(account: Account): number {
    if (!wallet.vipTypeOf(account)) return 0;
    return Math.max(0, Math.min(dayOf(now()) + 1, dayOf(account.vipUntil)) - stateOf(account).unclaimedFrom);
  }

  function showDetail(account: Account): VipDetail {
    const state = stateOf(account);
    state.discountUntil ??= now() + DAY;
    const discountVipRemainSec = discountSecondsOf(account);
    const productId = discountVipRemainSec > 0 ? VIP_PRODUCT.discount : VIP_PRODUCT.normal;
    return {
      vipType: wallet.vipTypeOf(account),
      leftSeconds: secondsUntil(account.vipUntil),
      productId,
      product: PRODUCTS[productId]?.product,
      price: PRODUCTS[productId]?.price,
      discountVipRemainSec,
      availableDays: availableDaysOf(account),
      firstPurchase: !state.hasBought,
    };
  }

  api.route('/vip/detail', {}, ({ account }) => showDetail(account));

  server.use(startup).activities.push((account) => {
    // A list of pop-ups that a control has set is the whole of them.
    const isNewcomer = progressOf(account.exp).level < OFFERED_FROM_LEVEL;
    const isOffered = !homeOf(account).popUps && !isNewcomer && !wallet.vipTypeOf(account);
    return isOffered ? { vipInfo: showDetail(account) } : {};
  });

  marks.set('vipRedPoint', availableDaysOf);

  api.route('/vip/receiveDailyRewards', {}, ({ account }) => {
    if (!wallet.vipTypeOf(account)) refuse('This reward is for VIP members.');
    const days = availableDaysOf(account);
    if (days === 0) refuse('This reward has already been claimed.');
    stateOf(account).unclaimedFrom += days;
    return wallet.grant(account, ...DAILY_REWARD.map((daily) => ({ ...daily, reward: daily.reward * days })));
  });

  wallet.granted.on((account, { rewardType, reward: days }) => {
    if (rewardType !== RewardType.VipDays) return;
    const isNewMember = account.vipUntil - days * DAY <= now();
    if (isNewMember) stateOf(account).unclaimedFrom = dayOf(now());
    const missing = itemsFrom('Become a VIP').filter(({ subId }) => !wallet.owns(account, subId));
    if (missing.length > 0) wallet.grant(account, ...missing);
    changed(account);
  });

  return {
    sells: (account: Account, productId: string) =>
      productId !== VIP_PRODUCT.discount || discountSecondsOf(account) > 0,

    /** Notes a purchase, and gives what it brings. */
    purchase(account: Account, productId: string, days: number): Reward[] {
      const state = stateOf(account);
      const gift = state.hasBought ? [] : FIRST_PURCHASE_GIFT;
      state.hasBought = true;
      if (productId === VIP_PRODUCT.discount) state.discountUntil = 0;
      return [vipDays(days), ...gift];
    },
  };
}
