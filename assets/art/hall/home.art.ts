/** Everything that the hall shows as it opens. */

import { BLUE, GOLD_DIE, GREEN, plainDie, posedPawn, RED, RED_DIE, WHITE_DIE, YELLOW } from '../board/figures';
import { CHESTS, closedChest } from '../catalog/chests';
import { TAPPING_HAND } from '../catalog/signs';
import {
  COLORS,
  centred,
  circle,
  each,
  ellipse,
  emoji,
  emojiIcon,
  fade,
  glint,
  glyphIcon,
  group,
  hop,
  type Markup,
  type Motion,
  outline,
  path,
  radial,
  rect,
  shadow,
  skeleton,
  sliced,
  soft,
  svg,
  TONES,
  text,
  twinkle,
  under,
  vertical,
} from '../lib';
import { tiltedBoard, yardOf } from './tiltedBoard';

/**
 * Both the hero and the quick play button use this picture at their own scales, so a change here
 * shows in both.
 */
const whiteDie = centred(132, shadow(3, plainDie(WHITE_DIE)));
/**
 * The radial paint ends in the same colour at zero opacity, which leaves no hard edge even when
 * the hero's ground stretches it to 576 by 272.
 */
const shade = soft(svg(90, 34, ellipse(45, 17, 44, 15, radial(fade(COLORS.well, 0.6), fade(COLORS.well, 0)))));
/**
 * The shadow deepens with the picture: 2 units at size 80, 2.9 at 116.
 */
const drawn = (size: number, ...shapes: Markup[]) => centred(size, shadow(size / 40, shapes));

/** The camps from the back of the board to its front. */
const CAMPS = [0, 1, 3, 2];
/**
 * One height for all four pawns; hop takes it after the resting y.
 */
const HOP_HEIGHT = 34;

/**
 * Shades and pawns take their places from yardOf, so they follow the board's tilt. A pawn's foot
 * point is 12 units above the bottom of its 124-unit picture, which the anchor of 0.1 matches. The
 * resting y (yard minus 18) is written in both the part and its hop and must stay equal. The die
 * rocks, then turns from -8 to 352, one full turn, so the loop restarts without a jump. Glints
 * rest at scale 0 and stay hidden until they twinkle.
 */
const hero = skeleton<string>({
  parts: {
    ground: { picture: shade, y: -34, scaleX: 6.4, scaleY: 8 },
    board: soft(svg(480, 220, group({ x: 240, y: 102 }, tiltedBoard())), 1.25),
    ...each(CAMPS, (camp) => [`shade${camp}`, { picture: shade, ...yardOf(camp), y: yardOf(camp).y - 14 }]),
    ...each(CAMPS, (camp) => [
      `pawn${camp}`,
      {
        picture: svg(96, 124, posedPawn(camp, 48, 112, 2.05)),
        anchor: [0.5, 0.1],
        x: yardOf(camp).x,
        y: yardOf(camp).y - 18,
      },
    ]),
    die: { picture: whiteDie, x: 52, y: 112, scale: 0.72 },
    first: { picture: glint(), x: 112, y: 140, scale: 0 },
    second: { picture: glint(), x: -190, y: 70, scale: 0 },
    third: { picture: glint(), x: 200, y: -30, scale: 0 },
  },
  animations: {
    idle: [
      4.8,
      {
        ...each(CAMPS, (camp) => [`pawn${camp}`, hop(yardOf(camp).y - 18, HOP_HEIGHT, 1 - camp / 4)]),
        die: { y: [112, 122, 112, 122, 112], angle: { 0: -8, 0.35: 8, 0.7: -8, 0.9: [352, 'backOut'], 1: 352 } },
        first: twinkle(0.2),
        second: twinkle(0.55),
        third: twinkle(0.85),
      },
    ],
  },
});

/**
 * The two dice bob against each other: at mid loop the large one is up at 8 while the small one is
 * down at -22. Each list of values ends where it began, which keeps the loop seamless.
 */
const quickPlay = skeleton({
  parts: {
    bolt: { picture: emojiIcon('high-voltage', 104), x: -100, y: 26, angle: 12 },
    small: { picture: centred(110, shadow(3, group({ scale: 0.8 }, plainDie(RED_DIE, 38, 24)))), x: 70, y: -18 },
    large: { picture: whiteDie, x: -22, scale: 1.16 },
    glint: { picture: glint(), x: 74, y: 52, scale: 0 },
  },
  animations: {
    idle: [
      2.6,
      {
        bolt: { scale: [1, 1.12, 1, 1.12, 1] },
        large: { y: [0, 8, 0], angle: [8, -2, 8] },
        small: { y: [-14, -22, -14], angle: [-14, -4, -14] },
        glint: twinkle(),
      },
    ],
  },
});

/**
 * Size 116 round a 100-unit emoji leaves 8 units on each side for the 3-unit outline, which would
 * otherwise be cut off.
 */
const flame = soft(centred(116, outline('#FFF3B0', 3, emoji('fire', 0, 0, 100))), 1);
/**
 * Shared by the near and the far coin; the far one is only scaled down.
 */
const coin = emojiIcon('coin', 56);
/**
 * The flames stretch from an anchor near their bottom, so the foot stays put while the tip leaps.
 * The shift keeps two flames with one motion out of step: 0 for the left, 0.4 for the right.
 */
const flicker = (shift: number): Motion => ({ scaleY: [1, 1.16, 0.96, 1.1, 1], angle: [0, 4, -3, 2, 0], shift });

/**
 * The coins move in opposite directions, near up to -42 while far sinks to -54. The bag swells by
 * 3 percent from its low anchor, so it seems to stay on the ground.
 */
const goldRush = skeleton({
  parts: {
    left: { picture: flame, x: -62, y: -50, anchor: [0.5, 0.05] },
    right: { picture: flame, x: 64, y: -44, anchor: [0.5, 0.05] },
    bag: { picture: emojiIcon('money-bag', 156), y: -70, anchor: [0.5, 0.05] },
    near: { picture: coin, x: -78, y: -48, angle: 14 },
    far: { picture: coin, x: 80, y: -52, angle: -18, scale: 0.8 },
    glint: { picture: glint(), x: -34, y: 26, scale: 0 },
  },
  animations: {
    idle: [
      1.8,
      {
        left: flicker(0),
        right: flicker(0.4),
        bag: { scaleY: [1, 1.03, 1] },
        near: { y: [-48, -42, -48] },
        far: { y: [-48, -54, -48] },
        glint: twinkle(0.3),
      },
    ],
  },
});

/**
 * Size of the entry and menu icons. The drawn entries below place their shapes in fixed units, so
 * a new size needs their offsets and scales adjusted by hand.
 */
const ENTRY = 80;
/**
 * Keys become entry- names and values are emoji names. Avoid chest, dice and invite as keys: the
 * drawn entries further down would replace them.
 */
const ENTRIES = {
  vip: 'crown',
  rank: 'trophy',
  ad: 'clapper-board',
  sign: 'spiral-calendar',
  task: 'clipboard',
  online: 'wrapped-gift',
  lucky: 'slot-machine',
  packs: 'rocket',
};
/**
 * Keys become menu- names; bar is taken by the menu's background.
 */
const MENU = {
  friend: 'speech-balloon',
  cap: 'party-popper',
  home: 'house',
  collect: 'artist-palette',
  shop: 'shopping-bags',
};
const CARD = 116;
/**
 * Keys become card- names; race and offline are drawn separately.
 */
const CARDS = { crush: 'sparkling-heart', chat: 'studio-microphone', private: 'key', robot: 'robot' };

/**
 * The bubble's slices keep 68 units on the left and 30 on the right of 110, so only 12 stretch.
 * Its tail spans x 36 to 64, inside the fixed left part, and keeps its form at any width. A chest
 * index past the end of the catalogue skips closedChest.
 */
export default under('ui/gui/hall', {
  'spine/hero': hero,
  'spine/quick-play': quickPlay,
  'spine/gold-rush': goldRush,
  'spine/tap-hint': TAPPING_HAND,
  ...under('texture', {
    ...each(Object.entries(ENTRIES), ([name, source]) => [`entry-${name}`, emojiIcon(source, ENTRY)]),
    ...each(Object.entries(MENU), ([name, source]) => [`menu-${name}`, emojiIcon(source, ENTRY)]),
    ...each(Object.entries(CARDS), ([name, source]) => [`card-${name}`, emojiIcon(source, CARD)]),
    'entry-chest': drawn(ENTRY, CHESTS[3] && closedChest(CHESTS[3], 0.38)),
    'entry-dice': drawn(ENTRY, group({ scale: 0.6 }, plainDie(GOLD_DIE))),
    'entry-invite': drawn(
      ENTRY,
      emoji('coin', 8, 6, 52),
      emoji('coin', -12, -6, 50),
      circle(22, -20, 13, { fill: TONES.green.base, stroke: '#fff', width: 2.5 }),
      text('+', 22, -22, 26),
    ),
    'card-race': drawn(CARD, emoji('trophy', 0, -4, 96), posedPawn(RED, -38, 50, 0.95), posedPawn(BLUE, 38, 50, 0.95)),
    'card-offline': drawn(
      CARD,
      group({ angle: -8 }, emoji('mobile-phone', 0, -4, 100)),
      posedPawn(GREEN, -33, 48, 1.15),
      posedPawn(YELLOW, 33, 48, 1.15),
    ),
    socket: centred(
      84,
      circle(0, 0, 40, { fill: vertical(fade('#fff', 0.2), fade('#fff', 0.05)), stroke: fade('#fff', 0.2), width: 2 }),
    ),
    'menu-bar': sliced(
      svg(16, 124, rect(0, 0, 16, 124, 0, vertical('#24126B', '#120833')), rect(0, 0, 16, 3, 0, '#6A48DC')),
      6,
      0,
    ),
    bubble: sliced(
      svg(110, 76, shadow(2, rect(4, 3, 102, 54, 24, '#fff'), path('M36,55h28L46,71q-4,3 -5,-2z', '#fff'))),
      68,
      28,
      30,
      46,
    ),
    megaphone: emojiIcon('megaphone', 40),
    man: glyphIcon('male-line', 28, TONES.blue.light),
    woman: glyphIcon('female-line', 28, TONES.pink.light),
  }),
});
