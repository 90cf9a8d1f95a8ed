/** The three panels behind the card's tabs. */
import { button, COLORS, grid, group, kitPicture, label, picture, plate, TONES } from '@/ui/kit';
import { infoIcon } from './infoArt';

const PANEL = { w: 584, h: 356, y: -134 };
const GAP = 12;
/**
 * (584 - 12) / 2 = 286, so two columns and the gap between them fill the panel's width exactly.
 */
const HALF = (PANEL.w - GAP) / 2;
/** What a value reads until its block has come. */
const UNKNOWN = '-';

/**
 * Shared by the slots built below and by fillGifts, which derives the field names from these
 * numbers. Kept literal, they let gift1Spr to gift8Txt be typed.
 */
export const GIFT_SLOTS = [1, 2, 3, 4, 5, 6, 7, 8] as const;

/**
 * The name is generic so that ids such as rankSeasonSpr and rankSeasonDanTxt stay known to the
 * type checker. The side places the plate: (1 * (286 + 12)) / 2 = 149, and with half a width of
 * 143 its inner edge lies at 6, which leaves the gap of 12 between the two.
 */
const dan = <Name extends string>(name: Name, heading: string, side: -1 | 1) =>
  plate(
    'Dan',
    {
      x: (side * (HALF + GAP)) / 2,
      y: 74,
      w: HALF,
      h: 208,
      color: side < 0 ? TONES.violet.lip : COLORS.ink,
      turns: 'self',
    },
    picture('Light', { src: kitPicture('rays'), size: 190, color: COLORS.mist, alpha: 0.5, motion: 'turn' }),
    picture(`${name}Spr`, { src: 'ui/gui/rankMatch/texture/rm-dan-default', y: 2, size: 128 }),
    label('Heading', { text: heading, y: 80, w: HALF - 32, size: 24, color: COLORS.gold }),
    label(`${name}DanTxt`, { string: UNKNOWN, y: -76, w: HALF - 32, size: 30, outline: 'night' }),
  );

const record = <Name extends string>(name: Name, caption: string) =>
  plate(
    'Record',
    { w: HALF, h: 62, radius: 16, turns: 'children' },
    label('Caption', { text: caption, x: -42, w: 170, h: 56, size: 22, align: 'left', color: COLORS.softInk }),
    label(name, { string: UNKNOWN, x: 88, w: 80, size: 28, align: 'right', color: COLORS.ink }),
  );

/**
 * The heights add up to the panel's 356: plates of 208, a gap of 12, then two rows of 62 with 12
 * between them. A change to one needs the y values of both parts moved.
 */
export const rankPanel = group(
  'infoRank',
  PANEL,
  dan('rankSeason', 'translate_365', -1),
  dan('rankHis', 'translate_366', 1),
  grid(
    'Records',
    { y: -110, columns: 2, gap: GAP, turns: 'self' },
    record('gamesTxt', 'translate_367'),
    record('winRateTxt', 'translate_368'),
    record('bestStreakTxt', 'translate_369'),
    record('last10wrTxt', 'translate_370'),
  ),
);

/**
 * Three of these and two gaps take 582 of the 584 in width; two rows and a gap take 172 + 12 + 172
 * = 356, the full height.
 */
const statistic = <Name extends string>(name: Name, caption: string, icon: string) =>
  plate(
    'Statistic',
    { w: 186, h: 172 },
    picture('Icon', { src: infoIcon(icon), y: 44 }),
    label(name, { string: UNKNOWN, y: -12, w: 166, size: 34, color: COLORS.ink }),
    label('Caption', { text: caption, y: -55, w: 170, h: 52, size: 22, lineHeight: 24, color: COLORS.softInk }),
  );

export const statsPanel = grid(
  'infoStats',
  { ...PANEL, columns: 3, gap: GAP, active: false, turns: 'self' },
  statistic('statsCurrentGoldTxt', 'translate_372', 'gold'),
  statistic('statsTotalGamesTxt', 'translate_373', 'games'),
  statistic('statsWinRateTxt', 'translate_374', 'rate'),
  statistic('statsTotalEarnTxt', 'translate_375', 'earning'),
  statistic('statsWinGamesTxt', 'translate_376', 'wins'),
  statistic('statsKillCountTxt', 'translate_377', 'kills'),
);

const giftSlot = (slot: (typeof GIFT_SLOTS)[number]) =>
  plate(
    'Slot',
    { w: 137, h: 172 },
    picture('Niche', { src: kitPicture('disc'), y: 24, size: 108, color: COLORS.mist, alpha: 0.5 }),
    picture(`gift${slot}Spr`, { y: 24, size: 96 }),
    label(`gift${slot}Txt`, { string: UNKNOWN, y: -56, w: 117, size: 30, color: COLORS.ink }),
  );

/**
 * The record button lies above the panel, at y 234 against a top edge of 178, yet it is a child
 * and so disappears with the gift tab. It also starts hidden by itself until showButtons finds the
 * own card of an anchor.
 */
export const giftPanel = group(
  'infoGift',
  { ...PANEL, active: false },
  grid('Slots', { columns: 4, gap: GAP, turns: 'self' }, ...GIFT_SLOTS.map(giftSlot)),
  button('giftRecordBtn', {
    tone: 'blue',
    text: 'translate_555',
    x: 252,
    y: 234,
    w: 88,
    h: 56,
    active: false,
    turns: 'self',
  }),
);
