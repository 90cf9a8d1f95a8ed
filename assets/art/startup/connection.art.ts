/*
 * Draws the pictures for a lost connection: three arcs over a dot, painted first wide and dark,
 * then narrower and light, and crossed out.
 */
import { crossMark } from '../catalog/signs';
import { centred, circle, glyphIcon, path, polar, shadow, TONES, times, under, vertical } from '../lib';

const { blue } = TONES;
const SOURCE_Y = 56;

/**
 * Both ends come from the same radius and centre as the arc, 42 degrees either side of the middle.
 */
const wave = (radius: number) =>
  `M${polar(0, SOURCE_Y, radius, -42)}A${radius},${radius} 0 0 1 ${polar(0, SOURCE_Y, radius, 42)}`;

/**
 * Radii are 42, 79 and 116. Widths of 29 and 20 leave an outline of 4.5 on each side.
 */
const signal = (stroke: string, width: number) => [
  times(3, (index) => path(wave(42 + index * 37), { stroke, width })),
  circle(0, SOURCE_Y - 2, width / 2 + 4, stroke),
];

export default under('ui/gui/network/texture', {
  signal: glyphIcon('wifi-off-fill', 56),
  lost: centred(
    210,
    shadow(4, signal(blue.lip, 29)),
    signal(vertical('#A9DCFF', blue.light), 20),
    crossMark(58, 48, 32),
  ),
});
