/*
 * Shows one reward as a picture or an animation with an amount beneath. A currency gets its icon
 * from `ResCtrl`; anything else is left to `showProp`, which receives the whole cell. Neither load
 * is awaited, so the amount can be there before the picture.
 */
import { label, picture, prefab, skeleton } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { amountText, isCurrency } from '@/ui/rewards/rewardLabel';
import { showProp, showWhenLoaded } from '@/ui/rewards/showProp';

const layout = prefab(
  'LevelRewardItem',
  { w: 128, h: 140 },
  picture('iconSpr', { y: 16, size: 96 }),
  skeleton('iconSpine', { y: 16, scale: 0.7, active: false }),
  label('amountTxt', { y: -48, w: 120, outline: 'night' }),
);

/** One reward, as a cell of a list. */
export class LevelRewardItem extends itemOf(layout) {
  updateInfo(reward: number, rewardType: number, subId: number): void {
    // Needed when the cell was last filled by `updateInfoNext`, which hides the amount.
    this.amountTxt.node.active = true;
    // An amount of zero or less leaves the text empty.
    this.amountTxt.string = reward > 0 ? amountText({ rewardType, subId, reward }) : '';
    if (!isCurrency(rewardType)) {
      void showProp(this, subId);
      return;
    }
    this.iconSpr.node.active = true;
    this.iconSpine.active = false;
    void showWhenLoaded(this.iconSpr, ResCtrl.Ins.getAssetsIconAsync(rewardType));
  }

  /** A reward still to come shows no amount. */
  updateInfoNext(reward: number, rewardType: number, subId: number): void {
    // This must come before the amount is hidden, since it shows it again.
    this.updateInfo(reward, rewardType, subId);
    this.amountTxt.node.active = false;
  }
}
