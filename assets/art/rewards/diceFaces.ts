import { circle, type Markup, sphere, TONES } from '../lib';

const CORNERS = [
  [-1, -1],
  [1, 1],
  [1, -1],
  [-1, 1],
  [-1, 0],
  [1, 0],
] as const;

/** The pips of a face that is 100 units across, about (0, 0). The one and the four are red. */
export function pips(value: number): Markup {
  const [light, dark] = value === 1 || value === 4 ? [TONES.red.base, TONES.red.lip] : ['#4A3A8F', '#150B3D'];
  const pip = (x: number, y: number, r = 9.5) => circle(x * 25, y * 25, r, sphere(dark, dark, light));
  return [
    value % 2 === 1 && pip(0, 0, value === 1 ? 16 : 9.5),
    CORNERS.slice(0, value - (value % 2)).map(([x, y]) => pip(x, y)),
  ];
}
