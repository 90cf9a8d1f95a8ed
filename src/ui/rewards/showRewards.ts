import { UIID } from '@/model/UIID';
import { PopupSystem } from '../queues/PopupSystem';
import type { RewardPopUpParams, RewardRecord } from './RewardType';

/** Rewards that wait for their turn come in one pop-up. */
function addTo(next: RewardPopUpParams, rewards: readonly RewardRecord[], backFunc?: () => void): void {
  const earlier = next.backFunc;
  next.rewards = [...next.rewards, ...rewards];
  next.backFunc = () => {
    earlier?.();
    backFunc?.();
  };
}

/** What the player claims comes here by `claim`, and what the server grants by itself from the network. */
export function showRewards(rewards: readonly RewardRecord[], backFunc?: () => void, when?: () => boolean): void {
  if (rewards.length === 0) return;
  const next = PopupSystem.Ins.argsOfWaiting(UIID.RewardPopUp);
  if (next) addTo(next, rewards, backFunc);
  else PopupSystem.Ins.owe(UIID.RewardPopUp, { rewards, backFunc }, when);
}

declare module '@/net/netPorts' {
  interface NetPorts {
    showRewards?: typeof showRewards;
  }
}
