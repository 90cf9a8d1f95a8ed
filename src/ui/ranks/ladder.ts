/** The ranked ladder as one line of steps: five dans of five sub-ranks of five caps, then Legend's open-ended points. */
import type { PlayerRank } from '@/model/records/players';

export const BRONZE = 1;
export const LEGEND = 6;
/** Sub-ranks count down: a dan is entered at this one and left from 1. */
export const SUB_RANKS = 5;
export const CAPS = 5;

const STEPS_PER_DAN = SUB_RANKS * CAPS;
const LEGEND_POSITION = (LEGEND - BRONZE) * STEPS_PER_DAN;

/** A player who has never played stands at the foot of Bronze. */
export function rankOf(rankCode = 0, subRank = 0, currentPoints = 0): PlayerRank {
  return { rankCode: Math.max(rankCode, BRONZE), subRank: subRank > 0 ? subRank : SUB_RANKS, currentPoints };
}

export const isLegend = ({ rankCode }: PlayerRank) => rankCode >= LEGEND;

/** What stands on the emblem. */
export const numberOf = (rank: PlayerRank) => (isLegend(rank) ? rank.currentPoints : rank.subRank);

/** A full row of caps and the empty row above it are the same position. */
export function positionOf(rank: PlayerRank): number {
  const { rankCode, subRank, currentPoints } = rank;
  if (isLegend(rank)) return LEGEND_POSITION + currentPoints;
  return STEPS_PER_DAN * (rankCode - BRONZE) + CAPS * (SUB_RANKS - subRank) + currentPoints;
}

/** The points between two ranks, whichever is higher. */
export const stepsBetween = (a: PlayerRank, b: PlayerRank) => Math.abs(positionOf(a) - positionOf(b));

/** The rank at a position, drawn in the row that holds the step `rowStep`. */
function rankAt(position: number, rowStep: number): PlayerRank {
  if (position > LEGEND_POSITION) return { rankCode: LEGEND, subRank: 1, currentPoints: position - LEGEND_POSITION };
  const row = Math.floor(Math.min(rowStep, LEGEND_POSITION - 1) / CAPS);
  return {
    rankCode: BRONZE + Math.floor(row / SUB_RANKS),
    subRank: SUB_RANKS - (row % SUB_RANKS),
    currentPoints: position - row * CAPS,
  };
}

/** A gain fills the row before it enters the next, so it never ends on an empty one. */
export function climbed(rank: PlayerRank, steps = 1): PlayerRank {
  const position = positionOf(rank) + steps;
  return rankAt(position, position - 1);
}

/** A loss empties the row before it leaves it, and stops at the foot of the ladder. */
export function fallen(rank: PlayerRank, steps = 1): PlayerRank {
  const position = Math.max(positionOf(rank) - steps, 0);
  return rankAt(position, position);
}
