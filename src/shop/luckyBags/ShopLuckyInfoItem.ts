/*
 * Fills one cell of the odds with a percentage and a picture, which is a chest badge for fragments
 * and a shop icon for currencies.
 */
import { Component, type Label, type Sprite } from '@/engine';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { DropType, qualityOf } from './bagTerms';

const BADGE_SCALE = 0.8;

/** The chance of one kind of prize, in a bag's bubble. */
export class ShopLuckyInfoItem extends Component {
  static override readonly cloned = ['icon', 'rateTxt'];

  icon: Sprite | null = null;
  rateTxt: Label | null = null;

  updateInfo(probability: number | string, dropType: DropType): void {
    const { icon, rateTxt } = this;
    if (rateTxt) rateTxt.string = `${probability}%`;
    // An unknown type still shows its rate, but keeps the picture from the layout.
    if (!icon || !(dropType in DropType)) return;
    const quality = qualityOf(dropType);
    // EpicFragment is 5, which gives quality 3 and `rm-skin-3`; Diamonds is 2, which gives 0 and
    // `luckyBag-icon-2`.
    const picture = quality
      ? ResCtrl.Ins.getRankMatchChestSpriteFrameAsync(`rm-skin-${quality}`)
      : ResCtrl.Ins.getShopSpriteAsync(`luckyBag/luckyBag-icon-${dropType}`);
    icon.node.scale = quality ? BADGE_SCALE : 1;
    void showWhenLoaded(icon, picture);
  }
}
