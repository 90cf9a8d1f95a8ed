/** The things of which the cards' and the rules' illustrations are made. Each is drawn about the point given. */

import { CAMP_LOOKS } from '../board/camps';
import { flatDie } from '../board/diceSkins';
import { dieSkin, WHITE_DIE } from '../board/figures';
import { redRosette } from '../catalog/signs';
import { COLORS, darken, group, type Markup, path, polygon, rect, shadow, TONES, text, vertical } from '../lib';

export const die = (value: number, x: number, y: number, scale = 0.5, angle = 0) =>
  shadow(2, group({ x, y, scale, angle }, flatDie(dieSkin(WHITE_DIE), value)));

export const cell = (x: number, y: number, fill: string = COLORS.paper, side = 38) =>
  rect(x - side / 2, y - side / 2, side, side, side / 6, { fill, stroke: darken(fill, 0.25), width: 1.5 });

/** A row of cells, centred on x = 0. */
export const track = (y: number, fills: readonly (string | undefined)[], side = 38): Markup =>
  fills.map((fill, index) => cell((index - (fills.length - 1) / 2) * (side + 2), y, fill, side));

/** The middle of the board, where the four colours meet. */
export const goal = (x: number, y: number, half: number) =>
  group(
    { x, y },
    CAMP_LOOKS.map(({ base }, camp) =>
      // biome-ignore format: corners
      group({ angle: camp * 90 }, polygon([[0, 0], [-half, half], [half, half]], { fill: base, stroke: '#fff', width: half / 14 })),
    ),
  );

/** A hop from one point to another: a dotted arc with an arrow's head. */
export function hop(x1: number, y1: number, x2: number, y2: number, rise: number, color: string, width = 4): Markup {
  const [cx, cy] = [(x1 + x2) / 2, Math.min(y1, y2) - rise];
  const angle = (Math.atan2(y2 - cy, x2 - cx) * 180) / Math.PI;
  return [
    path(`M${x1},${y1}Q${cx},${cy} ${x2},${y2}`, { stroke: color, width, dash: `0.1 ${width * 2}` }),
    group({ x: x2, y: y2, angle, scale: width / 4 }, path('M7,0L-6,-7V7z', { fill: color, stroke: color })),
  ];
}

export const lettering = (words: string, x: number, y: number, size: number, edge: string = TONES.orange.lip) =>
  text(words, x, y, size, { fill: vertical('#FFFBE0', TONES.yellow.light), stroke: edge, width: size / 5 });

/** A multiplier on a red rosette. */
export const rosette = (words: string, x: number, y: number, r: number): Markup => [
  shadow(3, redRosette(x, y, r)),
  lettering(words, x, y, r * 0.78, TONES.red.lip),
];
