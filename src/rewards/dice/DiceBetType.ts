/** A bet on the total of two dice. The values travel to the server. */
export enum DiceBetType {
  /** 8 to 12. */
  Big = 1,
  Seven = 2,
  /** 2 to 6. */
  Small = 3,
}

/** How many times the stake a won bet pays. */
export const payoutFactor = (bet: DiceBetType) => (bet === DiceBetType.Seven ? 3 : 2);

/** The bet that this total wins. */
export function winningBetOf(total: number): DiceBetType {
  if (total === 7) return DiceBetType.Seven;
  return total < 7 ? DiceBetType.Small : DiceBetType.Big;
}

export const MinBetNum = 500;
export const MaxBetNum = 100_000;
export const UNLOCK_LEVEL = 5;

export const isBet = (amount: number) => Number.isInteger(amount) && amount >= MinBetNum && amount <= MaxBetNum;
