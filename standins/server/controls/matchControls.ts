import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { dispatch } from '../match/dispatch';
import { matches } from '../match/matches';
import { matchmaking } from '../match/matchmaking';
import { arrange, type MatchPlan, type Position } from '../match/plan';
import { moveableChessOf } from '../match/records';
import { tableTalk } from '../match/tableTalk';

/** Controls over matches: how the next one begins, and what the referee holds true. */
export function matchControls(server: Server) {
  const tables = server.use(matches);
  const talk = server.use(tableTalk);

  function latestOf(userId: string) {
    const account = server.accounts.get(userId);
    return [...tables.all.values()].findLast((match) => match.seatOf(account));
  }

  const matchOf = (userId: string) => latestOf(userId) ?? refuse('The player is in no match.');

  return {
    /** Each call sets up one more match to come. */
    planMatch: (plan: MatchPlan) => void tables.plans.push(plan),
    setPosition: (userId: string, position: Position) => arrange(matchOf(userId), position),
    proposeMatch: (userId: string, entranceId: number) =>
      server.use(dispatch).propose(server.accounts.get(userId), String(entranceId)),
    failSearch: (userId: string) => server.use(matchmaking).failSearch(server.accounts.get(userId)),
    /** How long a search waits for people before robots sit down. */
    setSearchTime(ms: number) {
      server.use(matchmaking).patience.robotsAfterMs = ms;
    },
    /** A robot at the player's table says something: 1 a text, 2 a phrase's key, 3 an emoji. */
    robotSays(userId: string, text: string, messageType = 1) {
      const match = matchOf(userId);
      const robot = match.seats.find(({ account }) => account.robot) ?? refuse('No robot sits there.');
      talk.say(match, robot, messageType, new TextEncoder().encode(text));
    },
    /** The player's latest match, as the referee sees it. */
    match(userId: string) {
      const match = latestOf(userId);
      if (!match) return undefined;
      const { battleId, roomId, entranceId, stage, board, prompt, turn, result } = match;
      return structuredClone({
        battleId,
        roomId,
        entranceId,
        stage,
        turn,
        result,
        chessMap: board.chessMap,
        seats: match.seats.map(({ userId, sitNo, dice, trusted, rank, left }) => ({
          userId,
          sitNo,
          dice,
          trusted,
          rank,
          left,
        })),
        prompt:
          prompt && !prompt.answered
            ? { userId: prompt.seat.userId, phase: prompt.phase, moves: moveableChessOf(match.movesOf(prompt.seat)) }
            : undefined,
      });
    },
  };
}
