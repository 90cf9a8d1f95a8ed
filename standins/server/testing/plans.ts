import type { MatchPlan } from '../match/plan';

/** A plan that the player wins with one throw and one move, at any Blitz or Magic table for two. */
export const QUICK_WIN: MatchPlan = {
  seats: [0, 2],
  first: 0,
  obstacles: [],
  cards: [],
  pieces: { 101: [0, -5] },
  dice: [1],
  quiet: true,
};
