/*
 * Fills one page from its pack: rewards, tint, title, badge, price and two pictures, with the
 * looks chosen by the pack's rankCode. Texts and colours are set at once, while the flag and the
 * dan picture load without being awaited. The buy button sells this page's pack, but the close
 * button removes the whole screen.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { ProductView } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { SpecialPack } from '@/net/api/shop';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { buyPack, chestFeatured, featureRewards } from '../packs/packContents';
import { showPrice } from '../payment/showPrice';
import { RelatedShopGiftDanPage } from './ShopGiftDan.layout';

/** From the first dan on. */
const LOOKS = [
  { title: 'translate_190', tint: '#452E23' },
  { title: 'translate_191', tint: '#1D4A26' },
  { title: 'translate_192', tint: '#124075' },
  { title: 'translate_193', tint: '#521A27' },
  { title: 'translate_194', tint: '#7F2395' },
  { title: 'translate_195', tint: '#791515' },
] as const;

/** One rank pack on offer, in the colours of its dan. */
export class ShopGiftDanPageReflex extends RelatedShopGiftDanPage {
  override initUI({ data }: { data: SpecialPack }): void {
    // A missing rankCode, zero or a negative number counts as dan 1.
    const dan = Math.max(data.rankCode ?? 1, 1);
    // Dans count from 1 and the array from 0, so dan 6 reads index 5, the last look. A dan beyond
    // the list takes the first look.
    const { title, tint } = LOOKS[dan - 1] ?? LOOKS[0];
    featureRewards(this, chestFeatured(data.reward));
    this.bgSpr.color = tint;
    this.titleTxt.string = LanguageData.getLangByID(title);
    this.discountTxt.string = data.tag ?? '';
    this.discountBadge.active = Boolean(data.tag);
    showPrice(this.priceTxt, data.productId);
    void showWhenLoaded(this.flagSpr, ResCtrl.Ins.getRankMatchChestSpriteFrameAsync(`rm-flag-${dan}`));
    void showWhenLoaded(this.danSpr, ResCtrl.Ins.getRankMatchSpriteAsync(`icon/icon-dan-${dan}`));
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      buyBtn: () => buyPack(this.params.data, ProductView.ShopGiftDan),
      closeBtn: () => veltro.gui.remove(UIID.ShopGiftDan),
    });
  }
}
