import type { Node } from '@/engine';
import { type RewardItemParams, RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { addView } from '@/ui/view/addView';

/** A reward without an amount gets no label. */
export function addRewardCell(
  holder: Node,
  { rewardType, subId, reward }: RewardRecord,
  look: RewardItemParams = {},
): void {
  addView(holder, RewardPUItemReflex, { rewardType, subId: subId || -1, reward, ...look });
}

const MOST_IN_A_ROW = 3;

/** Puts a few rewards into the plain row, and more into the content of the scrolling one. The other is hidden. */
export function fillRewardArea(
  rewards: readonly RewardRecord[],
  [plain, scroller, content]: [Node, Node, Node],
  scale: number,
): void {
  plain.active = rewards.length <= MOST_IN_A_ROW;
  scroller.active = !plain.active;
  for (const reward of rewards) addRewardCell(plain.active ? plain : content, reward, { scale });
}
