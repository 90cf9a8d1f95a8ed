import type { PictureSpan, Span, TextStyle } from './spans';

/** The size of the picture of a name, or nothing when there is none. */
export type PictureSizes = (name: string) => { readonly width: number; readonly height: number } | undefined;

const TAG = /<(\/?)([a-z]+)((?:[\s=][^<>]*)?)\/?>/gi;
const ATTRIBUTE = /([a-z]*)\s*=\s*(?:'([^']*)'|"([^"]*)"|([^\s/]+))/gi;
const COLOR = /^(?:#(?:[\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})|[a-z]+)$/i;
const ENTITIES: Readonly<Record<string, string>> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };
const LARGEST_SIZE = 200;
const WIDEST_OUTLINE = 20;

/** A tag's attributes; the value of `<color=#fff>` lies under the empty name. */
type Attributes = ReadonlyMap<string, string>;

const colorOr = (value: string | undefined, fallback: string) => (value && COLOR.test(value) ? value : fallback);

function numberOr(value: string | undefined, fallback: number, most: number): number {
  const number = Number.parseFloat(value ?? '');
  return number >= 0 ? Math.min(number, most) : fallback;
}

const STYLE_TAGS = new Map<string, (attributes: Attributes, outer: TextStyle) => Partial<TextStyle>>([
  ['b', () => ({ weight: 'bold' })],
  ['s', () => ({ strike: true })],
  ['color', (attributes, outer) => ({ color: colorOr(attributes.get(''), outer.color) })],
  ['size', (attributes, outer) => ({ size: numberOr(attributes.get(''), outer.size, LARGEST_SIZE) })],
  [
    'outline',
    (attributes, outer) => ({
      outlineColor: colorOr(attributes.get('color'), outer.outlineColor),
      outlineWidth: numberOr(attributes.get('width'), 1, WIDEST_OUTLINE),
    }),
  ],
]);

/** Makes a player's or a server's text safe to put inside markup: it will be shown letter for letter. */
export function escapeMarkup(text: string): string {
  return text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
}

const unescaped = (text: string) => text.replace(/&(lt|gt|amp|quot|apos);/g, (all, name) => ENTITIES[name] ?? all);

function attributesOf(source: string): Attributes {
  const pairs = [...source.matchAll(ATTRIBUTE)];
  return new Map(
    pairs.map(([, name = '', single, double, bare]) => [name.toLowerCase(), single ?? double ?? bare ?? '']),
  );
}

/** A picture is as tall as a line unless its tag gives a size. */
function pictureOf(attributes: Attributes, lineHeight: number, sizes: PictureSizes): PictureSpan[] {
  const picture = attributes.get('src') ?? '';
  const natural = sizes(picture);
  if (!natural) return [];
  const height = numberOr(attributes.get('height'), lineHeight, LARGEST_SIZE);
  const width = numberOr(attributes.get('width'), (height * natural.width) / natural.height, LARGEST_SIZE);
  return [{ picture, width, height, rise: Number(attributes.get('offset')) || 0 }];
}

/** Reads markup into spans. Unknown tags, unknown pictures and stray closing tags are dropped. */
export function parseMarkup(markup: string, base: TextStyle, lineHeight: number, sizes: PictureSizes): Span[] {
  const spans: Span[] = [];
  const open: Array<{ name: string; style: TextStyle }> = [];
  const style = () => open.at(-1)?.style ?? base;
  const addText = (text: string) => text && spans.push({ text: unescaped(text), style: style() });
  let read = 0;
  for (const match of markup.matchAll(TAG)) {
    const [tag, closing, written = '', source = ''] = match;
    const name = written.toLowerCase();
    const restyle = STYLE_TAGS.get(name);
    addText(markup.slice(read, match.index));
    read = match.index + tag.length;
    if (closing) {
      // Translations often close a colour with the short "</c>".
      const depth = open.findLastIndex((entry) => entry.name === (name === 'c' ? 'color' : name));
      if (depth >= 0) open.length = depth;
    } else if (name === 'br') addText('\n');
    else if (name === 'img') spans.push(...pictureOf(attributesOf(source), lineHeight, sizes));
    else if (restyle) open.push({ name, style: { ...style(), ...restyle(attributesOf(source), style()) } });
  }
  addText(markup.slice(read));
  return spans;
}
