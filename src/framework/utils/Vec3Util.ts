import type { Vec2 } from '@/engine';

/** Vector arithmetic that leaves its arguments alone. The scene is flat, so no vector has a depth. */
export class Vec3Util {
  static get zero(): Vec2 {
    return { x: 0, y: 0 };
  }

  static add(a: Vec2, b: Vec2): Vec2 {
    return { x: a.x + b.x, y: a.y + b.y };
  }

  static sub(a: Vec2, b: Vec2): Vec2 {
    return { x: a.x - b.x, y: a.y - b.y };
  }

  static mul({ x, y }: Vec2, factor: number): Vec2 {
    return { x: x * factor, y: y * factor };
  }
}
