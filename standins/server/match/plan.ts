import { makeGrid } from '@/game/rules/LudoHelper';
import type { DiceScript } from './Dice';
import type { Match } from './Match';

type Cell = [camp: number, gid: number];

/** A position and dice, set by hand. What is left out stays as it is. */
export interface Position {
  /** By piece id. */
  pieces?: Record<number, Cell>;
  /** The seats that are still barred. */
  obstacles?: number[];
  cards?: { eventId: number; cell: Cell; value?: number }[];
  dice?: DiceScript;
  sharedRate?: number;
}

/** How a match is to begin. */
export interface MatchPlan extends Position {
  /** The seat of each player, people first. */
  seats?: number[];
  /** The seat that throws first. */
  first?: number;
  /** Keeps the robots from chatting, giving gifts and liking. */
  quiet?: boolean;
  /** The seconds allowed for a throw and for a choice, in place of the usual. */
  turnSeconds?: number;
}

/** All of a plan but its seats, which are taken before the match is made. */
export function followPlan(match: Match, plan: MatchPlan): void {
  const { first = match.turn, quiet = false, turnSeconds } = plan;
  match.turn = first;
  match.quiet = quiet;
  if (turnSeconds) Object.assign(match.config, { throwCostTime: turnSeconds, chooseChessCostTime: turnSeconds });
  arrange(match, plan);
}

/** Works on a running match too, whose players are then told. */
export function arrange(match: Match, { pieces, obstacles, cards, dice, sharedRate }: Position): void {
  const { board, prompt } = match;
  for (const [pid, cell] of Object.entries(pieces ?? {})) board.place(Number(pid), makeGrid(...cell));
  if (pieces) match.tellBoard();
  if (obstacles) {
    board.obstacles.clear();
    for (const sitNo of obstacles) board.obstacles.add(sitNo);
    match.tellObstacles();
  }
  if (cards) {
    match.cards = cards.map(({ eventId, cell, value = 0 }) => ({ eventId, value, cell: makeGrid(...cell) }));
    match.tellCards();
  }
  if (dice) match.dice.load(dice);
  if (dice && prompt?.die) prompt.die = match.dice.scripted(prompt.seat.sitNo) ?? prompt.die;
  if (sharedRate) match.goldRush?.surge(sharedRate - match.goldRush.sharedRate);
  match.tellPrompt();
}
