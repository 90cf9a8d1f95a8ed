import { Graphic } from '../graphics/Graphic';
import type { Color, Vec2 } from '../math';
import { type Flow, SHARE_BEFORE, type TextAlign, type TextBlock, type VerticalAlign } from './layout';
import type { FontWeight, TextStyle } from './spans';
import { typeface } from './typeface';

/** The height of a line, in font sizes, when none is given. */
const USUAL_LINE_HEIGHT = 1.25;
/** These are applied to the finished letters, so a fading text is not laid out again every frame. */
const APPLIED_AFTERWARDS: readonly PropertyKey[] = ['alpha', 'grey', 'blend'];

interface TextState {
  string: string;
  fontSize: number;
  lineHeight: number;
  weight: FontWeight;
  outlineColor: Color;
  outlineWidth: number;
  align: TextAlign;
  verticalAlign: VerticalAlign;
}

/** What a label and a rich text share. Every setting takes effect at once, so the node's size can be read right after. */
export abstract class TextGraphic extends Graphic {
  static override readonly cloned = [
    ...Graphic.cloned,
    ...['fontSize', 'lineHeight', 'weight', 'outlineColor', 'outlineWidth', 'align', 'verticalAlign', 'string'],
  ];

  protected readonly text: TextState = {
    string: '',
    fontSize: 28,
    lineHeight: 0,
    weight: 'bold',
    outlineColor: '#000000',
    outlineWidth: 0,
    align: 'center',
    verticalAlign: 'center',
  };
  private laidOut: TextBlock | null = null;
  private measuredWith = typeface.revision;
  private stopListening?: () => void;

  get string(): string {
    return this.text.string;
  }
  set string(string: string) {
    // A field that a server left out must show as nothing, not stop the screen.
    this.change(this.text, 'string', String(string ?? ''));
  }

  get fontSize(): number {
    return this.text.fontSize;
  }
  set fontSize(size: number) {
    this.change(this.text, 'fontSize', size);
  }

  /** 0 follows the font size. */
  get lineHeight(): number {
    return this.text.lineHeight;
  }
  set lineHeight(height: number) {
    this.change(this.text, 'lineHeight', height);
  }

  get weight(): FontWeight {
    return this.text.weight;
  }
  set weight(weight: FontWeight) {
    this.change(this.text, 'weight', weight);
  }

  get outlineColor(): Color {
    return this.text.outlineColor;
  }
  set outlineColor(color: Color) {
    this.change(this.text, 'outlineColor', color);
  }

  /** How far the outline reaches beyond the letters. It takes no room in the layout. */
  get outlineWidth(): number {
    return this.text.outlineWidth;
  }
  set outlineWidth(width: number) {
    this.change(this.text, 'outlineWidth', width);
  }

  get align(): TextAlign {
    return this.text.align;
  }
  set align(align: TextAlign) {
    this.change(this.text, 'align', align);
  }

  get verticalAlign(): VerticalAlign {
    return this.text.verticalAlign;
  }
  set verticalAlign(align: VerticalAlign) {
    this.change(this.text, 'verticalAlign', align);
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
    const { fontSize, lineHeight, align } = this.text;
    return { fontSize, lineHeight: lineHeight || Math.round(fontSize * USUAL_LINE_HEIGHT), align };
  }

  protected get style(): TextStyle {
    const { fontSize, weight, outlineColor, outlineWidth } = this.text;
    return { size: fontSize, weight, color: this.color, outlineColor, outlineWidth, strike: false };
  }

  protected override change<State, Key extends keyof State>(state: State, key: Key, value: State[Key]): boolean {
    const isNew = super.change(state, key, value);
    if (isNew && !APPLIED_AFTERWARDS.includes(key)) this.reflow();
    return isNew;
  }

  protected reflow(): void {
    this.laidOut = null;
    this.redraw();
    this.fitNode();
  }
}
