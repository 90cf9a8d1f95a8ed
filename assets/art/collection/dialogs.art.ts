/** The card of one item in each quality, and the pictures of the gift screens. */
import { BLUE, RED, standingPawn } from '../board/figures';
import {
  alone,
  cast,
  centred,
  clip,
  each,
  emoji,
  emojiIcon,
  fade,
  group,
  JIGSAW,
  jewel,
  mirrored,
  path,
  pearl,
  rays,
  rect,
  type Shades,
  shadow,
  soft,
  sparkle,
  star,
  svg,
  TONES,
  tiltedEmoji,
  times,
  under,
  vertical,
} from '../lib';
import { GRADES, type Grade, radiance } from './grades';

/**
 * The grade sets the ornament: as many stars as its number, spaced 46 apart about the middle.
 * Grade 2 has them at 277 and 323, grade 3 at 254, 300 and 346. Grade 1 gets no studs.
 */
function card(look: Grade) {
  const { grade, cloth, metal } = look;
  // Inset by 12 so that the metal plate beneath shows as a frame; also used in white as the clip.
  const face = (fill: string) => rect(12, 12, 576, 766, 38, fill);
  // Drawn for the left side only; mirroring about 300 puts its twin at 548.
  const stud = grade === 3 ? jewel(52, 122, 15, TONES.red) : pearl(52, 122, 9, metal);
  return svg(
    600,
    800,
    rect(0, 10, 600, 790, 48, metal.lip),
    rect(0, 0, 600, 790, 48, vertical(metal.light, metal.base)),
    face(vertical(cloth.base, [0.35, cloth.light], [0.7, cloth.base], cloth.lip)),
    clip(face('#fff'), radiance(look, 300, 316, 230), path('M0,0H600V116Q300,156 0,116z', fade(cloth.lip, 0.5))),
    path('M12,118Q300,156 588,118', { stroke: metal.base, width: 5 }),
    times(grade, (index) => star(300 + (index - (grade - 1) / 2) * 46, 136, 20, cast(metal, 3))),
    grade > 1 && mirrored(300, stud),
  );
}

/**
 * Scale applies to the cast edge as well, so at 0.5 the 7 units come out as 3.5.
 */
const piece = (tone: Shades, x: number, y: number, scale: number, angle: number) =>
  group({ x, y, scale, angle }, path(JIGSAW, cast(tone, 7)));

const sceneFace = (fill: string) => rect(0, 0, 584, 140, 24, fill);

/**
 * The pawns are placed by hand at 84 and 500, which add up to the width of 584 and so stand
 * evenly. Hearts and sparkles are drawn once and mirrored about 292.
 */
const giftScene = svg(
  584,
  140,
  sceneFace(vertical('#FFD3E8', TONES.pink.light)),
  clip(sceneFace('#fff'), rays(292, 70, 340, fade('#fff', 0.6), 14)),
  standingPawn(RED, 84, 112, 1.7),
  standingPawn(BLUE, 500, 112, 1.7),
  mirrored(292, tiltedEmoji('red-heart', 176, 52, 36, -14), sparkle(200, 104, 10), sparkle(28, 30, 9)),
);

/**
 * The gift comes last within the shadow, so it overlaps both puzzle pieces.
 */
const giftCrest = svg(
  360,
  140,
  shadow(
    3,
    piece(TONES.blue, 78, 92, 0.5, -18),
    piece(TONES.orange, 284, 90, 0.5, 16),
    emoji('wrapped-gift', 180, 68, 124),
  ),
  mirrored(180, sparkle(104, 30, 12), sparkle(26, 64, 8)),
);

/**
 * The arrow's path is centred on its own origin, then moved to the lower right corner. Received
 * gifts point down, sent ones up.
 */
const parcel = (arrow: string, tone: Shades) =>
  centred(
    48,
    emoji('wrapped-gift', -3, -2, 42),
    group({ x: 13, y: 12 }, path(arrow, { ...cast(tone), stroke: '#fff', width: 2 })),
  );

export default under('ui/gui/collect/texture', {
  ...each(GRADES, (look) => [`card-${look.grade}`, alone(soft(card(look), 1))]),
  gift: emojiIcon('wrapped-gift', 64),
  'ad-mark': emojiIcon('clapper-board', 56),
  'gift-scene': soft(giftScene, 1.25),
  'gift-crest': soft(giftCrest, 1.25),
  received: parcel('M-4,-10h8v9h6L0,10L-10,-1h6z', TONES.green),
  sent: parcel('M-4,10h8v-9h6L0,-10L-10,1h6z', TONES.blue),
});
