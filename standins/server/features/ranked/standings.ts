import type { PlayerRank } from '@/model/records/players';
import { PopupType } from '@/model/records/popupMessages';
import { MsgId } from '@/model/wire/ludo';
import { BRONZE, climbed, LEGEND, positionOf, rankOf } from '@/ui/ranks/ladder';
import type { Account } from '../../core/Accounts';
import type { Server } from '../../core/Server';
import { robots } from '../robots';

export const DANS = Array.from({ length: LEGEND }, (_, index) => BRONZE + index);

export interface Standing extends PlayerRank {
  userId: string;
}

const NEVER_PLAYED: PlayerRank = { rankCode: 0, subRank: 0, currentPoints: 0 };
/** Twenty robots, this many points apart, reach from Bronze well into Legend. */
const ROBOT_SPACING = 8;
/** Shares no factor with their number, so a robot's rank says nothing of its id. */
const ROBOT_STRIDE = 7;

/** Who stands where on the ladder. The robots are spread over all of it. */
export function standings(server: Server) {
  const { accounts, sockets } = server;
  const recordOf = accounts.state('ranked', () => ({ totalCount: 0, winCount: 0, winStreakCount: 0 }));
  /** `resting`: has not played since the last season's end. `inheritBonus`: so many wins still count one more. */
  const seasonOf = accounts.state('rankedSeason', () => ({ resting: false, inheritBonus: 0 }));

  const hasPlayed = (account: Account) => recordOf(account).totalCount > 0 || positionOf(account.rank) > 0;
  /** As the player is told it: dan 0 until the first ranked match. */
  const shownRankOf = (account: Account): PlayerRank => (hasPlayed(account) ? account.rank : NEVER_PLAYED);

  /** Everyone who has played in this season, the highest first. */
  const table = (): Standing[] =>
    accounts
      .all()
      .filter((account) => hasPlayed(account) && !seasonOf(account).resting)
      .map(({ userId, rank }) => ({ userId, ...rank }))
      .sort((a, b) => positionOf(b) - positionOf(a));

  /** Has the open ranked pages and boards read again. */
  const refreshPages = (players = sockets.everyoneOnline()) =>
    sockets.push(players, MsgId.PopupMsgNotify, { popupType: PopupType.RankMatchRefresh });

  const { all } = server.use(robots);
  for (const [index, robot] of all.entries()) {
    if (hasPlayed(robot)) continue;
    const points = 2 + ROBOT_SPACING * ((index * ROBOT_STRIDE) % all.length);
    robot.rank = climbed(rankOf(), points);
    Object.assign(recordOf(robot), { totalCount: 3 * points + index, winCount: 2 * points });
  }

  return { recordOf, seasonOf, hasPlayed, shownRankOf, table, refreshPages };
}
