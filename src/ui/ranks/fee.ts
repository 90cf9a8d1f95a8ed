import type { UserRankRecord } from '@/net/api/ranked';

/** What the next ranked match costs. */
export const rankedFee = ({ freeTimePeriod, freeTimes, entranceFee }: UserRankRecord): number =>
  freeTimePeriod || freeTimes > 0 ? 0 : Number(entranceFee);
