/** What shows over the table in every match: speech bubbles, the gift button and the overlay's two flashes. */

import { ChatPicture } from '@/game/match/chat/chatArt';
import { OverlayPicture } from '@/game/match/overlay/overlayArt';
import { BLUE, GREEN, posedPawn, RED, YELLOW } from '../board/figures';
import { sticker } from '../catalog/gifts';
import {
  type ArtTable,
  COLORS,
  centred,
  circle,
  emoji,
  gloss,
  glyph,
  group,
  mirrored,
  path,
  radial,
  rect,
  shadow,
  sliced,
  sparkle,
  star,
  svg,
  TONES,
  vertical,
} from '../lib';
import { die } from './props';

/**
 * Draws the speech bubbles with their tails, the gift and report pictures and the two overlay
 * flashes. Bubble and tail are separate pictures that must look like one when put together, so
 * they share paper colour and outline. The start ribbon is composed beforehand as a group, already
 * shifted into its 700 by 240 picture.
 */
const { orange, violet, yellow } = TONES;
/**
 * Used by both bubble and tail; a change to only one of them would show at the joint.
 */
const EDGE = { stroke: violet.base, width: 4 };

/**
 * Pawns and die come first, so the panel hides their lower parts and they seem to stand behind it.
 * The ribbon's ends start at 240 from the middle and the panel reaches 272, which hides the seam.
 * At their tips, 340 out, 10 units remain to the picture's edge for the stroke.
 */
const ribbon = group(
  { x: 350, y: 160 },
  [
    posedPawn(GREEN, -196, -52, 1.5, -12),
    posedPawn(RED, -112, -54, 1.8, -6),
    posedPawn(YELLOW, 112, -54, 1.8, 6),
    posedPawn(BLUE, 196, -52, 1.5, 12),
  ],
  die(6, 0, -100, 1.15, 12),
  mirrored(
    0,
    path('M-240,-34H-340l34,52l-34,52H-240z', {
      fill: vertical(orange.base, orange.lip),
      stroke: yellow.light,
      width: 4,
    }),
  ),
  shadow(
    4,
    rect(-272, -62, 544, 118, 28, { fill: vertical(orange.light, orange.base), stroke: yellow.light, width: 5 }),
  ),
  gloss(-258, -54, 516, 48, 20),
);

/**
 * The bubble keeps 32 units at its borders, just more than its corners need (2 + 28), so only the
 * middle 8 stretch. The tail's outline is an open line, unlike its closed fill, so no stroke runs
 * across the place where it meets the bubble.
 */
export default {
  // What a seat's gift button shows until its player is given something.
  'ui/gui/hall/texture/gift/icon-100000': sticker('wrapped-gift', 96),
  [ChatPicture.bubble]: sliced(svg(72, 72, rect(2, 2, 68, 68, 28, { fill: COLORS.paper, ...EDGE })), 32),
  // Its top lies inside the bubble, and covers the bubble's edge.
  [ChatPicture.bubbleTail]: svg(
    40,
    34,
    path('M6,4V12L20,31L34,12V4z', COLORS.paper),
    path('M3,12H6L20,31L34,12H37', EDGE),
  ),
  [ChatPicture.rowTail]: svg(30, 28, path('M0,2L20,14L0,26z', { fill: '#fff', stroke: '#fff', width: 3 })),
  [ChatPicture.report]: centred(48, circle(0, 0, 22, COLORS.lilac), glyph('alert-fill', 0, -1, 28, COLORS.softInk)),
  [OverlayPicture.surprised]: centred(
    240,
    shadow(3, star(0, 0, 108, { fill: radial('#FFF8D0', yellow.base), stroke: '#fff', width: 5 }, 12, 0.74)),
    emoji('star-struck', 0, 0, 136),
    [sparkle(-92, -84, 18), sparkle(98, -66, 13), sparkle(84, 92, 16)],
  ),
  [OverlayPicture.startRibbon]: { ...svg(700, 240, ribbon), density: 1 },
} satisfies ArtTable;
