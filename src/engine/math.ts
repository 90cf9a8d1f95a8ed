export interface Vec2 {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** `x` and `y` name the corner with the smallest coordinates. */
export interface Rect extends Vec2, Size {}

export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** Maps (x, y) to (a·x + c·y + tx, b·x + d·y + ty). */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

/** "#RRGGBB". */
export type Color = string;

export const DEGREE = Math.PI / 180;

/** Frame times add up to a hair under the round number of seconds that they stand for. */
export const TIME_TOLERANCE = 1e-6;

export const clamp = (value: number, min: number, max: number): number => Math.min(Math.max(value, min), max);

export const lerp = (from: number, to: number, ratio: number): number => from + (to - from) * ratio;

export const distance = (a: Vec2, b: Vec2): number => Math.hypot(a.x - b.x, a.y - b.y);

export function contains(rect: Rect, { x, y }: Vec2): boolean {
  return x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;
}

export function intersects(a: Rect, b: Rect): boolean {
  return a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;
}

/** Scales, then turns counter-clockwise by degrees, then moves. */
export function compose(x: number, y: number, angle: number, scaleX: number, scaleY: number): Matrix {
  const cos = Math.cos(angle * DEGREE);
  const sin = Math.sin(angle * DEGREE);
  return { a: cos * scaleX, b: sin * scaleX, c: -sin * scaleY, d: cos * scaleY, tx: x, ty: y };
}

/** The matrix that applies `inner` first and `outer` after it. */
export function multiply(outer: Matrix, inner: Matrix): Matrix {
  return {
    a: outer.a * inner.a + outer.c * inner.b,
    b: outer.b * inner.a + outer.d * inner.b,
    c: outer.a * inner.c + outer.c * inner.d,
    d: outer.b * inner.c + outer.d * inner.d,
    tx: outer.a * inner.tx + outer.c * inner.ty + outer.tx,
    ty: outer.b * inner.tx + outer.d * inner.ty + outer.ty,
  };
}

export function transform(m: Matrix, { x, y }: Vec2): Vec2 {
  return { x: m.a * x + m.c * y + m.tx, y: m.b * x + m.d * y + m.ty };
}

/** Undoes `transform`. A matrix that flattens everything has no inverse and gives null. */
export function untransform(m: Matrix, point: Vec2): Vec2 | null {
  const determinant = m.a * m.d - m.b * m.c;
  if (determinant === 0) return null;
  const x = point.x - m.tx;
  const y = point.y - m.ty;
  return { x: (m.d * x - m.c * y) / determinant, y: (m.a * y - m.b * x) / determinant };
}

/** The upright box around a transformed rectangle. */
export function transformRect(m: Matrix, { x, y, width, height }: Rect): Rect {
  const centre = transform(m, { x: x + width / 2, y: y + height / 2 });
  const boxWidth = Math.abs(m.a * width) + Math.abs(m.c * height);
  const boxHeight = Math.abs(m.b * width) + Math.abs(m.d * height);
  return { x: centre.x - boxWidth / 2, y: centre.y - boxHeight / 2, width: boxWidth, height: boxHeight };
}
