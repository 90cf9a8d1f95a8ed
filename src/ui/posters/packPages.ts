/** The pages that advertise the shop's packs. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { TableShopList } from '@/model/tables/TableShopList';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { fillRewardArea } from '../rewards/rewardCells';
import {
  RelatedGuidFirstBuyGift,
  RelatedGuidLevelReward,
  RelatedGuidRankReward,
  type StarterPack,
} from './packPages.layout';

/** Leads to the level packs. */
export class GuidLevelRewardReflex extends RelatedGuidLevelReward {
  override initEvent(on: boolean): void {
    // `on` is handed straight to `wireTaps`, so the same table of taps serves both calls of
    // `initEvent`.
    this.wireTaps(on, { buyBtn: () => veltro.gui.open(UIID.ShopGiftGrade) });
  }
}

/** Leads to the rank packs. */
export class GuidRankRewardReflex extends RelatedGuidRankReward {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { buyBtn: () => veltro.gui.open(UIID.ShopGiftDan) });
  }
}

/** Shows what the starter pack holds, and sells it. */
export class GuidFirstBuyGiftReflex extends RelatedGuidFirstBuyGift {
  override initUI({ productId, reward: rewards }: StarterPack): void {
    // The price is found through the shop table's row for `productId`, whereas `buy` pays with
    // `outerProductId`. The two ids are not interchangeable.
    this.priceTxt.string = Apps.paymentProxy.getProductPriceStr(new TableShopList().init(productId));
    fillRewardArea({ row: this.contentSingle, grid: this.content }, rewards);
  }

  override initEvent(on: boolean): void {
    // `buy` is passed unbound and reads `this.params`, so it relies on `wireTaps` to call it on
    // this page.
    this.wireTaps(on, { buyBtn: this.buy });
  }

  private buy(): void {
    // Logged before the payment begins, so the event counts taps on the button and not completed
    // purchases.
    FirebaseAnalysis.analytics('newplayer_gift_buy');
    Apps.paymentProxy.buy(String(this.params.outerProductId));
  }
}
