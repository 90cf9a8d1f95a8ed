/** What an account has behind it when it is first looked at: nothing for a person, and for a robot a past that fits its level. */
import { seededRandom } from '@/engine/random';
import type { Account } from '../../core/Accounts';
import { progressOf } from '../../core/levels';

/** Draws amounts of `least` to `most` for each level. They follow from the user id, and leave the server's chance alone. */
function perLevel({ robot, userId, exp }: Account): (least: number, most: number) => number {
  const next = seededRandom(Number(userId));
  const levels = robot ? progressOf(exp).level : 0;
  return (least, most) => Math.round(levels * (least + (most - least) * next()));
}

export function careerBefore(account: Account) {
  const draw = perLevel(account);
  const winNum = draw(7, 14);
  return { winNum, playNum: winNum + draw(9, 15), winGold: 50 * draw(150, 500), defeatNum: draw(30, 70) };
}

export function ladderBefore(account: Account) {
  const draw = perLevel(account);
  const wins = draw(2, 5);
  const games = wins + draw(2, 4);
  const latest = Array.from({ length: Math.min(games, 10) }, () => draw(0, 100) % games < wins);
  return { games, wins, streak: 0, bestStreak: Math.ceil(Math.sqrt(wins)), latest };
}

export const likesBefore = (account: Account) => perLevel(account)(2, 14);

/** By gift id. The later a gift stands in the catalogue, the rarer it is. */
export function giftsBefore(account: Account, catalogue: readonly { id: string }[]): Record<string, number> {
  const draw = perLevel(account);
  return Object.fromEntries(catalogue.map(({ id }, index) => [id, draw(0, 5 / (index + 1))]));
}
