/*
 * Paints a draw list in order, each quad as a unit square under its own transform. `paint` renews
 * the clip when it changes and sends single quads to `paintQuad`, while quads that continue one
 * another go to `paintJoined`, which adds them up on a scratch canvas first. Tinted and grey quads
 * are drawn from recoloured copies kept by bitmap. Whoever redraws a bitmap must therefore call
 * `refresh`, or the old copies stay on show.
 */
import { fills } from './cover';
import { type Bitmap, type Clip, type ClipShape, type DrawList, type Quad, WHITE } from './DrawList';
import { bytesOf, createPen, createPlainPen, type Painter, type Pen } from './Painter';

const TURN = 2 * Math.PI;
/** A fading tint asks for a new copy every frame, so the copies of one bitmap are capped. */
const MOST_RECOLOURED = 128;

function outlinesOf({ place, radiusX, radiusY, stencil }: ClipShape): Path2D[] {
  const box = new Path2D();
  // The radii are fractions of the box, like everything in the unit square, and get their real
  // size from the transform below.
  box.roundRect(0, 0, 1, 1, [{ x: radiusX, y: radiusY }]);
  return (stencil?.paths ?? [box]).map((unit) => {
    const outline = new Path2D();
    outline.addPath(unit, { a: place.a, b: place.b, c: place.c, d: place.d, e: place.tx, f: place.ty });
    return outline;
  });
}

/**
 * Puts the outlines side by side in one path without merging them, so the fill rule of the caller
 * decides what an overlap means.
 */
function united(paths: readonly Path2D[]): Path2D {
  const union = new Path2D();
  for (const path of paths) union.addPath(path);
  return union;
}

/** A tinted picture; one of a single colour is just that, since filling is several times faster than stretching. */
type Recoloured = HTMLCanvasElement | string;

function singleColourOf({ data }: ImageData): string | undefined {
  // Each pixel is read as one number. These are only compared with each other, so the byte order
  // does not matter.
  const pixels = new Uint32Array(data.buffer);
  const [red, green, blue, alpha = 0] = data;
  return pixels.every((pixel) => pixel === pixels[0]) ? `rgba(${red},${green},${blue},${alpha / 255})` : undefined;
}

function recolour({ bitmap, area: { x, y, width, height }, tint, grey }: Quad): Recoloured {
  const pen = createPlainPen(width, height, 'memory');
  pen.drawImage(bitmap, x, y, width, height, 0, 0, pen.canvas.width, pen.canvas.height);
  const image = pen.getImageData(0, 0, pen.canvas.width, pen.canvas.height);
  const { data } = image;
  for (let at = 0; at < data.length; at += 4) {
    // A tint of 0xFF8000 turns a pixel of (200, 200, 200) into (200, 100, 0). The alpha byte is
    // left alone.
    const red = ((data[at] ?? 0) * (tint >> 16)) / 255;
    const green = ((data[at + 1] ?? 0) * ((tint >> 8) & 255)) / 255;
    const blue = ((data[at + 2] ?? 0) * (tint & 255)) / 255;
    // Taken after the tint, so a grey quad still shows how dark its tint is: (200, 100, 0) becomes
    // about 114 in all three channels.
    const luminance = 0.2126 * red + 0.7152 * green + 0.0722 * blue;
    data[at] = grey ? luminance : red;
    data[at + 1] = grey ? luminance : green;
    data[at + 2] = grey ? luminance : blue;
  }
  pen.putImageData(image, 0, 0);
  return singleColourOf(image) ?? pen.canvas;
}

function fillUnitSquare(pen: Pen, picture: Recoloured): void {
  if (typeof picture === 'string') {
    pen.fillStyle = picture;
    pen.fillRect(0, 0, 1, 1);
  } else pen.drawImage(picture, 0, 0, 1, 1);
}

const blendOf = ({ additive }: Quad): GlobalCompositeOperation => (additive ? 'lighter' : 'source-over');

/** A quad and those that continue it. */
function piecesFrom(list: DrawList, first: number): DrawList {
  // Running past the last quad gives undefined, which ends the loop too.
  let end = first + 1;
  while (list[end]?.continues) end++;
  return list.slice(first, end);
}

/** Upright quads go on whole pixels, or their soft edges would show as seams inside a sliced sprite. */
function aimAt(pen: Pen, quad: Quad): void {
  const { a, b, c, d, tx, ty } = quad;
  const [x, y] = [Math.round(tx), Math.round(ty)];
  // Both edges are rounded, and the size is what lies between them. A quad from 10.4 to 15.7
  // covers 10 to 16, and its neighbour from 15.7 starts at 16, without a gap or an overlap.
  if (quad.isUpright) pen.setTransform(Math.round(tx + a) - x, 0, 0, Math.round(ty + d) - y, x, y);
  else pen.setTransform(a, b, c, d, tx, ty);
}

/**
 * Leaves the pen saved, so the caller has to restore it to get rid of the clip. It needs the
 * quad's transform to be set already, since it works in the unit square.
 */
function cut(pen: Pen, { round, sweepStart, sweep }: Quad): void {
  pen.save();
  pen.beginPath();
  pen.moveTo(0.5, 0.5);
  // Canvas angles grow clockwise, so the minus signs make the sweep run the other way: a start of
  // 0 and a sweep of 0.25 keep the upper right quarter. A radius of 1 reaches past the corners,
  // which are about 0.71 from the middle, while 0.5 gives the inscribed circle.
  pen.arc(0.5, 0.5, round ? 0.5 : 1, -(sweepStart + sweep) * TURN, -sweepStart * TURN);
  pen.clip();
}

/** Paints with the 2D canvas: for devices without a working graphics card, for journeys, and into render textures. */
export class CanvasPainter implements Painter {
  readonly uploads = 0;
  readonly bufferBytes = 0;
  /** The browser always gives a 2D context back. */
  readonly isLost = false;
  isBlank = true;
  /**
   * By bitmap, then by area, tint and greyness. An entry stays until it is forgotten.
   */
  private readonly recoloured = new Map<Bitmap, Map<string, Recoloured>>();
  private scratch: Pen | undefined;

  constructor(private readonly pen: Pen = createPen(1, 1)) {}

  get canvas(): HTMLCanvasElement {
    return this.pen.canvas;
  }

  get textureCount(): number {
    return this.recoloured.size;
  }

  get textureBytes(): number {
    const all = [...this.recoloured.values()].flatMap((copies) => [...copies.values()]);
    return bytesOf(all.filter((copy) => typeof copy !== 'string'));
  }

  resize(width: number, height: number): void {
    // Setting the size of a canvas also empties it, hence `isBlank` below. The scratch canvas goes
    // as well, because it must match the new size.
    this.canvas.width = width;
    this.canvas.height = height;
    this.scratch = undefined;
    this.isBlank = true;
  }

  paint(list: DrawList): number {
    const { pen } = this;
    let clip: Clip | undefined;
    // Clearing is spared when the first quad covers the whole canvas anyway.
    if (!list[0] || !fills(list[0], this.canvas)) pen.clearRect(0, 0, this.canvas.width, this.canvas.height);
    pen.save();
    for (const [index, quad] of list.entries()) {
      if (quad.clip !== clip) {
        clip = quad.clip;
        // A clip can only be narrowed, so the old one is undone by going back to the saved state,
        // which is then saved again for the next change.
        pen.restore();
        pen.save();
        this.clipTo(clip);
      }
      // The first of a joined run is known only by the quad after it. It paints the whole run, and
      // the others are passed over when their turn comes.
      const isPiece = quad.continues || list[index + 1]?.continues;
      if (!isPiece) this.paintQuad(pen, quad, blendOf(quad));
      else if (!quad.continues) this.paintJoined(piecesFrom(list, index), blendOf(quad));
    }
    pen.restore();
    this.isBlank = false;
    return list.length;
  }

  refresh(bitmap: Bitmap): void {
    this.forget(bitmap);
  }

  forget(bitmap: Bitmap): void {
    this.recoloured.delete(bitmap);
  }

  forgetAll(): void {
    this.recoloured.clear();
  }

  private clipTo({ left, top, right, bottom, shape }: Clip): void {
    const box = new Path2D();
    box.rect(left, top, right - left, bottom - top);
    this.pen.clip(box);
    if (!shape) return;
    const outlines = outlinesOf(shape);
    // Holes are cut one by one, since two that overlap would cancel out in one path.
    if (shape.inverted) for (const hole of outlines) this.pen.clip(united([box, hole]), 'evenodd');
    else this.pen.clip(united(outlines));
  }

  private paintQuad(pen: Pen, quad: Quad, blend: GlobalCompositeOperation): void {
    const { area } = quad;
    const isCut = quad.round || quad.sweep < 1;
    pen.globalAlpha = quad.alpha;
    pen.globalCompositeOperation = blend;
    // The transform comes before the cut, which is given in the unit square.
    aimAt(pen, quad);
    if (isCut) cut(pen, quad);
    if (quad.tint !== WHITE || quad.grey) fillUnitSquare(pen, this.recolouredCopy(quad));
    else pen.drawImage(quad.bitmap, area.x, area.y, area.width, area.height, 0, 0, 1, 1);
    if (isCut) pen.restore();
  }

  /** Turned slices cannot go on whole pixels. They are added up apart, where two soft edges make a whole. */
  private paintJoined(pieces: DrawList, blend: GlobalCompositeOperation): void {
    // As large as the main canvas, so the pieces can use their transforms unchanged.
    this.scratch ??= createPen(this.canvas.width, this.canvas.height);
    const { pen, scratch } = this;
    // The smallest box of whole pixels around the pieces. Only this part is cleared and copied.
    const x = Math.floor(Math.min(...pieces.map(({ left }) => left)));
    const y = Math.floor(Math.min(...pieces.map(({ top }) => top)));
    const width = Math.ceil(Math.max(...pieces.map(({ right }) => right))) - x;
    const height = Math.ceil(Math.max(...pieces.map(({ bottom }) => bottom))) - y;
    scratch.resetTransform();
    scratch.clearRect(x, y, width, height);
    // Where two soft edges of one half meet, adding gives a whole, while painting one over the
    // other would give 0.75 and show a seam.
    for (const piece of pieces) this.paintQuad(scratch, piece, 'lighter');
    pen.resetTransform();
    // The pieces already carry their alpha, which would otherwise count twice.
    pen.globalAlpha = 1;
    pen.globalCompositeOperation = blend;
    pen.drawImage(scratch.canvas, x, y, width, height, x, y, width, height);
  }

  private recolouredCopy(quad: Quad): Recoloured {
    const copies = this.recoloured.get(quad.bitmap) ?? new Map<string, Recoloured>();
    const { area } = quad;
    // The area is part of the key, as quads may show different parts of one bitmap.
    const key = [area.x, area.y, area.width, area.height, quad.tint, quad.grey].join();
    const known = copies.get(key);
    if (known) return known;
    // At the cap, all copies of this bitmap go at once, and those still in use are made again when
    // next painted.
    if (copies.size >= MOST_RECOLOURED) copies.clear();
    const copy = recolour(quad);
    this.recoloured.set(quad.bitmap, copies.set(key, copy));
    return copy;
  }
}
