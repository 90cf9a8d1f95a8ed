export type FontWeight = 'regular' | 'bold';

/** How a stretch of text looks. Colours are CSS colours; sizes are design units. */
export interface TextStyle {
  readonly size: number;
  readonly weight: FontWeight;
  readonly color: string;
  /** When set, the letters shade from `color` at their top to this at their foot. */
  readonly footColor?: string;
  readonly outlineColor: string;
  readonly outlineWidth: number;
  readonly strike: boolean;
}

export interface TextSpan {
  readonly text: string;
  readonly style: TextStyle;
}

/** A picture set among the words, known here only by its name and size. */
export interface PictureSpan {
  readonly picture: string;
  readonly width: number;
  readonly height: number;
  /** How far it is raised above the middle of its line. */
  readonly rise: number;
}

export type Span = TextSpan | PictureSpan;

export const isText = (span: Span): span is TextSpan => 'text' in span;

export const textOf = (span: Span): string => (isText(span) ? span.text : '');
