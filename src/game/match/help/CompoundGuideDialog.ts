import { PageView } from '@/engine';
import { RelatedCompoundGuideDialog } from './CompoundGuideDialog.layout';

/** How gold changes hands in Gold Rush, in six pages. */
export class CompoundGuideDialog extends RelatedCompoundGuideDialog {
  private get pages(): PageView {
    return this.pageView.getOrAddComponent(PageView);
  }

  override initUI(): void {
    this.pages.currentPage = 0;
    this.updateControls();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { leftBtn: () => this.turn(-1), rightBtn: () => this.turn(1) });
    this.wire(on, this.pageView, 'page-turning', this.updateControls);
  }

  private turn(by: number): void {
    this.pages.scrollToPage(this.pages.currentPage + by);
  }

  private updateControls(): void {
    const { currentPage, pages } = this.pages;
    this.leftBtn.node.active = currentPage > 0;
    this.rightBtn.node.active = currentPage < pages.length - 1;
    for (const [index, dot] of this.indicator.children.entries()) {
      const lit = index === currentPage ? 'on' : 'off';
      for (const face of dot.children) face.active = face.name === lit;
    }
  }
}
