/*
 * Shows a guide of pictured pages with arrows and a row of dots. Pages and dots are both made from
 * `TEXTS`, so they agree in number and order. A tap on an arrow scrolls the pager, whose
 * 'page-turning' event then brings the arrows and dots up to date.
 */
import { PageView } from '@/engine';
import {
  COLORS,
  dialogPanel,
  dimmer,
  footerY,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  pager,
  paragraph,
  picture,
  row,
  TONES,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { GUIDE_SCENE, guidePicture } from './rulesArt';

const HEIGHT = 830;
const PAGE = { w: 612, h: 570 };
/**
 * An entry's place picks its picture: index 0 goes with picture 1. A new text therefore needs a
 * picture of the next number.
 */
const TEXTS = ['translate_313', 'translate_314', 'translate_315', 'translate_316', 'translate_317', 'translate_318'];
const ARROW = { tone: 'orange', w: 104, h: 84, y: footerY(HEIGHT), turns: 'about' } as const;

const page = (text: string, index: number) =>
  group(
    `p${index + 1}`,
    PAGE,
    picture('Scene', { src: guidePicture(index + 1), y: 106, ...GUIDE_SCENE }),
    paragraph('Words', { text, y: -176, h: 196 }),
  );

/**
 * Both faces lie on top of each other, and their names matter: `updateControls` shows the one
 * whose name matches.
 */
const dot = (_: string, index: number) =>
  group(
    `item${index}`,
    { w: 28, h: 28 },
    picture('off', { src: kitPicture('disc'), size: 18, color: TONES.violet.lip }),
    picture('on', { src: kitPicture('disc'), size: 28, color: COLORS.gold }),
  );

const layout = fullScreen(
  'CompoundGuideDialog',
  dimmer('mask'),
  dialogPanel(
    'panel',
    { h: HEIGHT, title: 'translate_219', close: 'closeBtn', footer: true },
    pager('pageView', { ...PAGE, y: 44, content: 'content', turns: 'children' }, ...TEXTS.map(page)),
    row('indicator', { y: footerY(HEIGHT) + 4, turns: 'self' }, ...TEXTS.map(dot)),
    iconButton('leftBtn', 'back', { ...ARROW, x: -232 }),
    iconButton('rightBtn', 'forward', { ...ARROW, x: 232 }),
  ),
);

export class RelatedCompoundGuideDialog extends popUpOf(layout)<undefined> {}

/** How gold changes hands in Gold Rush, in six pages. */
export class CompoundGuideDialog extends RelatedCompoundGuideDialog {
  private get pages(): PageView {
    return this.pageView.getOrAddComponent(PageView);
  }

  override initUI(): void {
    this.pages.currentPage = 0;
    // Called directly, so the first state of the arrows and dots does not depend on a page event.
    this.updateControls();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { leftBtn: () => this.turn(-1), rightBtn: () => this.turn(1) });
    this.wire(on, this.pageView, 'page-turning', this.updateControls);
  }

  /**
   * Checks no bounds itself; it relies on the arrow being hidden where there is no further page.
   */
  private turn(by: number): void {
    this.pages.scrollToPage(this.pages.currentPage + by);
  }

  private updateControls(): void {
    const { currentPage, pages } = this.pages;
    this.leftBtn.node.active = currentPage > 0;
    // With six pages the last index is 5, and 5 < 5 is false, so the forward arrow goes.
    this.rightBtn.node.active = currentPage < pages.length - 1;
    for (const [index, dot] of this.indicator.children.entries()) {
      const lit = index === currentPage ? 'on' : 'off';
      for (const face of dot.children) face.active = face.name === lit;
    }
  }
}
