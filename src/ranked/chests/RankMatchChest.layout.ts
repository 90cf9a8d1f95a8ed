/*
 * Describes the full-screen chest view as a tree of named nodes, from which the binding at the end
 * is derived. The Panel holds the chest, its conditions, the action buttons, the prize preview and
 * the strip with its arrows. The speed-up dialog comes after the Panel, so it is drawn over it.
 * Much of the tree starts inactive, and the code that uses the binding has to switch on what fits
 * the chest's state. Renaming a node therefore also breaks whoever looks it up by name.
 */
import { hallPicture } from '@/ui/hall/hallArt';
import {
  button,
  COLORS,
  column,
  dialogPanel,
  dimmer,
  fullScreen,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  MARGIN,
  picture,
  plate,
  rays,
  row,
  scrollArea,
  skeleton,
  TONES,
  type Tone,
  tapArea,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZones } from '@/ui/widgets/balances.layout';
import { CHEST_SKELETON, chestPicture, rankedPicture } from '../look/rankedArt';
import { scenery } from '../look/shared';

const WAY = { w: 520, h: 104, turns: 'children' } as const;
/**
 * Spans -234 to -166 across a button, which leaves 12 units before the default words begin at
 * -154.
 */
const ICON = { x: -200, y: 4, size: 68 };
/**
 * Both chest skeletons share this spot and start hidden, so one can take the other's place without
 * a jump.
 */
const CHEST = { src: CHEST_SKELETON, y: 318, scale: 1.3, active: false };
/**
 * The three action buttons are given no position of their own and so lie on top of each other. At
 * most one should be active at a time.
 */
const ACTION = { w: 340, h: 92, active: false };
/**
 * The height of a prize picture and of its amount alike. Changing it for one column alone would
 * make the rows drift apart.
 */
const PREVIEW_LINE = 42;
/**
 * Hung from the top edge, five lines take 5 * 42 + 4 * 2 = 218 units and run from 88 down to -130.
 * The well ends at -144, so a sixth line would not fit.
 */
const PREVIEW_COLUMN = { y: 88, anchor_y: 1, gap: 2 };
/**
 * Shared by the strip and its arrows. The strip reaches 274 to either side and the arrows begin at
 * 316 - 30 = 286, so they do not overlap.
 */
const STRIP_Y = -414;

/**
 * Spread first where a caller needs other bounds: the diamond button then sets x 86 and w 300, so
 * its words start at -64, clear of the price that ends at -76.
 */
const words = (outline: 'blue' | 'green' | 'yellow') => ({ x: 26, y: 4, w: 360, size: 36, outline });

/** The three ways to shorten a chest's wait. */
const speedUp = group(
  'speedUp',
  { pin: 'fill', active: false },
  dimmer(),
  tapArea('speedUpBgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  dialogPanel(
    'speedUpBg',
    { h: 780, title: 'translate_150', close: 'speedCloseBtn' },
    rays('Rays', { y: 170, size: 330, color: TONES.yellow.base, alpha: 0.6 }),
    picture('Hourglass', { src: rankedPicture('hourglass'), y: 176, motion: 'sway' }),
    column(
      'ways',
      { y: -160, gap: 18 },
      button(
        'speedAdBtn',
        { ...WAY, tone: 'blue' },
        glyph('Video', 'video', ICON),
        label('speedAdTxt', { ...words('blue'), text: 'ranked_ad_saves' }),
      ),
      button(
        'forceNowBtn',
        WAY,
        picture('Diamond', { src: kitPicture('diamond'), ...ICON }),
        label('forceDiaTxt', { x: -120, y: 4, w: 88, size: 36, outline: 'green', color: COLORS.cream }),
        label('Words', { ...words('green'), x: 86, w: 300, text: 'translate_148' }),
      ),
      button(
        'goto2Btn',
        { ...WAY, tone: 'yellow' },
        picture('select', { src: kitPicture('halo'), ...ICON, size: 150, motion: 'pulse' }),
        picture('Crown', { src: hallPicture('entry-vip'), ...ICON, y: 16 }),
        label('Vip', { text: 'translate_92', x: ICON.x, y: -22, w: 84, size: 24, outline: 'night' }),
        label('Words', { ...words('yellow'), text: 'translate_216' }),
      ),
    ),
  ),
);

/** A button, and the cover that dims it while its request is under way. */
function action<Name extends string>(name: Name, tone: Tone, text: string) {
  // As large as the button and its child, so it hides along with it. It starts inactive and needs
  // switching on separately.
  const cover = plate(`${name}Off`, { ...ACTION, color: COLORS.well, alpha: 0.5 });
  return button(`${name}Btn`, { ...ACTION, tone, text }, cover);
}

/**
 * The name label hangs on the picture, so the column sees one item per prize and lays out by the
 * picture's size alone.
 */
function prize<Name extends string>(name: Name, src: string, text: string) {
  return picture(
    name,
    { src, size: PREVIEW_LINE },
    label('Name', { text, x: 200, w: 330, size: 24, align: 'left', color: COLORS.mist, turns: 'self' }),
  );
}

/**
 * Name is generic to keep the literal, so that the binding can know the label by its exact name.
 */
const amount = <Name extends string>(name: Name) =>
  label(name, { w: 200, h: PREVIEW_LINE, size: 28, align: 'left', color: COLORS.gold });

/**
 * Pictures and amounts are paired by position alone. A prize added, moved or hidden in one column
 * needs the same in the other, or the amounts stand beside the wrong names.
 */
const preview = well(
  'layoutRewardNode',
  { y: -156, w: 672, h: 288, radius: 32, alpha: 0.6 },
  label('tipTxt', { text: 'translate_39', y: 114, w: 600, size: 28 }),
  column(
    'layoutRewardIcon',
    { ...PREVIEW_COLUMN, x: -276, turns: 'self' },
    prize('gold0R', kitPicture('coin'), 'word_gold'),
    prize('skin1R', chestPicture('rm-skin-1'), 'ranked_prize_fragments_1'),
    prize('skin2R', chestPicture('rm-skin-2'), 'ranked_prize_fragments_2'),
    prize('skin3R', chestPicture('rm-skin-3'), 'ranked_prize_fragments_3'),
    prize('expR', 'ui/gui/common/texture/props/icon-prop-exp', 'ranked_prize_experience'),
  ),
  column(
    'layoutRewardLb',
    { ...PREVIEW_COLUMN, x: 214, turns: 'both' },
    amount('gold0Txt'),
    amount('skin1Txt'),
    amount('skin2Txt'),
    amount('skin3Txt'),
    amount('expTxt'),
  ),
);

/** What an unlocking chest still waits for. */
const conditions = row(
  'GuideUnlockTimeNode',
  { y: 140, h: 48 },
  well(
    'unlockTimeTxtNode',
    { w: 212, h: 48, alpha: 0.9, active: false },
    glyph('Clock', 'clock', { x: -78, size: 32, color: COLORS.gold }),
    label('unlockTimeTxt', { string: '00:00:00', x: 18, w: 152, size: 30 }),
  ),
  well(
    'unlockGames',
    { w: 140, h: 48, alpha: 0.9, active: false },
    picture('Die', { src: rankedPicture('games'), x: -42, size: 40 }),
    label('unlockGamesTxt', { x: 20, w: 80, size: 30 }),
  ),
);

/** The chest guide finds its targets by their paths under "Panel". */
export const layout = fullScreen(
  'RankMatchChest',
  scenery('Scenery', 'vault'),
  group(
    'Panel',
    { pin: 'fill' },
    group('Flags', { y: 502 }, picture('flag1Spr', { w: 340, h: 108 })),
    label('Title', { text: 'title_chest', y: 505, w: 190, size: 40, outline: 'night' }),
    picture('Pedestal', { src: rankedPicture('pedestal'), y: 186 }),
    label('noChestTxt', { text: 'ranked_no_chest', y: 316, w: 420, h: 96, size: 30, outline: 'night', active: false }),
    group('Chests', {}, skeleton('chest1Spine', CHEST), skeleton('chest2Spine', CHEST)),
    conditions,
    group(
      'chestBtns',
      { y: 54 },
      action('unlock', 'blue', 'translate_18'),
      action('force', 'orange', 'translate_149'),
      action('open', 'green', 'translate_19'),
    ),
    preview,
    scrollArea('scrollView', {
      y: STRIP_Y,
      w: 548,
      h: 196,
      horizontal: true,
      gap: 14,
      padding: 8,
      content: 'content',
      turns: 'children',
    }),
    iconButton('leftBtn', 'back', { x: -316, y: STRIP_Y, w: 60, h: 88 }),
    iconButton('rightBtn', 'forward', { x: 316, y: STRIP_Y, w: 60, h: 88 }),
    well(
      'moreBar',
      { w: 672, h: 88, radius: 32, pin: { bottom: MARGIN }, turns: 'children' },
      label('Words', { text: 'translate_344', x: -88, w: 440, size: 28, align: 'left' }),
      button('moreBtn', { text: 'translate_345', tone: 'yellow', x: 240, w: 164, h: 66 }),
    ),
    column(
      'Top',
      { w: 720, anchor_y: 1, gap: 0, pin: { top: 0 } },
      group('fringeMc'),
      group(
        'menuTop',
        { w: 720, h: 100, turns: 'children' },
        group('balances', { x: -110 }, ...balanceZones()),
        iconButton('backBtn', 'close', { x: 303 }),
      ),
    ),
  ),
  speedUp,
);

export class RelatedRankMatchChest extends bindingOf(layout) {}
