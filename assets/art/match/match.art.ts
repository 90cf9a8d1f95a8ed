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
  glow,
  glyphIcon,
  group,
  halo,
  path,
  rays,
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

const { violet, yellow, green } = TONES;

/** The sharp corner is the one under the menu button. */
function menu(mirrored: boolean) {
  const { w, h } = MENU_SIZE;
  const sheet = (y: number, style: Parameters<typeof path>[1]) =>
    path(`M12,${y}H${w - 42}q40,0 40,40V${y + h - 54}q0,40 -40,40H42q-40,0 -40,-40V${y + 10}q0,-10 10,-10z`, style);
  const face = { fill: vertical('#7D5AF0', '#5230C4'), stroke: violet.light, width: 3 };
  return soft(svg(w, h, group(mirrored ? { x: w, scaleX: -1 } : {}, sheet(12, violet.lip), sheet(2, face))), 1);
}

const prizeBubble = svg(
  120,
  100,
  path('M26,18L34,3L46,18H94q24,0 24,24V74q0,24 -24,24H26q-24,0 -24,-24V42q0,-24 24,-24z', {
    fill: fade(COLORS.night, 0.97),
    stroke: yellow.light,
    width: 3,
  }),
);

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

const FLAME_STATES: Record<string, Animation<'flame'>> = {
  state01: [0.35, { flame: { scale: [0, 1], ease: 'backOut' } }],
  state02: [0.5, { flame: { scale: [1, 1.6, 1], angle: [0, -10, 8, 0] } }],
  state03: [0.35, { flame: { scale: [1, 0.3], y: [0, 20], alpha: [1, 0] } }],
};

export default {
  [MatchPicture.menu]: menu(false),
  [MatchPicture.menuRight]: menu(true),
  [MatchPicture.prizeBubble]: sliced(prizeBubble, 54, 46, 30, 30),
  [MatchPicture.trophy]: emojiIcon('trophy', 56),
  [MatchPicture.microphone]: glyphIcon('mic-fill', 40),
  [MatchPicture.microphoneOff]: glyphIcon('mic-off-fill', 40),
  [MatchPicture.cards]: glyphIcon('sparkles-fill'),
  [MatchPicture.robot]: emojiIcon('robot', 120),
  [MatchPicture.searchGlass]: emojiIcon('magnifying-glass-tilted-left', 100),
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
