/*
 * Answers the client's leaderboard requests from two sources: the weekly scores of `weeks` and the
 * season's ladder of `standings`. A request for places first ends an overdue period, then takes
 * the board's sorted lines, drops the accounts that don't compete and numbers the rest by
 * position. A player without a line gets place -1. `looked` tells other features that a player has
 * asked for their own place, while `placeOf` gives them a place without that signal.
 */
import type { PlayerRank } from '@/model/records/players';
import { type LeaderboardEntry, LeaderboardPeriod } from '@/net/api/ranked';
import { positionOf } from '@/ui/ranks/ladder';
import type { Account } from '../../core/Accounts';
import { list, oneOf, positive } from '../../core/checks';
import type { Server } from '../../core/Server';
import { Signal } from '../../core/Signal';
import { friends } from '../friends/friends';
import { seasonRewardsOf, seasons } from '../ranked/seasons';
import { DANS, standings } from '../ranked/standings';
import { competes, type Score, WEEKLY_BOARDS, WEEKLY_TIERS, weeks } from './weeks';

const BOARDS = [...WEEKLY_BOARDS, 'rank'] as const;
export type Board = (typeof BOARDS)[number];

type Line = Score & { playerRank?: PlayerRank };

const { Current, Last } = LeaderboardPeriod;
const UNRANKED = -1;
export const LONGEST_BOARD = 100;
/** The hub asks for neither, and shows a card for every board in the reply. */
const UNASKED: Board[] = ['rich', 'charm'];

const DAN_TIERS = DANS.map((dan) => ({ rankStart: dan, rankEnd: dan, rewardVOS: seasonRewardsOf(dan) }));

const onLadder = (userId: string, playerRank: PlayerRank): Line => ({
  userId,
  score: positionOf(playerRank),
  playerRank,
});

/** The four leaderboards: three of the week, and the ladder's of its season. */
export function leaderboards(server: Server) {
  const { api, accounts } = server;
  const [week, season, ladder] = [server.use(weeks), server.use(seasons), server.use(standings)];
  const { friendsOf } = server.use(friends);
  /** A player has asked for their own place, as a board does when it opens. */
  const looked = new Signal<[account: Account, board: Board]>();

  /** Asking also ends a period that is overdue. */
  function remainingSec(board: Board): number {
    week.catchUp();
    return board === 'rank' ? season.remainingSeconds() : week.remainingSeconds();
  }

  /** The robots keep their dans from season to season, so before the first end they stand for the last one. */
  function lastSeason() {
    const closing = season.closing();
    return closing.length > 0 ? closing : ladder.table().filter(({ userId }) => accounts.get(userId).robot);
  }

  function linesOf(board: Board, period: LeaderboardPeriod): Line[] {
    // Called for its effect alone, and before the lines are read: otherwise a request just after
    // the week's end would still show the old week as the running one.
    remainingSec(board);
    const lines =
      board === 'rank'
        ? (period === Last ? lastSeason() : ladder.table()).map(({ userId, ...rank }) => onLadder(userId, rank))
        : (period === Last ? week.closing : week.table)(board);
    // A closing list can name accounts that have been removed since. They go before places are
    // counted, so those behind them move up and `entryOf` has an account for each line.
    return lines.filter(({ userId }) => competes(accounts.find(userId)));
  }

  function entryOf(line: Line, rank: number): LeaderboardEntry {
    const { nickname, avatar, equipment } = accounts.get(line.userId);
    return { ...line, rank, attr: { nickname, avatar, presetAvatar: equipment.avatar, frame: equipment.frame } };
  }

  // Places count from 1 within the lines given, so a player who is 121st overall can be second
  // among friends. A size of 500 is cut to 100.
  const listOf = (leaderboardId: Board, lines: Line[], size: number) => ({
    leaderboardId,
    leaderboards: lines.slice(0, Math.min(size, LONGEST_BOARD)).map((line, index) => entryOf(line, index + 1)),
    remainingSec: remainingSec(leaderboardId),
  });

  // Searches the uncapped list, so a place beyond 100 is found too. A player without a line still
  // gets something to show: on the ladder their rank, on a weekly board the score so far, such as
  // place -1 with 500 on charm. For the last week that score is 0, because closing standings hold
  // listed players only.
  function ownEntry(account: Account, board: Board, period = Current): LeaderboardEntry {
    const { userId } = account;
    const lines = linesOf(board, period);
    const index = lines.findIndex((line) => line.userId === userId);
    const line = lines[index];
    if (line) return entryOf(line, index + 1);
    if (board === 'rank') return entryOf(onLadder(userId, ladder.shownRankOf(account)), UNRANKED);
    return entryOf({ userId, score: period === Last ? 0 : week.scoreOf(board, account) }, UNRANKED);
  }

  const [leaderboardId, period] = [oneOf(...BOARDS), oneOf(Current, Last)];
  const query = { leaderboardId, period, size: positive };

  api.route(
    '/leaderboard/multiGlobalRanks',
    { leaderboardIds: list(leaderboardId), period, size: positive },
    ({ body }) =>
      [...new Set([...body.leaderboardIds, ...UNASKED])].map((id) => listOf(id, linesOf(id, body.period), body.size)),
  );

  api.route('/leaderboard/globalRanks', query, ({ body }) =>
    listOf(body.leaderboardId, linesOf(body.leaderboardId, body.period), body.size),
  );

  api.route('/leaderboard/friendsRanks', query, ({ account, body }) => {
    const circle = new Set([account, ...friendsOf(account)].map(({ userId }) => userId));
    const lines = linesOf(body.leaderboardId, body.period).filter(({ userId }) => circle.has(userId));
    const reply = listOf(body.leaderboardId, lines, body.size);
    // The own bar is found in this list. The ranked page's rows could not draw a player without a place.
    const own = ownEntry(account, body.leaderboardId, body.period);
    // Added after the cut to size, so the list can be one row longer than was asked for.
    if (own.rank === UNRANKED && body.leaderboardId !== 'rank') reply.leaderboards.push(own);
    return reply;
  });

  api.route('/leaderboard/userRank', { leaderboardId, period }, ({ account, body }) => {
    // The entry comes before the signal, since working it out may end a week and store its result,
    // which the signal can then deliver within the same request.
    const entry = ownEntry(account, body.leaderboardId, body.period);
    looked.emit(account, body.leaderboardId);
    return entry;
  });

  api.route('/leaderboard/rankConfigs', {}, () =>
    Object.fromEntries(
      BOARDS.map((id) => [id, { leaderboardId: id, rewards: id === 'rank' ? DAN_TIERS : WEEKLY_TIERS }]),
    ),
  );

  return { looked, placeOf: (account: Account, board: Board) => ownEntry(account, board).rank };
}
