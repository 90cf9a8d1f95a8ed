import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { isAtBoard } from '../match/backToHall';
import { PopupSystem } from '../queues/PopupSystem';
import type { RewardRecord } from './RewardType';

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

/**
 * `showRewards` for a claim whose answer may come late. Nothing may cover the board of a match that has taken the place
 * of the claiming screen, so the reward then waits for the hall.
 */
export function showClaimed(
  rewards: readonly RewardRecord[] | undefined,
  screen?: { readonly isValid: boolean },
): void {
  if (screen?.isValid || !isAtBoard()) showRewards(rewards);
  else if (rewards?.length) PopupSystem.Ins.openInHall(UIID.RewardPopUp, { rewards });
}
