const RIGHT_TO_LEFT_LETTER = /\u200f|(?=\p{L})[\p{scx=Arabic}\p{sc=Hebrew}]/u;
/** The two marks show nothing, and count as a letter of their direction. */
const LETTER = /[\u200e\u200f\p{L}]/u;
const DIGIT = /\p{N}/u;
/** Between two signs that show nothing, words run by their own first letter, and leave the text about them as it is. */
export const SET_APART = /(\u2068[^\u2069]*\u2069?)/g;

export const isRightToLeftLanguage = (code: string): boolean => code === 'ar' || code === 'ur';

/** For a name in a sentence whose readers may have any language. */
export const setApart = (text: string): string => `\u2068${text}\u2069`;

/** For what is put into a sentence of the interface: a name, "+2", "10:00-22:00". What runs as the sentence does needs nothing. */
export function asName(text: string, rightToLeftInterface: boolean): string {
  const runsAgainst = (letter: string) => RIGHT_TO_LEFT_LETTER.test(letter) !== rightToLeftInterface;
  return text.match(/[-+%(]|\p{L}/gu)?.some(runsAgainst) ? setApart(text) : text;
}

/**
 * The base direction of a text is that of its first letter outside the names set apart in it. One of such names alone
 * goes by the interface, and one without letters ("+500", "3/10") always runs from the left.
 */
export function readsFromRight(text: string, rightToLeftInterface: boolean): boolean {
  const first = LETTER.exec(text.replaceAll(SET_APART, ''))?.[0];
  return first ? RIGHT_TO_LEFT_LETTER.test(first) : rightToLeftInterface && LETTER.test(text);
}

/** Lets a sentence of the interface's language, markup and all, run as the interface does, whatever it begins with. */
export function asSentence(text: string, rightToLeftInterface: boolean): string {
  const letters = text.replace(/<[^<>]*>/g, '');
  const runsAgainst = LETTER.test(letters) && readsFromRight(letters, rightToLeftInterface) !== rightToLeftInterface;
  return runsAgainst ? (rightToLeftInterface ? '\u200f' : '\u200e') + text : text;
}

type Kind = 'rtl' | 'ltr' | 'number' | 'neutral';

function kindOf(word: string): Kind {
  if (word.startsWith('\u2068')) return 'neutral';
  if (RIGHT_TO_LEFT_LETTER.test(word)) return 'rtl';
  if (LETTER.test(word)) return 'ltr';
  return DIGIT.test(word) ? 'number' : 'neutral';
}

/**
 * The Unicode bidirectional algorithm cut down to whole words: a level for each, odd where it runs from the right.
 * It only orders differently styled stretches; inside a stretch the browser does the full job.
 */
export function embeddingLevels(words: readonly string[], rtl: boolean): number[] {
  const base: Kind = rtl ? 'rtl' : 'ltr';
  let lastStrong: Kind = base;
  const kinds = words.map(kindOf).map((kind) => {
    if (kind === 'rtl' || kind === 'ltr') lastStrong = kind;
    return kind === 'number' && lastStrong === 'ltr' ? 'ltr' : kind;
  });
  const pull = (kind: Kind = base): Kind => (kind === 'number' ? 'rtl' : kind);
  const isStrong = (kind: Kind) => kind !== 'neutral';
  const levels = { rtl: 1, ltr: rtl ? 2 : 0, number: 2, neutral: Number(rtl) };
  return kinds.map((kind, index) => {
    if (isStrong(kind)) return levels[kind];
    const before = pull(kinds.slice(0, index).findLast(isStrong));
    return before === pull(kinds.slice(index).find(isStrong)) ? levels[before] : levels.neutral;
  });
}

/** Puts items from reading order into left-to-right order. */
export function inVisualOrder<T extends { readonly level: number }>(items: readonly T[]): T[] {
  const ordered = [...items];
  for (const level of [2, 1]) {
    for (let start = 0; start < ordered.length; start++) {
      let end = start;
      while ((ordered[end]?.level ?? 0) >= level) end++;
      ordered.splice(start, end - start, ...ordered.slice(start, end).reverse());
      start = end;
    }
  }
  return ordered;
}
