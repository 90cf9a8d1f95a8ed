/*
 * Builds the guide to ranked play and keeps its arrows, buttons and text in line with the page in
 * view. The page view's currentPage is what the rest follows: initUI sets it, the arrows and
 * swipes move it, and showStep reads it whenever a scroll has ended. In a mirrored language the
 * pages stand in reverse, so a page's index and its step are different things, and showStep
 * converts between them.
 */
import { PageView } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { guideSpine } from '@/ui/guides/guideArt';
import {
  banner,
  button,
  COLORS,
  dimmer,
  fullScreen,
  group,
  iconButton,
  pager,
  paragraph,
  picture,
  plate,
  skeleton,
  slab,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { GUIDE_PAGE, rankedPicture } from '../look/rankedArt';

const PAGES_Y = 190;
const ARROW = { y: PAGES_Y, w: 66, h: 88, tone: 'yellow' } as const;
const ANSWER = { y: -500, w: 240, h: 84 };
/**
 * Has to agree with the number of pages in the pager and with the guide_rm_step texts, which are
 * looked up from 1 to this number.
 */
const STEPS = 3;

const page = <Step extends 1 | 2 | 3>(step: Step) =>
  picture(`page${step}`, { src: rankedPicture(`guide-${step}`), ...GUIDE_PAGE });

const layout = fullScreen(
  'RankMatchGuide',
  dimmer('Dimmer', 0.88),
  group(
    'panel',
    {},
    slab('Frame', { y: PAGES_Y - 5, w: GUIDE_PAGE.w + 32, h: GUIDE_PAGE.h + 42 }),
    pager(
      'pageView',
      { ...GUIDE_PAGE, y: PAGES_Y, content: 'content', dotsY: -GUIDE_PAGE.h / 2 - 52 },
      page(1),
      page(2),
      page(3),
    ),
    banner('Heading', { text: 'translate_9', y: PAGES_Y + GUIDE_PAGE.h / 2 + 30 }),
    iconButton('leftBtn', 'back', { ...ARROW, x: -314 }),
    iconButton('rightBtn', 'forward', { ...ARROW, x: 314 }),
    group(
      'guider',
      { y: -320, turns: 'children' },
      group(
        'layoutGuider',
        { x: 92, y: 14 },
        plate('tail', { x: -240, y: 10, w: 44, h: 44, radius: 8, angle: 45, color: COLORS.paper, turns: 'self' }),
        plate('Paper', { w: 488, h: 200, radius: 32, color: COLORS.paper }),
        paragraph('guiderTxt', { w: 444, h: 172 }),
      ),
      skeleton('spine', { src: guideSpine('quilla'), animation: 'idle', x: -262, turns: 'flip' }),
    ),
    button('skipBtn', { ...ANSWER, x: -216, tone: 'violet', text: 'ranked_guide_skip', turns: 'self' }),
    button('closeBtn', { ...ANSWER, text: 'translate_10', active: false }),
  ),
);

export class RelatedRankMatchGuide extends popUpOf(layout) {}

/** The rules of ranked play in three pictures. Right to left, the first of them is the last page. */
export class RankMatchGuide extends RelatedRankMatchGuide {
  private isMirrorLayout = false;

  private get pages(): PageView {
    return this.pageView.getOrAddComponent(PageView);
  }

  override initUI(): void {
    this.isMirrorLayout = Utils.Tool.isMirrorLayoutByLanguage(veltro.language.current);
    // Each page is put in front in turn, so 1 2 3 becomes 2 1 3 and then 3 2 1. Taking page3 first
    // would give 2 3 1.
    if (this.isMirrorLayout) for (const page of [this.page2, this.page3]) this.content.insertChild(page, 0);
    // Mirrored, the first step lies at index 2.
    this.pages.currentPage = this.isMirrorLayout ? STEPS - 1 : 0;
    // The first page is shown by this direct call. Later ones are shown through the scroll-ended
    // event.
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

  /**
   * Takes an index step, not a guide step: -1 goes to the page on the left, which in a mirrored
   * layout is the next one to read. It has no bounds of its own, since showStep hides the arrow
   * that leads past an end.
   */
  private turn(by: number): void {
    this.pages.scrollToPage(this.pages.currentPage + by);
  }

  private showStep(): void {
    const index = this.pages.currentPage;
    // Mirrored, index 2 gives step 1 and index 0 gives step 3. Otherwise index 0 gives step 1.
    const step = this.isMirrorLayout ? STEPS - index : index + 1;
    // The arrows go by index, because they follow the place on the screen, while the buttons and
    // the text below go by step.
    this.leftBtn.node.active = index > 0;
    this.rightBtn.node.active = index < STEPS - 1;
    // Close and skip take turns: close shows on the last step to be read, skip on the ones before
    // it.
    this.closeBtn.node.active = step === STEPS;
    this.skipBtn.node.active = step !== STEPS;
    this.guiderTxt.string = LanguageData.getLangByID(`guide_rm_step${step}`);
  }
}
