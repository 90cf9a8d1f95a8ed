import type { Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { type RewardItemParams, RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { addView } from '@/ui/view/addView';

/** An earlier claim's rewards, and the level that this claim's experience has brought. */
const SHOWN_FIRST = [UIID.RewardPopUp, UIID.LevelReward];

/**
 * Shows a claim's rewards at once, but never over or under its level-up, whose push may come before or after the reply.
 * So it takes its place in the queue of pop-ups, unless something else holds that: the claiming screen itself may.
 */
export function showRewards(rewards: readonly RewardRecord[] | undefined): void {
  if (!rewards?.length) return;
  const queue = PopupSystem.Ins;
  const jumpsTheQueue = queue.IsOpeningPopup() && !SHOWN_FIRST.some((id) => veltro.gui.has(id));
  if (jumpsTheQueue) veltro.gui.open(UIID.RewardPopUp, { rewards });
  else queue.open(UIID.RewardPopUp, { rewards }, { unasked: false });
}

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
