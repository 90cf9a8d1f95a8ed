import { link, ProgressBar, Sprite, use } from '@/engine';
import { COLORS, type Tone } from './palette';
import { kitPicture } from './pictures';
import { type Built, type Children, type Placement, part } from './placement';
import { picture, slabPicture } from './surfaces';
import { type LabelOptions, label, type Wording } from './type';

/** Options of a builder with one label inside. */
export interface Captioned<Caption extends string> extends Placement, Wording {
  /** The name of the label's node, for a view that sets it. */
  caption?: Caption;
  /** More for that label, such as a binding in its `with`. */
  type?: LabelOptions;
}

export interface BarOptions extends Placement {
  w: number;
  tone?: Tone;
  progress?: number;
  /** Gives it a pale track in place of the dark one. */
  onPaper?: boolean;
}

export function progressBar<Name extends string, Inner extends Children>(
  name: Name,
  options: BarOptions,
  ...children: Inner
): Built<Name, Inner> {
  const { w, h = 28, tone = 'green', progress, onPaper } = options;
  const track = onPaper ? { color: COLORS.mist, alpha: 0.55 } : { color: COLORS.well, alpha: 0.85 };
  return part(
    name,
    { ...options, h },
    [use(Sprite, { picture: kitPicture('plate-16'), ...track }), use(ProgressBar, { bar: link('Bar'), progress })],
    [picture('Bar', { src: kitPicture(`bar-${tone}`), fit: 'stretch', w: w - 6, h: h - 6 }), ...children],
  );
}

/** An amount in a well, behind its icon. `end` keeps room free at the far end, for a plus button. */
export function counter<Name extends string, Inner extends Children, Caption extends string = never>(
  name: Name,
  options: Captioned<Caption> & { icon: string; end?: number },
  ...children: Inner
): Built<Name | Caption, Inner> {
  const { w = 200, h = 48, icon, end = 12, text, string, caption, type } = options;
  const iconSize = h + 12;
  const start = iconSize - 8;
  return part(
    name,
    { ...options, w, h },
    [use(Sprite, { picture: kitPicture('plate-24'), color: COLORS.well, alpha: 0.7 })],
    [
      picture('Icon', { src: icon, size: iconSize, x: (h - w) / 2 - 4 }),
      label(caption ?? 'Amount', { text, string, x: (start - end) / 2, w: w - start - end, ...type }),
      ...children,
    ],
  );
}

/** A small slab with a word on it: a level, "NEW", a discount. */
export function badge<Name extends string, Caption extends string = never>(
  name: Name,
  options: Captioned<Caption> & { tone?: Tone },
): Built<Name | Caption> {
  const { w = 92, h = 40, tone = 'blue', text, string, caption, type } = options;
  const word = label(caption ?? 'Caption', { text, string, size: 22, outline: tone, y: 2, w: w - 14, ...type });
  return part(name, { ...options, w, h }, [use(Sprite, { picture: slabPicture(tone, h) })], [word]);
}

/** The mark of something new; larger, and with a count, when it has a caption. */
export function redDot<Name extends string, Caption extends string = never>(
  name: Name,
  options: Captioned<Caption> = {},
): Built<Name | Caption> {
  const { string, caption, type } = options;
  const counted = (string ?? caption ?? type) !== undefined;
  const size = counted ? { w: 38, h: 38 } : { w: 26, h: 26 };
  const count = counted && label(caption ?? 'Count', { string, size: 21, w: 32, ...type });
  return part(name, { ...size, ...options }, [use(Sprite, { fit: 'contain', picture: kitPicture('dot') })], [count]);
}

/** What a list shows when it has no rows. Its words are for paper, unless their `type` has an outline. */
export function emptyState<Name extends string, Caption extends string = never>(
  name: Name,
  options: Captioned<Caption> & { src?: string },
): Built<Name | Caption> {
  const { src = kitPicture('empty'), text, string, caption, type } = options;
  const color = type?.outline ? COLORS.white : COLORS.softInk;
  return part(
    name,
    options,
    [],
    [
      picture('Picture', { src, y: 66 }),
      label(caption ?? 'Caption', { text, string, y: -82, w: 520, h: 84, size: 32, color, ...type }),
    ],
  );
}
