/** Which rewards a line of a board earns, and the cells that show them. */
import type { Node } from '@/engine';
import type { LeaderboardEntry, LeaderboardRewardConfig, LeaderboardRewardTier } from '@/net/api/ranked';
import { REWARD_ITEM_SIZE } from '@/ui/rewards/RewardPUItem.layout';
import { RewardType } from '@/ui/rewards/RewardType';
import { addRewardCells } from '../look/shared';
import { LADDER } from './boards';

export const CELL_GAP = 4;

export function tierOf(leaderboardId: string, { rewards }: LeaderboardRewardConfig, entry: LeaderboardEntry) {
  if (leaderboardId === LADDER) return rewards[(entry.playerRank?.rankCode ?? 0) - 1];
  return rewards.find(({ rankStart, rankEnd }) => entry.rank >= rankStart && entry.rank <= rankEnd);
}

/** The holder shrinks when its cells would take more than `room`. */
export function showTier(holder: Node, { rewardVOS }: LeaderboardRewardTier, scale: number, room: number): void {
  holder.scale = Math.min(1, room / (rewardVOS.length * (REWARD_ITEM_SIZE * scale + CELL_GAP)));
  addRewardCells(holder, rewardVOS, scale, ({ rewardType }) => rewardType !== RewardType.Frame);
}
