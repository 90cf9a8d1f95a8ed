import { COLORS } from '@/ui/kit/palette';

const channels = (color: string) => {
  // A faded colour may be faded again, as `rays` and `halo` do with theirs.
  if (color.startsWith('rgba(')) return color.slice('rgba('.length).split(',', 3).map(Number);
  const digits = color.length === 4 ? color.replace(/\w/g, '$&$&') : color;
  return [1, 3, 5].map((start) => Number.parseInt(digits.slice(start, start + 2), 16));
};

const hex = (value: number) => Math.round(value).toString(16).padStart(2, '0');

/** The colour `amount` (0 to 1) of the way from one "#rrggbb" to another. */
export function mix(from: string, to: string, amount: number): string {
  const target = channels(to);
  const mixed = channels(from).map((value, index) => value + ((target[index] ?? 0) - value) * amount);
  return `#${mixed.map(hex).join('')}`;
}

export const lighten = (color: string, amount = 0.3) => mix(color, '#ffffff', amount);

/** Darkens toward the night backdrop, which keeps shades rich where black would muddy them. */
export const darken = (color: string, amount = 0.3) => mix(color, COLORS.well, amount);

/** The colour with an opacity from 0 to 1. */
export const fade = (color: string, opacity: number) => `rgba(${channels(color).join(',')},${opacity})`;

/** A material from its lit top to its edge, as each of the kit's `TONES` is. */
export interface Shades {
  readonly light: string;
  readonly base: string;
  readonly lip: string;
}
