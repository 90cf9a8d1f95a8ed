import type { Size } from '../math';
import type { Node } from '../Node';
import { withSettings } from '../settings';
import { fitText, flowText, type TextBlock } from './layout';
import type { TextStyle } from './spans';
import { TextGraphic } from './TextGraphic';

/**
 * How the text and the node's box settle their sizes. "none": the node takes the text's size. "grow": the text wraps
 * at the node's width, and the height follows. "shrink": the text wraps if it may, then gets a little smaller, and is
 * cut if that is not enough. "clamp": it keeps its size and is cut. A cut text ends in an ellipsis.
 */
export type Overflow = 'none' | 'shrink' | 'grow' | 'clamp';

/** The styled numbers of gains and losses. They bring their own colours. */
const NUMBER_FONTS = {
  ludoyellow: { color: '#FFF6B0', footColor: '#F7B016', outlineColor: '#7A3D00' },
  ludored: { color: '#FFB0A8', footColor: '#E5343F', outlineColor: '#5E0A14' },
} as const;
/** In font sizes. */
const NUMBER_OUTLINE = 0.11;

/** Nobody reads less on a phone: 11 of the pixels of which it is 390 wide. */
export const SMALLEST_TYPE = 21;
/** A name among others that is smaller than this looks like a fault. */
const MOST_SHRUNK = 0.8;

export type NumberFont = keyof typeof NUMBER_FONTS;

const SETTINGS = {
  overflow: 'none' as Overflow,
  /** Whether a text that shrinks or is clamped may take several lines. */
  wrap: true,
  /** Down to where the text shrinks before it is cut. At 0 that is a fifth; it never is below `SMALLEST_TYPE`. */
  minFontSize: 0,
  strike: false,
  /** Null is the game's usual type. */
  font: null as NumberFont | null,
};

/** Plain text in one style. Whatever it is given is shown letter for letter. */
export class Label extends withSettings(TextGraphic, SETTINGS) {
  /** The size that others gave the node. It comes back when the text stops sizing it, so settings may come in any order. */
  private givenSize: Size = { width: 0, height: 0 };
  private fittedSize: Size | null = null;

  /** The size at which the text is drawn, after any shrinking. */
  get actualFontSize(): number {
    return this.fontSize * this.block.scale;
  }

  /** True when the text does not fit its box even at its smallest. A clamped text is cut on purpose and never counts. */
  get overflowing(): boolean {
    return this.overflow === 'shrink' && this.block.truncated;
  }

  override attach(node: Node): void {
    super.attach(node);
    this.givenSize = node.size;
    node.on('size-changed', this.onResize, this);
  }

  override onSetting(name: string): void {
    super.onSetting(name);
    if (name !== 'overflow' || this.overflow === 'none') return;
    this.node.setSize(this.givenSize.width || this.node.w, this.givenSize.height || this.node.h);
  }

  protected override get style(): TextStyle {
    const { font, strike } = this;
    const numbers = font && { ...NUMBER_FONTS[font], outlineWidth: this.fontSize * NUMBER_OUTLINE };
    return { ...super.style, strike, ...numbers };
  }

  protected layOut(): TextBlock {
    const { overflow, wrap, minFontSize } = this;
    const spans = [{ text: this.string, style: this.style }];
    const width = this.node.w || Infinity;
    if (overflow === 'none') return flowText(spans, this.flow);
    if (overflow === 'grow') return flowText(spans, this.flow, width);
    const smallest = Math.max(minFontSize || this.fontSize * MOST_SHRUNK, SMALLEST_TYPE);
    const minScale = overflow === 'shrink' ? Math.min(smallest / this.fontSize, 1) : 1;
    return fitText(spans, this.flow, { width, height: this.node.h || this.fontSize, wrap, minScale });
  }

  protected fitNode(): void {
    const { overflow, node } = this;
    if (overflow !== 'none' && overflow !== 'grow') {
      this.fittedSize = null;
      return;
    }
    this.fittedSize = { width: overflow === 'none' ? Math.ceil(this.block.width) : node.w, height: this.block.height };
    node.size = this.fittedSize;
  }

  private onResize(): void {
    const { w, h } = this.node;
    const { fittedSize, givenSize } = this;
    if (w === fittedSize?.width && h === fittedSize.height) return;
    this.givenSize = {
      width: w === fittedSize?.width ? givenSize.width : w,
      height: h === fittedSize?.height ? givenSize.height : h,
    };
    if (this.overflow !== 'none') this.reflow();
  }
}
