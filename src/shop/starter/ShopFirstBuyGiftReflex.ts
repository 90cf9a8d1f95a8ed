import { LanguageData } from '@/framework/language/LanguageData';
import type { SpecialPack } from '@/net/api/shop';
import { mirror } from '@/ui/kit';
import { fillRewardArea } from '@/ui/rewards/rewardCells';
import { priceOfPack } from '../packs/packContents';
import { RelatedShopFirstBuyGift } from './ShopFirstBuyGift.layout';
import { buyStarterPack } from './starterPack';

const CELL_SCALE = 1.4;

/** The starter pack as a card, for a list of offers. */
export class ShopFirstBuyGiftReflex extends RelatedShopFirstBuyGift {
  override initUI({ productId, reward }: SpecialPack): void {
    this.priceTxt.string = priceOfPack(productId);
    fillRewardArea({ row: this.contentSingle, grid: this.content }, reward, { scale: CELL_SCALE });
    mirror(LanguageData.current, this.contentSingle, this.content);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { buyBtn: () => buyStarterPack(this.params) });
  }
}
