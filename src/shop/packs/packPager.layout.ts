import { Component, type Vec2 } from '@/engine';
import {
  COLORS,
  dimmer,
  fullScreen,
  group,
  kitPicture,
  type Placement,
  pager,
  picture,
  rays,
  row,
  use,
} from '@/ui/kit';
import { PACK_PAGE } from './packPage.layout';

/** The pages slide from edge to edge, on the squattest screen too. */
const SCREEN_WIDTH = 800;
const DOTS_Y = -PACK_PAGE.h / 2 - 20;

/** The pager is wider than its page. A tap beside the page belongs to whatever lies behind. */
class PageTouchArea extends Component {
  override admitsTouch(world: Vec2): boolean {
    return Math.abs(this.node.toLocal(world).x) <= PACK_PAGE.w / 2;
  }
}

/** A pager's row of dots, and the hidden one that it is filled with. */
export const pageDots = (y: number) =>
  [
    row('pageLabel', { y, gap: 14, turns: 'self' }),
    picture(
      'taskSwitch',
      { src: kitPicture('disc'), size: 16, color: COLORS.softInk, active: false },
      picture('taskSwitchOn', { src: kitPicture('disc'), size: 22, color: COLORS.gold, active: false }),
    ),
  ] as const;

/** The nodes that a `PackPager` works with. */
export function packPager({ scale = 1, ...placement }: Placement = {}) {
  return group(
    'packs',
    { scale, ...placement },
    pager('pageView', {
      w: SCREEN_WIDTH / scale,
      h: PACK_PAGE.h,
      content: 'content',
      turns: 'children',
      with: [use(PageTouchArea)],
    }),
    ...pageDots(DOTS_Y),
  );
}

export const packScreen = (name: string, lightY: number) =>
  fullScreen(
    name,
    dimmer('Dimmer', 0.85),
    rays('light', { y: lightY, size: 980, alpha: 0.5, active: false }),
    packPager({ scale: 1.06 }),
  );
