/** Whether the player may have another match like the last. */
import { veltro } from '@/framework/veltro';
import { CrushTypeID, GameMatchingType, Money, StorageKey } from '@/model/EnumLocator';
import { parseRecord } from '@/model/json';
import { Monetary } from '@/model/Monetary';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { GoldRushMarkSettleMode } from '../outcome';

export interface Judgment {
  allowed: boolean;
  /** What the player is short of. */
  tip?: string;
  /** The host whom the player had chosen. */
  anchorID?: string;
}

const affords = (amount: number | undefined, money: Money) =>
  Monetary.Ins.consumptionVerification(amount, money, false);

export async function judgeAgain(entrance: TableQueriesShowings, outcome: GoldRushMarkSettleMode): Promise<Judgment> {
  const { id, gameType, entranceFee, matchingCoupon, limitFee } = entrance;
  // Without a readable record its fields are undefined: a VIP match is then refused for want of a
  // `roomId`, and so is a Crush match on `Filter` for want of a `userId`.
  const record = parseRecord(veltro.storage.get(StorageKey.MatchRecord)) ?? {};
  // The fee is checked before `allowed` counts, so a player short of gold gets the tip even if the
  // match would be refused anyway. With enough gold and no `roomId`, a VIP match is refused
  // without a tip.
  const forGold = (allowed: boolean): Judgment =>
    affords(entranceFee, Money.Gold) ? { allowed } : { allowed: false, tip: 'Insufficient Gold' };

  switch (gameType) {
    case GameMatchingType.Ordinary:
      return forGold(true);
    case GameMatchingType.VIP:
      return forGold(Boolean(record.roomId));
    case GameMatchingType.Privacy:
      return { allowed: true };
    case GameMatchingType.GoldRush:
      // Going bankrupt allows another match without looking at the gold.
      return { allowed: outcome === GoldRushMarkSettleMode.Bankrupt || affords(limitFee?.[0], Money.Gold) };
    case GameMatchingType.Crush: {
      const coupons = await Monetary.Ins.hasProp(matchingCoupon ? String(matchingCoupon) : undefined);
      // One coupon is enough to skip the diamond check. The tip appears only with no coupons and
      // too few diamonds.
      if (coupons <= 0 && !affords(entranceFee, Money.Diamond)) return { allowed: false, tip: 'Insufficient Diamond' };
      // Only an `orders` of exactly true refuses here, so a missing record allows the match.
      if (id !== CrushTypeID.Filter) return { allowed: record.orders !== true };
      return record.userId ? { allowed: true, anchorID: String(record.userId) } : { allowed: false };
    }
    default:
      return { allowed: false };
  }
}
