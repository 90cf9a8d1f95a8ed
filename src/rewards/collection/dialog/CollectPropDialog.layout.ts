/*
 * Lays out the dialog of a single item and declares what it is opened with. Two groups share the
 * lower part of the card: `normalGroup` with the main button, and `buyGroup`, which starts hidden
 * and is for choosing how many pieces to buy. The picture, the title and the arrows stand outside
 * both, so they stay whichever group is shown.
 */
import { BlockInput } from '@/engine';
import type { CollectType } from '@/model/EnumLocator';
import type { HonorListData } from '@/net/api/backpack';
import {
  button,
  COLORS,
  fullScreen,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  paragraph,
  picture,
  plate,
  row,
  skeleton,
  slab,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import type { CollectEntry } from '../entries';
import { collectPicture, collectSkeleton } from '../looks';

export interface CollectDialogParams {
  type: CollectType;
  /** The page's rows, which the dialog changes in place. */
  list: CollectEntry[];
  /** The row to show first. */
  index: number;
  /** Puts an item on. */
  okFunc(propId: number): void;
  /**
   * Takes the record that an unlock was answered with, for the page to store and draw.
   */
  unlockFunc(record: HonorListData): void;
}

const CARD = { w: 600, h: 800 };
const MAIN = { w: 300, h: 96 };
const BUTTONS_Y = -300;
/**
 * Shared by the gift and the buy button, which therefore cover each other if both are active.
 */
const SIDE = { x: 216, y: BUTTONS_Y, w: 96, h: 96 };
const STEP = { tone: 'blue', y: -186, w: 76, h: 76, greyWhenDisabled: true } as const;

/**
 * Two faces of equal size lie on one tap area: the terms of a locked item, and the green action
 * with its unlocking animation. A tap reaches the same button whichever face is up.
 */
const mainButton = tapArea(
  'mainBtn',
  { ...MAIN, y: BUTTONS_Y },
  slab(
    'lockedSpr',
    { tone: 'slate', ...MAIN },
    row(
      'Terms',
      { y: 4, gap: 10 },
      glyph('Lock', 'lock', { size: 38 }),
      label('progressTxt', { size: 34, outline: 'night' }),
      picture('neededBadgeSpr', { size: 48 }),
      picture('adMark', { src: collectPicture('ad-mark'), size: 56 }),
    ),
  ),
  slab(
    'actionFace',
    { tone: 'green', ...MAIN },
    label('actionTxt', { y: 4, w: MAIN.w - 40, size: 38, outline: 'green' }),
    skeleton('unlockMc', { src: collectSkeleton('unlock'), y: 4, active: false }),
  ),
);

/**
 * The in-use mark stands in the main button's place, so one has to be hidden while the other
 * shows. The bubble's tail is placed from the bubble's own middle: 216 - 100 = 116 brings it over
 * the centre of the side button.
 */
const normalGroup = group(
  'normalGroup',
  {},
  label('wayTxt', { y: -108, w: 500, h: 76, size: 30, outline: 'night' }),
  row(
    'fragmentLine',
    { y: -190, gap: 8 },
    picture('heldBadgeSpr', { size: 48 }),
    label('heldTxt', { size: 34, outline: 'night' }),
  ),
  mainButton,
  well(
    'inUseMark',
    { ...MAIN, h: 80, y: BUTTONS_Y, radius: 40 },
    picture('Tick', { src: collectPicture('worn'), size: 60, x: -108 }),
    label('Caption', { text: 'collect_in_use', x: 26, w: 200, size: 34, color: COLORS.gold }),
  ),
  button('giftBtn', { tone: 'pink', icon: collectPicture('gift'), ...SIDE }),
  button(
    'buyBtn',
    { tone: 'yellow', ...SIDE },
    picture('buyMarkSpr', { size: 58, y: 6 }),
    slab('Plus', { tone: 'green', x: 34, y: 36, w: 40, h: 40 }, glyph('Icon', 'plus', { size: 28, y: 2 })),
  ),
  plate(
    'bubble',
    { x: 100, y: -186, w: 340, h: 84, color: COLORS.paper, motion: 'bob', active: false },
    picture('Tail', { src: kitPicture('pointer'), x: SIDE.x - 100, y: -50, color: COLORS.paper }),
    paragraph('Words', { text: 'collect_buy_hint', w: 312, h: 72, size: 24 }),
  ),
);

/**
 * The counter lies where the normal group writes the held pieces, and cancel and confirm lie at
 * the height of its main button, so the two groups must take turns.
 */
const buyGroup = group(
  'buyGroup',
  { active: false },
  iconButton('minusBtn', 'minus', { ...STEP, x: -150 }),
  well(
    'Count',
    { y: STEP.y, w: 200, h: 72 },
    picture('buyBadgeSpr', { size: 48, x: -56 }),
    label('countTxt', { x: 24, w: 110, size: 40 }),
  ),
  iconButton('plusBtn', 'plus', { ...STEP, x: 150 }),
  button('cancelBtn', { tone: 'red', text: 'translate_336', x: -134, y: BUTTONS_Y }),
  button(
    'confirmBtn',
    { x: 134, y: BUTTONS_Y, greyWhenDisabled: true },
    row(
      'Price',
      { y: 4, gap: 8 },
      picture('currencySpr', { size: 48 }),
      label('costTxt', { size: 34, outline: 'green' }),
    ),
  ),
);

/**
 * `BlockInput` keeps a tap on the bare parts of the card from going through to what lies beneath.
 */
const layout = fullScreen(
  'CollectPropDialog',
  group(
    'panel',
    { y: 20 },
    picture('qualitySpr', { ...CARD, with: [use(BlockInput)] }),
    label('titleTxt', { y: 322, w: 420, size: 52, outline: 'night' }),
    group('Stage', { y: 40 }, group('iconMc', { scale: 1.9 })),
    iconButton('leftBtn', 'back', { x: -300, y: 80, w: 76, h: 96 }),
    iconButton('rightBtn', 'forward', { x: 300, y: 80, w: 76, h: 96 }),
    normalGroup,
    buyGroup,
    iconButton('closeBtn', 'close', { x: 280, y: 384, turns: 'self' }),
  ),
);

export class RelatedCollectPropDialog extends popUpOf(layout)<CollectDialogParams> {}
