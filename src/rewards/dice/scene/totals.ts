/** The server says only whether a bet won. These choose dice that agree with it. */
import { Range } from '@/framework/utils/chance';
import { DiceBetType } from '../DiceBetType';

type Span = readonly [least: number, most: number];

const TOTALS: Record<DiceBetType, { won: Span; lost: Span }> = {
  [DiceBetType.Small]: { won: [2, 6], lost: [7, 12] },
  [DiceBetType.Big]: { won: [8, 12], lost: [2, 7] },
  [DiceBetType.Seven]: { won: [7, 7], lost: [2, 12] },
};

export const coinToss = (): boolean => Range(0, 1) === 1;

export function totalFor(bet: DiceBetType, won: boolean): number {
  // An option that the client does not know counts as the first on the screen.
  const spans = TOTALS[bet] ?? TOTALS[DiceBetType.Small];
  const total = Range(...(won ? spans.won : spans.lost));
  if (bet !== DiceBetType.Seven || won || total !== 7) return total;
  return totalFor(coinToss() ? DiceBetType.Big : DiceBetType.Small, true);
}

export function facesOf(total: number): [number, number] {
  const first = Range(Math.max(total - 6, 1), Math.min(total - 1, 6));
  return [first, total - first];
}
