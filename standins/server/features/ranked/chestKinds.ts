/*
 * Sets what each grade of chest costs in time and matches and what it may pay, and draws the
 * contents of one. The draw reads the same ranges that the config gives, so a change to a formula
 * moves both together.
 */
import type { ChestConfig } from '@/net/api/ranked';
import type { Chance } from '../../core/Chance';
import { randomFragment } from '../../core/fragments';
import { experience, gold, type Reward } from '../../core/rewards';

export const GRADES = [1, 2, 3, 4, 5, 6];
const QUALITIES = [1, 2, 3] as const;
const UNLOCK_SECONDS_PER_GRADE = 1800;

/** A chest's kind is its grade. */
export const kindOf = (grade: number): ChestConfig => ({
  chestId: grade,
  grade,
  unlockSecs: UNLOCK_SECONDS_PER_GRADE * grade,
  unlockGames: grade,
  rewardsConfig: {
    minCoin: 200 * grade ** 2,
    maxCoin: 500 * grade ** 2,
    exp: 10 * grade,
    level_1_FragmentMin: grade,
    level_1_FragmentMax: 2 * grade,
    level_2_FragmentMin: Math.floor(grade / 3),
    level_2_FragmentMax: grade - 1,
    level_3_FragmentMin: Math.floor(grade / 6),
    level_3_FragmentMax: Math.floor(grade / 2),
  },
});

/** What one chest of a grade turns out to hold. */
export function drawContents(grade: number, chance: Chance): Reward[] {
  const ranges = kindOf(grade).rewardsConfig;
  const fragments = QUALITIES.flatMap((quality) => {
    // For grade 1 the second and third qualities both range from 0 to 0. An empty draw is left
    // out, so such a chest brings fragments of quality 1 alone.
    const count = chance.between(ranges[`level_${quality}_FragmentMin`], ranges[`level_${quality}_FragmentMax`]);
    return count > 0 ? [randomFragment(chance, quality, count)] : [];
  });
  return [gold(chance.between(ranges.minCoin, ranges.maxCoin)), ...fragments, experience(ranges.exp)];
}
