/*
 * Fills a shop card from one row of the product table and starts the purchase on a tap. The row is
 * loaded once at setup and kept, and the tap takes its id, price and product from there. The bonus
 * texts are also written at setup, but whether they show is decided anew each frame, because the
 * offer can begin or end while the card is on screen.
 */
import { Sprite } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { Apps } from '@/model/Apps';
import { GoodsType, Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { TableShopList } from '@/model/tables/TableShopList';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { NativeUtils } from '@/platform/NativeUtils';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { showPrice } from '../payment/showPrice';
import { type Bonus, bonusOf, tierOf } from './goodsTiers';
import { type GoodsParams, RelatedShopItemGoods } from './ShopItemGoods.layout';

const AMOUNT_COLORS = { gold: '#b56c34', other: '#875ad1' };

/** The card of one gold or diamond pack. One tap starts its purchase. */
export class ShopItemGoodsReflex extends RelatedShopItemGoods {
  private readonly tpl = new TableShopList();
  private bonus?: Bonus;

  override initUI({ good }: GoodsParams): void {
    const { type, amount = 0 } = this.tpl.init(good);
    const isGold = type === GoodsType.Gold;
    const tier = tierOf(type, amount);
    this.goldTxt.string = Utils.Tool.indent(amount);
    this.goldTxt.color = isGold ? AMOUNT_COLORS.gold : AMOUNT_COLORS.other;
    showPrice(this.priceTxt, good);
    this.goodsBgPurple.active = type === GoodsType.Diamond;
    void showWhenLoaded(this.iconSpr, ResCtrl.Ins.getGoodsAssetsFlagAsync(isGold ? Money.Gold : Money.Diamond, tier));

    // A gold pack of 50,000 is tier 2 and gets the second bonus, 30,000 or 60%. Diamond packs and
    // a gold amount of 0 get none, which keeps the bonus parts hidden.
    this.bonus = bonusOf(type, amount);
    // Tiers with a bonus start at 1 while the tip pictures are counted from 0, so tier 2 asks for
    // picture 1.
    if (!this.bonus || !tier) return;
    this.goldfreeTxt.string = `+${Utils.Tool.indent(this.bonus.gold)}`;
    this.tipTxt.string = `+${this.bonus.percent}%`;
    void showWhenLoaded(this.tipBg.getOrAddComponent(Sprite), ResCtrl.Ins.getGoodsTipFlagAsync(tier - 1));
  }

  override lateUpdate(): void {
    this.updateItem();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { buyBtn: this.onClickBuyBtn });
  }

  /** Promises the bonus for a bankrupt player exactly while the offer stands. */
  updateItem(): void {
    const shown = this.bonus !== undefined && ModelLocator.isOpenFree;
    this.freeBg.active = shown;
    this.tipBg.active = shown;
  }

  private onClickBuyBtn(): void {
    const { id, price, product = '' } = this.tpl;
    NativeUtils.General.analytics({ shop: `shop_${price}_usd` }, 'shop_buy');
    FirebaseAnalysis.analytics(`click_product_${id}`);
    // Set before the call to buy, so the purchase already finds the view it came from.
    ModelLocator.curProductView = this.params.productView;
    Apps.paymentProxy.buy(product);
  }
}
