import type { Contour, Figure } from '../graphics/Graphics';
import type { Rect } from '../math';
import type { Bitmap, DrawList } from './DrawList';
import { createPen, type Painter } from './Painter';

/** Drawn shapes as a picture. */
export interface Drawing {
  readonly bitmap: HTMLCanvasElement;
  /** What it covers of the node's space. */
  readonly box: Rect;
  /** The filled contours, in the unit square of the picture. */
  readonly paths: readonly Path2D[];
}

const LONGEST_SIDE = 2048;
/** Clear units around a drawing, for its soft edge. */
const MARGIN = 2;
/** A blur is made at a fraction of the size, where it reaches this many pixels. */
const REDUCED_REACH = 4;

function boxAround(figures: readonly Figure[]): Rect {
  const points = figures.flatMap(({ contours }) => contours.flatMap((contour) => contour.points));
  const margin = MARGIN + Math.max(0, ...figures.map(({ lineWidth = 0 }) => lineWidth / 2));
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
  if (points.length === 0) return { x: 0, y: 0, width: 1, height: 1 };
  const [x, y] = [Math.min(...xs) - margin, Math.min(...ys) - margin];
  return { x, y, width: Math.max(...xs) + margin - x, height: Math.max(...ys) + margin - y };
}

function pathOf(contours: readonly Contour[], transform: DOMMatrix2DInit = {}): Path2D {
  const placed = new Path2D();
  for (const { points, closed } of contours) {
    const path = new Path2D();
    for (const { x, y } of points) path.lineTo(x, y);
    if (closed) path.closePath();
    placed.addPath(path, transform);
  }
  return placed;
}

function draw(figures: readonly Figure[], density: number): Drawing {
  const box = boxAround(figures);
  const scale = Math.min(density, LONGEST_SIDE / Math.max(box.width, box.height));
  const pen = createPen(box.width * scale, box.height * scale);
  const toUnit = { a: 1 / box.width, d: -1 / box.height, e: -box.x / box.width, f: 1 + box.y / box.height };
  pen.scale(pen.canvas.width, pen.canvas.height);
  pen.transform(toUnit.a, 0, 0, toUnit.d, toUnit.e, toUnit.f);
  pen.lineCap = pen.lineJoin = 'round';
  for (const { contours, color, lineWidth } of figures) {
    pen.fillStyle = pen.strokeStyle = color;
    if (lineWidth === undefined) pen.fill(pathOf(contours));
    else {
      pen.lineWidth = lineWidth;
      pen.stroke(pathOf(contours));
    }
  }
  const filled = figures.filter(({ lineWidth }) => lineWidth === undefined).flatMap(({ contours }) => contours);
  return { bitmap: pen.canvas, box, paths: filled.map((contour) => pathOf([contour], toUnit)) };
}

function blur(bitmap: Bitmap, { x, y, width, height }: Rect, reach: number): { bitmap: HTMLCanvasElement } {
  const scale = Math.min(1, REDUCED_REACH / reach);
  const pen = createPen(width * scale, height * scale);
  pen.imageSmoothingQuality = 'high';
  // Where filters are unknown, the reduction alone blurs.
  pen.filter = `blur(${(reach * scale) / 2}px)`;
  pen.drawImage(bitmap, x, y, width, height, 0, 0, pen.canvas.width, pen.canvas.height);
  return { bitmap: pen.canvas };
}

/** Keeps what is made from a recipe until the recipe changes or a frame goes by without it. */
class Larder<Goods extends { readonly bitmap: Bitmap }> {
  private readonly items = new Map<object, { recipe: readonly unknown[]; goods: Goods }>();

  constructor(private readonly painter: Pick<Painter, 'forget'>) {}

  get(owner: object, recipe: readonly unknown[], make: () => Goods): Goods {
    const item = this.items.get(owner);
    if (item?.recipe.every((part, index) => part === recipe[index])) return item.goods;
    if (item) this.painter.forget(item.goods.bitmap);
    const goods = make();
    this.items.set(owner, { recipe, goods });
    return goods;
  }

  sweep(shown: DrawList): void {
    for (const [owner, { goods }] of this.items) {
      if (shown.some((quad) => quad.bitmap === goods.bitmap || quad.clip.shape?.stencil?.bitmap === goods.bitmap))
        continue;
      this.painter.forget(goods.bitmap);
      this.items.delete(owner);
    }
  }
}

/** Makes pictures of what a quad cannot show by itself: drawn shapes and blurs. */
export class Bakery {
  private readonly drawings: Larder<Drawing>;
  private readonly blurs: Larder<{ bitmap: HTMLCanvasElement }>;

  constructor(painter: Pick<Painter, 'forget'>) {
    this.drawings = new Larder(painter);
    this.blurs = new Larder(painter);
  }

  drawing(figures: readonly Figure[], density: number): Drawing {
    return this.drawings.get(figures, [density], () => draw(figures, density));
  }

  /** `revision` tells when the bitmap itself was drawn anew. */
  blurred(owner: object, bitmap: Bitmap, revision: number, area: Rect, reach: number): HTMLCanvasElement {
    const recipe = [bitmap, revision, reach, area.x, area.y, area.width, area.height];
    return this.blurs.get(owner, recipe, () => blur(bitmap, area, reach)).bitmap;
  }

  /** After each frame: frees what that frame did not show. */
  sweep(shown: DrawList): void {
    this.drawings.sweep(shown);
    this.blurs.sweep(shown);
  }
}
