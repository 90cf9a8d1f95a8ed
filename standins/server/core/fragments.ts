import { PROPS } from '@/model/tables/shipped';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Chance } from './Chance';
import { item, type Reward } from './rewards';

export const FRAGMENT_TYPES: readonly number[] = [
  RewardType.DiceFragment,
  RewardType.BoardFragment,
  RewardType.TokenFragment,
];

/** Fragments of one die, board or token, drawn evenly from those of this quality in the item table: 1 to 3. */
export function randomFragment(chance: Chance, quality: number, count = 1): Reward {
  const ids = Object.entries(PROPS)
    .filter(([, row]) => FRAGMENT_TYPES.includes(row.propType) && row.quality === quality)
    .map(([id]) => Number(id));
  return item(chance.pick(ids), count);
}
