/** The pages that advertise the shop's packs. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { TableShopList } from '@/model/tables/TableShopList';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { RewardPUItemReflex } from '../rewards/RewardPUItemReflex';
import {
  RelatedGuidFirstBuyGift,
  RelatedGuidLevelReward,
  RelatedGuidRankReward,
  type StarterPack,
} from './packPages.layout';

const MOST_IN_A_ROW = 3;
const NONE = -1;

/** Leads to the level packs. */
export class GuidLevelRewardReflex extends RelatedGuidLevelReward {
  override initEvent(on: boolean): void {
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
    this.priceTxt.string = Apps.paymentProxy.getProductPriceStr(new TableShopList().init(productId));
    const holder = rewards.length > MOST_IN_A_ROW ? this.content : this.contentSingle;
    for (const container of [this.content, this.contentSingle]) container.active = container === holder;
    for (const { rewardType, subId, reward } of rewards) {
      void holder.addReflex(RewardPUItemReflex, { rewardType, subId: subId || NONE, reward: reward || NONE, scale: 1 });
    }
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { buyBtn: this.buy });
  }

  private buy(): void {
    FirebaseAnalysis.analytics('newplayer_gift_buy');
    Apps.paymentProxy.buy(String(this.params.outerProductId));
  }
}
