import { isRightToLeftLanguage } from './direction';
import type { FontWeight } from './spans';

/** Where the widths of texts come from: a canvas in the browser, a table of advances elsewhere. */
export interface TextMeasurer {
  /** The advance of one line of text at a font size of 1. */
  widthOf(text: string, weight: FontWeight): number;
  /** Resolves once the letters of the sample can be measured and drawn in the game's own type. */
  prepare(sample: string): Promise<void>;
}

/** The name under which the browser knows the game's type, whatever the script. */
export const FONT_FAMILY = 'Ludo Type';
export const CSS_WEIGHT: Readonly<Record<FontWeight, number>> = { regular: 600, bold: 800 };

export const cssFont = (weight: FontWeight, pixels: number): string =>
  `${CSS_WEIGHT[weight]} ${pixels}px "${FONT_FAMILY}", system-ui, sans-serif`;

/** Advances of the bold face in ems; the first row that matches a character counts. */
const ADVANCES: ReadonlyArray<readonly [RegExp, number]> = [
  [/[\p{Mn}\p{Cf}\p{Emoji_Modifier}]/u, 0],
  [/[ ']/, 0.2],
  [/[,.:;]/, 0.25],
  [/[!()I[\]ijl|]/, 0.3],
  [/[-*/"1Jfrt]/, 0.4],
  [/[2357?Lcsxz]/, 0.5],
  [/[&ADGHNOQUV#]/, 0.67],
  [/[%MWmw@]/, 0.83],
  [/\p{sc=Arabic}/u, 0.45],
  [/\p{sc=Devanagari}/u, 0.62],
  [/\p{Emoji_Presentation}/u, 1.25],
  [/[\p{sc=Han}\p{sc=Hiragana}\p{sc=Katakana}\p{sc=Hangul}]/u, 1],
];
const USUAL_ADVANCE = 0.57;

export const tableMeasurer: TextMeasurer = {
  widthOf(text) {
    let width = 0;
    for (const character of text) width += ADVANCES.find(([letters]) => letters.test(character))?.[1] ?? USUAL_ADVANCE;
    return width;
  },
  prepare: async () => {},
};

const LETTER_OF_LANGUAGE: Readonly<Record<string, string>> = { ar: 'ع', ur: 'ع', hi: 'ह', bn: 'ব' };
const REMEMBERED_WIDTHS = 2000;

/** The game's type: measures texts, and tells those on screen when their measures no longer hold. */
export class Typeface {
  /** Rises whenever texts must be laid out and painted anew. */
  revision = 0;
  /** Whether the interface reads from the right; decides the direction of a text in mixed scripts. */
  rightToLeft = false;
  private measurer = tableMeasurer;
  private readonly widths = new Map<string, number>();
  private readonly listeners = new Set<() => void>();

  use(measurer: TextMeasurer): void {
    this.measurer = measurer;
    this.invalidate();
  }

  /** Takes the interface's language. Await it before showing texts, so that they are measured only once. */
  setLanguage(code: string): Promise<void> {
    if (this.rightToLeft !== isRightToLeftLanguage(code)) {
      this.rightToLeft = !this.rightToLeft;
      this.invalidate();
    }
    return this.prepare(code);
  }

  /** Fetches a language's letters without making it the interface's. */
  prepare(code: string): Promise<void> {
    return this.measurer.prepare(`a${LETTER_OF_LANGUAGE[code] ?? ''}`);
  }

  widthOf(text: string, weight: FontWeight, size: number): number {
    const key = weight + text;
    let width = this.widths.get(key);
    if (width === undefined) {
      if (this.widths.size >= REMEMBERED_WIDTHS) this.widths.clear();
      width = this.measurer.widthOf(text, weight);
      this.widths.set(key, width);
    }
    return width * size;
  }

  /** To be called when a font has arrived. */
  invalidate(): void {
    this.widths.clear();
    this.revision++;
    for (const listener of [...this.listeners]) listener();
  }

  /** Returns the way to stop listening. */
  onChange(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
}

export const typeface = new Typeface();
