/*
 * Builds the tree of one entrance card and the clip for its hop, and derives the binding class
 * that gives the card's logic its nodes by name. Parts that exclude each other, such as the ways
 * of paying, are all present from the start and begin inactive except for one. The logic then
 * switches them on and off, so a card can be refilled for another entrance without being rebuilt.
 */
import { Animation, AnimationClip } from '@/engine';
import type { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import {
  COLORS,
  glyph,
  group,
  kitPicture,
  label,
  picture,
  plate,
  prefab,
  row,
  skeleton,
  spinner,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { price } from '@/ui/widgets/price';
import { CARD, SCENE, schemaPicture } from './modeArt';

export interface EntranceCardParams {
  /**
   * The entrance's id: it selects the table row that the card reads, and CardRow.show finds a card
   * by it.
   */
  pid: number;
  /** The card's place in its list, from 0. */
  index: number;
  /**
   * Decides whether the card follows the Gold Rush rules.
   */
  type: GameMatchingType;
  /**
   * Chooses the pictures, the hero and the title.
   */
  mode: GameMatchingMode;
}

const PRIZE = { w: 140, h: 150 };
const PRIZE_ICON_Y = 22;
const PRIZE_AMOUNT = { y: -52, w: 132, size: 34, color: COLORS.ink };
const PLAY = { w: 340, h: 108 };
/**
 * Spread first into each caption on the button, so that a caption can override single values, as
 * the word above the price does with y and size.
 */
const ON_PLAY = { y: 5, size: 46, outline: 'night' } as const;

/**
 * Lifts the card by 36 in 0.14 seconds, lands it at 0.3 and adds a small bounce of 8 before it
 * rests at 0.46. Height and angle both end at 0, the same pose that stopAnimation restores by
 * hand.
 */
const HOP = new AnimationClip('animation', [
  {
    property: 'y',
    keys: [
      [0, 0],
      [0.14, 36, 'quadOut'],
      [0.3, 0, 'quadIn'],
      [0.38, 8, 'quadOut'],
      [0.46, 0, 'quadIn'],
    ],
  },
  {
    property: 'angle',
    keys: [
      [0, 0],
      [0.14, 2],
      [0.3, -1],
      [0.46, 0],
    ],
  },
]);

/**
 * Only the gold prize is active at first. The chest waits for its icon and the rank points for an
 * amount above 0, and the row holds whichever are shown.
 */
const prizes = row(
  'LayoutReward',
  { y: -68, gap: 8 },
  group(
    'goldNode',
    PRIZE,
    picture('goldIconSpr', { size: 140, y: PRIZE_ICON_Y + 4 }),
    label('winTxt', { ...PRIZE_AMOUNT, size: 40, color: '#D97A00' }),
  ),
  group(
    'chestNode',
    { ...PRIZE, active: false },
    picture('chestIconSpr', { size: 88, y: PRIZE_ICON_Y }),
    label('chestTxt', PRIZE_AMOUNT),
    tapArea(
      'infoBtn',
      { x: 46, y: 54, w: 40, h: 40 },
      picture('Disc', { src: kitPicture('disc'), size: 28 }),
      glyph('Icon', 'info', { size: 40, color: '#2379E8' }),
    ),
    tapArea(
      'infoQipao',
      { y: 136, w: 240, h: 100, active: false },
      plate('Tail', { w: 32, h: 32, radius: 8, color: COLORS.ink, x: 46, y: -44, angle: 45 }),
      plate('Bubble', { w: 240, h: 100, color: COLORS.ink }),
      label('Caption', { text: 'translate_358', y: 22, w: 216, size: 24, color: COLORS.mist }),
      label('chestRateTxt', { y: -18, w: 216, size: 36, color: COLORS.gold }),
    ),
  ),
  group(
    'rankPointNode',
    { ...PRIZE, active: false },
    picture('Icon', { src: schemaPicture('icon-rank-point'), size: 84, y: PRIZE_ICON_Y }),
    label('rankPointTxt', PRIZE_AMOUNT),
  ),
);

/**
 * The price, the advertisement, the free ticket and the plain word share one place on the button,
 * so showPayment must keep a single one active. The spinner sits at x = 340 / 2 - 42 = 128, near
 * the right end.
 */
const playButton = tapArea(
  'playBtn',
  { ...PLAY, y: -290 },
  picture('playBtnSpr', { ...PLAY, src: schemaPicture('btn-play-green'), fit: 'stretch' }),
  group(
    'priceMc',
    { y: 5 },
    label('Word', { ...ON_PLAY, text: 'translate_356', y: 22, w: 290, size: 40 }),
    price('Price', 'priceTxt', { size: 34, outline: 'night', y: -22 }),
  ),
  group(
    'adMc',
    { y: 5, active: false, turns: 'children' },
    picture('Icon', { src: schemaPicture('icon-ad'), x: -112 }),
    label('Caption', { ...ON_PLAY, text: 'modes_watch_ad', x: 36, y: 0, w: 210, size: 40 }),
  ),
  label('freeTxt', { ...ON_PLAY, text: 'translate_542', w: 290, active: false }),
  label('playTxt', { ...ON_PLAY, text: 'translate_356', w: 290, active: false }),
  // Beside the price, which stays in view.
  spinner('waitingMc', { size: 60, x: PLAY.w / 2 - 42, y: 5, active: false }),
);

/**
 * The hop moves the inner face, while the row places and scales the card's own node, so neither
 * disturbs the other. The pool line and the searching line lie almost on top of each other, at y
 * 62 and 66; __performanceBtn never shows both.
 */
const layout = prefab(
  'SchemaPage',
  CARD,
  group(
    'face',
    { ...CARD, with: [use(Animation, { clips: [HOP] })] },
    picture('bgSpr', { ...CARD, fit: 'stretch' }),
    picture('sceneSpr', { ...SCENE, y: 195 }),
    skeleton('hero', { y: 150 }),
    // Narrower than the card, so that a tap on a neighbour's edge starts nothing.
    tapArea('play2Btn', { w: PLAY.w, h: SCENE.h, y: 195 }),
    group(
      'Title',
      { y: 366 },
      picture('typeHatSpr', { y: 84, motion: 'sway' }),
      picture('titleSpr'),
      label('modeTxt', { y: 12, w: 280, size: 46, outline: 'night' }),
      picture('typeTxtSpr', { y: -42 }),
    ),
    well(
      'EXP',
      { y: -194, w: 300, h: 48, alpha: 0.5 },
      row(
        'Line',
        { gap: 8 },
        picture('iconGold', { src: kitPicture('coin'), size: 36 }),
        picture('iconStar', { src: 'ui/gui/common/texture/props/icon-prop-exp', size: 36, active: false }),
        label('expTxt', { size: 28 }),
      ),
    ),
    prizes,
    label('stakeCaption', {
      text: 'translate_308',
      x: -124,
      y: -118,
      w: 164,
      size: 28,
      align: 'right',
      turns: 'self',
      color: COLORS.softInk,
    }),
    well('poolMc', { y: 62, w: 420, h: 44 }, label('poolTxt', { w: 396, size: 28 })),
    playButton,
    well('matchingMc', { y: 66, w: 400, h: 52, active: false }, label('Caption', { text: 'modes_searching', w: 370 })),
  ),
);

export class RelatedSchemaPage extends bindingOf(layout)<EntranceCardParams> {}
