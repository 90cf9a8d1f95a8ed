/** The week of tasks, which is the same for everyone. */
import { chest, diamonds, experience, gold, item, type Reward } from '../../core/rewards';
import type { Deed } from './deeds';

export interface Task {
  deed: Deed;
  target: number;
  rewards: Reward[];
}

/** Where "To complete" leads. */
export const LINKS: Record<Deed, string> = {
  match: 'Schema|0|0',
  win: 'Schema|0|0',
  capture: 'Schema|0|0',
  gift: 'Hall|0|0',
  fragment: 'Hall|2|0',
  draw: 'Hall|3|0',
  ranked: 'Hall|4|0',
  bet: 'DiceGameView',
  pack: 'ShopGiftDan',
};

const CRUSH_COUPON = 101001;

const task = (deed: Deed, target: number, ...rewards: Reward[]): Task => ({ deed, target, rewards });
const LADDER = task('ranked', 2, gold(400), experience(10));

/** The first day pays enough experience to come close to the dice game's level. */
// biome-ignore format: one day a line
export const WEEK: readonly (readonly Task[])[] = [
  [task('match', 1, gold(500), experience(50)), task('win', 1, gold(800), experience(80)), task('capture', 3, diamonds(5), experience(80)), LADDER, task('pack', 1, diamonds(20))],
  [task('match', 3, gold(800), experience(30)), task('gift', 1, gold(300), item(CRUSH_COUPON)), task('draw', 1, diamonds(5)), LADDER],
  [task('win', 2, gold(1200), experience(30)), task('bet', 3, gold(800)), task('fragment', 2, diamonds(5)), LADDER],
  [task('match', 5, gold(1500), experience(40)), task('capture', 8, diamonds(8)), task('gift', 3, gold(600)), LADDER],
  [task('win', 3, gold(2000), experience(40)), task('draw', 2, gold(1000)), task('bet', 5, diamonds(8)), LADDER],
  [task('capture', 12, gold(2000), experience(50)), task('fragment', 5, diamonds(10)), task('gift', 5, item(CRUSH_COUPON)), LADDER],
  [task('win', 5, gold(3000), chest(2), experience(60)), task('match', 8, diamonds(15)), task('bet', 7, gold(2000)), LADDER],
];

/** For so many finished tasks. */
export const MILESTONES = [
  { target: 5, rewards: [gold(2000)] },
  { target: 10, rewards: [diamonds(25)] },
  { target: 15, rewards: [chest(4)] },
];
