/*
 * Draws a reward as a picture in a well with its amount below, and no unit or shortening. The text
 * is set first; the picture then comes from one of three catalogue lookups, chosen by the reward's
 * type.
 */
import { label, picture, prefab, skeleton, well } from '../../kit';
import { ResCtrl } from '../../res/ResCtrl';
import { bindingOf } from '../../view/bindingOf';
import { type RewardRecord, RewardType } from '../RewardType';
import { isCurrency } from '../rewardLabel';
import { showProp, showWhenLoaded } from '../showProp';

const layout = prefab(
  'RewardItem',
  { w: 128, h: 168 },
  well(
    'bg',
    { y: 20, w: 128, h: 128 },
    picture('iconSpr', { size: 96 }),
    skeleton('iconSpine', { scale: 0.7, active: false }),
  ),
  label('labelTxt', { y: -66, w: 128, outline: 'night' }),
);

export class RelatedRewardItem extends bindingOf(layout)<RewardRecord> {}

/** A reward as a bare icon over a plain number. */
export class RewardItemReflex extends RelatedRewardItem {
  override initUI({ rewardType, subId, reward }: RewardRecord): Promise<void> {
    const catalog = ResCtrl.Ins;
    // A missing amount becomes NaN, which is not above 0, so it leaves the label blank just as 0
    // does.
    this.labelTxt.string = Number(reward) > 0 ? String(reward) : '';
    // Currencies leave here because their picture depends on the type alone, while the lookups
    // below go by `subId`.
    if (isCurrency(rewardType)) return showWhenLoaded(this.iconSpr, catalog.getAssetsIconAsync(rewardType));
    const still = rewardType === RewardType.Avatar ? catalog.getAvatarPortraitAsync : catalog.getPropsIconAsync;
    return showProp(this, Number(subId), { still });
  }
}
