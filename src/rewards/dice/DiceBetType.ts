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
