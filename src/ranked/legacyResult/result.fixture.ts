import { ModelLocator } from '@/model/ModelLocator';
import type { PlayerRank } from '@/model/records/players';
import type { GameResultNotifyResp, PlayerRankSettle } from '@/model/wire/ludo';

/** The result of the player's own ranked match, from one rank to another. */
export function rankedResult(won: boolean, from: PlayerRank, to: PlayerRank, more: PlayerRankSettle = {}) {
  const before = { preRankCode: from.rankCode, preSubRank: from.subRank, preCurrentPoints: from.currentPoints };
  const playerRankSettle = { ...before, ...to, ...more };
  const own = { userId: ModelLocator.user.userId, rank: won ? 1 : 2, playerRankSettle };
  return { gamePlayerResult: [own] } satisfies GameResultNotifyResp;
}
