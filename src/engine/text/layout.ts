import { embeddingLevels, inVisualOrder, readsFromRight } from './direction';
import {
  joined,
  type Line,
  lineWidth,
  orderedWordsOf,
  paragraphsOf,
  SLACK,
  spanWidth,
  withEllipsis,
  wrap,
} from './lines';
import { isText, type Span, textOf } from './spans';
import { typeface } from './typeface';

export type TextAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'center' | 'bottom';

/** A span in its place, measured from the block's top left corner, with y growing downward. */
export interface Run {
  readonly span: Span;
  readonly left: number;
  /** The middle of its line. */
  readonly middle: number;
  readonly width: number;
  readonly rtl: boolean;
}

export interface TextBlock {
  readonly runs: readonly Run[];
  readonly width: number;
  readonly height: number;
  readonly lineCount: number;
  /** The factor by which the block is drawn; below 1 when it was shrunk. */
  readonly scale: number;
  /** Whether some of the text gave way to an ellipsis. */
  readonly truncated: boolean;
}

export interface Flow {
  readonly fontSize: number;
  readonly lineHeight: number;
  readonly align: TextAlign;
}

export interface TextBox {
  readonly width: number;
  readonly height: number;
  readonly wrap: boolean;
  /** The smallest factor by which the text may shrink before it is cut. */
  readonly minScale: number;
}

/** How much of the spare room lies before aligned text. */
export const SHARE_BEFORE = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 } as const;

/** A line's spans from left to right. A line of one style stays whole, and the browser orders its letters. */
function ordered(line: Line, rtl: boolean): Array<{ span: Span; level: number }> {
  if (line.length === 1) return line.map((span) => ({ span, level: Number(rtl) }));
  const words = orderedWordsOf(line);
  const levels = embeddingLevels(words.map(textOf), rtl);
  const stretches: Array<{ words: Line; level: number }> = [];
  words.forEach((word, index) => {
    const level = levels[index] ?? 0;
    if (stretches.at(-1)?.level !== level) stretches.push({ words: [], level });
    stretches.at(-1)?.words.push(word);
  });
  return inVisualOrder(stretches.flatMap(({ words, level }) => joined(words).map((span) => ({ span, level }))));
}

function heightOf(line: Line, flow: Flow): number {
  const needed = (span: Span) => (isText(span) ? (flow.lineHeight * span.style.size) / flow.fontSize : span.height);
  return Math.max(flow.lineHeight, ...line.map(needed));
}

function place(lines: readonly Line[], flow: Flow, scale = 1, truncated = false): TextBlock {
  const rtl = readsFromRight(lines.flat().map(textOf).join(''), typeface.rightToLeft);
  const rows = lines.map((line) => ordered(line, rtl));
  const widths = rows.map((row) => lineWidth(row.map(({ span }) => span)));
  const width = Math.max(0, ...widths);
  const runs: Run[] = [];
  let top = 0;
  rows.forEach((row, index) => {
    const height = heightOf(lines[index] ?? [], flow);
    let left = (width - (widths[index] ?? 0)) * SHARE_BEFORE[flow.align];
    for (const { span, level } of row) {
      runs.push({ span, left, middle: top + height / 2, width: spanWidth(span), rtl: level % 2 === 1 });
      left += spanWidth(span);
    }
    top += height;
  });
  return { runs, width, height: top, lineCount: lines.length, scale, truncated };
}

/** Lays text out at its own size, in as many lines as it takes. */
export function flowText(spans: readonly Span[], flow: Flow, maxWidth = Infinity, maxLines = Infinity): TextBlock {
  const lines = paragraphsOf(spans).flatMap((paragraph) => wrap(paragraph, maxWidth, true));
  if (lines.length <= maxLines) return place(lines, flow);
  const kept = lines.slice(0, maxLines).map((line, at) => (at === maxLines - 1 ? withEllipsis(line, maxWidth) : line));
  return place(kept, flow, 1, true);
}

/** Lays text out inside a box: wraps it if allowed, then shrinks it a unit at a time, and cuts it as a last resort. */
export function fitText(spans: readonly Span[], flow: Flow, box: TextBox): TextBlock {
  const paragraphs = paragraphsOf(spans);
  const step = 1 / Math.max(flow.fontSize, 1);
  for (let scale = 1; ; scale = Math.max(box.minScale, scale - step)) {
    // Put so, a size that is no number ends the search too.
    const lastTry = !(scale > box.minScale);
    const width = box.width / scale;
    const lines = box.wrap ? paragraphs.flatMap((paragraph) => wrap(paragraph, width, lastTry)) : paragraphs;
    // The leading above the first line and below the last holds no ink, so it may stick out.
    const room = Math.floor((box.height / scale - flow.fontSize + SLACK) / flow.lineHeight) + 1;
    const tooWide = (line: Line) => lineWidth(line) > width + SLACK;
    if (lines.length <= room && !lines.some(tooWide)) return place(lines, flow, scale);
    if (!lastTry) continue;

    const kept = lines.slice(0, Math.max(room, 1));
    const isCut = (line: Line) => tooWide(line) || (line === kept.at(-1) && kept.length < lines.length);
    const shown = kept.map((line) => (isCut(line) ? withEllipsis(line, width) : line));
    return place(shown, flow, scale, kept.some(isCut));
  }
}
