/** Small things that several ranked screens show alike. */
import { BlockInput, type Node } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { AvatarViewReflex } from '@/ui/avatar/AvatarViewReflex';
import { picture, use } from '@/ui/kit';
import { RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { addView } from '@/ui/view/addView';
import { BACKDROP, rankedPicture } from './rankedArt';

/** What a reward cell is given for an id or an amount that is absent. */
const NONE = -1;

/** A painted backdrop. It keeps touches from what lies beneath. */
export const scenery = <Name extends string>(name: Name, scene: 'arena' | 'heights' | 'vault') =>
  picture(name, { src: rankedPicture(scene), ...BACKDROP, with: [use(BlockInput)] });

export function addRewardCells(
  list: Node,
  rewards: readonly RewardRecord[],
  scale = 1,
  showsAmount: (record: RewardRecord) => boolean = () => true,
): void {
  for (const record of rewards) {
    const { rewardType, subId, reward } = record;
    const cell = { rewardType, subId: subId || NONE, reward: reward || NONE };
    addView(list, RewardPUItemReflex, { ...cell, scale, showTxt: reward && showsAmount(record) ? 1 : 0 });
  }
}

export function showOwnAvatar(holder: Node): void {
  const { userId, avatar, locally, frame } = ModelLocator.user;
  holder.destroyAllChildren();
  addView(holder, AvatarViewReflex, { userId, avatar, locally, frame, interactive: true });
}
