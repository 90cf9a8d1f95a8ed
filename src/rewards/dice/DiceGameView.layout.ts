/*
 * Describes the betting screen as a tree of nodes and derives from it the base class that
 * DiceGameView extends. The tiles come from OPTIONS, one for each, so their order on screen is the
 * order there. Nothing here reacts to input: the view wires the buttons and fills the texts.
 */
import {
  button,
  COLORS,
  embed,
  fullScreen,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  MARGIN,
  picture,
  prefab,
  row,
  scene,
  skeleton,
  slab,
  well,
} from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import { bindingOf } from '@/ui/view/bindingOf';
import { CurrencyMenu } from '@/ui/widgets/CurrencyMenu';
import { DiceGameBetItem } from './DiceGameBetItem';
import { factorBadges, OPTIONS } from './options.layout';

const CHIP = { w: 56, h: 48 };
/**
 * The captions "-5000" and "+5000" are literal text below, while the step itself is
 * BetBigChangeNum in the view, so the two must change together.
 */
const BIG_STEP = { tone: 'violet', w: 124, h: 76, size: 28, greyWhenDisabled: true } as const;
const STEP = { tone: 'blue', w: 76, h: 76 } as const;
/**
 * Shared by the play button and the lock sign, which take the same place; the view keeps just one
 * of them active.
 */
const PLAY = { y: -524, w: 400, h: 108 };

/**
 * Eight chips with their gaps take 8 × 48 + 7 × 4 = 412 of the list's height of 416, so the eight
 * totals that the proxy keeps fit at once.
 */
const recordItem = prefab('Total', CHIP, slab('Chip', CHIP), label('num', { y: 2, w: 48, outline: 'night' }));

const layout = fullScreen(
  'DiceGameView',
  scene('Sky', 'ui/gui/diceGame/sky'),
  skeleton('Sign', { src: 'ui/gui/diceGame/sign', animation: 'default', y: 290 }),
  label('Title', { y: 426, w: 360, size: 64, text: 'translate_571', color: COLORS.gold, outline: 'red' }),
  well(
    'record',
    { x: 312, y: 262, w: 72, h: 480, alpha: 0.55, turns: 'self' },
    glyph('Icon', 'clock', { y: 214, size: 32, color: COLORS.gold }),
    virtualList('recordList', { y: -20, w: CHIP.w, h: 416, gap: 4, item: recordItem }),
  ),
  label('Hint', { y: 4, w: 520, size: 34, text: 'translate_409', outline: 'night' }),
  row('tiles', { y: -184, gap: 20 }, ...OPTIONS.map((_, index) => embed(`Tile${index + 1}`, DiceGameBetItem))),
  row(
    'operations',
    { y: -392, gap: 12 },
    button('bigLessBtn', { ...BIG_STEP, string: '-5000' }),
    iconButton('lessBtn', 'minus', STEP),
    well(
      'Stake',
      { w: 224, h: 76 },
      picture('Coin', { src: kitPicture('coin'), x: -80, size: 46 }),
      label('betTxt', { x: 22, w: 156, size: 40, color: COLORS.gold }),
      ...factorBadges({ x: 86, y: 46, scale: 0.85 }),
    ),
    iconButton('moreBtn', 'plus', STEP),
    button('bigMoreBtn', { ...BIG_STEP, string: '+5000' }),
  ),
  button('startBtn', { ...PLAY, size: 46, text: 'btn_play' }),
  slab(
    'lockSign',
    { ...PLAY, tone: 'slate', active: false, turns: 'children' },
    glyph('Icon', 'lock', { x: -156, y: 4 }),
    label('lockTxt', { x: 26, y: 4, w: 300, size: 34, outline: 'slate' }),
  ),
  group(
    'top',
    { h: 66, pin: { top: MARGIN, left: 0, right: 0 }, turns: 'children' },
    embed('currencyMenu', CurrencyMenu, { x: -106 }),
    iconButton('ruleBtn', 'help', { x: 220 }),
    iconButton('closeBtn', 'close', { x: 303 }),
  ),
);

/**
 * The view reads nodes such as betTxt, x2 and x3 as fields under the names given above, so a
 * renamed node must be renamed there as well.
 */
export class RelatedDiceGameView extends bindingOf(layout)<undefined> {}
