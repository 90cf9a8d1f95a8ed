/*
 * Fills the quick shop with the goods of one currency and swaps them when the other tab is tapped.
 * Opening and both tabs go through `showKind`, which keeps the tabs and the list in step.
 */
import { veltro } from '@/framework/veltro';
import { GoodsType, ProductView } from '@/model/EnumLocator';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import { ShopItemGoodsReflex } from '../goods/ShopItemGoodsReflex';
import { ShopGiftGradeInnerReflex } from '../packs/ShopGiftGradeInnerReflex';
import { RelatedShopQuickPage } from './ShopQuickPage.layout';
import { ShopQuickPageMediator } from './ShopQuickPageMediator';

const CURRENCIES = [GoodsType.Gold, GoodsType.Diamond];

/** The small shop that opens wherever gold or diamonds run short. */
export class ShopQuickPage extends RelatedShopQuickPage {
  /**
   * The currency now listed, unset until the first list is built.
   */
  private shown?: GoodsType;

  override initUI(kind: GoodsType): void {
    this.register(ShopQuickPageMediator);
    // Not awaited, so the goods appear without waiting for the level packs.
    void this.levelGift.addReflex(ShopGiftGradeInnerReflex);
    this.showKind(kind);
  }

  override initEvent(on: boolean): void {
    const close = () => veltro.gui.remove(UIID.ShopQuick);
    this.wireTaps(on, {
      goldToggle: () => this.showKind(GoodsType.Gold),
      diamondToggle: () => this.showKind(GoodsType.Diamond),
      bgBtn: close,
      closeBtn: close,
    });
  }

  /**
   * Refreshes the cards in place, which keeps the list and its scroll position.
   */
  updateFreeTip(): void {
    for (const card of this.content.getComponentsInChildren(ShopItemGoodsReflex)) card.updateItem();
  }

  private showKind(kind: GoodsType): void {
    // Before the test for a change: a tap on the chosen tab has just switched it off.
    this.goldToggle.uiToggle?.setCheckedQuietly(kind === GoodsType.Gold);
    this.diamondToggle.uiToggle?.setCheckedQuietly(kind === GoodsType.Diamond);
    // A repeated or foreign kind leaves the list as it is.
    if (kind === this.shown || !CURRENCIES.includes(kind)) return;
    this.shown = kind;
    // A scroll still gliding would otherwise carry on into the new list.
    this.scrollView.uiScrollView?.stopAutoScroll();
    this.scrollView.uiScrollView?.scrollToTop();
    this.content.destroyAllChildren();
    for (const good of TableUtils.Query.keysResults('ShopList', [{ type: kind }])) {
      this.content.addReflexSync(ShopItemGoodsReflex, { good, productView: ProductView.ShopQuickPage });
    }
  }
}
