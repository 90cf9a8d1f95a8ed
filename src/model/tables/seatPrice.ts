import { Money } from '../EnumLocator';
import type { EntranceRow } from './rows';

type Terms = Pick<EntranceRow, 'entranceFee' | 'entranceFeeType' | 'matchingCoupon'>;

/** What a seat takes from a player with so many of the table's tickets: one of these, or else the fee. */
export function seatPriceOf({ entranceFee, entranceFeeType = Money.Gold, matchingCoupon }: Terms, tickets = 0) {
  const ticket = entranceFee === undefined || tickets > 0 ? matchingCoupon : undefined;
  return { ticket, fee: ticket ? 0 : (entranceFee ?? 0), currency: entranceFeeType };
}
