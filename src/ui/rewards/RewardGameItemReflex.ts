/*
 * Shows one prize of a match, with either a rank picture or a fixed text as its title. `initUI`
 * hands the reward to the shared cell code as a list of one, then turns on the title that `type`
 * asks for.
 */
import { group, label, picture, prefab } from '../kit';
import { ResCtrl } from '../res/ResCtrl';
import { bindingOf } from '../view/bindingOf';
import type { RewardItemParams } from './RewardPUItem.layout';
import { showRewardCells } from './rewardCells';
import { showWhenLoaded } from './showProp';

export enum PrizeTitle {
  RankBadge = 1,
  Text = 2,
}

export interface RewardGameItemParams {
  type: PrizeTitle;
  /** The place that wins it, from 1. */
  rank?: number;
  reward: RewardItemParams;
}

/**
 * Both titles take nearly the same place and start hidden, so no title shows before `initUI` has
 * chosen.
 */
const layout = prefab(
  'RewardGameItem',
  { w: 136, h: 190 },
  group('rewardNode', { y: -28 }),
  picture('titleBgSpr', { y: 66, size: 56, active: false }),
  label('titleTxt', { y: 62, w: 136, size: 26, text: 'translate_323', outline: 'night', active: false }),
);

export class RelatedRewardGameItem extends bindingOf(layout)<RewardGameItemParams> {}

/** One prize of a match, under the place that wins it or a title. */
export class RewardGameItemReflex extends RelatedRewardGameItem {
  override initUI({ type, rank, reward }: RewardGameItemParams): void {
    showRewardCells(this.rewardNode, [reward]);
    this.titleTxt.node.active = type === PrizeTitle.Text;
    this.titleBgSpr.node.active = type === PrizeTitle.RankBadge;
    // Place 1 asks for "rank-1". The picture is not awaited, so `initUI` returns before it has
    // come.
    if (type === PrizeTitle.RankBadge)
      void showWhenLoaded(this.titleBgSpr, ResCtrl.Ins.getRoomViewSpriteAsync(`rank-${rank}`));
  }
}
