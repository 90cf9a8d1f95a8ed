import type { Texture } from '../assets/kinds';
import { Dirty } from '../Box';
import { director } from '../director';
import type { OffscreenHost, RenderTexture } from '../graphics/Camera';
import { compose, type Matrix, multiply, type Size } from '../math';
import type { Node } from '../Node';
import { screen } from '../screen';
import { Bakery } from './Bakery';
import { CanvasPainter } from './CanvasPainter';
import { Collector } from './Collector';
import { overdrawOf, uncovered } from './cover';
import { type Bitmap, type DrawList, lookAlike } from './DrawList';
import { blankings, createPen, type Painter } from './Painter';
import { type PainterKind, PainterTrial } from './PainterTrial';
import { PictureMemory } from './PictureMemory';
import { TextAtlas } from './TextAtlas';
import { WebGlPainter } from './WebGlPainter';

/** "auto" is WebGL where a graphics card does it well, and else the canvas. */
export type RendererKind = PainterKind | 'auto';

/** What a setting's text asks for. */
export const rendererKindOf = (text?: string): RendererKind => (text === 'webgl' || text === 'canvas' ? text : 'auto');

export interface RenderStats {
  /** Of the last frame that was painted. The canvas painter makes one call for each quad. */
  readonly drawCalls: number;
  readonly quads: number;
  /** How many times over its quads cover the screen. */
  readonly overdraw: number;
  /** Totals since the start. A frame in which nothing changed adds to neither. */
  readonly paintedFrames: number;
  readonly uploads: number;
  /** Held right now. */
  readonly textures: number;
  readonly textureBytes: number;
  readonly bufferBytes: number;
}

/** A browser gives a lost context back within a second or so, or never. Frames do not run in the background. */
const FRAMES_TO_WAIT_FOR_A_CONTEXT = 180;
const CANVAS_STYLE = 'display:block;width:100%;height:100%';

function withoutWebGl(reason: unknown): Painter {
  console.warn('Drawing without WebGL', reason);
  return new CanvasPainter();
}

function createPainter(kind: RendererKind): Painter {
  try {
    return kind === 'canvas' ? new CanvasPainter() : new WebGlPainter({ needsCard: kind === 'auto' });
  } catch (error) {
    return withoutWebGl(error);
  }
}

/** Draws the director's scene: lists its quads when a node has changed, and paints them when the list has. */
export class Renderer implements OffscreenHost {
  private readonly text: TextAtlas;
  private readonly bakery: Bakery;
  private readonly collector: Collector;
  private readonly pictures: PictureMemory;
  private readonly pixelsInUse = new WeakMap<Texture, Bitmap>();
  private painter: Painter;
  private trial: PainterTrial | undefined;
  /** A texture that is freed while it still shows is copied again, and nobody frees it a second time. */
  private readonly strays = new FinalizationRegistry<Bitmap>((bitmap) => this.painter.forget(bitmap));
  /** The scene's quads, and those of them that are not covered. */
  private listed: DrawList = [];
  private shown: DrawList = [];
  private size: Size = { width: 1, height: 1 };
  private mustPaint = true;
  private hasJustPainted = false;
  private drawCalls = 0;
  private paintedFrames = 0;
  private framesLost = 0;
  private blankingsSeen = blankings.count;

  /** Falls back on the 2D canvas where WebGL cannot be had. */
  constructor(kind: RendererKind) {
    this.painter = createPainter(kind);
    if (kind === 'auto' && this.painter instanceof WebGlPainter) this.trial = new PainterTrial();
    const copies: Pick<Painter, 'refresh' | 'forget'> = {
      refresh: (bitmap, area) => this.painter.refresh(bitmap, area),
      forget: (bitmap) => this.painter.forget(bitmap),
    };
    this.text = new TextAtlas(copies);
    this.bakery = new Bakery(copies);
    this.pictures = new PictureMemory(copies);
    const bitmapOf = (texture: Texture) => this.bitmapOf(texture);
    this.collector = new Collector({ text: this.text, bakery: this.bakery, bitmapOf });
    this.canvas.style.cssText = CANVAS_STYLE;
  }

  /** It fills the element that it is put in. Another takes its place when the painter changes. */
  get canvas(): HTMLCanvasElement {
    return this.painter.canvas;
  }

  get stats(): RenderStats {
    const { drawCalls, paintedFrames, painter } = this;
    return {
      drawCalls,
      paintedFrames,
      quads: this.shown.length,
      overdraw: overdrawOf(this.shown, this.size),
      uploads: painter.uploads,
      textures: painter.textureCount,
      textureBytes: painter.textureBytes,
      bufferBytes: painter.bufferBytes,
    };
  }

  /** In device pixels. */
  resize(width: number, height: number): void {
    if (width === this.size.width && height === this.size.height) return;
    this.size = { width, height };
    this.painter.resize(width, height);
    this.text.wipe();
  }

  /** Hears, before each of the display's frames, how long ago the last one began. */
  noteFrame(elapsedMs: number): void {
    const better = this.hasJustPainted && this.trial?.note(elapsedMs);
    this.hasJustPainted = false;
    if (!better) return;
    this.replacePainter(better === 'canvas' ? withoutWebGl('its frames are slow') : createPainter(better));
    this.render();
  }

  render(): void {
    this.framesLost = this.painter.isLost ? this.framesLost + 1 : 0;
    if (this.framesLost > FRAMES_TO_WAIT_FOR_A_CONTEXT) {
      this.trial = undefined;
      this.replacePainter(withoutWebGl('its context was lost'));
    }
    if (this.painter.isLost || this.pictures.isUnpacking) return;
    if (this.blankingsSeen !== blankings.count) this.dropWhatWasPainted();
    this.mustPaint ||= this.painter.isBlank;
    if (this.mustPaint || director.scene.dirty !== Dirty.None) this.drawScene();
    this.pictures.sweep(this.listed);
  }

  /** Sends a texture to the graphics card, so that the first frame to show it need not. */
  warmUp(texture: Texture): void {
    const bitmap = this.bitmapOf(texture);
    if (bitmap) this.painter.prepare?.(bitmap);
  }

  createCanvas(width: number, height: number): HTMLCanvasElement {
    return createPen(width, height).canvas;
  }

  capture(root: Node, view: Matrix, target: RenderTexture, visibility: number): void {
    const { pen } = target;
    if (!pen) return;
    const list = this.collector.collectCapture(
      root,
      root.parent ? multiply(view, root.parent.worldMatrix) : view,
      target,
      visibility,
    );
    new CanvasPainter(pen).paint(list);
    this.painter.forget(pen.canvas);
    this.mustPaint = true;
  }

  private drawScene(): void {
    const { size, beyond } = screen;
    const density = Math.max(
      this.size.width / size.width,
      this.size.height / (size.height + beyond.top + beyond.bottom),
    );
    const view = compose(0, this.size.height - beyond.bottom * density, 0, density, -density);
    const afresh = this.text.tidy() || this.mustPaint;
    this.listed = this.collector.collectFrame(director.scene, view, this.size, afresh);
    // Rather than one with a hole, the last frame stays up until the pictures are back.
    this.mustPaint = this.pictures.isUnpacking;
    if (this.mustPaint) return;
    this.bakery.sweep(this.listed);
    const before = this.shown;
    this.shown = uncovered(this.listed, this.size);
    if (!afresh && lookAlike(this.shown, before)) return;
    this.drawCalls = this.painter.paint(this.shown);
    this.paintedFrames++;
    this.hasJustPainted = true;
  }

  /** Loaded art keeps its pixels; texts, drawings and the painter's copies must be made again. */
  private dropWhatWasPainted(): void {
    this.blankingsSeen = blankings.count;
    this.text.wipe();
    this.bakery.sweep([]);
    this.painter.forgetAll();
    this.mustPaint = true;
  }

  private replacePainter(painter: Painter): void {
    painter.resize(this.size.width, this.size.height);
    painter.canvas.style.cssText = CANVAS_STYLE;
    this.canvas.replaceWith(painter.canvas);
    this.painter.forgetAll();
    this.painter.resize(1, 1);
    this.painter = painter;
  }

  private bitmapOf(texture: Texture): Bitmap | null {
    const pixels = this.pictures.pixelsOf(texture);
    if (pixels && this.pixelsInUse.get(texture) !== pixels) this.takeUp(texture, pixels);
    return pixels;
  }

  /** Sees to it that the painter's copy of these pixels does not outlast the texture. */
  private takeUp(texture: Texture, pixels: Bitmap): void {
    if (!this.pixelsInUse.has(texture)) {
      texture.on('freed', () => {
        if (texture.pixels) this.painter.forget(texture.pixels);
        this.mustPaint = true;
      });
    }
    this.pixelsInUse.set(texture, pixels);
    this.strays.unregister(texture);
    this.strays.register(texture, pixels, texture);
  }
}
