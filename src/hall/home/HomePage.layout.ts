/*
 * Sets out the home page as a tree of named nodes, from which bindingOf makes the base class that
 * HomePageReflex extends. The names matter beyond this tree, since the page reaches its nodes as
 * members such as stageMc and guideClick.
 */
import { hallSkeleton } from '@/ui/hall/hallArt';
import { button, column, fullScreen, group, rays, skeleton } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { CARDS_HEIGHT, cards } from './cards.layout';
import { HEADER_HEIGHT, header } from './header.layout';

/** Room for the hall's menu, whose chosen button stands above its bar. */
const FOOT = 158;

/**
 * The stage is pinned on both sides, so it takes whatever height the header, the cards and the
 * foot leave.
 */
const layout = fullScreen(
  'HomePage',
  group(
    'stageMc',
    { w: 720, pin: { top: HEADER_HEIGHT, bottom: FOOT + CARDS_HEIGHT } },
    group(
      'hero',
      {},
      rays('Rays', { y: 10, size: 620, color: '#C9A8FF', alpha: 0.4 }),
      skeleton('Table', { src: hallSkeleton('hero'), animation: 'idle', y: -36 }),
    ),
  ),
  cards(FOOT),
  column('Top', { w: 720, anchor_y: 1, gap: 0, pin: { top: 0 } }, group('fringeMc'), header()),
  skeleton('guideClick', { src: hallSkeleton('tap-hint'), animation: 'tap', turns: 'self', active: false }),
  column(
    'testNode',
    { x: -280, y: 150, active: false },
    button('test1Btn', { string: 'Google in', tone: 'slate', w: 140, h: 56 }),
    button('test2Btn', { string: 'Google out', tone: 'slate', w: 140, h: 56 }),
  ),
);

export class RelatedHomePage extends bindingOf(layout) {}
