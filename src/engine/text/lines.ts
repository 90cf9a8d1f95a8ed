import { SET_APART } from './direction';
import { isText, type Span, type TextSpan } from './spans';
import { typeface } from './typeface';

/** The words, blanks and pictures of one line, in reading order. */
export type Line = Span[];

const wordSegmenter = new Intl.Segmenter(undefined, { granularity: 'word' });
const graphemeSegmenter = new Intl.Segmenter(undefined, { granularity: 'grapheme' });

const BLANK = /^[ \t\u3000]+$/;
const ENDS_AT_A_BREAK = /(?:[ \t\u3000\u200b。，、]|\p{L}[-–—/])$/u;
/** Scripts written without blanks, and emoji: a line may break before any of their words. */
const STANDS_ALONE = /^[\p{sc=Han}\p{sc=Hiragana}\p{sc=Katakana}\p{sc=Thai}\p{Emoji_Presentation}]/u;
/** Some languages set these off with a blank. Alone at the start of a line they would be lost. */
const ENDS_A_PHRASE = /^[!?:;»،؛؟।]/u;
const ELLIPSIS = '…';
/** Keeps rounding from pushing a word off a line that was sized for it. */
export const SLACK = 0.01;

export const spanWidth = (span: Span): number =>
  isText(span) ? typeface.widthOf(span.text, span.style.weight, span.style.size) : span.width;

export const lineWidth = (line: Line): number => line.reduce((sum, span) => sum + spanWidth(span), 0);

const isBlank = (span: Span) => isText(span) && BLANK.test(span.text);

function split(span: Span, segmenter: Intl.Segmenter): Span[] {
  if (!isText(span)) return [span];
  // The segmenter would hang the sign before a name on the blank before that.
  const pieces = span.text.split(/(?=\u2068)/).flatMap((piece) => [...segmenter.segment(piece)]);
  return pieces.map(({ segment }) => ({ text: segment, style: span.style }));
}

export const wordsOf = (line: Line): Line => line.flatMap((span) => split(span, wordSegmenter));
/** The same with each name that is set apart as one word, since the browser orders what is in it. */
export const orderedWordsOf = (line: Line): Line =>
  line.flatMap((span) => {
    const pieces = isText(span) ? span.text.split(SET_APART).map((text) => ({ ...span, text })) : [span];
    return pieces.flatMap((piece, index) => (index % 2 ? piece : wordsOf([piece])));
  });
const graphemesOf = (line: Line): Line => line.flatMap((span) => split(span, graphemeSegmenter));

/** Joins neighbours of one style, so that they are shaped and measured together. */
export function joined(line: Line): Line {
  const spans: Line = [];
  for (const span of line) {
    const last = spans.at(-1);
    if (last && isText(last) && isText(span) && last.style === span.style) {
      spans[spans.length - 1] = { text: last.text + span.text, style: span.style };
    } else spans.push(span);
  }
  return spans;
}

const trimmed = (line: Line): Line => line.slice(0, line.findLastIndex((span) => !isBlank(span)) + 1);
const fits = (line: Line, width: number) => lineWidth(joined(trimmed(line))) <= width + SLACK;

/** Splits at the line feeds. */
export function paragraphsOf(spans: readonly Span[]): Line[] {
  const paragraphs: Line[] = [];
  let current: Line = [];
  for (const span of spans) {
    if (!isText(span)) {
      current.push(span);
      continue;
    }
    span.text.split(/\r\n?|\n/).forEach((text, index) => {
      if (index > 0) {
        paragraphs.push(current);
        current = [];
      }
      if (text) current.push({ text, style: span.style });
    });
  }
  return [...paragraphs, current];
}

function mayBreakBetween(stretch: Line, after: Span): boolean {
  const before = joined(stretch).at(-1);
  if (isBlank(after)) return false;
  if (!before || !isText(before) || !isText(after)) return true;
  if (ENDS_A_PHRASE.test(after.text)) return false;
  return ENDS_AT_A_BREAK.test(before.text) || STANDS_ALONE.test(after.text);
}

/** The stretches that stay on one line: a word with its punctuation and the blanks after it. */
function unbreakables(paragraph: Line): Line[] {
  const stretches: Line[] = [];
  for (const word of wordsOf(paragraph)) {
    const stretch = stretches.at(-1);
    if (stretch && !mayBreakBetween(stretch, word)) stretch.push(word);
    else stretches.push([word]);
  }
  return stretches;
}

/** Breaks a paragraph into lines. A word wider than a line is split between letters, or else left to stick out. */
export function wrap(paragraph: Line, width: number, splitWords: boolean): Line[] {
  if (lineWidth(paragraph) <= width + SLACK) return [paragraph];
  const stretches = unbreakables(paragraph).flatMap((stretch) =>
    splitWords && !fits(stretch, width) ? graphemesOf(stretch).map((letter) => [letter]) : [stretch],
  );
  const lines: Line[] = [];
  for (const stretch of stretches) {
    const line = lines.at(-1);
    if (line && (stretch.every(isBlank) || fits([...line, ...stretch], width))) line.push(...stretch);
    else lines.push(stretch);
  }
  return lines.map((line) => joined(trimmed(line)));
}

/** Ends a line with an ellipsis, dropping as many whole characters as that takes. */
export function withEllipsis(line: Line, width: number): Line {
  const style = line.findLast(isText)?.style;
  if (!style) return line;
  const ellipsis: TextSpan = { text: ELLIPSIS, style };
  const letters = graphemesOf(line);
  const cutAt = (count: number) => joined([...trimmed(letters.slice(0, count)), ellipsis]);
  let kept = 0;
  for (let most = letters.length; kept < most; ) {
    const middle = Math.ceil((kept + most) / 2);
    if (fits(cutAt(middle), width)) kept = middle;
    else most = middle - 1;
  }
  return cutAt(kept);
}
