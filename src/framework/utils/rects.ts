export type Edges = [left: number, top: number, right: number, bottom: number];

/** The edges of a rectangle whose anchor point lies at (x, y). */
export function rectAxis(x: number, y: number, width: number, height: number, anchorX = 0.5, anchorY = 0.5): Edges {
  return [x - width * anchorX, y + height * (1 - anchorY), x + width * (1 - anchorX), y - height * anchorY];
}

/** Rectangles that only touch do not intersect. */
export function rectIntersect([left, top, right, bottom]: Edges, other: Edges): boolean {
  const [otherLeft, otherTop, otherRight, otherBottom] = other;
  return left < otherRight && right > otherLeft && top > otherBottom && bottom < otherTop;
}
