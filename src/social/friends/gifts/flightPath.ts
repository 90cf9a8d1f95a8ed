import type { Vec2 } from '@/engine';

/** A gift grows, shrinks again, and is then at the end of its curve. */
export const FLIGHT_SECONDS = { rise: 0.3, fall: 0.4, whole: 0.7 };

/** The corner between the two ends. Ends in line have none, and the path then bends toward the origin. */
export function controlPointOf(start: Vec2, end: Vec2): Vec2 {
  const inLine = Math.abs(start.x - end.x) < 1 || Math.abs(start.y - end.y) < 1;
  return inLine ? { x: end.x / 3, y: end.y / 3 } : { x: start.x, y: end.y };
}
