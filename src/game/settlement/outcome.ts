/** Reading a match's result. Any field may be missing, and so may the player's own row. */
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { GamePlayerResult, GameResultNotifyResp, PlayerRankInfo, PlayerRankSettle } from '@/model/wire/ludo';
import { rankOf, stepsBetween } from '@/ui/ranks/ladder';
import { isGoldRush } from '../match/entrance';

/** What each page of the result dialog is built with. */
export type PageParams = GameResultNotifyResp & { isWin: boolean };

export enum GoldRushMarkSettleMode {
  None = 0,
  Normal = 1,
  Bankrupt = 2,
  Giveup = 3,
}

/** The bits of a row's `mark`. */
const Mark = { Bankrupt: 1, GaveUp: 2 };

export const isOwn = ({ userId }: GamePlayerResult) => userId === ModelLocator.user.userId;

export const ownRow = ({ gamePlayerResult }: GameResultNotifyResp): GamePlayerResult =>
  gamePlayerResult?.find(isOwn) ?? {};

export const hasPlace = ({ rank = 0 }: GamePlayerResult) => rank >= 1;

export const wentBankrupt = ({ mark = 0 }: GamePlayerResult) => (mark & Mark.Bankrupt) !== 0;

export const cameFirst = (result: GameResultNotifyResp) => ownRow(result).rank === 1;

export function isWin(result: GameResultNotifyResp): boolean {
  return ModelLocator.gameType === GameMatchingType.GoldRush ? (ownRow(result).winCoin ?? 0) > 0 : cameFirst(result);
}

/** First place first, and those without a place last. */
export function standingsOf({ gamePlayerResult: rows = [] }: GameResultNotifyResp): GamePlayerResult[] {
  const placed = rows.filter(hasPlace).sort((a, b) => Number(a.rank) - Number(b.rank));
  return [...placed, ...rows.filter((row) => !hasPlace(row))];
}

export function coinChangeOf({ winCoin = 0, coinAdd = 0 }: GamePlayerResult): number {
  return isGoldRush() ? winCoin : coinAdd;
}

export const signed = (amount: number) => (amount > 0 ? `+${amount}` : `${amount}`);

/** A single row is the report of a player who has left a Gold Rush that goes on. */
export function goldRushOutcome(rows: readonly GamePlayerResult[]): GoldRushMarkSettleMode {
  if (rows.length !== 1) return GoldRushMarkSettleMode.Normal;
  return (rows[0]?.mark ?? 0) & Mark.GaveUp ? GoldRushMarkSettleMode.Giveup : GoldRushMarkSettleMode.Bankrupt;
}

export function rankBefore({ preRankCode, preSubRank, preCurrentPoints }: PlayerRankSettle): PlayerRankInfo {
  return { rankCode: preRankCode, subRank: preSubRank, currentPoints: preCurrentPoints };
}

const onLadder = ({ rankCode, subRank, currentPoints }: PlayerRankInfo) => rankOf(rankCode, subRank, currentPoints);

/** Points restart in each sub-rank, so a loss across one is counted in steps of the ladder. */
export function rankPointsOf(settle: PlayerRankSettle, won: boolean): number {
  const {
    winnerFixedPoints = 0,
    winnerWinStreakBonus = 0,
    inheritBonus = 0,
    currentPoints = 0,
    preCurrentPoints = 0,
  } = settle;
  if (won) return winnerFixedPoints + winnerWinStreakBonus + inheritBonus;
  const sameRow = settle.rankCode === settle.preRankCode && settle.subRank === settle.preSubRank;
  return sameRow ? currentPoints - preCurrentPoints : 0 - stepsBetween(onLadder(settle), onLadder(rankBefore(settle)));
}
