import { ProductView } from '@/model/EnumLocator';
import type { PackGroup } from '@/net/api/shop';
import { RelatedShopGiftGradeInner } from './ShopGiftGrade.layout';
import { ShopGiftGradeMediator } from './ShopGiftGradeMediator';

/** The level packs inside the quick top-up. It removes itself when it has none to show. */
export class ShopGiftGradeInnerReflex extends RelatedShopGiftGradeInner {
  override async initUI(): Promise<void> {
    this.register(ShopGiftGradeMediator);
    this.acknowledgeRedDot();
    const packs = await this.fetchPacks('embedded');
    if (packs.length === 0) this.node.destroy();
    else await this.showPacks(packs, { productView: ProductView.ShopQuickPage, showCloseButton: false });
  }

  shopGiftGradeBuySuc(onSale: PackGroup | undefined): void {
    this.keepPacks(onSale);
    if (this.packMap.size === 0) this.node.destroy();
  }

  protected override followSale(onSale: PackGroup): void {
    this.shopGiftGradeBuySuc(onSale);
  }
}
