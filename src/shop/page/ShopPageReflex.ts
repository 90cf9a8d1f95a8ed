import { clock, input, Layout, ScrollView } from '@/engine';
import { Apps } from '@/model/Apps';
import { GoodsType } from '@/model/EnumLocator';
import { TableUtils } from '@/model/tables/TableUtils';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { ResManager } from '@/ui/res/ResManager';
import { addView } from '@/ui/view/addView';
import { CurrencyMenu } from '@/ui/widgets/CurrencyMenu';
import { ShopBannerReflex } from '../banner/ShopBannerReflex';
import { ShopItemGoodsReflex } from '../goods/ShopItemGoodsReflex';
import { SHOP_DRAW } from '../luckyBags/bagTerms';
import { ShopLuckyBagItemGoodsReflex } from '../luckyBags/ShopLuckyBagItemGoodsReflex';
import { RelatedShopPage } from './ShopPage.layout';
import { ShopShowcaseReflex } from './ShopShowcaseReflex';

const SUB_VIEWS = [ShopShowcaseReflex, ShopItemGoodsReflex, ShopLuckyBagItemGoodsReflex, ShopBannerReflex];
const CURRENCIES = [
  ['Gold', GoodsType.Gold],
  ['Diamond', GoodsType.Diamond],
] as const;

/** Where each section lies in the list's range: 1 is the top and 0 the bottom. */
const SECTIONS: Partial<Record<GoodsType, number>> = {
  [GoodsType.ShopLucky]: 1,
  [GoodsType.Gold]: 0.6,
  [GoodsType.Diamond]: 0,
};
const SCROLL_SECONDS = 0.1;

/** The hall's shop tab: the banner of the packs, the lucky bags, gold and diamonds. */
export class ShopPageReflex extends RelatedShopPage {
  override comesFilled = true;
  /** The section of the lucky bags. */
  private luckyBags?: ShopShowcaseReflex;
  private readonly openedAt = clock.uptime();

  private get balances(): CurrencyMenu {
    return this.currencyMenu.getOrAddComponent(CurrencyMenu);
  }

  override async initUI(): Promise<void> {
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_SHOP);
    this.content.opacity = 0;
    for (const view of SUB_VIEWS) await ResManager.Ins.loadReflex(view);
    if (!this.isValid) return;
    this.buildList();
  }

  override reload(): Promise<unknown> {
    return Promise.all([this.loadLuckyBags(), this.loadBanner()]);
  }

  override initEvent(on: boolean): void {
    this.balances.onClickGold = on ? () => this.scrollTo(GoodsType.Gold) : undefined;
    this.balances.onClickDiamond = on ? () => this.scrollTo(GoodsType.Diamond) : undefined;
    this.wire(on, this.content, 'size-changed', this.holdTarget);
  }

  /**
   * Scrolls to the section that the page was opened with, a frame later, when the list has its new size.
   * The sections are sized so that one fraction serves with the banner and without it.
   */
  jumpToTarget(_haveGift: boolean): void {
    this.scheduleOnce(() => this.scrollTo(this.params));
  }

  /** The sections fill themselves one by one. Until the player touches the page, it stays where it was opened. */
  private holdTarget(): void {
    if (input.touchedAt <= this.openedAt) this.jumpToTarget(this.giftContainer.children.length > 0);
  }

  private buildList(): void {
    this.luckyBags = addView(this.content, ShopShowcaseReflex, { title: 'LuckyBag', data: null });
    for (const [title, type] of CURRENCIES) {
      const goods = TableUtils.Query.keysResults('ShopList', [{ type }]);
      if (goods.length > 0) addView(this.content, ShopShowcaseReflex, { title, goods });
    }
    this.scheduleOnce(() => {
      this.content.opacity = 255;
    });
  }

  private async loadLuckyBags(): Promise<void> {
    const data = await Apps.httpProxy.queryLuckyBag([SHOP_DRAW]).catch(() => undefined);
    if (data && this.isValid) this.luckyBags?.updateItemInfo({ title: 'LuckyBag', data });
  }

  private async loadBanner(): Promise<void> {
    const data = await Apps.httpProxy.listSpecialPacksV2(true, true, true).catch(() => undefined);
    if (!data || !this.isValid) return;
    const hasPacks = Boolean(data.levelSpecPacks?.specProducts?.length);
    if (hasPacks === this.giftContainer.children.length > 0) return;
    this.keepInPlace(() => {
      this.giftContainer.destroyAllChildren();
      if (hasPacks) addView(this.giftContainer, ShopBannerReflex, { data });
    });
  }

  /** For a change above the sections, one of which the player may be looking at. */
  private keepInPlace(change: () => void): void {
    const { content, scrollView } = this;
    const scroll = scrollView.getOrAddComponent(ScrollView);
    const isAtTop = scroll.offset.y <= 0 && !scroll.isAutoScrolling;
    const before = content.h;
    change();
    content.getComponent(Layout)?.updateLayout();
    if (!isAtTop) scroll.moveContent({ x: 0, y: content.h - before });
  }

  private scrollTo(section: GoodsType | undefined): void {
    const fraction = section && SECTIONS[section];
    if (fraction !== undefined) this.scrollView.uiScrollView?.scrollToPercentVertical(fraction, SCROLL_SECONDS);
  }
}
