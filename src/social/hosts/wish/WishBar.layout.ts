/*
 * Builds the tree of the bar twice over: `hostView` shows the progress alone, `playerView` adds
 * the button that sends the gift. Both start inactive, and WishBar turns on the one that fits.
 * `progress` makes what they share and puts the side's number into the names of the nodes WishBar
 * fills, so that each side's can be reached apart.
 */
import { button, COLORS, group, kitPicture, label, picture, prefab, progressBar, row } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { hostPicture, WISH_PLATE } from '../look/hostArt';
import { MARKS } from './wish';

const BAR_WIDTH = 172;
const STEP = BAR_WIDTH / MARKS.length;

/** The title, the wished gift and the bar, with each mark under the end of its fifth. */
function progress<Side extends 1 | 2>(side: Side, place: { title: number; bar: number; icon: object }) {
  // The x counts from the middle of the bar: mark 1 stands at 34.4 - 86 - 10 = -61.6, mark 5 at
  // 172 - 86 - 10 = 76.
  const marks = MARKS.map((mark) =>
    label(`p${side}${mark}Txt`, { x: STEP * mark - BAR_WIDTH / 2 - 10, w: STEP - 2, size: 21, color: COLORS.cream }),
  );
  return [
    picture('Plate', { src: hostPicture('wish-plate') }),
    label('Title', { text: 'translate_603', y: place.title, w: BAR_WIDTH, size: 24, outline: 'pink' }),
    progressBar(`progressBar${side}`, {
      y: place.bar,
      w: BAR_WIDTH,
      h: 24,
      tone: 'yellow',
      progress: 0,
      turns: 'self',
    }),
    group(`marks${side}`, { y: place.bar - 24, turns: 'children' }, ...marks),
    picture(`giftIcon${side}Spr`, place.icon),
  ] as const;
}

const layout = prefab(
  'HostTask',
  WISH_PLATE,
  group(
    'hostView',
    { active: false },
    ...progress(1, { title: 66, bar: -40, icon: { y: 10, size: 72, motion: 'bob' } }),
  ),
  group(
    'playerView',
    { active: false },
    ...progress(2, { title: 66, bar: 30, icon: { x: 82, y: 32, size: 36, turns: 'self' } }),
    button(
      'giftBtn',
      { y: -46, w: 184, h: 72 },
      row(
        'content',
        { y: 4, h: 48, gap: 6, turns: 'self' },
        picture('bIcon1Spr', { size: 50 }),
        picture('currencySpr', { src: kitPicture('coin'), size: 28 }),
        label('bCountTxt', { size: 28, outline: 'green' }),
      ),
    ),
  ),
);

export class RelatedHostTask extends bindingOf(layout) {}
