/** What an account has behind it when it is first looked at: nothing for a person, and for a robot a past that fits its level. */
import { seededRandom } from '@/engine/random';
import { positionOf } from '@/ui/ranks/ladder';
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
  // A robot's place on the ladder took matches too: two wins and a loss for each step.
  const steps = account.robot ? positionOf(account.rank) : 0;
  const winNum = draw(7, 14) + 2 * steps;
  return { winNum, playNum: winNum + draw(9, 15) + steps, winGold: 50 * draw(150, 500), defeatNum: draw(30, 70) };
}

/** The best run of wins on the ladder, and which of the last ranked matches were won. */
export function formBefore({ robot, userId }: Account, games: number, wins: number) {
  const next = seededRandom(Number(userId));
  const latest = robot ? Array.from({ length: Math.min(games, 10) }, () => next() < wins / games) : [];
  return { bestStreak: robot ? Math.ceil(Math.sqrt(wins)) : 0, latest };
}

export const likesBefore = (account: Account) => perLevel(account)(2, 14);

/** By gift id. The later a gift stands in the catalogue, the rarer it is. */
export function giftsBefore(account: Account, catalogue: readonly { id: string }[]): Record<string, number> {
  const draw = perLevel(account);
  return Object.fromEntries(catalogue.map(({ id }, index) => [id, draw(0, 5 / (index + 1))]));
}
