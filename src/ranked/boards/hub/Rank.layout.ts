/*
 * Describes the hub's node tree: a scrolling column for the cards, the header above it, the close
 * button, and the last winner's overlay, declared last so that it covers the rest. The cards are
 * not part of it, since `Rank` adds them to the scroll's content as answers come. `Rank` reaches
 * nodes such as `lastWinner` and `lWCloseBtn` by name, so a renamed node must be renamed there as
 * well.
 */
import {
  ACROSS,
  backdrop,
  banner,
  COLORS,
  dimmer,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  label,
  MARGIN,
  picture,
  plate,
  rays,
  skeleton,
  TONES,
  tapArea,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { ABOVE_HEADER, BoardSpine, boardPicture, HUB_HEADER } from '../boardArt';
import { boundScroll } from '../parts';

/**
 * Generic in the name, so that the literal reaches `picture` without being widened to `string`.
 */
const twinkle = <Name extends string>(name: Name, x: number, y: number) =>
  picture(name, { src: kitPicture('sparkle'), x, y, size: 64, color: COLORS.gold, motion: 'pulse' });

/**
 * Inactive until someone switches it on. The button fills the whole overlay and comes after the
 * panel, so a tap anywhere closes it; a `zoomScale` of 1 keeps it from shrinking under the finger.
 */
const lastWinner = group(
  'lastWinner',
  { pin: 'fill', active: false },
  dimmer('Dimmer', 0.9),
  group(
    'lWPanel',
    {},
    rays('Light', { y: 170, size: 820 }),
    skeleton('Confetti', { src: BoardSpine.streamers, animation: 'animation' }),
    label('lWinnerTitleTxt', { y: 440, w: 600, size: 44, outline: 'night' }),
    picture('Cup', { src: boardPicture('cup'), y: 190, motion: 'bob' }),
    banner('First', { text: 'rank_first', y: -10, w: 300 }),
    group('lWAvatarNode', { y: -150 }),
    label('lWNickTxt', { y: -250, w: 480, size: 36, outline: 'night' }),
    label('lWGoldTxt', { y: -304, w: 480, size: 36, color: COLORS.gold, outline: 'night' }),
    twinkle('iWSp1', -210, 320),
    twinkle('iWSp2', 220, 250),
    twinkle('iWSp3', -190, 90),
    label('Hint', { text: 'translate_270', y: -440, w: 480, color: COLORS.mist }),
  ),
  tapArea('lWCloseBtn', { pin: 'fill', zoomScale: 1 }),
);

/**
 * The scroll starts 170 below the top, exactly where the header ends. The header's picture reaches
 * 120 further up, so it is painted 290 high, while the line at y -85 marks the header's lower
 * edge.
 */
const layout = fullScreen(
  'Rank',
  backdrop(),
  group(
    'MainPanel',
    { pin: 'fill' },
    boundScroll('ScrollViewType', { w: 720, h: 1110, gap: 14, padding: 20, pin: { top: HUB_HEADER.h, bottom: 0 } }),
    group(
      'titleBg',
      { ...HUB_HEADER, pin: { ...ACROSS, top: 0 } },
      picture('Ground', {
        src: boardPicture('hall-of-fame'),
        fit: 'stretch',
        pin: { top: -ABOVE_HEADER, right: 0, bottom: 0, left: 0 },
      }),
      banner('Title', { text: 'title_rank', y: -22, w: 380, h: 88 }),
      plate('line', { radius: 0, y: -HUB_HEADER.h / 2, h: 4, pin: ACROSS, color: TONES.yellow.base }),
    ),
    iconButton('closeBtn', 'close', { pin: { top: MARGIN, right: MARGIN }, turns: 'self' }),
  ),
  lastWinner,
);

export class RelatedRank extends bindingOf(layout)<undefined> {}
