/*
 * Holds a large reward cell whose content stays hidden until `playAni` is called with a record.
 * That call stores the record, opens the container with a short animation, writes the amount, and
 * returns the promise of the picture.
 */
import { Utils } from '@/framework/utils/Utils';
import { group, label, picture, prefab, rays, skeleton } from '../../kit';
import { ResCtrl } from '../../res/ResCtrl';
import { bindingOf } from '../../view/bindingOf';
import type { RewardRecord } from '../RewardType';
import { amountText, isCurrency } from '../rewardLabel';
import { showProp, showWhenLoaded } from '../showProp';

export const CELL_SIZE = 300;

const layout = prefab(
  'RewardPopUpItem',
  { w: CELL_SIZE, h: CELL_SIZE },
  group(
    'container',
    { active: false },
    rays('Rays', { y: 20, size: 280 }),
    group('Item', { y: 20 }, picture('iconSpr', { size: 150 }), skeleton('iconSpine', { active: false })),
    label('labelTxt', { y: -100, w: 240, size: 44, outline: 'night' }),
  ),
);

export class RelatedRewardPopUpItem extends bindingOf(layout)<RewardRecord | undefined> {}

/** One cell of `RewardPopUp1`, empty until it is revealed. */
export class RewardPopUpItemReflex extends RelatedRewardPopUpItem {
  getLabel(rewardType: number, reward: number | string, subId?: string): string {
    return amountText({ rewardType, reward, subId });
  }

  playAni(record: RewardRecord): Promise<void> {
    // The parameters may be undefined until now, as a cell can be laid out before its reward is
    // due.
    this.params = record;
    this.container.active = true;
    Utils.Nodes.uiAniOpen(this.container, 0.2);
    this.labelTxt.string = amountText(record);
    // Other rewards are looked up by `subId` and may use the skeleton node, whereas a currency
    // needs just the still picture for its type.
    if (!isCurrency(record.rewardType)) return showProp(this, Number(record.subId));
    return showWhenLoaded(this.iconSpr, ResCtrl.Ins.getAssetsIconAsync(record.rewardType));
  }
}
