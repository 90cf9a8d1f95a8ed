/*
 * Keeps a match's track supplied with event cards. `dealCards` fills the match's own list in
 * place, drawing for each card an event, a free cell and, where the event has a range, a value.
 */
import { gridKey } from '@/game/rules/chessMap';
import { LAST_TRACK_GRID, SpecialGridIndex } from '@/game/rules/LudoDefine';
import { ALL_GRIDS, isSafeArea, isSameGrid } from '@/game/rules/LudoHelper';
import type { Match } from './Match';

export enum CardEvent {
  /**
   * The members after this one count on from 1001, so their order fixes the ids, up to 1006 for
   * `PowerSurge`.
   */
  LuckySix = 1001,
  GoldParty,
  QuickRest,
  PerfectRoll,
  LuckySteps,
  PowerSurge,
}

/**
 * Both ends can be drawn. Events without a range get the value 0.
 */
const VALUE_RANGES: Record<number, [least: number, most: number]> = {
  [CardEvent.LuckySteps]: [1, 6],
  [CardEvent.PowerSurge]: [5, 20],
};

const ARROW_CELLS: number[] = [
  SpecialGridIndex.StraightTeleport,
  SpecialGridIndex.StraightTeleportEnd,
  SpecialGridIndex.TurnTeleport,
];
const PLAIN_CELLS = ALL_GRIDS.filter(
  ({ gid }) => gid >= 0 && gid <= LAST_TRACK_GRID && !isSafeArea(gid) && !ARROW_CELLS.includes(gid),
);

/** Lays cards on free track cells until the board holds as many as its entrance asks for. */
export function dealCards({ entrance, cards, board, chance }: Match): void {
  const { event = [], eventWeight, eventNum = 0 } = entrance;
  const occupied = Object.values(board.chessMap);
  while (cards.length < eventNum) {
    // Worked out anew for each card, since the one just laid has taken a cell.
    const free = PLAIN_CELLS.filter(
      (cell) => !occupied.includes(gridKey(cell.camp, cell.gid)) && !cards.some((card) => isSameGrid(card.cell, cell)),
    );
    const eventId = chance.pick(event, eventWeight);
    const range = VALUE_RANGES[eventId];
    cards.push({ eventId, cell: chance.pick(free), value: range ? chance.between(...range) : 0 });
  }
}
