/** What the ranked screens' scenes are built of. */
import { BACKDROP } from '@/ranked/look/rankedArt';
import {
  alone,
  cast,
  circle,
  ellipse,
  fade,
  horizontal,
  type Markup,
  METALS,
  path,
  polygon,
  rect,
  type Shades,
  soft,
  sparkle,
  star,
  svg,
  times,
  vertical,
} from '../lib';

export const { w: WIDTH, h: HEIGHT } = BACKDROP;

export const scene = (...shapes: Markup[]) => alone(soft(svg(WIDTH, HEIGHT, shapes), 0.8));

const SPARKLE = 9;

/** Scattered without a pattern that the eye would catch, and the same in every build. None is cut by the edge. */
export const stars = (count: number, width: number, height: number, color = '#fff'): Markup =>
  times(count, (index) => {
    const within = (length: number, at: number) => SPARKLE + (at % 1) * (length - 2 * SPARKLE);
    const [x, y] = [within(width, index * 0.618), within(height, index * index * 0.137 + index * 0.31)];
    if (index % 5) return circle(x, y, 1.5 + (index % 3) / 2, fade(color, 0.45));
    return sparkle(x, y, SPARKLE, fade(color, 0.3));
  });

/** A spotlight from (x, 0) onto a patch of the floor. */
export const beam = (x: number, toX: number, toY: number, spread: number, color: string) =>
  polygon(
    [
      [x - 14, 0],
      [x + 14, 0],
      [toX + spread, toY],
      [toX - spread, toY],
    ],
    vertical(fade(color, 0.34), fade(color, 0)),
  );

export const pillar = (x: number, top: number, bottom: number, { light, base, lip }: Shades): Markup => [
  rect(x - 30, top, 60, bottom - top, 0, horizontal(lip, [0.35, light], base, lip)),
  [top - 16, bottom - 10].map((y) =>
    rect(x - 42, y, 84, 26, 8, { fill: vertical(light, base), stroke: lip, width: 2 }),
  ),
];

/** A swallow-tailed hanging, from its rod at (x, y). */
export const pennant = (x: number, y: number, length: number, { base, lip }: Shades): Markup => [
  path(`M${x - 30},${y}h60v${length}l-30,-28l-30,28z`, {
    fill: vertical(lip, base),
    stroke: METALS.gold.base,
    width: 3,
  }),
  star(x, y + length * 0.45, 16, METALS.gold.base),
  rect(x - 40, y - 6, 80, 10, 5, cast(METALS.gold)),
];

/** A round stand whose top is centred on (cx, y). */
export const drum = (cx: number, y: number, r: number, depth: number, { light, base, lip }: Shades): Markup => {
  const [ry, trim] = [r * 0.16, { stroke: METALS.gold.base, width: 4 }];
  return [
    path(`M${cx - r},${y}v${depth}a${r},${ry} 0 0 0 ${2 * r},0v${-depth}z`, {
      fill: horizontal(lip, base, lip),
      ...trim,
    }),
    ellipse(cx, y, r, ry, { fill: vertical(base, light), ...trim }),
    ellipse(cx, y, r * 0.72, ry * 0.66, fade('#fff', 0.12)),
  ];
};
