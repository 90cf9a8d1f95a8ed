/** What the thrown dice are made of, and what they land in, as the scene's camera sees it. */
import { BOWL, project, ZOOM } from '@/rewards/dice/scene/view';
import { coin, stack } from '../catalog/heaps';
import {
  blur,
  centred,
  circle,
  clip,
  each,
  ellipse,
  fade,
  group,
  halo,
  horizontal,
  METALS,
  path,
  pearl,
  polar,
  radial,
  rect,
  type Style,
  soft,
  star,
  svg,
  TONES,
  text,
  times,
  under,
  vertical,
} from '../lib';
import { pips } from './diceFaces';

const { gold } = METALS;
/** How a level circle is flattened, and how far up the picture a unit of height reaches. */
const [SQUASH, RISE] = [project([0, 0, -1]).y / ZOOM, project([0, 1, 0]).y];

/**
 * Draws a horizontal circle of the scene as an ellipse. Height is subtracted because y grows
 * downwards in the picture. RISE already contains the zoom, so only the radius is multiplied by
 * ZOOM, and the vertical radius by SQUASH as well.
 */
const level = (radius: number, height: number, style: Style) =>
  ellipse(0, -height * RISE, radius * ZOOM, radius * ZOOM * SQUASH, style);

/** Square to its very corners: the rounding is only painted, or the cube would have holes. */
const face = (value: number) =>
  centred(100, rect(-50, -50, 100, 100, 0, '#D9CFE8'), blur(2.2, rect(-47, -47, 94, 94, 13, '#FFFDF7')), pips(value));

/**
 * Twenty studs at 18 degrees apart close the circle exactly; changing the count means changing the
 * angle too.
 */
const studs = times(20, (index) => {
  // A radius of 0.1 inside the rim puts each stud midway across the band between the rim's edge
  // and the opening, which is 0.2 inside.
  const [x, y] = polar(0, 0, (BOWL.rim - 0.1) * ZOOM, index * 18);
  // The squash and the lift repeat what `level` does, so the studs lie on the rim's plane.
  return pearl(x, y * SQUASH - BOWL.depth * RISE, 5.5, TONES.red);
});

/**
 * One outline serves as the lining, as the clip for the floor and as the final gold edge, so the
 * three coincide.
 */
const opening = (style: Style) => level(BOWL.rim - 0.2, BOWL.depth, style);

/**
 * Painted from the bottom up: shadow, eight wall rings, rim, lining, floor, edge and studs. Each
 * ring is wider and higher than the one before and covers most of it, which builds the curved
 * side, so the order matters. The floor lies at height 0, lower in the picture than the opening;
 * the clip keeps it from spilling over the front wall.
 */
const bowl = svg(
  720,
  720,
  group(
    { x: 360, y: 360 },
    blur(14, group({ x: 8, y: 44 }, level(BOWL.floor + 0.25, 0, fade('#000', 0.55)))),
    times(8, (step) =>
      level(
        BOWL.floor + 0.12 + step * 0.05,
        (step / 8) * BOWL.depth * 1.9 - 0.6,
        horizontal('#7A1020', '#C4283A', '#5E0B18'),
      ),
    ),
    level(BOWL.rim, BOWL.depth, { fill: vertical(gold.light, gold.base), stroke: gold.lip, width: 4 }),
    opening(vertical('#4A0A16', '#B02234')),
    clip(
      opening('#fff'),
      level(BOWL.floor, 0, { fill: radial('#2FBF78', [0.7, '#178A55'], '#0B5236'), stroke: gold.lip, width: 4 }),
      level(BOWL.floor - 0.5, 0, { stroke: fade(gold.light, 0.35), width: 3, dash: '2 14' }),
      group(
        { scaleY: SQUASH, opacity: 0.14 },
        star(0, 0, 190, { stroke: gold.light, width: 6 }, 8, 0.72),
        text('7', 0, 0, 260, gold.light),
      ),
    ),
    opening({ stroke: gold.lip, width: 3 }),
    studs,
  ),
);

/**
 * The coins' y values are given before the group's squash, so 1370 lands at 1370 times SQUASH;
 * this is why they may exceed the page's height of 1280.
 */
const ground = svg(
  720,
  1280,
  rect(0, 0, 720, 1280, 0, '#24082E'),
  halo(360, 640, 760, '#A3225A'),
  times(60, (index) => {
    // Sixty tiles make 12 rows of 5. Index 7 is column 2 of row 1.
    const [column, row] = [index % 5, Math.floor(index / 5)];
    // Odd rows shift by half a column, so index 7 lands at x 400, y 115.
    const at = { x: column * 160 + (row % 2) * 80, y: row * 115, scaleY: SQUASH };
    return group(at, path('M0,-30L26,0L0,30L-26,0z', fade('#fff', 0.05)));
  }),
  group({ x: 150, y: 210, scale: 1.7 }, stack(0, 0, 6), stack(50, 22, 3), stack(-34, 34, 2)),
  group({ x: 570, y: 1110, scale: 1.7 }, stack(0, 0, 7), stack(-50, 24, 4)),
  group({ scaleY: SQUASH }, coin(560, 270, 84), coin(140, 1370, 84), coin(226, 1440, 84)),
);

/**
 * Indexes start at 0, so one is added to name the faces `face-1` to `face-6` after their pips.
 */
export default under('ui/gui/diceGame/scene', {
  ...each(
    times(6, (index) => index + 1),
    (value) => [`face-${value}`, soft(face(value), 1.8)],
  ),
  shadow: soft(
    centred(100, circle(0, 0, 50, radial(fade('#000', 0.6), [0.55, fade('#000', 0.45)], fade('#000', 0)))),
    1,
  ),
  bowl: soft(bowl, 1.25),
  ground: soft(ground, 0.8),
});
