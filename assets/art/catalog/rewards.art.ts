/** What a reward's cell shows: its card, the consumables, and the badge of a fragment. */
import {
  alone,
  apart,
  COLORS,
  cast,
  centred,
  circle,
  clip,
  crown,
  each,
  emoji,
  fade,
  glint,
  gloss,
  group,
  halo,
  JIGSAW,
  line,
  type Markup,
  METALS,
  path,
  QUALITIES,
  rays,
  rect,
  type Shades,
  shadow,
  skeleton,
  soft,
  sparkle,
  star,
  svg,
  TONES,
  text,
  twinkle,
  under,
  vertical,
  wings,
} from '../lib';

/**
 * Shapes are drawn about (0, 0), the middle of a 140-unit canvas, and share one shadow.
 */
const icon = (...shapes: Markup[]) => alone(centred(140, shadow(3, shapes)));

/**
 * The outline grows with the letters: size 42 gets a stroke of 8.4. Only the tone's darkest shade
 * is used, to set white letters off from their ground.
 */
const lettering = (words: string, y: number, size: number, { lip }: Shades) =>
  text(words, 0, y, size, { fill: '#fff', stroke: lip, width: size / 5 });

/**
 * Spans 120 by 72 units about the origin. The two arcs run against the outline's direction, so
 * they bite half-round notches of radius 11 into the sides.
 */
const TICKET =
  'M-52,-36H52q8,0 8,8V-11a11,11 0 0 0 0,22V28q0,8 -8,8H-52q-8,0 -8,-8V11a11,11 0 0 0 0,-22V-28q0,-8 8,-8z';

/**
 * The first path, 5 units lower, shows as the ticket's thickness. The short lines at x 30 stand 12
 * apart and make the tear-off perforation.
 */
const ticket = (tone: Shades, motif: string) =>
  icon(
    group(
      { angle: -14 },
      group({ y: 5 }, path(TICKET, { fill: tone.lip, stroke: tone.lip, width: 3 })),
      path(TICKET, { ...cast(tone, 3), stroke: tone.light }),
      gloss(-54, -32, 108, 20, 6, 0.3),
      [-24, -12, 0, 12, 24].map((y) => line(30, y - 2, 30, y + 2, fade('#fff', 0.8), 3)),
      shadow(2, emoji(motif, -10, 0, 56)),
    ),
  );

/**
 * The sparkle stays outside the group, so it doesn't tilt with the card.
 */
const doubleExperience = icon(
  group(
    { angle: 8 },
    rect(-42, -56, 84, 110, 14, { ...cast(TONES.blue, 5), stroke: '#fff' }),
    star(0, -18, 30, cast(METALS.gold, 3)),
    lettering('×2', 28, 42, TONES.blue),
  ),
  sparkle(-46, -42, 11),
);

/**
 * Later shapes cover earlier ones, so the plate lies over wings and crown. It spans 8 to 50, which
 * puts its middle at 29, where the letters go.
 */
const vip = icon(
  wings(26, 12, 44, 3, METALS.gold),
  crown(8, 84, METALS.gold, TONES.red),
  rect(-44, 8, 88, 42, 14, { ...cast(TONES.violet, 4), stroke: METALS.gold.base }),
  lettering('VIP', 29, 36, TONES.violet),
);

/** From common to legendary, then the card of money and experience. */
const CARDS = [TONES.green, TONES.blue, TONES.pink, TONES.orange, TONES.violet];

/**
 * The face ends at 150 and the darker plate at 159, so 9 units show below as an edge. Rays reach
 * 120 units from the centre and would spill over the corners without the clip.
 */
function card({ light, base, lip }: Shades) {
  // One outline serves as fill, clip and border, so the three can't drift apart.
  const face = (style: Parameters<typeof rect>[5]) => rect(3, 3, 154, 147, 26, style);
  return svg(
    160,
    160,
    rect(2, 10, 156, 149, 27, lip),
    face(vertical(light, base)),
    clip(face('#fff'), group({ opacity: 0.4 }, rays(80, 76, 120, '#fff')), halo(80, 76, 62, '#fff')),
    face({ stroke: fade('#fff', 0.55), width: 3 }),
  );
}

/**
 * The cards add 1 to their index, so green is rewardBg_1 and violet rewardBg_5, and reordering
 * CARDS would change which reward gets which colour. The fragment badges use the quality as it
 * comes.
 */
export default {
  ...under('ui/gui/common/texture/props', {
    'icon-prop-101001': ticket(TONES.pink, 'two-hearts'),
    'icon-prop-101003': doubleExperience,
    'icon-prop-101004': ticket(TONES.violet, 'trophy'),
    'icon-prop-101005': ticket(TONES.orange, 'money-bag'),
    'icon-prop-exp': icon(
      star(0, 3, 60, cast(TONES.green, 6), 5, 0.6),
      lettering('EXP', 6, 36, TONES.green),
      sparkle(-40, -40, 11),
    ),
    'icon-prop-vip': vip,
  }),
  ...apart('cards', {
    ...each(CARDS, (tone, index) => [`ui/gui/reward/texture/rewardBg_${index + 1}`, soft(card(tone), 1.25)]),
    'ui/gui/reward/spine/glint': skeleton({
      parts: { high: { picture: glint(), x: 36, y: 40 }, low: { picture: glint(), x: -38, y: -8 } },
      animations: { default: [2.4, { high: twinkle(), low: twinkle(0.5) }] },
    }),
  }),
  ...each(QUALITIES, (tone, quality) => [
    `ui/gui/rankMatch/texture/chest/rm-skin-${quality}`,
    // On a dark disc, since a fragment's card has the same colour.
    centred(
      52,
      circle(0, 0, 24, { fill: COLORS.night, stroke: '#fff', width: 2.5 }),
      group({ x: -2, y: 1, scale: 0.21 }, path(JIGSAW, { ...cast(tone, 10), stroke: tone.light })),
    ),
  ]),
};
