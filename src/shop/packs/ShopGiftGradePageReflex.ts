/*
 * Fills one page of the level pack pager from its pack and wires its two buttons. The welcome pack
 * keeps the gold heap of the layout; other packs replace it with cells for their rewards. Buying
 * passes on the product view given by the pager, so the same page serves the screen and the
 * embedded pager.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { ResCtrl } from '@/ui/res/ResCtrl';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { showPrice } from '../payment/showPrice';
import { lookOf, WELCOME_PACK } from './levelPacks';
import { buyPack, chestFeatured, FEATURED, featureRewards } from './packContents';
import { type PackPageParams, RelatedShopGiftGradePage } from './ShopGiftGradePage.layout';

/** One level pack on offer: its rewards, its value and its price. */
export class ShopGiftGradePageReflex extends RelatedShopGiftGradePage {
  /**
   * Set once a caller has decided on the close button, so that a later fill does not undo the
   * choice.
   */
  private closeButtonChosen = false;

  override initUI({ data, showCloseButton = true }: PackPageParams): void {
    const { title, background } = lookOf(data.productId);
    if (!this.closeButtonChosen) this.showCloseButton(showCloseButton);
    if (data.productId !== WELCOME_PACK) this.showRewards(data.reward ?? []);
    this.discountTxt.string = data.tag ?? '';
    this.discountBadge.active = Boolean(data.tag);
    showPrice(this.priceTxt, data.productId);
    this.titleTxt.string = LanguageData.getLangByID(title);
    void showWhenLoaded(this.bgSpr, ResCtrl.Ins.getShopSpriteAsync(`giftGrade/gift-grade-${background}`));
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      buyBtn: () => buyPack(this.params.data, this.params.productView),
      // Closes the whole screen, not just this page.
      closeBtn: () => veltro.gui.remove(UIID.ShopGiftGrade),
    });
  }

  /** Holds over the page's parameters, also when called before the page has filled itself. */
  showCloseButton(visible: boolean): void {
    this.closeButtonChosen = true;
    this.closeBtn.node.active = visible;
  }

  private showRewards(rewards: readonly RewardRecord[]): void {
    this.welcomeGold.active = false;
    // A chest is moved to place 1 and shown large there. With a single reward there is no place 1,
    // so place 0 is large.
    featureRewards(this, chestFeatured(rewards), rewards.length > FEATURED ? FEATURED : 0);
  }
}
