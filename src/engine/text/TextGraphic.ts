import { Graphic } from '../graphics/Graphic';
import type { Color, Vec2 } from '../math';
import { withSettings } from '../settings';
import { type Flow, SHARE_BEFORE, type TextAlign, type TextBlock, type VerticalAlign } from './layout';
import type { FontWeight, TextStyle } from './spans';
import { typeface } from './typeface';

/** The height of a line, in font sizes, when none is given. */
const USUAL_LINE_HEIGHT = 1.25;
/** These are applied to the finished letters, so a fading text is not laid out again every frame. */
const APPLIED_AFTERWARDS: readonly string[] = ['alpha', 'grey', 'blend'];

const SETTINGS = {
  fontSize: 28,
  /** 0 follows the font size. */
  lineHeight: 0,
  weight: 'bold' as FontWeight,
  outlineColor: '#000000' as Color,
  /** How far the outline reaches beyond the letters. It takes no room in the layout. */
  outlineWidth: 0,
  align: 'center' as TextAlign,
  verticalAlign: 'center' as VerticalAlign,
};

/** What a label and a rich text share. Every setting takes effect at once, so the node's size can be read right after. */
export abstract class TextGraphic extends withSettings(Graphic, SETTINGS) {
  static override readonly cloned: readonly string[] = ['string'];

  private words = '';
  private laidOut: TextBlock | null = null;
  private measuredWith = typeface.revision;
  private stopListening?: () => void;

  get string(): string {
    return this.words;
  }
  set string(string: string) {
    // A field that a server left out must show as nothing, not stop the screen.
    const words = String(string ?? '');
    if (words === this.words) return;
    this.words = words;
    this.reflow();
  }

  /** The text as it is laid out. */
  get block(): TextBlock {
    if (!this.laidOut || this.measuredWith !== typeface.revision) {
      this.laidOut = this.layOut();
      this.measuredWith = typeface.revision;
    }
    return this.laidOut;
  }

  /** The block's top left corner, in the node's space. */
  get blockOrigin(): Vec2 {
    const { x, y, width, height } = this.node.bounds;
    const { block, align, verticalAlign } = this;
    return {
      x: x + (width - block.width * block.scale) * SHARE_BEFORE[align],
      y: y + height - (height - block.height * block.scale) * SHARE_BEFORE[verticalAlign],
    };
  }

  override onEnable(): void {
    super.onEnable();
    this.stopListening = typeface.onChange(() => this.reflow());
    this.fitNode();
  }

  override onDisable(): void {
    super.onDisable();
    this.stopListening?.();
  }

  protected abstract layOut(): TextBlock;

  /** Gives the node whatever part of its size follows the text. */
  protected abstract fitNode(): void;

  protected get flow(): Flow {
    const { fontSize, lineHeight, align } = this;
    return { fontSize, lineHeight: lineHeight || Math.round(fontSize * USUAL_LINE_HEIGHT), align };
  }

  protected get style(): TextStyle {
    const { fontSize, weight, color, outlineColor, outlineWidth } = this;
    return { size: fontSize, weight, color, outlineColor, outlineWidth, strike: false };
  }

  override onSetting(name: string): void {
    if (APPLIED_AFTERWARDS.includes(name)) this.redraw();
    else this.reflow();
  }

  protected reflow(): void {
    this.laidOut = null;
    this.redraw();
    this.fitNode();
  }
}
