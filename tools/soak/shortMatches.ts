import type { InProcessStandIn } from '@standins/server/createStandIn';
import type { Match } from '@standins/server/match/Match';
import { matches } from '@standins/server/match/matches';
import { arrange, type Position } from '@standins/server/match/plan';
import { GameMode, SpecialGridIndex } from '@/game/rules/LudoDefine';

/** Leaves each player one piece, a few steps from home. */
function shorten(match: Match): void {
  const { board, seats, entrance } = match;
  const pieces: Position['pieces'] = {};
  for (const { sitNo } of seats) {
    const [runner = 0, ...others] = board.pieces(sitNo);
    pieces[runner] = [sitNo, -3];
    if (entrance.gameMode === GameMode.Classic) for (const pid of others) pieces[pid] = [sitNo, SpecialGridIndex.Final];
  }
  arrange(match, { pieces, obstacles: [], cards: [] });
}

/** For the trials of what lies around a match. */
export function shortenMatches({ server }: InProcessStandIn): void {
  server.use(matches).started.on(shorten);
}
