/** What the online match shows round its board. */
import { MatchPicture, MENU_SIZE, RATE_FLAME } from '@/game/match/matchArt';
import {
  type Animation,
  type ArtTable,
  around,
  COLORS,
  centred,
  circle,
  each,
  emoji,
  emojiIcon,
  fade,
  gloss,
  glow,
  glyphIcon,
  halo,
  path,
  rays,
  rect,
  shadow,
  skeleton,
  sliced,
  soft,
  sparkle,
  star,
  svg,
  TONES,
  vertical,
} from '../lib';

/**
 * Gathers the match screen's pictures into one table: the menu panel, a stretchable bubble, icons,
 * glows and the animated flame. Larger drawings are built as constants first, and the table then
 * assigns them to their names. The flame's motions are kept apart from its drawing so that they
 * can be entered twice, under plain and mirrored names.
 */
const { violet, yellow, green } = TONES;

const { w, h } = MENU_SIZE;
/**
 * Two equal shapes, the dark one 10 lower, so that a strip of it shows beneath as the panel's
 * thickness.
 */
const menu = soft(
  svg(
    w,
    h,
    rect(2, 12, w - 4, h - 14, 44, violet.lip),
    rect(2, 2, w - 4, h - 14, 44, vertical(violet.light, violet.base)),
    gloss(10, 8, w - 20, 80, 38, 0.4),
  ),
  1,
);

/**
 * The little tail stands on the top edge between x = 26 and 46. The slicing further down keeps the
 * left 54 units unstretched, so the tail holds its shape however wide the bubble gets; its round
 * corners also lie within the kept borders.
 */
const prizeBubble = svg(
  120,
  100,
  path('M26,18L34,3L46,18H94q24,0 24,24V74q0,24 -24,24H26q-24,0 -24,-24V42q0,-24 24,-24z', {
    fill: fade(COLORS.night, 0.97),
    stroke: yellow.light,
    width: 3,
  }),
);

/**
 * The outline runs from -36 to 33 in a square reaching 42 each way, which leaves room for the
 * glow.
 */
const FLAME = centred(
  84,
  glow(
    '#FFB02E',
    3,
    path(
      'M2,-36C6,-22 16,-22 17,-12C21,-15 22,-19 22,-22C36,-4 30,33 0,33C-28,33 -35,2 -20,-16C-19,-11 -16,-9 -14,-8C-15,-20 -6,-28 2,-36z',
      {
        fill: vertical('#FFD23E', '#FF7A1F', '#E5343F'),
        stroke: '#fff',
        width: 2.5,
      },
    ),
  ),
);

/**
 * The states join without a jump: state01 ends at scale 1, where state02 begins and also returns
 * to, with its angle back at 0, and state03 shrinks from there. They move a part called flame, so
 * the skeleton's part must keep that name.
 */
const FLAME_STATES: Record<string, Animation<'flame'>> = {
  state01: [0.35, { flame: { scale: [0, 1], ease: 'backOut' } }],
  state02: [0.5, { flame: { scale: [1, 1.6, 1], angle: [0, -10, 8, 0] } }],
  state03: [0.35, { flame: { scale: [1, 0.3], y: [0, 20], alpha: [1, 0] } }],
};

/**
 * In the lucky glow, clovers and sparkles share one ring: a clover is 68 from the centre, and a
 * sparkle at 48, -48 is about 67.9 away, halfway between two clovers.
 */
export default {
  [MatchPicture.menu]: menu,
  [MatchPicture.menuRight]: menu,
  [MatchPicture.prizeBubble]: sliced(prizeBubble, 54, 46, 30, 30),
  [MatchPicture.trophy]: emojiIcon('trophy', 56),
  [MatchPicture.microphone]: glyphIcon('mic-fill', 40),
  [MatchPicture.microphoneOff]: glyphIcon('mic-off-fill', 40),
  [MatchPicture.cards]: glyphIcon('sparkles-fill'),
  [MatchPicture.robot]: emojiIcon('robot', 120),
  [MatchPicture.searchGlass]: emojiIcon('magnifying-glass-tilted-left', 112),
  [MatchPicture.placeBadge]: centred(
    64,
    shadow(2, star(0, 0, 27, { fill: vertical(yellow.light, yellow.base), stroke: '#fff', width: 2 }, 12, 0.84)),
  ),
  [MatchPicture.turnGlow]: soft(
    centred(240, halo(0, 0, 120, '#ffffff'), rays(0, 0, 120, '#ffffff'), glow('#fff', 8, circle(0, 0, 62, '#fff'))),
  ),
  [MatchPicture.luckyGlow]: centred(
    170,
    halo(0, 0, 85, green.light),
    around(0, 0, 4, emoji('four-leaf-clover', 0, -68, 28), sparkle(48, -48, 9)),
  ),
  [RATE_FLAME]: skeleton({
    parts: { flame: FLAME },
    // The badge itself is mirrored at the seats on the right, so the twins move alike.
    animations: {
      ...FLAME_STATES,
      ...each(Object.entries(FLAME_STATES), ([name, state]) => [`Mirror-${name}`, state]),
    },
  }),
} satisfies ArtTable;
