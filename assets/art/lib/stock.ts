/**
 * Pictures from packages. Each is only a `<stock>` marker here: the build fetches the drawing when it has to
 * paint the picture anew, which spares an unchanged build the reading of a hundred megabytes.
 */
import type * as avataaars from '@dicebear/avataaars';
import { shadow } from './effects';
import { tag } from './markup';
import { OBJECTS } from './objects';
import { svg } from './picture';
import { group } from './shapes';

export type StockSet = 'emoji' | 'glyph' | 'flag' | 'portrait';

function stock(set: StockSet, name: string, cx: number, cy: number, width: number, height = width): string {
  return tag('stock', { set, name: encodeURIComponent(name), x: cx - width / 2, y: cy - height / 2, width, height });
}

/** A shaded colour object by its name in Fluent Emoji, such as "rocket": our own drawing of it, if there is one. */
export function emoji(name: string, cx: number, cy: number, size: number): string {
  const own = OBJECTS[name];
  return own ? group({ x: cx, y: cy, scale: size / 100 }, own) : stock('emoji', name, cx, cy, size);
}

export const tiltedEmoji = (name: string, x: number, y: number, size: number, angle = 0) =>
  group({ x, y, angle }, emoji(name, 0, 0, size));

/** A one-colour symbol from MingCute, such as "settings-3-fill". */
export const glyph = (name: string, cx: number, cy: number, size: number, color = '#fff') =>
  tag('g', { color }, stock('glyph', name, cx, cy, size));

/** A country's flag, four by three, by its lower-case two-letter code. */
export const flag = (code: string, cx: number, cy: number, width: number) =>
  stock('flag', code, cx, cy, width, width * 0.75);

/** Head and shoulders of a cartoon person. */
export const portrait = (features: avataaars.Options, cx: number, cy: number, size: number) =>
  stock('portrait', JSON.stringify(features), cx, cy, size);

/** A whole picture of one emoji over its shadow. */
export const emojiIcon = (name: string, size = 96) =>
  svg(size, size, shadow(size / 40, emoji(name, size / 2, size * 0.48, size * 0.9)));

/** A whole picture of one glyph. White ones can be tinted by their sprite. */
export const glyphIcon = (name: string, size = 48, color = '#fff') =>
  svg(size, size, glyph(name, size / 2, size / 2, size, color));
