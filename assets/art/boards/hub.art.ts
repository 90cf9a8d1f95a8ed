/** The leaderboards' hub: its header, and a card for each board. */
import {
  ABOVE_HEADER,
  type BoardId,
  boardPicture,
  CARD,
  CARD_PICTURES,
  CARD_SEATS,
  HUB_HEADER,
} from '@/ranked/boards/boardArt';
import {
  clip,
  crown,
  darken,
  each,
  fade,
  gloss,
  group,
  halo,
  METALS,
  mirrored,
  rays,
  rect,
  shadow,
  soft,
  sparkle,
  svg,
  TONES,
  tiltedEmoji,
  vertical,
  wings,
} from '../lib';
import { stars } from '../ranked/stonework';
import { seatRing, THEMES } from './themes';

/**
 * Draws the hub's header and one card per theme. A card layers a raised face over a darker lip,
 * then the rays, the hero and the rings of its seats, so a board added to `THEMES` gets its card
 * from the same code.
 */
const LIP = 10;
const HERO = { x: 110, y: 152 };

/**
 * The face is LIP shorter than the card, which leaves 10 units of the darker shape visible below.
 * Rays and halo share the hero's centre and are clipped to the face. Seats count upwards from the
 * card's centre, hence the minus before y.
 */
function card(board: BoardId) {
  const { w, h } = CARD;
  const { tone, hero } = THEMES[board];
  const face = (fill: string) => rect(0, 0, w, h - LIP, 32, fill);
  return svg(
    w,
    h,
    rect(0, LIP, w, h - LIP, 32, tone.lip),
    face(vertical(tone.light, [0.55, tone.base], darken(tone.base, 0.12))),
    clip(face('#fff'), rays(HERO.x, HERO.y, 420, fade('#fff', 0.3), 14), halo(HERO.x, HERO.y, 130, '#FFF6C8')),
    gloss(10, 6, w - 20, 60, 26, 0.28),
    group(HERO, shadow(4, hero)),
    [sparkle(26, 96, 10), sparkle(196, 88, 8), sparkle(520, 48, 11), sparkle(560, 72, 6)],
    CARD_SEATS.map(({ x, y }, index) => seatRing(index, w / 2 + x, h / 2 - y, 50)),
  );
}

/**
 * The header's size; `card` shadows these names with its own.
 */
const { w, h } = HUB_HEADER;
const header = svg(
  w,
  h + ABOVE_HEADER,
  rect(0, 0, w, h + ABOVE_HEADER, 0, vertical('#1E1055', '#5A35C8')),
  group(
    { y: ABOVE_HEADER },
    rays(w / 2, 110, 420, fade('#FFE066', 0.35), 18),
    stars(30, w, h),
    group({ x: w / 2 }, shadow(3, wings(176, 108, 96, 4, METALS.gold), crown(68, 76, METALS.gold, TONES.red))),
    mirrored(w / 2, shadow(2, tiltedEmoji('star', 40, 140, 34, -14))),
  ),
);

export default {
  [boardPicture('hall-of-fame')]: soft(header, 1.2),
  ...each(Object.keys(THEMES) as BoardId[], (board) => [boardPicture(CARD_PICTURES[board]), soft(card(board), 1.2)]),
};
