/** Which rewards a line of a board earns, and the cells that show them. */
import type { Node, Size } from '@/engine';
import type { LeaderboardEntry, LeaderboardRewardConfig, LeaderboardRewardTier } from '@/net/api/ranked';
import { REWARD_ITEM_SIZE } from '@/ui/rewards/RewardPUItem.layout';
import { RewardType } from '@/ui/rewards/RewardType';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { LADDER } from './boards';

export const CELL_GAP = 4;

export function tierOf(leaderboardId: string, { rewards }: LeaderboardRewardConfig, entry: LeaderboardEntry) {
  if (leaderboardId === LADDER) return rewards[(entry.playerRank?.rankCode ?? 0) - 1];
  return rewards.find(({ rankStart, rankEnd }) => entry.rank >= rankStart && entry.rank <= rankEnd);
}

/** The holder shrinks when its cells would be wider or higher than `room`. */
export function showTier(holder: Node, { rewardVOS }: LeaderboardRewardTier, scale: number, room: Size): void {
  const cell = REWARD_ITEM_SIZE * scale;
  holder.scale = Math.min(1, room.height / cell, room.width / (rewardVOS.length * (cell + CELL_GAP)));
  showRewardCells(holder, rewardVOS, ({ rewardType }) => ({ scale, showTxt: Number(rewardType !== RewardType.Frame) }));
}
