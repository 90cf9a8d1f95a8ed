/** Shapes in SVG's own coordinates: from the top left, y down, angles in degrees clockwise. */
import { type Attributes, type Markup, round, tag } from './markup';

export interface Look {
  fill?: string;
  stroke?: string;
  /** The stroke's width. Joins and ends are always round. */
  width?: number;
  dash?: string;
  opacity?: number;
}

/** A fill alone, or a whole look. */
export type Style = string | Look;

export type Point = readonly [x: number, y: number];

function styled(style: Style): Attributes {
  const { fill = 'none', stroke, width = 2, dash, opacity }: Look = typeof style === 'string' ? { fill: style } : style;
  if (!stroke) return { fill, opacity };
  const line = { 'stroke-width': width, 'stroke-dasharray': dash };
  return { fill, opacity, stroke, ...line, 'stroke-linejoin': 'round', 'stroke-linecap': 'round' };
}

export const rect = (x: number, y: number, width: number, height: number, radius: number, style: Style) =>
  tag('rect', { x, y, width, height, rx: Math.min(radius, width / 2, height / 2), ...styled(style) });

export const circle = (cx: number, cy: number, r: number, style: Style) =>
  tag('circle', { cx, cy, r, ...styled(style) });

export const ellipse = (cx: number, cy: number, rx: number, ry: number, style: Style) =>
  tag('ellipse', { cx, cy, rx, ry, ...styled(style) });

export const path = (d: string, style: Style) => tag('path', { d, ...styled(style) });

export const line = (x1: number, y1: number, x2: number, y2: number, stroke: string, width = 2) =>
  tag('line', { x1, y1, x2, y2, ...styled({ stroke, width }) });

export const polygon = (points: readonly Point[], style: Style) =>
  tag('polygon', { points: points.map((point) => point.map(round).join()).join(' '), ...styled(style) });

export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => make(index));

/** The point at a distance from a centre; 0 degrees is straight up. */
export function polar(cx: number, cy: number, distance: number, degrees: number): Point {
  const radians = (degrees * Math.PI) / 180;
  return [cx + distance * Math.sin(radians), cy - distance * Math.cos(radians)];
}

/** A star; `inner` is the valleys' share of the radius. Stroke it in its own colour for soft tips. */
export function star(cx: number, cy: number, r: number, style: Style, points = 5, inner = 0.5): string {
  const corners = times(points * 2, (index) => polar(cx, cy, index % 2 ? r * inner : r, (index * 180) / points));
  return polygon(corners, style);
}

/** A four-pointed twinkle. */
export function sparkle(cx: number, cy: number, r: number, style: Style = '#fff'): string {
  const arcs = times(4, (index) => `Q${polar(cx, cy, r * 0.18, index * 90 + 45)} ${polar(cx, cy, r, index * 90 + 90)}`);
  return path(`M${cx},${cy - r}${arcs.join('')}z`, style);
}

/** Digits or Latin letters in the game's type, centred on a point. Words that need translating belong in labels. */
export function text(words: string, cx: number, cy: number, size: number, style: Style = '#fff'): string {
  const place = { x: cx, y: cy + size * 0.31, 'font-size': size, 'text-anchor': 'middle', 'paint-order': 'stroke' };
  return tag('text', { ...place, ...styled(style) }, words.replaceAll('&', '&amp;').replaceAll('<', '&lt;'));
}

export interface Placement {
  x?: number;
  y?: number;
  angle?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  opacity?: number;
}

/** Scales and turns shapes about (0, 0), then moves them. */
export function group(placement: Placement, ...shapes: Markup[]): string {
  const { x = 0, y = 0, angle = 0, scale = 1, scaleX = scale, scaleY = scale, opacity } = placement;
  const transform = `translate(${round(x)} ${round(y)}) rotate(${round(angle)}) scale(${scaleX} ${scaleY})`;
  return tag('g', { transform, opacity }, shapes);
}

/** Repeats shapes drawn about (0, 0) evenly round a centre. */
export const around = (cx: number, cy: number, count: number, ...shapes: Markup[]) =>
  times(count, (index) => group({ x: cx, y: cy, angle: (index * 360) / count }, shapes)).join('');

/** The shapes and their reflection in the upright line at `x`. */
export const mirrored = (x: number, ...shapes: Markup[]) => group({}, shapes) + group({ x: x * 2, scaleX: -1 }, shapes);
