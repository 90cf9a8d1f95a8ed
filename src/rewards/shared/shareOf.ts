import { clamp } from '@/engine';

/** How much of a goal is reached, from 0 to 1. Nothing of no goal. */
export const shareOf = (reached = 0, goal = 0): number => (goal > 0 ? clamp(reached / goal, 0, 1) : 0);
