import { Range } from '@/framework/utils/chance';
import { DiceIndex } from '../../rules/LudoDefine';

const fairDie = () => Range(DiceIndex.One, DiceIndex.Six);

/** Where the throws of an offline match come from. */
export const dice = {
  /** While this is not 0, every throw gives it. */
  nextDice: 0,
  source: fairDie,

  draw(): number {
    return this.nextDice || this.source();
  },

  /** The next throws give these values; after them the die is fair again. */
  script(...values: number[]): void {
    this.source = () => values.shift() ?? fairDie();
  },
};
