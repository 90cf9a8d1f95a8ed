import { type Node, PageView } from '@/engine';
import type { PackGroup } from '@/net/api/shop';
import { ResManager } from '@/ui/res/ResManager';
import { addDot, lightDot, rebuildDots } from '../packs/pageDots';
import { ShopBannerGiftGradeReflex } from './bannerPages';
import { RelatedShopBanner } from './ShopBanner.layout';
import { ShopBannerReflexMediator } from './ShopBannerReflexMediator';

/** The carousel at the top of the shop, which advertises the packs on sale. It goes with its last page. */
export class ShopBannerReflex extends RelatedShopBanner {
  /** Seconds from one turn of the page to the next. */
  readonly switchDuration = 3;
  private switchTimer = 0;
  private levelPage?: Node;

  get pageLabels(): readonly Node[] {
    return this.pageLabel.children;
  }

  get pager(): PageView {
    return this.pageView.getOrAddComponent(PageView);
  }

  override initUI(): Promise<void> {
    this.register(ShopBannerReflexMediator);
    return this.updateInfo();
  }

  override initEvent(on: boolean): void {
    const holdTurn = () => {
      this.switchTimer = 0;
    };
    this.wire(on, this.pageView, 'scroll-began', holdTurn);
    this.wire(on, this.pageView, 'scrolling', holdTurn);
    this.wire(on, this.pageView, 'scroll-ended', () => this.switchPage(this.pager.currentPage));
  }

  override update(dt: number): void {
    this.switchTimer += dt;
    if (this.switchTimer < this.switchDuration) return;
    this.switchTimer = 0;
    this.switchBanner();
  }

  /** Of all the kinds of packs, only the level packs get a page. */
  async updateInfo(): Promise<void> {
    this.pageLabel.destroyAllChildren();
    this.content.destroyAllChildren();
    if (!this.params.data.levelSpecPacks) return;
    const page = await ResManager.Ins.reflex(ShopBannerGiftGradeReflex);
    if (!page || !this.isValid) return page?.node.destroy();
    this.levelPage = page.node;
    this.pager.addPage(page.node);
    this.generatePageLabel();
    this.switchPage(0);
  }

  generatePageLabel(): void {
    addDot(this);
  }

  switchBanner(): void {
    const { pages, currentPage } = this.pager;
    if (pages.length > 1) this.pager.scrollToPage((currentPage + 1) % pages.length);
  }

  switchPage(index: number): void {
    lightDot(this, index);
  }

  updatePage(): void {
    const { length } = this.pager.pages;
    if (length > 0) rebuildDots(this, length);
  }

  removePage(page: Node): void {
    this.pager.removePage(page);
    page.destroy();
    this.updatePage();
  }

  shopGiftGradeBuySuc(onSale: PackGroup | undefined): void {
    if (onSale) return;
    if (this.levelPage?.isValid) this.removePage(this.levelPage);
    if (this.pager.pages.length === 0) this.node.destroy();
  }
}
