const RIGHT_TO_LEFT_LETTER = /(?=\p{L})[\p{scx=Arabic}\p{sc=Hebrew}]/u;
const LETTER = /\p{L}/u;
const DIGIT = /\p{N}/u;

export const isRightToLeftLanguage = (code: string): boolean => code === 'ar' || code === 'ur';

/**
 * The base direction of a text. One without right-to-left letters ("+500", "3/10") always runs from the left.
 * In a right-to-left interface any other runs from the right, even if it opens with a Latin nickname.
 */
export function readsFromRight(text: string, rightToLeftInterface: boolean): boolean {
  if (!RIGHT_TO_LEFT_LETTER.test(text)) return false;
  return rightToLeftInterface || RIGHT_TO_LEFT_LETTER.test(LETTER.exec(text)?.[0] ?? '');
}

type Kind = 'rtl' | 'ltr' | 'number' | 'neutral';

function kindOf(word: string): Kind {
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
