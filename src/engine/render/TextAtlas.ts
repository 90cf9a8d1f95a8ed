import type { Rect } from '../math';
import type { Run } from '../text/layout';
import type { TextSpan, TextStyle } from '../text/spans';
import { cssFont, typeface } from '../text/typeface';
import { createPen, type Painter, type Pen } from './Painter';
import { ShelfPacker } from './ShelfPacker';

const PAGE_SIZE = 1024;
const LARGEST_TEXTURE = 4096;
/** Pages that may fill up with texts no longer shown before all are wiped. */
const SPARE_PAGES = 2;
/** Clear pixels around a text, so that filtering never reaches its neighbours. */
const MARGIN = 2;
/** In ems: the height of a capital, and the level and thickness of a strike. */
const CAP_HEIGHT = 0.62;
const STRIKE_RISE = 0.3;
const STRIKE_THICKNESS = 0.09;
/** In ems: how much of the ink WebKit leaves out at the end of a text, and around Arabic vowel signs. */
const UNMEASURED_END = 0.15;
const UNMEASURED_SIGN = 0.33;
const VOWEL_SIGN = /[\u0610-\u061a\u064b-\u065f\u0670]/;

/** A run of text, painted once and then drawn like any sprite. */
export interface Stamp extends Rect {
  readonly bitmap: HTMLCanvasElement;
  /** Pixels from the stamp's top left corner to the left end of the baseline. */
  readonly originX: number;
  readonly originY: number;
  /** Pixels to a unit of the text. */
  readonly density: number;
}

interface Page {
  readonly pen: Pen;
  readonly packer: ShelfPacker;
}

/** How far below the middle of a line its baseline lies: capitals and digits sit centred. */
export const baselineDrop = (style: TextStyle): number => (style.size * CAP_HEIGHT) / 2;

function setType(pen: Pen, style: TextStyle, rtl: boolean, density: number): void {
  pen.font = cssFont(style.weight, style.size * density);
  pen.textRendering = 'geometricPrecision';
  pen.direction = rtl ? 'rtl' : 'ltr';
  pen.textAlign = 'left';
}

function inkOf(pen: Pen, style: TextStyle, size: number): string | CanvasGradient {
  if (!style.footColor) return style.color;
  const gradient = pen.createLinearGradient(0, -size * CAP_HEIGHT, 0, 0);
  gradient.addColorStop(0, style.color);
  gradient.addColorStop(1, style.footColor);
  return gradient;
}

function write(pen: Pen, { text, style }: TextSpan, advance: number, density: number): void {
  const size = style.size * density;
  if (style.outlineWidth > 0) {
    pen.lineJoin = 'round';
    pen.lineWidth = 2 * style.outlineWidth * density;
    pen.strokeStyle = style.outlineColor;
    pen.strokeText(text, 0, 0);
  }
  pen.fillStyle = inkOf(pen, style, size);
  pen.fillText(text, 0, 0);
  if (style.strike) pen.fillRect(0, -size * (STRIKE_RISE + STRIKE_THICKNESS / 2), advance, size * STRIKE_THICKNESS);
}

/** Paints texts onto shared pages, so that a screen's labels batch with its art. Equal texts share one stamp. */
export class TextAtlas {
  private pages: Page[] = [];
  private readonly stamps = new Map<string, Stamp>();
  /** Spares an unchanged label even the building of its key. */
  private stampOfRun = new WeakMap<Run, { stamp: Stamp; density: number }>();
  private readonly ruler = createPen(1, 1);
  private pageBudget = SPARE_PAGES;
  private justWiped = false;
  private revision = typeface.revision;

  constructor(private readonly painter: Pick<Painter, 'refresh' | 'forget'>) {}

  /** Between frames: drops everything when stale texts have piled up. Answers whether it did. */
  tidy(): boolean {
    if (this.justWiped) this.pageBudget = this.pages.length + SPARE_PAGES;
    this.justWiped = this.pages.length > this.pageBudget || this.revision !== typeface.revision;
    if (this.justWiped) this.wipe();
    return this.justWiped;
  }

  wipe(): void {
    for (const { pen } of this.pages) this.painter.forget(pen.canvas);
    this.pages = [];
    this.stamps.clear();
    this.stampOfRun = new WeakMap();
    this.revision = typeface.revision;
  }

  stampOf(run: Run, span: TextSpan, density: number): Stamp {
    const known = this.stampOfRun.get(run);
    if (known?.density === density) return known.stamp;
    const key = JSON.stringify([span, run.rtl, density]);
    const longestSide = Math.max(run.width, span.style.size) + 4 * span.style.size;
    const stamp = this.stamps.get(key) ?? this.paint(span, run.rtl, Math.min(density, LARGEST_TEXTURE / longestSide));
    this.stamps.set(key, stamp);
    this.stampOfRun.set(run, { stamp, density });
    return stamp;
  }

  /** The stamp is cut to the ink and not to the line, so that tall Devanagari and deep Arabic stay whole. */
  private paint(span: TextSpan, rtl: boolean, density: number): Stamp {
    setType(this.ruler, span.style, rtl, density);
    const ink = this.ruler.measureText(span.text);
    const em = span.style.size * density;
    const aroundSigns = VOWEL_SIGN.test(span.text) ? UNMEASURED_SIGN * em : 0;
    const margin = Math.ceil(span.style.outlineWidth * density + aroundSigns) + MARGIN;
    const beyond = (reach: number) => Math.ceil(Math.max(reach, 0)) + margin;
    const originX = beyond(ink.actualBoundingBoxLeft);
    const originY = beyond(ink.actualBoundingBoxAscent);
    const width = originX + beyond(Math.max(ink.actualBoundingBoxRight, ink.width) + UNMEASURED_END * em);
    const { pen, area } = this.makeRoom(width, originY + beyond(ink.actualBoundingBoxDescent));

    pen.setTransform(1, 0, 0, 1, area.x + originX, area.y + originY);
    setType(pen, span.style, rtl, density);
    write(pen, span, ink.width, density);
    this.painter.refresh(pen.canvas, area);
    return { ...area, bitmap: pen.canvas, originX, originY, density };
  }

  private makeRoom(width: number, height: number): { pen: Pen; area: Rect } {
    for (const { pen, packer } of this.pages) {
      const area = packer.take(width, height);
      if (area) return { pen, area };
    }
    const pen = createPen(Math.max(width, PAGE_SIZE), Math.max(height, PAGE_SIZE), 'memory');
    this.pages.push({ pen, packer: new ShelfPacker(pen.canvas.width, pen.canvas.height) });
    return this.makeRoom(width, height);
  }
}
