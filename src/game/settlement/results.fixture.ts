/** Results to show, for stories and tests. */

import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { GamePlayerResult, GameResultNotifyResp, PlayerRankSettle } from '@/model/wire/ludo';
import type { UserRankRecord } from '@/net/api/ranked';

export const ME = '7';
export const ROOM = 'room-1';
export const BATTLE = 'battle-1';

const PLAYERS: readonly GamePlayerResult[] = [
  { userId: ME, nickName: 'Mira', presetAvatar: 106002, playerRankInfo: { rankCode: 2, subRank: 3, currentPoints: 4 } },
  {
    userId: '8',
    nickName: 'Omar',
    presetAvatar: 106005,
    playerRankInfo: { rankCode: 4, subRank: 1, currentPoints: 5 },
  },
  {
    userId: '9',
    nickName: 'Anika Chowdhury',
    presetAvatar: 106008,
    playerRankInfo: { rankCode: 6, currentPoints: 120 },
  },
  { userId: '10', nickName: 'Luis', presetAvatar: 106011 },
];

/** Bronze's last caps, and on into Silver. */
export const PROMOTION: PlayerRankSettle = {
  preRankCode: 1,
  preSubRank: 1,
  preCurrentPoints: 4,
  rankCode: 2,
  subRank: 5,
  currentPoints: 1,
  winnerFixedPoints: 1,
  winnerWinStreakBonus: 1,
};

/** One point lost across a sub-rank. */
export const SETBACK: PlayerRankSettle = {
  preRankCode: 1,
  preSubRank: 4,
  preCurrentPoints: 0,
  rankCode: 1,
  subRank: 5,
  currentPoints: 4,
};

/** Of the player's standing, what a result needs. */
export const LADDER = { entranceFee: 500, freeTimes: 0 } as UserRankRecord;

/** Puts the model at the end of a match, and gives its result. `ranks` begin with the player's own; `own` adds to that row. */
export function finishMatch(
  entranceId: number,
  ranks: readonly (number | undefined)[],
  own: GamePlayerResult = {},
): GameResultNotifyResp {
  const { gameType = 0, gameMode = 0 } = entranceOf(entranceId);
  Object.assign(ModelLocator, {
    userId: ME,
    roomId: ROOM,
    battleId: BATTLE,
    entranceId: `${entranceId}`,
    gameType,
    gameMode,
  });
  ModelLocator.user.userId = ME;
  const gamePlayerResult = ranks.map((rank, index) => {
    const won = rank === 1;
    const playCareeStats = { totalEarnInc: won ? 1400 : 0, killCountInc: 3, winGamesInc: Number(won) };
    const takings = { coinAdd: won ? 1400 : -500, winCoin: won ? 24_600 : -8200, expAdd: 30, curExp: 280 };
    return { ...PLAYERS[index], rank, ...takings, playCareeStats, ...(index === 0 && own) };
  });
  return { entranceId: `${entranceId}`, gamePlayerResult, globalMultiplier: 24 };
}
