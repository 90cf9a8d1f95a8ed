/** The board on which the home page's pieces hop. */
import { CAMP_LOOKS } from '../board/camps';
import { around, COLORS, circle, group, type Markup, path, rect, star, TONES, times, vertical } from '../lib';

const CELL = 22;
const EDGE = CELL * 7.5;

/** One camp's yard, home lane and finish, in the top left quarter. */
const quarter = ({ light, base }: (typeof CAMP_LOOKS)[number]): Markup => [
  rect(-EDGE, -EDGE, CELL * 6, CELL * 6, 14, vertical(light, base)),
  rect(CELL - EDGE, CELL - EDGE, CELL * 4, CELL * 4, 16, COLORS.paper),
  circle(CELL * -4.5, CELL * -4.5, 30, { fill: light, opacity: 0.55 }),
  times(18, (index) => {
    const [along, across] = [index % 6, Math.floor(index / 6)];
    const own = (across === 1 && along > 0) || (across === 0 && along === 1);
    return rect(along * CELL - EDGE + 1, (across - 1.5) * CELL + 1, CELL - 2, CELL - 2, 4, own ? base : '#fff');
  }),
  path(`M0,0L${CELL * -1.5},${CELL * -1.5}v${CELL * 3}z`, base),
];

const rim = (fill: string) => rect(-EDGE - 12, -EDGE - 12, EDGE * 2 + 24, EDGE * 2 + 24, 26, fill);

const TILT = { angle: 28, squash: 0.4 };
const lying = (y: number, ...shapes: Markup[]) =>
  group({ y, scaleY: TILT.squash }, group({ angle: TILT.angle }, shapes));

/** A whole board lying on a table, about 470 by 205 units around (0, 0). */
export const tiltedBoard = (): Markup => [
  times(7, (layer) => lying(14 - layer * 2, rim(layer < 2 ? '#7A4A00' : TONES.yellow.lip))),
  lying(
    0,
    rim(vertical(TONES.yellow.light, TONES.yellow.base)),
    rect(-EDGE, -EDGE, EDGE * 2, EDGE * 2, 14, '#CFC4F2'),
    CAMP_LOOKS.map((look, camp) => group({ angle: camp * 90 }, quarter(look))),
    around(0, 0, 4, star(CELL * -5, CELL, 8, '#A99CD6')),
  ),
];

/** Where a camp's yard lies on that board, with y up. */
export function yardOf(camp: number): { x: number; y: number } {
  const radians = ((225 + camp * 90 + TILT.angle) * Math.PI) / 180;
  const distance = CELL * 4.5 * Math.SQRT2;
  return { x: Math.round(Math.cos(radians) * distance), y: -Math.round(Math.sin(radians) * distance * TILT.squash) };
}
