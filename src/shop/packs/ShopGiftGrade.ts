import { veltro } from '@/framework/veltro';
import { ProductView } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { PackGroup, SpecialPack } from '@/net/api/shop';
import { listedPacks } from './levelPacks';
import { RelatedShopGiftGrade } from './ShopGiftGrade.layout';
import { ShopGiftGradeMediator } from './ShopGiftGradeMediator';

/** The screen of the level packs on sale. */
export class ShopGiftGrade extends RelatedShopGiftGrade {
  override initUI(): void {
    this.register(ShopGiftGradeMediator);
    this.acknowledgeRedDot();
  }

  /** The only close buttons are on the pages, so with no page to show the screen closes itself. */
  updateInfo(packs: readonly SpecialPack[]): void {
    this.light.active = packs.length > 0;
    if (packs.length > 0) this.showPacks(packs, { productView: ProductView.ShopGiftGrade });
    else veltro.gui.remove(UIID.ShopGiftGrade);
  }

  shopGiftGradeBuySuc(onSale: PackGroup | undefined): void {
    this.updateInfo(listedPacks(onSale, 'screen'));
  }

  protected override followSale(packs: SpecialPack[]): void {
    this.updateInfo(packs);
  }
}
