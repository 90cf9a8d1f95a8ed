import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { LAST_REMINDER } from '@/model/bankruptcyOffer';
import { ProductView } from '@/model/EnumLocator';
import { addView } from '@/ui/view/addView';
import { ShopItemGoodsReflex } from '../goods/ShopItemGoodsReflex';
import { BagCost, SHOP_DRAW } from '../luckyBags/bagTerms';
import { ShopLuckyBagItemGoodsReflex } from '../luckyBags/ShopLuckyBagItemGoodsReflex';
import { showOffer } from '../offer/showOffer';
import { RelatedShopShowcase, type ShowcaseParams } from './ShopShowcase.layout';
import { ShopShowcaseMediator } from './ShopShowcaseMediator';

const TITLES = { LuckyBag: 'translate_312', Gold: 'word_gold', Diamond: 'word_diamond' };

/** One section of the shop page: a title over lucky bags, gold packs or diamond packs. */
export class ShopShowcaseReflex extends RelatedShopShowcase {
  private shopLuckyBagItemGoodsReflexList: ShopLuckyBagItemGoodsReflex[] = [];

  override initUI(params: ShowcaseParams): void {
    this.register(ShopShowcaseMediator);
    this.titleTxt.string = LanguageData.getLangByID(TITLES[params.title]);
    if (params.title === 'LuckyBag') this.showLuckyBags(params);
    else this.showGoods(params);
  }

  /** Fills the bags from the server's list, if it has one for each card. A list that comes early waits for the cards. */
  updateItemInfo(record: ShowcaseParams): void {
    if (this.params.title !== 'LuckyBag') return;
    this.params = record;
    const cards = this.shopLuckyBagItemGoodsReflexList;
    const bags = record.data?.find(({ drawType }) => drawType === SHOP_DRAW)?.infoList;
    if (bags?.length !== cards.length) return;
    for (const [index, data] of bags.entries()) {
      cards[index]?.updateItemInfo({ costType: data.costType, data });
    }
  }

  override lateUpdate(): void {
    if (this.params.title === 'Gold') this.timeClockOnLineSchedule();
  }

  /** A purchase has used up the offer to a bankrupt player. */
  updateFreeTip(): void {
    veltro.storage.remove(LAST_REMINDER);
  }

  updateInfoActive(costType: number): void {
    for (const card of this.shopLuckyBagItemGoodsReflexList) card.notifyInfoActive(costType);
  }

  timeClockOnLineSchedule(): void {
    showOffer(this);
  }

  private showLuckyBags(params: ShowcaseParams): void {
    this.shopLuckyBagItemGoodsReflexList = [BagCost.Advertisement, BagCost.Gold, BagCost.Diamonds].map((costType) =>
      addView(this.content, ShopLuckyBagItemGoodsReflex, { costType }),
    );
    this.updateItemInfo(params);
  }

  private showGoods({ goods = [] }: ShowcaseParams): void {
    for (const good of goods) addView(this.content, ShopItemGoodsReflex, { good, productView: ProductView.ShopPage });
  }
}
