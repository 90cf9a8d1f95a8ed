import { Component, DESIGN_SIZE, type Vec2 } from '@/engine';
import { group, type Placement, pager, use } from '@/ui/kit';
import { PACK_PAGE } from './packPage.layout';
import { pageDots } from './pageDots';

const DOTS_Y = -PACK_PAGE.h / 2 - 20;

/** The pager is wider than its page. A tap beside the page belongs to whatever lies behind. */
class PageTouchArea extends Component {
  override admitsTouch(world: Vec2): boolean {
    return Math.abs(this.node.toLocal(world).x) <= PACK_PAGE.w / 2;
  }
}

/** The nodes that a `PackPager` works with. At any `scale`, the pages slide across `w`, by default the whole screen. */
export function packPager({ w = DESIGN_SIZE.width, scale = 1, ...placement }: Placement = {}) {
  return group(
    'packs',
    { scale, ...placement },
    pager('pageView', {
      w: w / scale,
      h: PACK_PAGE.h,
      content: 'content',
      turns: 'children',
      with: [use(PageTouchArea)],
    }),
    ...pageDots(DOTS_Y),
  );
}
