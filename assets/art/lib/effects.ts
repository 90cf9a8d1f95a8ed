import { COLORS } from '@/ui/kit/palette';
import { fade } from './color';
import { define, type Markup, tag } from './markup';
import { radial, vertical } from './paint';
import { centred } from './picture';
import { around, circle, polar, polygon, rect, sparkle } from './shapes';

const ROOM_TO_SPREAD = { x: '-50%', y: '-50%', width: '200%', height: '200%', 'color-interpolation-filters': 'sRGB' };

const filtered = (steps: Markup, shapes: Markup) =>
  tag('g', { filter: define('filter', ROOM_TO_SPREAD, steps) }, shapes);

const cast = (dy: number, stdDeviation: number, color: string, opacity: number) =>
  tag('feDropShadow', { dx: 0, dy, stdDeviation, 'flood-color': color, 'flood-opacity': opacity });

/** A soft shadow, `depth` units below the shapes. Leave it twice that much room. */
export const shadow = (depth: number, ...shapes: Markup[]) =>
  filtered(cast(depth, depth * 0.7, COLORS.well, 0.4), shapes);

export const glow = (color: string, spread: number, ...shapes: Markup[]) => filtered(cast(0, spread, color, 1), shapes);

export const blur = (spread: number, ...shapes: Markup[]) =>
  filtered(tag('feGaussianBlur', { stdDeviation: spread }), shapes);

/** A sticker's border round any shapes. */
export function outline(color: string, width: number, ...shapes: Markup[]): string {
  const steps = [
    tag('feGaussianBlur', { in: 'SourceAlpha', stdDeviation: width / 1.6 }),
    tag('feComponentTransfer', { result: 'grown' }, tag('feFuncA', { type: 'linear', slope: 20, intercept: -0.6 })),
    tag('feFlood', { 'flood-color': color }),
    tag('feComposite', { in2: 'grown', operator: 'in' }),
    tag('feMerge', {}, tag('feMergeNode', {}), tag('feMergeNode', { in: 'SourceGraphic' })),
  ];
  return filtered(steps, shapes);
}

/** Turns every hue by some degrees: one drawing, many colourways. */
export const hue = (degrees: number, ...shapes: Markup[]) =>
  filtered(tag('feColorMatrix', { type: 'hueRotate', values: degrees }), shapes);

export const grey = (...shapes: Markup[]) => filtered(tag('feColorMatrix', { type: 'saturate', values: 0 }), shapes);

/** Shows the shapes only inside `window`, itself a plain shape. */
export const clip = (window: Markup, ...shapes: Markup[]) =>
  tag('g', { 'clip-path': define('clipPath', {}, window) }, shapes);

/** The sheen on the upper part of something polished. */
export const gloss = (x: number, y: number, width: number, height: number, radius: number, strength = 0.45) =>
  rect(x, y, width, height, radius, vertical(fade('#fff', strength), fade('#fff', 0.03)));

/** A whole picture of one twinkle, for a skeleton to flash. */
export const glint = (size = 32, color = '#fff') => centred(size, sparkle(0, 0, size / 2 - 1, color));

/** A ball of light that fades to nothing. */
export const halo = (cx: number, cy: number, r: number, color: string) =>
  circle(cx, cy, r, radial(fade(color, 0.9), [0.45, fade(color, 0.4)], fade(color, 0)));

/** Rays that fade outward from a centre. */
export function rays(cx: number, cy: number, r: number, color: string, count = 12): string {
  const half = 90 / count;
  const beam = polygon([[0, 0], polar(0, 0, r, -half), polar(0, 0, r, half)], vertical(fade(color, 0), color));
  return around(cx, cy, count, beam);
}
