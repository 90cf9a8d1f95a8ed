import { define, tag } from './markup';

/** A colour, spread evenly among its neighbours, or a colour at a place from 0 to 1. */
export type Stop = string | readonly [offset: number, color: string];

const stopsOf = (stops: readonly Stop[]) =>
  stops.map((stop, index) => {
    const [offset, color] = typeof stop === 'string' ? [index / Math.max(stops.length - 1, 1), stop] : stop;
    return tag('stop', { offset, 'stop-color': color });
  });

const linear =
  (x2: number, y2: number) =>
  (...stops: Stop[]) =>
    define('linearGradient', { x1: 0, y1: 0, x2, y2 }, stopsOf(stops));

/** A gradient from top to bottom, for a fill or a stroke. */
export const vertical = linear(0, 1);
export const horizontal = linear(1, 0);
export const diagonal = linear(1, 1);

/** A gradient from the centre outward. */
export const radial = (...stops: Stop[]) => define('radialGradient', {}, stopsOf(stops));

/** A ball's shading, lit from the upper left. */
export const sphere = (...stops: Stop[]) => define('radialGradient', { cx: 0.36, cy: 0.28, r: 0.85 }, stopsOf(stops));
