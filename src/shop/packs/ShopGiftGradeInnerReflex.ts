import { ProductView } from '@/model/EnumLocator';
import type { PackGroup, SpecialPack } from '@/net/api/shop';
import { RelatedShopGiftGradeInner } from './ShopGiftGrade.layout';
import { ShopGiftGradeMediator } from './ShopGiftGradeMediator';

/** The level packs inside the quick top-up. It stays out of sight while it has none to show. */
export class ShopGiftGradeInnerReflex extends RelatedShopGiftGradeInner {
  protected override readonly place = 'embedded';

  override initUI(): void {
    this.register(ShopGiftGradeMediator);
    this.acknowledgeRedDot();
  }

  shopGiftGradeBuySuc(onSale: PackGroup | undefined): void {
    this.keepPacks(onSale);
    this.node.active = this.packMap.size > 0;
  }

  protected override followSale(packs: SpecialPack[]): void {
    this.node.active = packs.length > 0;
    this.showPacks(packs, { productView: ProductView.ShopQuickPage, showCloseButton: false });
  }
}
