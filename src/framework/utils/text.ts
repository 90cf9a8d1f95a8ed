import { isRightToLeftLanguage } from '@/engine/text/direction';

const ELLIPSIS = '...';
const NICKNAME = { longestWhole: 9, kept: 8 };

const SHORT_AMOUNTS = [
  { from: 1e9, unit: 1e9, suffix: 'B' },
  { from: 1e6, unit: 1e6, suffix: 'M' },
  { from: 1e4, unit: 1e3, suffix: 'K' },
];

/** An amount as every screen shows it: whole below 10,000, then K, M or B with one decimal that is cut, not rounded. */
export function indent(amount: number | string): string {
  const value = typeof amount === 'number' ? amount : Number.parseFloat(amount);
  if (Number.isNaN(value)) return String(amount);
  const short = SHORT_AMOUNTS.find(({ from }) => value >= from);
  return short ? `${Math.floor(value / (short.unit / 10)) / 10}${short.suffix}` : String(value);
}

/** A number with thousands separators. */
export function digit(value: number): string {
  return String(value).replace(/\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','));
}

/** A text's display width: 1 for each Latin or half-width code unit, 2 for any other. */
export function str_len(text: string): number {
  let width = 0;
  for (let index = 0; index < text.length; index++) {
    const code = text.charCodeAt(index);
    width += (code >= 1 && code <= 126) || (code >= 0xff60 && code <= 0xff9f) ? 1 : 2;
  }
  return width;
}

/** The start of a text and a suffix. Half an emoji at the cut would be drawn as a broken box, so it goes too. */
export function cutAt(text: string, length: number, suffix = ELLIPSIS): string {
  return text.slice(0, length).replace(/[\ud800-\udbff]$/, '') + suffix;
}

/** The text, cut and ended with "..." when it is wider than `max`. */
export function exceed(text: string, max: number): string {
  const limit = Math.max(ELLIPSIS.length, max);
  if (str_len(text) <= limit) return text;
  let length = Math.min(text.length, limit);
  while (str_len(text.slice(0, length)) + ELLIPSIS.length > limit) length--;
  return cutAt(text, length);
}

export function formatNickname(name: string): string {
  return name.length > NICKNAME.longestWhole ? cutAt(name, NICKNAME.kept) : name;
}

/** Fills "{0}", "{1}" and so on. A placeholder without an argument stays. */
export function stringFormat(template: string, ...args: unknown[]): string {
  return template.replace(/\{(0|[1-9]\d*)\}/g, (placeholder, index) =>
    args[index] === undefined ? placeholder : String(args[index]),
  );
}

export const isMirrorLayoutByLanguage = isRightToLeftLanguage;
