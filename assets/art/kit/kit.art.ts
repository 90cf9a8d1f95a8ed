/** The surfaces and symbols that every screen is assembled from. White pictures are tinted where they are used. */

import { LANGUAGES } from '@/framework/language/languages';
import { COLORS, TONES } from '@/ui/kit/palette';
import { GLYPHS } from '@/ui/kit/pictures';
import { BLUE, GREEN, posedPawn, RED, standingPawn } from '../board/figures';
import {
  blur,
  centred,
  circle,
  each,
  ellipse,
  emoji,
  emojiIcon,
  fade,
  glint,
  gloss,
  glyph,
  group,
  halo,
  lighten,
  path,
  radial,
  rays,
  rect,
  type Shades,
  shadow,
  sliced,
  soft,
  sparkle,
  svg,
  times,
  under,
  vertical,
} from '../lib';

/** Chips are also tilted, where only a clear rim keeps the edge of a picture smooth. */
const SLABS = {
  chip: { height: 48, radius: 18, lip: 4, rim: 1 },
  slab: { height: 96, radius: 28, lip: 8, rim: 0 },
  card: { height: 200, radius: 40, lip: 10, rim: 0 },
};

/**
 * Draws a raised surface: a dark copy set lower, the lit face over it, then a sheen, cut so that
 * its corners never stretch.
 */
function slab({ light, base, lip: dark }: Shades, { height, radius, lip, rim }: (typeof SLABS)['slab']) {
  // The 12 extra units are straight edge between the corners, from which the stretchable middle is
  // taken.
  const width = radius * 2 + 12;
  // The sheen's margin grows with the lip: 3 for a chip, 6 for a slab, 7.5 for a card.
  const inset = lip * 0.75;
  // Both copies have this height and the dark one starts lip units lower, so together they fill
  // height exactly.
  const face = height - lip;
  // The sheen's height is capped by the radius, so it stays near the top of tall shapes: a card
  // gets 68, not 87.4. Its corner radius loses the inset to run parallel to the face's corners.
  const drawing = group(
    { x: rim, y: rim },
    rect(0, lip, width, face, radius, dark),
    rect(0, 0, width, face, radius, vertical(light, base)),
    gloss(inset, inset * 0.7, width - inset * 2, Math.min(face * 0.46, radius * 1.7), radius - inset, 0.42),
  );
  const picture = svg(width + 2 * rim, height + 2 * rim, drawing);
  // Borders go left, top, right, bottom. The bottom one adds the lip, which must not stretch: a
  // slab keeps 28 above and 36 below, and 32 of its 96 units stretch.
  return sliced(picture, radius + rim + 2, radius + rim, radius + rim + 2, radius + rim + lip);
}

/**
 * One picture for every pairing of shape and tone, named like chip-pink; a new tone gets all three
 * shapes by itself.
 */
const slabs = Object.entries(SLABS).flatMap(([kind, shape]) =>
  Object.entries(TONES).map(([tone, shades]) => [`${kind}-${tone}`, slab(shades, shape)] as const),
);

function plate(radius: number, style: Parameters<typeof rect>[5], inset = 0) {
  // With borders of radius + 2 this leaves 4 units to stretch. An inset moves the outline inward;
  // the rims use 2, half their stroke of 4, so the stroke is not cut off.
  const size = radius * 2 + 8;
  return sliced(
    svg(size, size, rect(inset, inset, size - inset * 2, size - inset * 2, radius - inset, style)),
    radius + 2,
  );
}

/**
 * The radius is half the height, which makes round ends; 12 units between them stretch.
 */
const barFill = ({ light, base }: Shades) =>
  sliced(svg(40, 28, rect(0, 0, 40, 28, 14, vertical(light, base)), gloss(6, 3, 28, 10, 5, 0.55)), 14, 0);

/**
 * The upper border of 88 holds the sheen, which ends at 86, and the lower one of 60 holds the
 * corners and the 10-unit edge. Only the 252 units between them stretch.
 */
const panel = sliced(
  svg(
    120,
    400,
    rect(0, 10, 120, 390, 48, TONES.violet.lip),
    rect(0, 0, 120, 390, 48, vertical(TONES.violet.light, [0.45, '#7853E8'], TONES.violet.base)),
    gloss(8, 6, 104, 80, 40, 0.4),
  ),
  52,
  88,
  52,
  60,
);

/**
 * The spinner's dots grow from radius 5 to 9.9 and from a quarter to nearly full opacity, so a
 * turning picture seems to have a tail. The shade's box keeps 28 units of margin for its blur, and
 * borders of 76 leave 8 to stretch.
 */
const kit = under('internal/kit', {
  ...Object.fromEntries(slabs),
  // The tails of bubbles are tilted too.
  'plate-8': plate(8, '#fff', 1),
  ...each([12, 16, 24, 32, 40], (radius) => [`plate-${radius}`, plate(radius, '#fff')]),
  ...each([16, 24, 32], (radius) => [`rim-${radius}`, plate(radius, { stroke: '#fff', width: 4 }, 2)]),
  ...each(Object.entries(TONES), ([tone, shades]) => [`bar-${tone}`, barFill(shades)]),
  ...each(Object.entries(GLYPHS), ([name, source]) => [`glyph-${name}`, centred(52, glyph(source, 0, 0, 52))]),
  'plate-0': sliced(svg(12, 12, rect(0, 0, 12, 12, 0, '#fff')), 4),
  panel,
  disc: centred(128, circle(0, 0, 63, '#fff')),
  ring: centred(128, circle(0, 0, 59, { stroke: '#fff', width: 8 })),
  dot: centred(36, circle(0, 0, 16, { fill: vertical(TONES.red.light, TONES.red.base), stroke: '#fff', width: 3.5 })),
  knob: centred(
    48,
    circle(0, 2, 21, fade(COLORS.well, 0.35)),
    circle(0, -1, 21, vertical('#fff', lighten(COLORS.mist, 0.5))),
  ),
  pointer: svg(32, 20, path('M0,0h32L19,17q-3,4 -6,0z', '#fff')),
  spinner: centred(
    96,
    times(8, (index) =>
      group({ angle: index * 45 }, circle(0, -36, 5 + index * 0.7, fade('#fff', 0.25 + index * 0.107))),
    ),
  ),
  sparkle: glint(48),
  halo: soft(centred(160, halo(0, 0, 80, '#ffffff'))),
  rays: soft(centred(560, blur(1.5, rays(0, 0, 276, '#ffffff')), halo(0, 0, 150, '#ffffff'))),
  shade: soft(sliced(svg(160, 160, blur(12, rect(28, 28, 104, 104, 40, COLORS.well))), 76)),
  night: soft(
    svg(720, 1280, rect(-160, -240, 1040, 1600, 0, radial(COLORS.glow, [0.55, '#381E8E'], COLORS.night))),
    0.25,
  ),
  lozenge: soft(centred(48, group({ angle: 45 }, rect(-19, -19, 38, 38, 8, fade('#fff', 0.035)))), 1),
  coin: emojiIcon('coin', 64),
  diamond: emojiIcon('gem-stone', 64),
  empty: svg(
    288,
    196,
    ellipse(144, 176, 132, 17, fade('#0B0F45', 0.3)),
    group({ opacity: 0.4 }, posedPawn(BLUE, 66, 166, 1.9), posedPawn(GREEN, 222, 166, 1.9)),
    standingPawn(RED, 144, 172, 2.75),
    shadow(2, group({ x: 196, y: 132, angle: 8, scale: 0.84 }, emoji('magnifying-glass-tilted-left', 0, 0, 100))),
    sparkle(40, 40, 11),
    sparkle(246, 30, 9),
  ),
});

/** A speech bubble whose tail is on the side where a line begins. */
const bubble = (side: 1 | -1) =>
  centred(64, rect(-30, -24, 60, 38, 12, '#ffffff'), path(`M${-20 * side},12v16L${-2 * side},12z`, '#ffffff'));
/**
 * Built once and shared by all languages; Arabic and Urdu, which are written from the right, take
 * the second.
 */
const [fromTheLeft, fromTheRight] = [bubble(1), bubble(-1)];

// A language's pictures are loaded with it. Here they cost the start no request of their own.
const localized = each(LANGUAGES, (code) => [
  `language/texture/${code}/guide-dialog`,
  code === 'ar' || code === 'ur' ? fromTheRight : fromTheLeft,
]);

/**
 * The language entries carry full paths of their own, so they stay outside the kit's folder and
 * cannot replace its pictures.
 */
export default { ...kit, ...localized };
