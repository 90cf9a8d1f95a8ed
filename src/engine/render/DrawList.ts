import type { Matrix, Rect } from '../math';

/** Pixels that can be drawn from. */
export type Bitmap = HTMLImageElement | HTMLCanvasElement | ImageBitmap;

/** Where a unit square lands on the canvas: its top edge runs along (a, b) from (tx, ty), its left along (c, d). */
export class Placement {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;

  /** Lays the square over a rectangle of a node's space, where y grows upward. */
  cover(m: Matrix, x: number, y: number, width: number, height: number): this {
    this.a = m.a * width;
    this.b = m.b * width;
    this.c = -m.c * height;
    this.d = -m.d * height;
    this.tx = m.a * x + m.c * (y + height) + m.tx;
    this.ty = m.b * x + m.d * (y + height) + m.ty;
    return this;
  }

  touches({ left, top, right, bottom }: Bounds): boolean {
    if (right <= left || bottom <= top) return false;
    return this.left < right && this.right > left && this.top < bottom && this.bottom > top;
  }

  get isUpright(): boolean {
    return Math.abs(this.b) + Math.abs(this.c) < 0.01;
  }

  get left(): number {
    return this.tx + Math.min(this.a, 0) + Math.min(this.c, 0);
  }

  get right(): number {
    return this.tx + Math.max(this.a, 0) + Math.max(this.c, 0);
  }

  get top(): number {
    return this.ty + Math.min(this.b, 0) + Math.min(this.d, 0);
  }

  get bottom(): number {
    return this.ty + Math.max(this.b, 0) + Math.max(this.d, 0);
  }

  liesLike(other: Placement): boolean {
    const { a, b, c, d, tx, ty } = other;
    return this.tx === tx && this.ty === ty && this.a === a && this.b === b && this.c === c && this.d === d;
  }
}

export interface Bounds {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** The outline of a mask that is more than an upright box. */
export interface ClipShape {
  readonly place: Placement;
  /** Corner radii as shares of the width and the height; a half each makes an ellipse. */
  readonly radiusX: number;
  readonly radiusY: number;
  /** A drawn outline, which takes the place of the rounded box: its picture, and the same as paths. */
  readonly stencil?: { readonly bitmap: Bitmap; readonly paths: readonly Path2D[] };
  readonly inverted: boolean;
}

/** What the masks above a quad leave visible: the overlap of their boxes, within the innermost shape. */
export interface Clip extends Bounds {
  readonly shape: ClipShape | undefined;
}

function sameClip(one: Clip, other: Clip): boolean {
  if (one.left !== other.left || one.top !== other.top) return false;
  if (one.right !== other.right || one.bottom !== other.bottom) return false;
  const [a, b] = [one.shape, other.shape];
  if (!a || !b) return a === b;
  const sameOutline = a.radiusX === b.radiusX && a.radiusY === b.radiusY && a.stencil?.bitmap === b.stencil?.bitmap;
  return sameOutline && a.inverted === b.inverted && a.place.liesLike(b.place);
}

export const WHITE = 0xffffff;

/** One textured parallelogram. Everything on screen is made of these. */
export class Quad extends Placement {
  tint = WHITE;
  alpha = 1;
  grey = false;
  additive = false;
  /** Shows only the ellipse inside the quad. */
  round = false;
  /** Shows only a sector: where it starts and how far it reaches, in turns counter-clockwise from the right. */
  sweepStart = 0;
  sweep = 1;
  /** A further slice or tile of the turned picture that the quad before it shows. */
  continues = false;
  hasOpaquePicture = false;

  constructor(
    place: Placement,
    readonly bitmap: Bitmap,
    /** What is shown of the bitmap, in its pixels. */
    readonly area: Rect,
    readonly clip: Clip,
  ) {
    super();
    this.a = place.a;
    this.b = place.b;
    this.c = place.c;
    this.d = place.d;
    this.tx = place.tx;
    this.ty = place.ty;
  }

  /** Whether it hides all that lies within its bounds and its clip's. */
  get isOpaque(): boolean {
    const isCut = this.round || this.sweep < 1 || this.clip.shape !== undefined;
    return this.hasOpaquePicture && this.alpha === 1 && !this.additive && !isCut && this.isUpright;
  }

  equals(other: Quad): boolean {
    return (
      this.liesLike(other) &&
      this.bitmap === other.bitmap &&
      this.area.x === other.area.x &&
      this.area.y === other.area.y &&
      this.area.width === other.area.width &&
      this.area.height === other.area.height &&
      this.tint === other.tint &&
      this.alpha === other.alpha &&
      this.grey === other.grey &&
      this.additive === other.additive &&
      this.round === other.round &&
      this.sweepStart === other.sweepStart &&
      this.sweep === other.sweep &&
      sameClip(this.clip, other.clip)
    );
  }
}

/** The quads of one frame, back to front. Frames share the quads of nodes that have not changed. */
export type DrawList = readonly Quad[];

export const lookAlike = (one: DrawList, other: DrawList): boolean =>
  one.length === other.length && one.every((quad, index) => quad === other[index] || other[index]?.equals(quad));
