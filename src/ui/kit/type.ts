import { type Color, Label, RichText, SMALLEST_TYPE, use } from '@/engine';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { COLORS, TONES, type Tone } from './palette';
import { type Built, type Children, type Placement, part } from './placement';

/** What a label says. With neither, the view fills it. */
export interface Wording {
  /** A language key. The label follows a change of language by itself. */
  text?: string;
  /** Shown as it is. */
  string?: string;
}

export interface LabelOptions
  extends Placement,
    Wording,
    Partial<Pick<Label, 'align' | 'verticalAlign' | 'overflow' | 'font' | 'weight' | 'lineHeight' | 'strike'>> {
  size?: number;
  color?: Color;
  /** Outlines the letters in the lip colour of the slab that they stand on, or in the backdrop's dark. */
  outline?: Tone | 'night';
}

const ONE_LINE = 1.4;
const ANCHORS = { left: 0, center: 0.5, right: 1 };

export const outlineColor = (outline: Tone | 'night'): Color =>
  outline === 'night' ? COLORS.well : TONES[outline].lip;

/** What a label and a rich text have in common. */
const styleOf = ({ size = 28, color, outline, align, lineHeight, weight }: RichTextOptions) => ({
  fontSize: size,
  color,
  align,
  lineHeight,
  weight,
  ...(outline && { outlineColor: outlineColor(outline), outlineWidth: Math.max(2, Math.round(size / 11)) }),
});

/**
 * White bold type. Given `w`, the text shrinks to that box, which is one line high unless `h` says more. The game's own
 * words and whatever wraps shrink as far as they can be read; a line that the view fills, such as a name, is cut sooner.
 * Without `w` the node grows with its text, away from the side that it is aligned to.
 */
export function label<Name extends string, Inner extends Children>(
  name: Name,
  options: LabelOptions = {},
  ...children: Inner
): Built<Name, Inner> {
  const { text, string, size = 28, w, h, align = 'center', overflow = w ? 'shrink' : 'none' } = options;
  const { verticalAlign, font, strike } = options;
  const box = w ? { h: h ?? Math.ceil(size * ONE_LINE) } : { anchor_x: ANCHORS[align] };
  const wrap = h !== undefined || overflow === 'grow';
  const minFontSize = text || wrap ? SMALLEST_TYPE : 0;
  const style = { ...styleOf(options), align, verticalAlign, font, strike, overflow, wrap, minFontSize, string };
  return part(
    name,
    { ...box, ...options },
    [use(Label, style), text && use(LanguageLabel, { dataID: text })],
    children,
  );
}

/** Ink on paper, wrapped and shrunk to its box. */
export function paragraph<Name extends string>(name: Name, options: LabelOptions = {}): Built<Name> {
  return label(name, { size: 30, color: COLORS.ink, w: 540, h: 160, ...options });
}

export interface RichTextOptions
  extends Placement,
    Wording,
    Pick<LabelOptions, 'size' | 'color' | 'outline' | 'align' | 'lineHeight' | 'weight'>,
    Partial<Pick<RichText, 'maxWidth' | 'maxLines' | 'pictures'>> {}

/** Text with markup. Words from a player or a server go in through `escapeMarkup`. */
export function richText<Name extends string>(name: Name, options: RichTextOptions = {}): Built<Name> {
  const { text, string, weight = 'bold', maxWidth, maxLines, pictures } = options;
  const style = { ...styleOf(options), weight, maxWidth, maxLines, pictures, string };
  return part(name, options, [use(RichText, style), text && use(LanguageLabel, { dataID: text })]);
}
