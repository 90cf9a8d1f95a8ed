/*
 * Draws a square cell with a reward's picture above its amount. The layout is bound to the reward
 * record, so `initUI` writes the text at once and returns the promise of the picture, which
 * arrives later.
 */
import { COLORS, label, picture, plate, prefab } from '../../kit';
import { ResCtrl } from '../../res/ResCtrl';
import { bindingOf } from '../../view/bindingOf';
import type { RewardRecord } from '../RewardType';
import { DOUBLE_EXP_CARD } from '../rewardLabel';
import { showWhenLoaded } from '../showProp';

const SIZE = { w: 184, h: 184 };
const ICON_VARIANT = 1;

const layout = prefab(
  'PropItem',
  SIZE,
  plate('Plate', SIZE),
  picture('iconSpr', { y: 22, size: 108 }),
  label('valueTxt', { y: -60, w: 164, size: 32, color: COLORS.ink }),
);

export class RelatedPropItem extends bindingOf(layout)<RewardRecord> {}

/** One cell of `RewardsDialog`. */
export class PropItemReflex extends RelatedPropItem {
  override initUI({ rewardType, subId, reward = 0 }: RewardRecord): Promise<void> {
    // `subId` goes through `Number` so that text and numeric ids compare alike. An amount of 3
    // reads "3h" for the card and "3" otherwise; a missing one reads "0".
    this.valueTxt.string = Number(subId) === DOUBLE_EXP_CARD ? `${reward}h` : String(reward);
    return showWhenLoaded(this.iconSpr, ResCtrl.Ins.getAssetsFlagSpriteAsync(rewardType, ICON_VARIANT, subId));
  }
}
