/*
 * Lays out the one-screen ranked result and gives its nodes the names that the screen and
 * `CapReplay` bind to. From top to bottom stand the title, the caps, the emblem with its number,
 * the points of a win, a reward panel and the buttons. Several parts share one place and start
 * inactive, since the outcome decides which of them is seen. The caps lie in a group of their own,
 * apart from their slots, so that each can be animated freely.
 */
import { BlockInput } from '@/engine';
import { ribbon } from '@/game/settlement/look/frame';
import { SettleSpine, settlePicture } from '@/game/settlement/look/settlementArt';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import {
  button,
  COLORS,
  dimmer,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  rays,
  row,
  scrollArea,
  skeleton,
  slab,
  use,
  well,
} from '@/ui/kit';
import { playAgainButton } from '@/ui/ranks/nextFee';
import { popUpOf } from '@/ui/view/bindingOf';
import { rankedPicture } from '../look/rankedArt';

/**
 * Offsets from the emblem, which is 310 high: -180 puts a sub-rank 25 below its lower edge at
 * -155, while Legend's points stand near its middle.
 */
export const NUMBER_Y = { dan: -180, legend: -7.5 };
/**
 * The order in which caps are filled. `CapReplay` builds the node names from these numbers, so a
 * new place also needs its `slot` and `cap` in the layout.
 */
export const PLACES = [1, 2, 3, 4, 5] as const;
const CAP_SIZE = 68;
const CAPS_Y = 404;
/**
 * Both reward panels take the same place, and the screen opens at most one of them.
 */
const REWARDS = { y: -290, w: 640, h: 292, radius: 32, active: false } as const;

type Place = (typeof PLACES)[number];

/**
 * The type parameter keeps the number literal, so that `capImg1` and its fellows are known names
 * on the view.
 */
const slot = <N extends Place>(place: N) =>
  group(
    `cap${place}`,
    { w: CAP_SIZE, h: CAP_SIZE },
    picture(`capImg${place}`, { src: settlePicture('cap-slot'), size: CAP_SIZE }),
  );

/**
 * At 72 against the slot's 68, a cap overlaps its slot by 2 on each side. It has no place of its
 * own until `placeCaps` gives it one.
 */
const cap = <N extends Place>(place: N) =>
  picture(`capIcon${place}`, { src: settlePicture('cap'), size: CAP_SIZE + 4, active: false });

/** One part of a win's points. */
function part<N extends 1 | 2 | 3, Row extends string, Value extends string>(
  index: N,
  [name, value]: [Row, Value],
  src: string,
  text: string,
) {
  return well(
    `layoutData${index}`,
    { w: 204, h: 92 },
    row(
      name,
      { y: 16, gap: 8, turns: 'self' },
      picture('Icon', { src, size: 44 }),
      label(value, { size: 36, color: COLORS.gold }),
    ),
    label('Caption', { text, y: -26, w: 188, size: 21, color: COLORS.mist }),
  );
}

const heading = (text: string) => label('Caption', { text, y: 116, w: 580, size: 28, color: COLORS.gold });

/**
 * The scroller's width of 576 is three chests of 176 and two gaps of 24. The glow is listed after
 * the emblem and is wider, 640 against 310, so that it can hide the change of picture.
 */
const layout = fullScreen(
  'RankMatchSettle',
  dimmer(),
  group(
    'panel',
    {},
    slab('bgPanelSpr', { y: -34, w: 680, h: 1100, with: [use(BlockInput)] }),
    rays('bg2Spr', { y: 230, size: 560, alpha: 0.6 }),
    ribbon('titleBgSpr', 'win', { y: 510 }),
    label('titleTxt', { y: 522, w: 410, size: 50, outline: 'night' }),
    picture('danSpr', { y: 226, size: 310 }, label('danTxt', { font: 'ludoyellow', size: 68, w: 220 })),
    row('layoutCaps', { y: CAPS_Y, gap: 8, turns: 'self' }, slot(1), slot(2), slot(3), slot(4), slot(5)),
    group('caps', { y: CAPS_Y }, cap(1), cap(2), cap(3), cap(4), cap(5)),
    picture('light', { src: kitPicture('halo'), y: 226, size: 640, blend: 'add', active: false }),
    row(
      'points',
      { y: -76, turns: 'self' },
      part(1, ['layoutWin', 'winCapTxt'], settlePicture('cap'), 'ranked_win'),
      part(2, ['layoutStreak', 'winStreakTxt'], rankedPicture('flame'), 'ranked_win_streak'),
      part(3, ['layoutExtra', 'winExtraTxt'], rankedPicture('bonus'), 'ranked_season_bonus'),
    ),
    skeleton('gloom', { src: SettleSpine.cloud, animation: 'animation', y: -270, active: false }),
    label('streakBreakTxt', { text: 'translate_26', y: -76, w: 560, size: 36, outline: 'night', active: false }),
    well(
      'rewardPanel',
      REWARDS,
      heading('translate_27'),
      row('contentSingle', { y: -20, gap: 24, turns: 'self' }),
      scrollArea('scroller', {
        y: -24,
        w: 576,
        h: 228,
        columns: 3,
        gap: 24,
        content: 'contentMost',
        turns: 'children',
      }),
    ),
    well(
      'rewardPanel2',
      REWARDS,
      heading('translate_170'),
      group('danUpRewardSeason', { y: 24, scale: 0.96 }),
      row(
        'danUpChest',
        { y: -94, gap: 20, turns: 'self' },
        picture('danUpchestSpr', { size: 92, active: false }),
        button('danUpUnlockBtn', { text: 'translate_28', tone: 'blue', w: 220, h: 66, active: false }),
      ),
    ),
    row(
      'layoutBtns',
      { y: -504, gap: 24, turns: 'self' },
      button('backBtn', { text: 'translate_29', tone: 'blue', w: 280 }),
      playAgainButton({ w: 280 }),
    ),
    iconButton('closeBtn', 'close', { x: 312, y: 590, turns: 'self' }),
  ),
);

export class RelatedRankMatchSettle extends popUpOf(layout)<GameResultNotifyResp> {}
