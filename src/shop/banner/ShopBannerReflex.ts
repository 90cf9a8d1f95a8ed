import type { PackGroup } from '@/net/api/shop';
import { addView } from '@/ui/view/addView';
import { ShopBannerGiftGradeReflex } from './bannerPages';
import { RelatedShopBanner } from './ShopBanner.layout';
import { ShopBannerReflexMediator } from './ShopBannerReflexMediator';

/** The carousel at the top of the shop, which advertises the packs on sale. It goes with the last of them. */
export class ShopBannerReflex extends RelatedShopBanner {
  override initUI(): void {
    this.register(ShopBannerReflexMediator);
    this.updateInfo();
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    const holdTurn = () => {
      this.switchTimer = 0;
    };
    this.wire(on, this.pageView, 'scroll-began', holdTurn);
    this.wire(on, this.pageView, 'scrolling', holdTurn);
  }

  /** Of all the kinds of packs, only the level packs get a page. */
  updateInfo(): void {
    this.content.destroyAllChildren();
    if (this.params.data.levelSpecPacks) addView(this.content, ShopBannerGiftGradeReflex);
    this.updatePage();
    this.switchPage(0);
  }

  shopGiftGradeBuySuc(onSale: PackGroup | undefined): void {
    if (!onSale) this.node.destroy();
  }
}
