/*
 * Lays out the preview of levels: a header with a strip of tabs, a virtual list of `LRPreviewItem`
 * rows beneath it, and buttons for more and for closing. The tabs and the rows are not set here,
 * only the holders that take them.
 */
import { ACROSS, fullScreen, group, iconButton, MARGIN, picture, scene, scrollArea } from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import { bindingOf } from '@/ui/view/bindingOf';
import { ribbon } from '../shared/prizePanel.layout';
import { LRPreviewItem } from './LRPreviewItem';

/**
 * Both the header's height and the list's top margin, so the two meet without a gap. The list's
 * own height is 1280 - 440 = 840.
 */
const HEADER = 440;

/** The heights between which the arrow bounces. */
export const MORE_Y = { low: -40, high: -18 };

/**
 * `more` starts hidden, with its button at the low end of the bounce.
 */
const layout = fullScreen(
  'LevelRewardPreview',
  scene('Sky', 'ui/gui/levelReward/sky'),
  group(
    'Header',
    { w: 720, h: HEADER, pin: { ...ACROSS, top: 0 } },
    picture('Stairs', { src: 'ui/gui/levelReward/stairs', y: 92 }),
    ribbon('orange', 'translate_249', { y: -46 }),
    scrollArea('menu', {
      y: -168,
      w: 720,
      h: 80,
      pin: ACROSS,
      horizontal: true,
      content: 'contentMenu',
      gap: 8,
      padding: 24,
      turns: 'children',
    }),
  ),
  virtualList('scrollViewI', {
    w: 672,
    h: 1280 - HEADER,
    gap: 12,
    item: LRPreviewItem,
    content: 'contentItem',
    pin: { top: HEADER, bottom: 0 },
  }),
  group(
    'more',
    { h: 180, pin: { bottom: 0 }, active: false },
    iconButton('moreBtn', 'down', { tone: 'green', y: MORE_Y.low }),
  ),
  iconButton('backBtn', 'close', { pin: { top: MARGIN, right: MARGIN }, turns: 'self' }),
);

export class RelatedLevelRewardPreview extends bindingOf(layout)<undefined> {}
