/** Help for the penniless: gold that floats down by parachute, and a bag that takes off again. */
import { coin, stack } from '../catalog/heaps';
import {
  cast,
  centred,
  circle,
  clip,
  emoji,
  group,
  halo,
  line,
  type Markup,
  path,
  rect,
  shadow,
  soft,
  sparkle,
  svg,
  TONES,
  under,
  vertical,
} from '../lib';

/**
 * The lip is borrowed from the red, so white and red panels of the canopy share one edge colour.
 */
const WHITE = { light: '#FFFFFF', base: '#EDE6FF', lip: TONES.red.lip };
/** Where the canopy's panels meet its hem. */
const SEAMS = [-120, -72, -24, 24, 72, 120];

/**
 * Six seams make five panels, each built from its right seam. Even indexes are red, so both outer
 * panels are red.
 */
const canopy = SEAMS.slice(1).map((right, index) => {
  // The seams must stay 48 apart; with uneven gaps the panels would overlap or leave slits.
  const left = right - 48;
  // Each panel starts and ends at the crown, 0,-140. The hem's control point at -68 lifts it to
  // -58 halfway between seams, which gives the scallops.
  const outline = `M0,-140Q${left},-140 ${left},-48Q${left + 24},-68 ${right},-48Q${right},-140 0,-140z`;
  return path(outline, cast(index % 2 ? WHITE : TONES.red, 2.5));
});

/**
 * The opacity belongs to the whole group, so the overlapping shapes fade together as one cloud.
 */
const cloud = (x: number, y: number, scale: number, opacity: number) =>
  group(
    { x, y, scale, opacity },
    rect(-70, -14, 140, 44, 22, '#fff'),
    circle(-22, -14, 30, '#fff'),
    circle(20, -20, 38, '#fff'),
  );

/**
 * Scenery may run past the frame, since the clip trims it: a cloud at y 376 with scale 1.4 reaches
 * 418 in a picture 400 high. The border is drawn last, over the trimmed edge.
 */
function sky(top: string, bottom: string, ...scenery: Markup[]) {
  const frame = (fill: string) => rect(0, 0, 568, 400, 28, fill);
  return soft(
    svg(
      568,
      400,
      frame(vertical(top, bottom)),
      clip(frame('#fff'), halo(284, 176, 190, '#FFF6C9'), scenery),
      rect(2, 2, 564, 396, 26, { stroke: top, width: 4 }),
    ),
    1,
  );
}

const twinkles = [sparkle(120, 70, 13), sparkle(470, 150, 10), sparkle(70, 220, 8)];

/**
 * The parachute's lines run from each seam to a twelfth of its x, so -120 ends at -10, and the bag
 * painted afterwards hides their lower ends.
 */
export default under('ui/gui/alms/texture', {
  'sky-rescue': sky(
    '#3D9BFF',
    '#BFE6FF',
    [cloud(70, 140, 0.7, 0.7), cloud(490, 80, 0.6, 0.6), cloud(70, 376, 1.4, 0.95), cloud(500, 372, 1.5, 0.95)],
    twinkles,
  ),
  rescue: centred(
    300,
    SEAMS.map((x) => line(x, -48, x / 12, 24, '#fff', 2.5)),
    shadow(3, canopy, emoji('money-bag', 0, 70, 140)),
    [coin(-96, 64, 46), coin(98, 36, 38), coin(90, 108, 50)],
  ),
  'sky-comeback': sky(
    '#8A2BC8',
    '#FF9A3C',
    [stack(40, 384, 8), stack(92, 392, 5), stack(528, 384, 9), stack(476, 392, 4)],
    twinkles,
  ),
  comeback: centred(300, shadow(3, emoji('fire', 0, -18, 250), emoji('money-bag', 0, 42, 176)), [
    coin(-108, 84, 56),
    coin(110, 76, 62),
    coin(-118, -24, 38),
    coin(116, -44, 34),
  ]),
});
