/** What the screens of private and VIP rooms share: their panels and emblems, the seats' marks and the choices. */
import { commonPicture, ROOM_LOOKS, roomPicture } from '@/rooms/roomArt';
import { CAMP_LOOKS } from '../board/camps';
import { BLUE, GREEN, posedPawn, RED, standingPawn, thrownDie, WHITE_DIE, YELLOW } from '../board/figures';
import {
  type ArtTable,
  COLORS,
  centred,
  circle,
  crown,
  each,
  emoji,
  fade,
  gloss,
  glyph,
  glyphIcon,
  halo,
  METALS,
  mirrored,
  type Picture,
  path,
  rect,
  type Shades,
  shadow,
  sliced,
  sparkle,
  svg,
  TONES,
  tiltedEmoji,
  vertical,
} from '../lib';

const { green, pink, red, yellow } = TONES;
/**
 * Shades of the private room's panel; the VIP room's follow.
 */
const TEAL: Shades = { light: '#1FA59A', base: '#0E6470', lip: '#073B48' };
const PLUM: Shades = { light: '#8B3FC7', base: '#4A1A8A', lip: '#2A0D57' };

/**
 * The 6-unit stroke straddles its outline, so the face is inset by 3 to end flush with the lip's
 * sides. The lip reaches 10 units lower and shows as thickness. The slice margin of 56 clears the
 * corner radius of 46, so stretching leaves the corners alone.
 */
const panel = ({ light, base, lip }: Shades, rim: Shades) =>
  sliced(
    svg(
      140,
      160,
      rect(0, 10, 140, 150, 46, lip),
      rect(3, 3, 134, 144, 43, { fill: vertical(light, base), stroke: vertical(rim.light, rim.base), width: 6 }),
      rect(12, 12, 116, 126, 35, { stroke: fade('#fff', 0.14), width: 2 }),
    ),
    56,
  );

/**
 * The notched tail is drawn on the left and mirrored about 240, the middle of the width. The face
 * covers the tails' inner ends, and the lip sits 8 units lower to show beneath it.
 */
const ribbon = ({ light, base, lip }: Shades) =>
  svg(
    480,
    104,
    mirrored(240, path('M76,28H4l24,34l-24,34H76z', { fill: vertical(base, lip), stroke: lip, width: 3 })),
    rect(50, 12, 380, 80, 26, lip),
    rect(50, 4, 380, 80, 26, { fill: vertical(light, base), stroke: yellow.light, width: 3 }),
    gloss(62, 10, 356, 32, 16),
  );

/**
 * Positions are relative to an emblem's centre, so both emblems can use the same sparkles.
 */
const twinkles = [sparkle(-78, -52, 12), sparkle(82, -30, 9), sparkle(58, -72, 6)];

/**
 * Later shapes cover earlier ones: the glow lies behind the house, and the two pawns stand in
 * front of it.
 */
const privateEmblem = centred(
  200,
  halo(0, 0, 98, green.light),
  shadow(3, emoji('house', 0, -8, 132)),
  [standingPawn(RED, -58, 72, 1.5), standingPawn(YELLOW, 58, 72, 1.5)],
  twinkles,
);

/**
 * Same arrangement as the private emblem, with its pawns in the two other camp colours.
 */
const vipEmblem = centred(
  200,
  halo(0, 0, 98, pink.light),
  shadow(3, emoji('studio-microphone', 0, 20, 124), crown(-36, 72, METALS.gold, red)),
  [standingPawn(BLUE, -60, 74, 1.5), standingPawn(GREEN, 60, 74, 1.5)],
  twinkles,
);

/** A seat in its camp's colour. A portrait covers its middle. */
const seat = ({ light, base, lip }: Shades) =>
  centred(
    176,
    shadow(3, circle(0, 4, 78, lip), circle(0, -1, 78, vertical(light, base))),
    circle(0, -1, 64, fade(COLORS.well, 0.62)),
    circle(0, -1, 56, { stroke: fade('#fff', 0.55), width: 3, dash: '7 9' }),
  );

/**
 * Centres the row on x 48 whatever the number of camps, by measuring each index from the middle
 * one. Four camps at a spread of 19 stand at 19.5, 38.5, 57.5 and 76.5; two at 34 stand at 31 and
 * 65. Later pawns overlap earlier ones.
 */
const party = (camps: number[], spread: number) =>
  svg(
    96,
    64,
    camps.map((camp, index) => posedPawn(camp, 48 + (index - (camps.length - 1) / 2) * spread, 56, 0.95)),
  );

/**
 * Keys are short names that the table below turns into full ones. Seats are numbered from 0 by
 * their position in `CAMP_LOOKS`, so reordering that list changes which colour a seat number gets.
 */
const pictures: Record<string, Picture> = {
  ...each(CAMP_LOOKS, (look, sitNo) => [`seat-${sitNo}`, seat(look)]),
  ready: centred(
    60,
    shadow(2, circle(0, 0, 24, { fill: vertical(green.light, green.base), stroke: '#fff', width: 4 })),
    glyph('check-fill', 0, 0, 34),
  ),
  owner: centred(64, shadow(2, crown(20, 50, METALS.gold, red))),
  more: glyphIcon('more-1-fill', 40),
  search: glyphIcon('search-2-fill'),
  shuffle: glyphIcon('shuffle-2-fill'),
  'people-2': party([RED, YELLOW], 34),
  'people-4': party([RED, GREEN, YELLOW, BLUE], 19),
  'mode-classic': centred(132, standingPawn(RED, -26, 50, 1.9), thrownDie(WHITE_DIE, 24, 14, 0.62, 12)),
  'mode-blitz': centred(
    132,
    shadow(3, tiltedEmoji('high-voltage', -20, -2, 108, -6)),
    thrownDie(WHITE_DIE, 30, 22, 0.52, -14),
  ),
};

/**
 * `private` is a reserved word in modules and can't name a variable, hence `privacy`.
 */
const { vip, private: privacy } = ROOM_LOOKS;

/**
 * Panels, ribbons and emblems take their names from `ROOM_LOOKS` rather than from text written
 * here, so a name changed there carries over to this table. The `satisfies` check tests the
 * entries without widening the table's type.
 */
export default {
  ...each(Object.entries(pictures), ([name, art]) => [roomPicture(name), art]),
  [commonPicture(vip.panel)]: panel(PLUM, METALS.gold),
  [commonPicture(vip.titleBg)]: ribbon(pink),
  [commonPicture(vip.icon)]: vipEmblem,
  [commonPicture(privacy.panel)]: panel(TEAL, METALS.platinum),
  [commonPicture(privacy.titleBg)]: ribbon(green),
  [commonPicture(privacy.icon)]: privateEmblem,
} satisfies ArtTable;
