/*
 * Fills the starter pack card from the pack it is given, and sells that same pack on a tap. It
 * makes no request of its own, and its cells share one scale, with none enlarged.
 */
import type { SpecialPack } from '@/net/api/shop';
import { fillRewardArea } from '@/ui/rewards/rewardCells';
import { showPrice } from '../payment/showPrice';
import { RelatedShopFirstBuyGift } from './ShopFirstBuyGift.layout';
import { buyStarterPack } from './starterPack';

const CELL_SCALE = 1.4;

/** The starter pack as a card, for a list of offers. */
export class ShopFirstBuyGiftReflex extends RelatedShopFirstBuyGift {
  override initUI({ productId, reward }: SpecialPack): void {
    showPrice(this.priceTxt, productId);
    fillRewardArea({ row: this.contentSingle, grid: this.content }, reward, { scale: CELL_SCALE });
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { buyBtn: () => buyStarterPack(this.params) });
  }
}
