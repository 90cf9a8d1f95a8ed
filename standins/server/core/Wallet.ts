/*
 * Changes what an account holds and tells the rest of the server. Callers enter through `grant` or
 * `spend`; both pass each amount to `change`, which writes on the account object itself, then push
 * the new capital and emit a signal. A grant ends by comparing the level before and after, and a
 * rise leads to a nested grant with the rewards of the levels gained. The wallet stores no
 * balances itself; `onTable` lowers the gold that counts as payable.
 */
import { PROPS } from '@/model/tables/shipped';
import { MsgId } from '@/model/wire/ludo';
import type { Capital } from '@/net/api/account';
import { RewardType } from '@/ui/rewards/RewardType';
import { DOUBLE_EXP_CARD } from '@/ui/rewards/rewardLabel';
import type { Account } from './Accounts';
import { progressOf, rewardsOfLevel, TOP_LEVEL, unlocksOf } from './levels';
import { refuse } from './Refusal';
import type { Reward } from './rewards';
import { Signal } from './Signal';
import type { Sockets } from './Sockets';
import { DAY, HOUR, SECOND } from './time';

const SHORT_OF: Record<number, string> = {
  [RewardType.Gold]: 'Not enough gold.',
  [RewardType.Diamond]: 'Not enough diamonds.',
};

/** The only way in which balances, items and experience change. Every change is pushed to its owner. */
export class Wallet {
  /** After each grant. Chests are kept by whoever listens here. */
  readonly granted = new Signal<[account: Account, reward: Reward]>();
  readonly spent = new Signal<[account: Account, price: Reward]>();
  /** The gold of the balance that lies on a table, and cannot be spent on anything else. The matches tell it. */
  onTable: (account: Account) => number = () => 0;

  constructor(
    private readonly sockets: Sockets,
    private readonly now: () => number,
  ) {}

  /** Gives the rewards back, ready to be a reply. */
  grant(account: Account, ...rewards: Reward[]): Reward[] {
    // Read before the changes below, since `rewardLevels` can tell a rise only from the level held
    // beforehand.
    const { level } = progressOf(account.exp);
    for (const reward of rewards) this.change(account, reward, 1);
    this.pushCapital(account);
    // A second loop, so that a listener for the first reward already finds the others on the
    // account, though not yet what a new level brings.
    for (const reward of rewards) this.granted.emit(account, reward);
    this.rewardLevels(account, level);
    return rewards;
  }

  /**
   * A price in anything but gold or diamonds is counted as items under `subId`. With 1000 gold,
   * 800 of it on a table, a price of 500 fails, as only 200 is free.
   */
  canPay(account: Account, { rewardType, subId, reward }: Reward): boolean {
    if (rewardType === RewardType.Gold) return account.coin - this.onTable(account) >= reward;
    if (rewardType === RewardType.Diamond) return account.diamond >= reward;
    return this.count(account, subId) >= reward;
  }

  /** Refuses the request unless the price can be paid. */
  require(account: Account, price: Reward): void {
    if (this.canPay(account, price)) return;
    if (price.rewardType === RewardType.Gold && account.coin >= price.reward)
      refuse('Your gold is at stake in a match.');
    refuse(SHORT_OF[price.rewardType] ?? 'You do not have enough of this item.');
  }

  spend(account: Account, price: Reward): void {
    // Throws when the price is out of reach, so the account stays as it was.
    this.require(account, price);
    this.change(account, price, -1);
    this.pushCapital(account);
    this.spent.emit(account, price);
  }

  /** For a price that a socket message asks for: false, and nothing spent, when the account cannot pay it. */
  trySpend(account: Account, price: Reward): boolean {
    const isAble = this.canPay(account, price);
    if (isAble) this.spend(account, price);
    return isAble;
  }

  count(account: Account, propId: number): number {
    return account.props[propId] ?? 0;
  }

  /** Everyone owns the items that the table gives away. */
  owns(account: Account, propId: number): boolean {
    return this.count(account, propId) > 0 || PROPS[propId]?.getWay === 'Yours from the start';
  }

  capitalOf({ coin, diamond, exp }: Account): Required<Capital> {
    return { coin, diamond, ...progressOf(exp) };
  }

  vipTypeOf({ vipUntil }: Account): number {
    return vipUntil > this.now() ? 1 : 0;
  }

  doubleExpSecondsOf({ doubleExpUntil }: Account): number {
    return Math.max(0, Math.floor((doubleExpUntil - this.now()) / SECOND));
  }

  pushCapital(account: Account): void {
    const { coin, diamond, level, experience, nextExp } = this.capitalOf(account);
    this.sockets.push(account, MsgId.CapitalChangeNotify, {
      currentCoin: coin,
      currentDiamond: diamond,
      currentLevel: level,
      currentExp: experience,
      nextLevelExp: nextExp,
      doubleExpLeftSeconds: this.doubleExpSecondsOf(account),
    });
  }

  /**
   * VIP and double experience are end times, extended from the later of now and the current end: 3
   * VIP days on top of 2 left make 5, while a lapsed VIP gets 3 from now. The card's branch must
   * precede the item branch, or the card would merely be counted. A chest alters nothing here.
   */
  private change(account: Account, { rewardType, subId, reward }: Reward, sign: 1 | -1): void {
    // Stops NaN, fractions and negative amounts before the account is touched; a negative price
    // would pass `canPay` and then raise the balance.
    if (!Number.isSafeInteger(reward) || reward < 0) throw new RangeError(`${reward} is no amount`);
    const amount = sign * reward;
    if (rewardType === RewardType.Gold) account.coin += amount;
    else if (rewardType === RewardType.Diamond) account.diamond += amount;
    else if (rewardType === RewardType.Exp) account.exp += amount;
    else if (rewardType === RewardType.VipDays)
      account.vipUntil = Math.max(account.vipUntil, this.now()) + amount * DAY;
    else if (subId === DOUBLE_EXP_CARD)
      account.doubleExpUntil = Math.max(account.doubleExpUntil, this.now()) + amount * HOUR;
    else if (rewardType !== RewardType.Chest) this.setCount(account, subId, this.count(account, subId) + amount);
  }

  private setCount(account: Account, propId: number, propNum: number): void {
    account.props[propId] = propNum;
    this.sockets.push(account, MsgId.PropChangeNotify, { propId, propNum });
  }

  private rewardLevels(account: Account, oldLevel: number): void {
    const currentLevel = progressOf(account.exp).level;
    if (currentLevel === oldLevel) return;
    const levels = Array.from({ length: TOP_LEVEL }, (_, index) => index + 1);
    // Index 0 holds level 1, so going from 3 to 5 slices out levels 4 and 5. The nested grant
    // starts from the new level, so it goes no further unless these rewards raise it again.
    const rewards = this.grant(account, ...levels.slice(oldLevel, currentLevel).flatMap(rewardsOfLevel));
    // The nearest level ahead that unlocks something, or undefined when none is left.
    const unlockLevel = levels.slice(currentLevel).find((level) => unlocksOf(level).length > 0);
    const unlockRewards = unlockLevel ? unlocksOf(unlockLevel) : [];
    this.sockets.push(account, MsgId.LevelUpgradeNotify, {
      oldLevel,
      currentLevel,
      rewards,
      unlockLevel,
      unlockRewards,
    });
  }
}
