/** What the quads of a frame hide of each other. */
import type { Size } from '../math';
import type { Bounds, DrawList, Quad } from './DrawList';

/** A smaller quad hides too little to be worth holding every other against. */
const LEAST_SHARE = 0.1;

const areaOf = ({ left, top, right, bottom }: Bounds) => Math.max(right - left, 0) * Math.max(bottom - top, 0);

const overlapOf = (one: Bounds, other: Bounds): Bounds => ({
  left: Math.max(one.left, other.left),
  top: Math.max(one.top, other.top),
  right: Math.min(one.right, other.right),
  bottom: Math.min(one.bottom, other.bottom),
});

const boundsOf = ({ width, height }: Size): Bounds => ({ left: 0, top: 0, right: width, bottom: height });

/** Both painters fill a pixel by its centre, so an edge that is less than half a pixel short still covers. */
const liesWithin = (quad: Quad, cover: Bounds) =>
  Math.max(quad.left, quad.clip.left) > cover.left - 0.5 &&
  Math.max(quad.top, quad.clip.top) > cover.top - 0.5 &&
  Math.min(quad.right, quad.clip.right) < cover.right + 0.5 &&
  Math.min(quad.bottom, quad.clip.bottom) < cover.bottom + 0.5;

/** Whether nothing of the canvas shows through or beside a quad. */
export const fills = (quad: Quad, canvas: Size): boolean =>
  quad.isOpaque && areaOf(overlapOf(quad, quad.clip)) >= areaOf(boundsOf(canvas));

/** A frame without the quads that an opaque one wholly covers. */
export function uncovered(list: DrawList, canvas: Size): DrawList {
  const leastArea = LEAST_SHARE * canvas.width * canvas.height;
  const covers: Bounds[] = [];
  const seen: Quad[] = [];
  for (let at = list.length - 1; at >= 0; at--) {
    const quad = list[at] as Quad;
    // The slices of a turned sprite are painted together.
    const isSlice = quad.continues || list[at + 1]?.continues;
    if (covers.length > 0 && !isSlice && covers.some((cover) => liesWithin(quad, cover))) continue;
    seen.push(quad);
    if (Math.abs(quad.a * quad.d) >= leastArea && quad.isOpaque) covers.push(overlapOf(quad, quad.clip));
  }
  return seen.reverse();
}

/** The quads' area on the canvas over the canvas's own. A turned quad at the edge is counted generously. */
export function overdrawOf(list: DrawList, canvas: Size): number {
  const whole = boundsOf(canvas);
  const painted = (quad: Quad) => Math.min(Math.abs(quad.a * quad.d - quad.b * quad.c), areaOf(overlapOf(quad, whole)));
  return list.reduce((sum, quad) => sum + painted(quad), 0) / areaOf(whole);
}
