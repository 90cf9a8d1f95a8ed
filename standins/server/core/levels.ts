/*
 * Turns total experience into a level, and a level into its rewards. No level is stored here: it
 * is worked out from the total each time.
 */
import type { LevelProgress } from '@/net/api/account';
import { TOURNAMENT_TICKET } from '@/net/api/tournament';
import { diamonds, gold, item, itemsFrom, type Reward, vipDays } from './rewards';

export const TOP_LEVEL = 60;
const VIP_TRIAL = { level: 5, days: 3 };
const LEVELS_PER_TICKET = 4;

const expToLeave = (level: number) => 20 + 20 * level;

/** All the experience that it takes to reach a level. */
export const expOfLevel = (level: number): number => (level <= 1 ? 0 : expOfLevel(level - 1) + expToLeave(level - 1));

/**
 * With 100 in total, level 1 takes 40 and level 2 takes 60, which gives level 3 with 0 towards the
 * next.
 */
export function progressOf(totalExp: number): LevelProgress {
  let level = 1;
  let experience = Math.max(totalExp, 0);
  for (; level < TOP_LEVEL && experience >= expToLeave(level); level++) experience -= expToLeave(level);
  // At the top level the loop stops subtracting, so the cap keeps any surplus from passing
  // `nextExp`.
  return { level, experience: Math.min(experience, expToLeave(level)), nextExp: expToLeave(level) };
}

/** The items that the item table promises for a level. */
export const unlocksOf = (level: number): Reward[] => itemsFrom(`Reach level ${level}`);

/**
 * Level 20 gives 5000 gold, 40 diamonds and one ticket, plus its unlocks.
 */
export function rewardsOfLevel(level: number): Reward[] {
  return [
    gold(250 * level),
    ...(level % 5 === 0 ? [diamonds(2 * level)] : []),
    ...(level === VIP_TRIAL.level ? [vipDays(VIP_TRIAL.days)] : []),
    ...(level % LEVELS_PER_TICKET === 0 ? [item(TOURNAMENT_TICKET)] : []),
    ...unlocksOf(level),
  ];
}
