import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { PopupSystem } from '../queues/PopupSystem';
import type { RewardPopUpParams, RewardRecord } from './RewardType';

/** An earlier claim's rewards, and the level that this claim's experience has brought. */
const SHOWN_FIRST = [UIID.RewardPopUp, UIID.LevelReward];

/** Rewards that wait for their turn come in one pop-up. */
function addTo(next: RewardPopUpParams, rewards: readonly RewardRecord[], backFunc?: () => void): void {
  const earlier = next.backFunc;
  next.rewards = [...next.rewards, ...rewards];
  next.backFunc = () => {
    earlier?.();
    backFunc?.();
  };
}

/**
 * Shows rewards at once, but never over or under the level-up that came with them, whose push may come before or after.
 * So they take their place in the queue of pop-ups, unless something else holds that: the claiming screen itself may.
 * What the player claims comes here by `claim`, and what the server grants by itself from the network.
 */
export function showRewards(rewards: readonly RewardRecord[], backFunc?: () => void): void {
  if (rewards.length === 0) return;
  const queue = PopupSystem.Ins;
  const next = queue.argsOfWaiting(UIID.RewardPopUp);
  if (next) {
    addTo(next, rewards, backFunc);
    return;
  }
  const jumpsTheQueue = queue.IsOpeningPopup() && !SHOWN_FIRST.some((id) => veltro.gui.has(id));
  if (jumpsTheQueue) veltro.gui.open(UIID.RewardPopUp, { rewards, backFunc });
  else queue.open(UIID.RewardPopUp, { rewards, backFunc }, { unasked: false });
}

declare module '@/net/netPorts' {
  interface NetPorts {
    showRewards?: typeof showRewards;
  }
}
