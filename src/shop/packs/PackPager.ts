import type { ComponentClass, Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { PromptRed } from '@/model/redDots/PromptRed';
import type { PackGroup, SpecialPack } from '@/net/api/shop';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { waitFor } from '@/ui/notify/waitFor';
import { addView } from '@/ui/view/addView';
import type { BaseReflection } from '@/ui/view/BaseReflection';
import { PagedView } from '@/ui/view/PagedView';
import { listedPacks, type PagerPlace } from './levelPacks';
import type { PackPageParams } from './ShopGiftGradePage.layout';
import { ShopGiftGradePageReflex } from './ShopGiftGradePageReflex';

/** What sets one kind of packs apart. */
export interface PackFamily {
  /** Asks the server for those on sale. */
  request(where: PagerPlace): Promise<SpecialPack[]>;
  page: ComponentClass<BaseReflection<{ data: SpecialPack }>>;
  redDot: 'levelPackRedPoint' | 'rankPackRedPoint';
  /** With a product's id, the analytics event for turning to its page. */
  eventPrefix: string;
}

const LEVEL_PACKS: PackFamily = {
  async request(where) {
    const groups = await Apps.httpProxy.listSpecialPacksV2(false, true, false);
    return listedPacks(groups?.levelSpecPacks, where);
  },
  page: ShopGiftGradePageReflex,
  redDot: 'levelPackRedPoint',
  eventPrefix: 'giftpack_lv_',
};

/** The base of the views that page through packs. Their layouts hold a `packPager`. */
export class PackPager<Params = unknown> extends PagedView<Params> {
  override comesFilled = true;
  /** The pages by product, in their order. */
  readonly packMap = new Map<string, Node>();
  protected readonly family: PackFamily = LEVEL_PACKS;
  protected readonly place: PagerPlace = 'screen';
  /** The page that analytics last heard of. */
  private curIdx = 0;

  /** The player keeps the place, unless others are on sale by now. */
  override async reload(isFirst = false): Promise<void> {
    const packs = await (isFirst ? this.fetchPacks() : this.family.request(this.place).catch(() => undefined));
    if (!packs || !this.isValid) return;
    const shown = [...this.packMap.keys()];
    if (isFirst || packs.map(({ productId }) => productId).join() !== shown.join()) this.followSale(packs, isFirst);
  }

  /** Replaces all pages, and shows the first, or the pack that was on show before. */
  showPacks(packs: readonly SpecialPack[], params?: Omit<PackPageParams, 'data'>): void {
    const shown = [...this.packMap.keys()][this.pager.currentPage];
    this.packMap.clear();
    this.content.destroyAllChildren();
    for (const data of packs) {
      const { node } = addView(this.content, this.family.page, { ...params, data });
      node.w = this.pageView.w;
      this.packMap.set(data.productId, node);
    }
    this.pager.currentPage = Math.max(
      packs.findIndex(({ productId }) => productId === shown),
      0,
    );
    this.updatePage();
  }

  /** Removes the pages of the packs that are no longer on sale. */
  keepPacks(onSale: PackGroup | undefined): void {
    for (const [productId, page] of this.packMap) {
      if (onSale?.specProducts?.some((pack) => pack.productId === productId)) continue;
      this.packMap.delete(productId);
      this.removePage(page);
    }
  }

  override updatePage(): void {
    super.updatePage();
    this.switchPage(this.pager.currentPage);
  }

  override onScrollEndedHandler(): void {
    super.onScrollEndedHandler();
    this.analytics();
  }

  /** Reports the pack that the player has turned to. The one shown at opening is not reported. */
  analytics(): void {
    const index = this.pager.currentPage;
    const productId = [...this.packMap.keys()][index];
    if (index === this.curIdx || productId === undefined) return;
    this.curIdx = index;
    FirebaseAnalysis.analytics(this.family.eventPrefix + productId);
  }

  protected followSale(specProducts: SpecialPack[], _isFirst: boolean): void {
    this.keepPacks({ specProducts });
  }

  protected acknowledgeRedDot(): void {
    const dot = PromptRed.Ins.RedPoint[this.family.redDot];
    if (dot.remainTimes > 0) Apps.redProxy.redPointAck(dot);
  }

  /** Those to open with, behind the wait indicator. When there are none, the player is told why. */
  private async fetchPacks(): Promise<SpecialPack[]> {
    const packs = await waitFor(this.family.request(this.place).catch(() => undefined));
    if (this.isValid && packs?.length === 0) veltro.gui.toast('translate_184', true);
    return packs ?? [];
  }
}
