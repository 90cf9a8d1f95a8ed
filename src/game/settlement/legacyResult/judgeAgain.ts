/** Whether the player may have another match like the last. */
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { CrushTypeID, GameMatchingType, Money, StorageKey } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { parseRecord } from '@/model/wire/json';
import { GoldRushMarkSettleMode } from '../outcome';

export interface Judgment {
  allowed: boolean;
  /** What the player is short of. */
  tip?: string;
  /** The host whom the player had chosen. */
  anchorID?: string;
}

/**
 * One object serves several verdicts, so callers must not write to it.
 */
const ALLOWED: Judgment = { allowed: true };
const shortOf = (key: string): Judgment => ({ allowed: false, tip: say(key) });

const affords = (amount: number | undefined, money: Money) =>
  Monetary.Ins.consumptionVerification(amount, money, false);

/** A fee is paid in gold; only for a match with a host in a ticket or diamonds. */
async function judgmentFee({ gameType, entranceFee, matchingCoupon }: TableQueriesShowings): Promise<Judgment> {
  // The fee itself is enough: with a fee of 500, a balance of 500 passes and 499 gives the gold
  // tip.
  if (gameType !== GameMatchingType.Crush)
    return affords(entranceFee, Money.Gold) ? ALLOWED : shortOf('tips_insufficient_gold');
  // One ticket settles the matter, and the diamonds are then not looked at.
  const coupons = await Monetary.Ins.hasProp(matchingCoupon ? String(matchingCoupon) : undefined);
  return coupons > 0 || affords(entranceFee, Money.Diamond) ? ALLOWED : shortOf('tips_insufficient_Diamond');
}

export async function judgeAgain(entrance: TableQueriesShowings, outcome: GoldRushMarkSettleMode): Promise<Judgment> {
  // A record that is absent or cannot be parsed counts as an empty one, so the cases below that
  // need a field from it refuse.
  const record = parseRecord(veltro.storage.get(StorageKey.MatchRecord)) ?? {};
  // The fee is judged first, so its tip wins over a refusal that comes from the record, which has
  // no tip. With a host on record but no ticket and 0 diamonds, the answer is the diamond tip and
  // the host's id is left out.
  const ifPaid = async (judgment: Judgment) => {
    const fee = await judgmentFee(entrance);
    return fee.allowed ? judgment : fee;
  };
  switch (entrance.gameType) {
    case GameMatchingType.Ordinary:
      return ifPaid(ALLOWED);
    case GameMatchingType.VIP:
      return ifPaid({ allowed: Boolean(record.roomId) });
    case GameMatchingType.Crush:
      // Here the record can only forbid: `orders` must be exactly true to refuse, and a missing
      // one allows. The filtered kind below is the reverse, and needs a host's id on record.
      if (entrance.id !== CrushTypeID.Filter) return ifPaid({ allowed: record.orders !== true });
      return ifPaid(record.userId ? { allowed: true, anchorID: String(record.userId) } : { allowed: false });
    case GameMatchingType.Privacy:
      return ALLOWED;
    case GameMatchingType.GoldRush:
      // A bankrupt outcome allows another match whatever the balance; otherwise the first of the
      // limits must be affordable, and a refusal carries no tip.
      return { allowed: outcome === GoldRushMarkSettleMode.Bankrupt || affords(entrance.limitFee?.[0], Money.Gold) };
    default:
      return { allowed: false };
  }
}
