import { instantiate, type Node, PageView } from '@/engine';
import { BaseReflection } from './BaseReflection';

/** The base of a view that turns pages over a row of dots. */
export class PagedView<Params = unknown> extends BaseReflection<Params> {
  declare readonly pageView: Node;
  declare readonly content: Node;
  /** The row of dots. */
  declare readonly pageLabel: Node;
  /** The hidden dot that the row is filled with. Its child `taskSwitchOn` lights it. */
  declare readonly taskSwitch: Node;

  get pager(): PageView {
    return this.pageView.getOrAddComponent(PageView);
  }

  get pageLabels(): readonly Node[] {
    return this.pageLabel.children;
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.pageView, 'scroll-ended', this.onScrollEndedHandler);
  }

  onScrollEndedHandler(): void {
    this.switchPage(this.pager.currentPage);
  }

  /** Lights the dot of one page. */
  switchPage(index: number): void {
    for (const [place, dot] of this.pageLabels.entries()) {
      const light = dot.child('taskSwitchOn');
      if (light) light.active = place === index;
    }
  }

  /** Gives each page a dot, none of them lit. */
  updatePage(): void {
    this.pageLabel.destroyAllChildren();
    for (const _page of this.pager.pages) this.generatePageLabel();
  }

  generatePageLabel(): void {
    this.pageLabel.addChild(Object.assign(instantiate(this.taskSwitch), { active: true }));
  }

  removePage(page: Node): void {
    this.pager.removePage(page);
    page.destroy();
    this.updatePage();
  }
}

/** One whose pages turn by themselves, from the last to the first. */
export class Carousel<Params = unknown> extends PagedView<Params> {
  /** Seconds from one turn to the next. */
  readonly switchDuration: number = 3;
  switchTimer = 0;

  override update(dt: number): void {
    this.switchTimer += dt;
    if (this.switchTimer < this.switchDuration) return;
    this.switchTimer = 0;
    this.switchBanner();
  }

  switchBanner(): void {
    const { pages, currentPage } = this.pager;
    if (pages.length > 1) this.pager.scrollToPage((currentPage + 1) % pages.length);
  }
}
