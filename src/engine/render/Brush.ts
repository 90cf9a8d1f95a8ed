/*
 * Turns graphics into textured quads and appends them to a draw list. `begin` has to come first,
 * as it sets the list and the density that the painting methods use. `paint` chooses a method by
 * the graphic's class; that method gets a bitmap from the supplies, lays `place` over a rectangle
 * and calls `put`, which adds the quad unless it lies outside the clip. The patches of a sprite
 * are kept between frames, so a change to the sprite shows only after `forget`.
 */
import type { SpriteFrame, Texture } from '../assets/kinds';
import { RenderTexture } from '../graphics/Camera';
import { type Graphic, QuadGraphic } from '../graphics/Graphic';
import { Graphics } from '../graphics/Graphics';
import { Sprite } from '../graphics/Sprite';
import { type Color, type Matrix, multiply, type Rect } from '../math';
import type { Run } from '../text/layout';
import { RichText } from '../text/RichText';
import { isText, type TextSpan } from '../text/spans';
import { TextGraphic } from '../text/TextGraphic';
import type { Bakery } from './Bakery';
import { type Bitmap, type Clip, Placement, Quad, WHITE } from './DrawList';
import { type Patch, patchesOf } from './patches';
import { baselineDrop, type TextAtlas } from './TextAtlas';

/** Where the pixels come from. */
export interface Supplies {
  readonly text: Pick<TextAtlas, 'stampOf'>;
  readonly bakery: Pick<Bakery, 'drawing' | 'blurred'>;
  bitmapOf(texture: Texture): Bitmap | null;
}

/** What a node takes over from those above it, with its own share worked in. The matrix leads to canvas pixels. */
export interface Context extends Matrix {
  alpha: number;
  grey: boolean;
  clip: Clip;
}

/** A text enlarged beyond this is painted at twice the density. */
const ENLARGED = 1.3;

/**
 * Takes the six digits after the "#" and ignores what follows them: "#FF8000" gives 0xFF8000.
 */
const tintOf = (color: Color) => (color === '#FFFFFF' ? WHITE : Number.parseInt(color.slice(1, 7), 16));
const wholeOf = ({ width, height }: HTMLCanvasElement): Rect => ({ x: 0, y: 0, width, height });

/** Turns one graphic into quads. Those outside the clip are left out. */
export class Brush {
  /**
   * Shared by all quads: `cover` sets it and `put` reads it, so no other `cover` may come between
   * the two.
   */
  private readonly place = new Placement();
  /**
   * Patches also serve as the owners of blurred pictures in the bakery, so keeping the same
   * objects lets a blur be found again.
   */
  private readonly patches = new WeakMap<Graphic, readonly Patch[]>();
  private list: Quad[] = [];
  /** Canvas pixels to a world unit. */
  private density = 1;

  constructor(private readonly supplies: Supplies) {}

  begin(list: Quad[], density: number): void {
    this.list = list;
    this.density = density;
  }

  /** Drops what was worked out for a graphic that has changed. */
  forget(graphic: Graphic): void {
    this.patches.delete(graphic);
  }

  paint(graphic: Graphic, at: Context): void {
    if (graphic instanceof Sprite) this.paintSprite(graphic, at);
    else if (graphic instanceof TextGraphic) this.paintText(graphic, at);
    else if (graphic instanceof QuadGraphic) this.paintQuads(graphic, at);
    else if (graphic instanceof Graphics) this.paintDrawing(graphic, at);
  }

  /** Adds a quad at `this.place`. */
  private put(graphic: Graphic, at: Context, bitmap: Bitmap, area: Rect, tint = WHITE): Quad | undefined {
    // Undefined tells the caller that there is no quad to adjust.
    if (!this.place.touches(at.clip)) return undefined;
    const quad = new Quad(this.place, bitmap, area, at.clip);
    this.list.push(quad);
    quad.tint = tint;
    quad.alpha = Math.min(at.alpha * graphic.alpha, 1);
    quad.grey = at.grey || graphic.grey;
    quad.additive = graphic.blend === 'add';
    return quad;
  }

  private paintSprite(sprite: Sprite, at: Context): void {
    const frame = sprite.spriteFrame;
    const bitmap = frame && this.supplies.bitmapOf(frame.texture);
    if (!bitmap || (sprite.fill !== 'none' && sprite.fillRange === 0)) return;
    const tint = sprite.material?.tint ?? tintOf(sprite.color);
    // Where the first visible patch will land, which need not be the first patch, as that one may
    // be clipped away.
    const first = this.list.length;
    for (const patch of this.patchesOf(sprite, frame)) {
      const { from, to } = patch;
      const blurred = sprite.material && this.blurred(patch, frame.texture, bitmap, sprite.material.blurReach);
      this.place.cover(at, to.x, to.y, to.width, to.height);
      // A blurred picture was made from this patch's area alone, so all of it is shown.
      const quad = this.put(sprite, at, blurred ?? bitmap, blurred ? wholeOf(blurred) : from, tint);
      if (!quad) continue;
      // Turned patches after the first are marked for joining. Upright ones need no mark, as they
      // can meet on whole pixels.
      quad.continues = quad !== this.list[first] && !quad.isUpright;
      quad.hasOpaquePicture = frame.isOpaque && !blurred;
      quad.round = sprite.round;
      if (sprite.fill !== 'radial') continue;
      // A negative range runs backwards, so its far end becomes the start: from 0.25 with a range
      // of -0.5, the sweep starts at -0.25 and is 0.5 long.
      quad.sweepStart = sprite.fillStart + Math.min(sprite.fillRange, 0);
      quad.sweep = Math.abs(sprite.fillRange);
    }
  }

  private patchesOf(sprite: Sprite, frame: SpriteFrame): readonly Patch[] {
    let patches = this.patches.get(sprite);
    if (!patches) {
      patches = patchesOf(sprite, frame, sprite.node.bounds);
      this.patches.set(sprite, patches);
    }
    return patches;
  }

  private blurred(patch: Patch, texture: Texture, bitmap: Bitmap, reach: number): HTMLCanvasElement | null {
    // A render texture can change while its bitmap stays the same object, so its revision is what
    // makes the bakery blur it anew.
    const revision = texture instanceof RenderTexture ? texture.revision : 0;
    return reach > 0 ? this.supplies.bakery.blurred(patch, bitmap, revision, patch.from, reach) : null;
  }

  private paintQuads(graphic: QuadGraphic, at: Context): void {
    const ownTint = tintOf(graphic.color);
    for (const { frame, matrix, alpha, color, blend } of graphic.quads) {
      const bitmap = this.supplies.bitmapOf(frame.texture);
      if (!bitmap || alpha <= 0) continue;
      // Each quad is centred on its own origin: a frame of 40 by 20 reaches from (-20, -10) to
      // (20, 10) before the matrices apply.
      this.place.cover(multiply(at, matrix), -frame.width / 2, -frame.height / 2, frame.width, frame.height);
      // A colour on the graphic replaces the colours of its quads and is not mixed with them.
      // White lets theirs through.
      const quad = this.put(graphic, at, bitmap, frame.region, ownTint === WHITE ? tintOf(color) : ownTint);
      if (!quad) continue;
      // `put` has already capped the alpha at 1, and a factor of at most 1 keeps it there.
      quad.alpha *= Math.min(alpha, 1);
      quad.additive ||= blend === 'add';
    }
  }

  private paintDrawing(graphics: Graphics, at: Context): void {
    if (graphics.figures.length === 0) return;
    const { bitmap, box } = this.supplies.bakery.drawing(graphics.figures, this.density);
    this.place.cover(at, box.x, box.y, box.width, box.height);
    this.put(graphics, at, bitmap, wholeOf(bitmap), tintOf(graphics.color));
  }

  private paintText(text: TextGraphic, at: Context): void {
    const { runs, scale } = text.block;
    const origin = text.blockOrigin;
    const block = multiply(at, { a: scale, b: 0, c: 0, d: scale, tx: origin.x, ty: origin.y });
    // The length of the matrix's x axis, in canvas pixels to a unit, against the usual density.
    // With density 2, a length of 3 is 1.5 times and doubles the stamp, while 2.4 is 1.2 times and
    // does not. Having just two steps saves a growing text from a new stamp in every frame.
    const enlargement = Math.hypot(at.a, at.b) / this.density > ENLARGED ? 2 : 1;
    for (const run of runs) {
      const { span } = run;
      if (isText(span)) {
        this.paintRun(text, at, block, run, span, this.density * scale * enlargement);
        continue;
      }
      const frame = text instanceof RichText ? text.pictureNamed(span.picture) : undefined;
      const bitmap = frame && this.supplies.bitmapOf(frame.texture);
      // Centres the picture on `rise - middle`: with a rise of 0, a middle of 10 and a height of
      // 8, it reaches from -14 up to -6.
      this.place.cover(block, run.left, span.rise - run.middle - span.height / 2, span.width, span.height);
      if (bitmap) this.put(text, at, bitmap, frame.region);
    }
  }

  private paintRun(text: Graphic, at: Context, block: Matrix, run: Run, span: TextSpan, density: number): void {
    const { place } = this;
    const { size } = span.style;
    // A row that is scrolled out of sight is not even stamped.
    if (!place.cover(block, run.left - size, -run.middle - size, run.width + 2 * size, 2 * size).touches(at.clip))
      return;
    const stamp = this.supplies.text.stampOf(run, span, density);
    // One stamp pixel in units of the block. It follows the density the stamp reports, not the one
    // asked for.
    const unit = 1 / stamp.density;
    // The baseline lies at `-middle - baselineDrop`, and the stamp's top is `originY` pixels above
    // it. With a baseline at -14, a unit of 0.5 and an `originY` of 20, the top is at -4, and a
    // stamp 30 pixels high ends at -19.
    const top = stamp.originY * unit - run.middle - baselineDrop(span.style);
    place.cover(
      block,
      run.left - stamp.originX * unit,
      top - stamp.height * unit,
      stamp.width * unit,
      stamp.height * unit,
    );
    // Shown pixel for pixel, a text is only sharp on whole pixels.
    if (place.isUpright && Math.abs(place.a - stamp.width) < 0.5) {
      // Only the position moves, by half a pixel at most. The size stays as it was.
      place.tx = Math.round(place.tx);
      place.ty = Math.round(place.ty);
    }
    // The stamp names its own area within the bitmap. No tint is given, so its colours are shown
    // as they were painted.
    this.put(text, at, stamp.bitmap, stamp);
  }
}
