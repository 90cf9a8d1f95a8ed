const TIMES_THE_LEAST_BALANCE = 2;

/** The gold that a player lays on a Gold Rush table at most, and so the most that one match can cost. */
export const poolLimitOf = ({ limitFee = [] }: { limitFee?: readonly number[] }): number =>
  TIMES_THE_LEAST_BALANCE * (limitFee[0] ?? 0);
