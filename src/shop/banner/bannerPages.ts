import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { RelatedShopBannerGiftDan, RelatedShopBannerGiftGrade } from './ShopBanner.layout';

/** The banner's page that leads to the level packs. */
export class ShopBannerGiftGradeReflex extends RelatedShopBannerGiftGrade {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { goBtn: () => veltro.gui.open(UIID.ShopGiftGrade) });
  }
}

/** The banner's page that leads to the rank packs. */
export class ShopBannerGiftDanReflex extends RelatedShopBannerGiftDan {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { goBtn: () => veltro.gui.open(UIID.ShopGiftDan) });
  }
}
