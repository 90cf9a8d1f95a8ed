import { veltro } from '@/framework/veltro';
import { CollectType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { PopupSystem } from '../queues/PopupSystem';
import { type RewardRecord, RewardType, totalOf } from './RewardType';

export function queueCollectibles(rewards: readonly RewardRecord[] = []): void {
  const collectibles = rewards.filter(({ rewardType = 0 }) => rewardType in CollectType);
  const next = PopupSystem.Ins.argsOfWaiting(UIID.CollectNewProp);
  if (next) next.push(...collectibles);
  else if (collectibles.length > 0) PopupSystem.Ins.open(UIID.CollectNewProp, collectibles);
}

/** What the balances hold already, though it has yet to be shown. */
function stillToCome(): RewardRecord[] {
  const { Ins } = PopupSystem;
  const waiting = [Ins.argsOfWaiting(UIID.RewardPopUp), Ins.argsOfWaiting(UIID.LevelReward)];
  return waiting.flatMap((params) => params?.rewards ?? []);
}

/** What follows a reward's display: gold and diamonds fly into their counters, then new collectibles are shown. */
export function handOn(rewards: readonly RewardRecord[]): void {
  const goldNum = totalOf(rewards, RewardType.Gold);
  const diamondNum = totalOf(rewards, RewardType.Diamond);
  const skipFlyIn = () => queueCollectibles(rewards);
  if (goldNum <= 0 && diamondNum <= 0) skipFlyIn();
  // While an earlier fly-in runs this one is dropped, and its collectibles must not go with it.
  else {
    const params = { goldNum, diamondNum, rewards, stillToCome: stillToCome() };
    veltro.gui.open(UIID.RewardEffectPopUp, params, { onAbandoned: skipFlyIn });
  }
}
