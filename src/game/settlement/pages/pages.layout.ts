/** The ranking pages. They differ in little but their buttons. */
import {
  badge,
  button,
  type Children,
  COLORS,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  plate,
  prefab,
  row,
  TONES,
  tappable,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { paidButton, price } from '@/ui/widgets/price';
import {
  FOOTER,
  frameHeight,
  HEAD,
  PAGE,
  pageFrame,
  RATE_HEIGHT,
  ROW,
  rateStrip,
  rematchRefusal,
  rematchWish,
  rowList,
  timedButton,
} from '../look/frame';
import { RankingPage } from './RankingPage';

/**
 * Sets both the number of bubbles and the frame height a page starts with.
 */
const SEATS = [1, 2, 3, 4];
const BUTTONS = { ...FOOTER, turns: 'self' } as const;

/**
 * The frame is first sized for four rows; showRanking later fits it to the rows there really are.
 * The type parameter keeps the exact children, from which the bound classes get their typed
 * members.
 */
const page = <Inner extends Children>(name: string, ...children: Inner) =>
  prefab(name, PAGE, pageFrame(frameHeight(SEATS.length), ...children));

/**
 * Shared by the pages whose list starts right under the head. Gold Rush builds its own, because
 * its list starts lower.
 */
const ranking = rowList('ranking', HEAD);

/**
 * Laid out like the ranking list, from the same HEAD, so that bubble n stands at row n. Inside
 * each group the wish must stay before the refusal: the crush page takes the two by position, not
 * by name.
 */
const bubbles = rowList(
  'bubble',
  HEAD,
  ...SEATS.map((seat) =>
    group(
      `bubble${seat}`,
      { ...ROW, turns: 'children' },
      rematchWish(`popPanel${seat}`),
      rematchRefusal(`popNode${seat}`),
    ),
  ),
);

/**
 * Used by the ordinary and the Gold Rush page, so a renamed part has to be renamed in the code of
 * both.
 */
const newOpponent = timedButton(
  'newOpponentBtn',
  { text: 'translate_400', word: 'opponentTxt', count: 'countdownTxt', w: 396 },
  price('Price', 'priceTxt'),
);

/**
 * The page's offerAd switches adCoin and adBtnOff in opposite directions: the coin shows while the
 * advertisement is on offer, the dark plate while it is not. rematchBtn starts hidden.
 */
const ordinary = page(
  'SettlementOrdinaryPage',
  ranking,
  bubbles,
  row(
    'button',
    BUTTONS,
    button('rematchBtn', { text: 'translate_399', caption: 'rematchTxt', tone: 'blue', w: 196, active: false }),
    button(
      'adBtn',
      { tone: 'yellow', glyph: 'video', string: '+500', w: 196 },
      picture('adCoin', { src: kitPicture('coin'), size: 44, x: 88, y: 40, motion: 'bob', turns: 'self' }),
      plate('adBtnOff', { pin: 'fill', color: COLORS.well, alpha: 0.55, active: false }),
    ),
    newOpponent,
  ),
);

/**
 * The list is pushed down by RATE_HEIGHT to make room for the rate strip, and the page passes the
 * same height to showRanking. Both buttons are laid out here; the page then picks one, depending
 * on whether the match goes on.
 */
const goldRush = page(
  'SettlementGoldRushPage',
  rateStrip('goldRushTitle', 'rateTxt'),
  rowList('ranking', HEAD + RATE_HEIGHT),
  row(
    'button',
    BUTTONS,
    newOpponent,
    button('spectateBtn', { text: 'translate_278', caption: 'spectateTxt', tone: 'blue', w: 320 }),
  ),
);

const room = page(
  'SettlementVIP2PrivatePage',
  ranking,
  bubbles,
  row(
    'btns',
    BUTTONS,
    button('roomBtn', { text: 'translate_578', tone: 'blue', w: 252 }),
    group(
      'okNode',
      { w: 340, h: FOOTER.h },
      timedButton(
        'okBtn',
        { text: 'btn_again', word: 'againTxt', count: 'timerOkTxt', w: 340 },
        price('Price', 'priceTxt'),
      ),
    ),
  ),
);

/**
 * The button holds two contents in one place, againPlay and againWaiting. The second starts
 * hidden, and lock swaps them.
 */
const crush = page(
  'SettlementCrushPage',
  ranking,
  bubbles,
  row(
    'button',
    BUTTONS,
    button(
      'againBtn',
      { tone: 'pink', w: 540 },
      group(
        'againPlay',
        { y: 4, turns: 'children' },
        label('againTxt', { size: 32, outline: 'pink', x: -76, w: 340 }),
        price('LayoutCurrency', 'againNumTxt', { currency: 'diamond', size: 32, outline: 'pink', x: 180 }),
        badge('crushDiscount', {
          caption: 'crushDiscountTxt',
          string: '50%',
          tone: 'red',
          x: 230,
          y: 46,
          active: false,
        }),
      ),
      label('againWaiting', { text: 'translate_548', size: 32, outline: 'pink', y: 4, w: 480, active: false }),
    ),
  ),
);

/**
 * A small square turned by 45 degrees, so that one corner sticks out as the tip of a speech
 * bubble. Its y lies just inside the plate's edge: 27 for a plate 56 high, 51 for one 104 high.
 */
const pointer = (color: string, y: number) =>
  picture('Tail', { src: kitPicture('plate-8'), size: 26, angle: 45, y, color });

/**
 * There are no bubbles here. nextRewardBg stays hidden until a next reward is known, and it is
 * tappable because the page toggles it at a tap.
 */
const newcomer = page(
  'SettlementNewerPage',
  ranking,
  row(
    'btns',
    { ...FOOTER, gap: 16 },
    iconButton('homeBtn', 'home', { tone: 'blue', w: 104, h: FOOTER.h }),
    button(
      'loginOperationBtn',
      { text: 'btn_login', caption: 'loginOperationTxt', tone: 'orange', w: 196 },
      plate(
        'loginQipao',
        { y: -106, w: 400, h: 56, color: TONES.orange.base, motion: 'bob' },
        pointer(TONES.orange.base, 27),
        label('Words', { text: 'settle_login_tip', size: 24, w: 372 }),
      ),
    ),
    paidButton('opponentBtn', {
      text: 'translate_328',
      caption: 'opponentTxt',
      amount: 'priceTxt',
      w: 284,
      motion: 'pulse',
    }),
  ),
  plate(
    'nextRewardBg',
    { w: 360, h: 104, x: 60, color: COLORS.paper, pin: { bottom: -100 }, active: false, with: tappable({}) },
    pointer(COLORS.paper, 51),
    label('Caption', { text: 'translate_309', size: 26, color: COLORS.ink, x: -52, w: 216, h: 80 }),
    group('rewardNode', { x: 118 }),
  ),
);

/**
 * Each class joins one layout to RankingPage, so a layout must contain the `ranking` list that
 * showRanking fills.
 */
export class RelatedSettlementOrdinaryPage extends bindingOf(ordinary, RankingPage) {}
export class RelatedSettlementGoldRushPage extends bindingOf(goldRush, RankingPage) {}
export class RelatedSettlementVIP2PrivatePage extends bindingOf(room, RankingPage) {}
export class RelatedSettlementCrushPage extends bindingOf(crush, RankingPage) {}
export class RelatedSettlementNewerPage extends bindingOf(newcomer, RankingPage) {}
