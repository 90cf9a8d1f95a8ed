/*
 * Sells the rank packs, one page to a pack, on top of the shared pager. The family tells the pager
 * how to fetch the packs, which page class to use, which red dot belongs to them and how its
 * events begin. A fresh list and a delivery end in the same rule: the screen stays while packs are
 * left and is removed once there are none.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import type { PackGroup, SpecialPack } from '@/net/api/shop';
import type { PackFamily } from '../packs/PackPager';
import { RelatedShopGiftDan } from './ShopGiftDan.layout';
import { ShopGiftDanMediator } from './ShopGiftDanMediator';
import { ShopGiftDanPageReflex } from './ShopGiftDanPageReflex';

const RANK_PACKS: PackFamily = {
  async request() {
    const groups = await Apps.httpProxy.listSpecialPacksV2(false, false, true);
    // A reply without rank packs becomes an empty list, not undefined.
    return groups?.rankSpecPacks?.specProducts ?? [];
  },
  page: ShopGiftDanPageReflex,
  redDot: 'rankPackRedPoint',
  eventPrefix: 'giftpack_rank_',
};

/** The screen of the rank packs on sale. The only close buttons are on its pages, so it goes with the last of them. */
export class ShopGiftDan extends RelatedShopGiftDan {
  protected override readonly family = RANK_PACKS;

  override initUI(): void {
    this.register(ShopGiftDanMediator);
    this.acknowledgeRedDot();
  }

  shopGiftDanBuySuc(onSale: PackGroup | undefined): void {
    // This has to run first, because the check below counts what it leaves in packMap.
    this.keepPacks(onSale);
    if (this.packMap.size === 0) veltro.gui.remove(UIID.ShopGiftDan);
  }

  protected override followSale(packs: SpecialPack[]): void {
    this.light.active = packs.length > 0;
    if (packs.length > 0) this.showPacks(packs);
    else veltro.gui.remove(UIID.ShopGiftDan);
  }
}
