import { PageView } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { RelatedRankMatchGuide } from './RankMatchGuide.layout';

const STEPS = 3;

/** The rules of ranked play in three pictures. Right to left, the first of them is the last page. */
export class RankMatchGuide extends RelatedRankMatchGuide {
  private isMirrorLayout = false;

  private get pages(): PageView {
    return this.pageView.getOrAddComponent(PageView);
  }

  override initUI(): void {
    this.isMirrorLayout = Utils.Tool.isMirrorLayoutByLanguage(veltro.language.current);
    if (this.isMirrorLayout) for (const page of [this.page2, this.page3]) this.content.insertChild(page, 0);
    this.pages.currentPage = this.isMirrorLayout ? STEPS - 1 : 0;
    this.showStep();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      leftBtn: () => this.turn(-1),
      rightBtn: () => this.turn(1),
      skipBtn: this.uiAniClose,
    });
    this.wire(on, this.pageView, 'scroll-ended', this.showStep);
  }

  private turn(by: number): void {
    this.pages.scrollToPage(this.pages.currentPage + by);
  }

  private showStep(): void {
    const index = this.pages.currentPage;
    const step = this.isMirrorLayout ? STEPS - index : index + 1;
    this.leftBtn.node.active = index > 0;
    this.rightBtn.node.active = index < STEPS - 1;
    this.closeBtn.node.active = step === STEPS;
    this.skipBtn.node.active = step !== STEPS;
    this.guiderTxt.string = LanguageData.getLangByID(`guide_rm_step${step}`);
  }
}
