import { instantiate, type Node, PageView } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { PromptRed } from '@/model/redDots/PromptRed';
import type { PackGroup, SpecialPack } from '@/net/api/shop';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { mirror } from '@/ui/kit';
import { ResManager } from '@/ui/res/ResManager';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { listedPacks } from './levelPacks';
import type { PackPageParams } from './ShopGiftGradePage.layout';
import { ShopGiftGradePageReflex } from './ShopGiftGradePageReflex';

/** The base of the views that page through level packs. Their layouts hold a `packPager`. */
export class PackPager<Params = unknown> extends BaseReflection<Params> {
  declare readonly pageView: Node;
  declare readonly content: Node;
  declare readonly pageLabel: Node;
  declare readonly taskSwitch: Node;

  /** The pages by product, in their order. */
  readonly packMap = new Map<string, Node>();
  /** The page that analytics last heard of. */
  private curIdx = 0;

  get pageLabels(): readonly Node[] {
    return this.pageLabel.children;
  }

  private get pager(): PageView {
    return this.pageView.getOrAddComponent(PageView);
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.pageView, 'scroll-ended', this.onScrollEndedHandler);
  }

  /** The packs to show, fetched behind the wait indicator. When there are none, the player has been told why. */
  async fetchPacks(where: 'screen' | 'embedded'): Promise<SpecialPack[]> {
    veltro.gui.waitOpen();
    const groups = await Apps.httpProxy.listSpecialPacksV2(false, true, false).catch(() => null);
    veltro.gui.waitClose();
    const packs = listedPacks(groups?.levelSpecPacks, where);
    if (this.isValid && groups !== null && packs.length === 0) veltro.gui.toast('translate_184', true);
    return packs;
  }

  /** Replaces all pages, and shows the first. */
  async showPacks(packs: readonly SpecialPack[], params: Omit<PackPageParams, 'data'>): Promise<void> {
    await ResManager.Ins.loadReflex(ShopGiftGradePageReflex);
    if (!this.isValid) return;
    this.packMap.clear();
    this.content.destroyAllChildren();
    for (const data of packs) {
      const page = this.content.addReflexSync(ShopGiftGradePageReflex, { ...params, data });
      if (!page) continue;
      page.node.w = this.pageView.w;
      this.packMap.set(data.productId, page.node);
    }
    mirror(veltro.language.current, this.content, this.pageLabel);
    this.pager.currentPage = 0;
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

  switchPage(index: number): void {
    for (const [place, dot] of this.pageLabels.entries()) {
      const light = dot.child('taskSwitchOn');
      if (light) light.active = place === index;
    }
  }

  updatePage(): void {
    this.pageLabel.destroyAllChildren();
    for (const _page of this.pager.pages) {
      const dot = instantiate(this.taskSwitch);
      dot.active = true;
      this.pageLabel.addChild(dot);
    }
    this.switchPage(this.pager.currentPage);
  }

  removePage(page: Node): void {
    this.pager.removePage(page);
    page.destroy();
    this.updatePage();
  }

  onScrollEndedHandler(): void {
    this.switchPage(this.pager.currentPage);
    this.analytics();
  }

  /** Reports the pack that the player has turned to. The one shown at opening is not reported. */
  analytics(): void {
    const index = this.pager.currentPage;
    const productId = [...this.packMap.keys()][index];
    if (index === this.curIdx || productId === undefined) return;
    this.curIdx = index;
    FirebaseAnalysis.analytics(`giftpack_lv_${productId}`);
  }

  protected acknowledgeRedDot(): void {
    const dot = PromptRed.Ins.RedPoint.levelPackRedPoint;
    if (dot.remainTimes > 0) Apps.redProxy.redPointAck(dot);
  }
}
