import { LanguageData } from '@/framework/language/LanguageData';
import { TimeUtil } from '@/framework/time/TimeUtil';
import { veltro } from '@/framework/veltro';
import { hasOffer, LAST_REMINDER, offerSecondsLeft } from '@/model/bankruptcyOffer';
import { ProductView } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { addView } from '@/ui/view/addView';
import { Countdown } from '@/ui/view/Countdown';
import { ShopItemGoodsReflex } from '../goods/ShopItemGoodsReflex';
import { BagCost, SHOP_DRAW, UNLIMITED } from '../luckyBags/bagTerms';
import type { BagParams } from '../luckyBags/ShopLuckyBagItemGoods.layout';
import { ShopLuckyBagItemGoodsReflex } from '../luckyBags/ShopLuckyBagItemGoodsReflex';
import { RelatedShopShowcase, type ShowcaseParams } from './ShopShowcase.layout';
import { ShopShowcaseMediator } from './ShopShowcaseMediator';

const TITLES = { LuckyBag: 'translate_312', Gold: 'word_gold', Diamond: 'word_diamond' };

const placeholder = (costType: BagCost): BagParams => ({
  costType,
  canClick: false,
  data: {
    costType,
    costAmount: 0,
    dailyLimit: UNLIMITED,
    drawId: 0,
    drawType: SHOP_DRAW,
    remainDrawNum: 0,
    rewardContentList: [],
  },
});

/** One section of the shop page: a title over lucky bags, gold packs or diamond packs. */
export class ShopShowcaseReflex extends RelatedShopShowcase {
  private shopLuckyBagItemGoodsReflexList: ShopLuckyBagItemGoodsReflex[] = [];
  private readonly offerClock = new Countdown(this, {
    tick: () => this.timeClockOnLineSchedule(),
    end: () => {
      ModelLocator.isOpenFree = false;
      this.endBonus();
    },
    runs: 'always',
  });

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
      cards[index]?.updateItemInfo({ costType: data.costType, data, canClick: true });
    }
  }

  /** A purchase has used up the offer to a bankrupt player. */
  updateFreeTip(): void {
    if (this.params.title === 'LuckyBag') return;
    this.endBonus();
    veltro.storage.remove(LAST_REMINDER);
  }

  updateInfoActive(costType: number): void {
    for (const card of this.shopLuckyBagItemGoodsReflexList) card.notifyInfoActive(costType);
  }

  timeClockOnLineSchedule(): void {
    this.timeTxt.string = TimeUtil.FormatTimeToHHMMSS(this.offerClock.left);
  }

  private showLuckyBags(params: ShowcaseParams): void {
    this.shopLuckyBagItemGoodsReflexList = [BagCost.Advertisement, BagCost.Gold, BagCost.Diamonds].map((costType) =>
      addView(this.content, ShopLuckyBagItemGoodsReflex, placeholder(costType)),
    );
    this.updateItemInfo(params);
  }

  private showGoods({ title, goods = [] }: ShowcaseParams): void {
    const isOpenFree = hasOffer();
    this.tipBg.active = isOpenFree && title === 'Gold';
    this.offerClock.start(isOpenFree ? offerSecondsLeft() : 0);
    for (const good of goods) {
      addView(this.content, ShopItemGoodsReflex, { good, isOpenFree, productView: ProductView.ShopPage });
    }
  }

  private endBonus(): void {
    this.tipBg.active = false;
    for (const card of this.content.getComponentsInChildren(ShopItemGoodsReflex)) card.updateItem();
  }
}
