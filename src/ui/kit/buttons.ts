import { Button, type Fitting, Sprite, use } from '@/engine';
import { ButtonAffect } from '../buttons/ButtonAffect';
import { BUTTON_SOUND } from '../buttons/ButtonSimple';
import { ButtonVibrationAffect } from '../buttons/ButtonVibrationAffect';
import type { Tone } from './palette';
import type { Glyph } from './pictures';
import { type Built, type Children, type Placement, part } from './placement';
import { glyph, LIP, picture, slabKind, slabPicture } from './surfaces';
import { label, type Wording } from './type';

const FEEDBACK = {
  /** A ripple under the finger, and the button sound. */
  click: [use(ButtonAffect, { effect: BUTTON_SOUND })],
  /** A short vibration and the button sound, for the hall's main buttons. */
  vibrate: [use(ButtonVibrationAffect)],
  /** The ripple alone. */
  ripple: [use(ButtonAffect)],
  none: [],
} satisfies Record<string, Fitting[]>;

export interface TapOptions
  extends Placement,
    Partial<Pick<Button, 'interactable' | 'greyWhenDisabled' | 'zoomScale' | 'clickEvents'>> {
  feedback?: keyof typeof FEEDBACK;
}

/** The components that make a node a button, or with `type` a toggle. */
export function tappable(options: TapOptions, type: typeof Button = Button, more: object = {}): Fitting[] {
  const { interactable, greyWhenDisabled, zoomScale, clickEvents, feedback = 'click' } = options;
  return [use(type, { greyWhenDisabled, interactable, zoomScale, clickEvents, ...more }), ...FEEDBACK[feedback]];
}

/** A button with no look of its own: a picture if it has `src`, else just its children. */
export function tapArea<Name extends string, Inner extends Children>(
  name: Name,
  options: TapOptions & { src?: string },
  ...children: Inner
): Built<Name, Inner> {
  const face = options.src && use(Sprite, { fit: 'contain', picture: options.src });
  return part(name, options, [face, ...tappable(options)], children);
}

export interface ButtonOptions<Caption extends string> extends TapOptions, Wording {
  tone?: Tone;
  /** The name of the caption's node, for a view that sets or changes it. */
  caption?: Caption;
  size?: number;
  /** A symbol, or the address of a picture, before the caption or alone. */
  glyph?: Glyph;
  icon?: string;
}

const ICON_GAP = 8;
const ARROWS: readonly unknown[] = ['back', 'forward'] satisfies Glyph[];

/** A slab that sinks when pressed. Green is the main action. */
export function button<Name extends string, Inner extends Children, Caption extends string = never>(
  name: Name,
  options: ButtonOptions<Caption>,
  ...children: Inner
): Built<Name | Caption, Inner> {
  const { tone = 'green', w = 252, h = 92, text, string, caption, icon, glyph: symbol } = options;
  const { size = Math.min(34, Math.round(h * 0.42)) } = options;
  const y = LIP[slabKind(h)] / 2;
  const padding = Math.min(h * 0.2, 18);
  const hasCaption = (text ?? string ?? caption) !== undefined;
  const iconSize = icon || symbol ? Math.round(Math.min(h * (hasCaption ? 0.52 : 0.58), 72)) : 0;
  // The icon stands on the side that is read first.
  const turns = hasCaption && iconSize ? 'self' : undefined;
  const iconPlace = {
    x: hasCaption ? padding + (iconSize - w) / 2 : 0,
    y,
    size: iconSize,
    turns: turns && ARROWS.includes(symbol) ? 'about' : turns,
  } as const;
  const beside = iconSize && iconSize + ICON_GAP;
  const captionBox = { x: beside / 2, y, turns, w: w - padding * 2 - beside, h: h - y * 2 - 8 } as const;
  return part(
    name,
    { ...options, w, h },
    [use(Sprite, { picture: slabPicture(tone, h) }), ...tappable(options)],
    [
      symbol ? glyph('Icon', symbol, iconPlace) : icon && picture('Icon', { src: icon, ...iconPlace }),
      hasCaption && label(caption ?? 'Caption', { text, string, size, outline: tone, ...captionBox }),
      ...children,
    ],
  );
}

/** A small square slab with a symbol. */
export function iconButton<Name extends string, Inner extends Children>(
  name: Name,
  symbol: Glyph,
  options: Omit<ButtonOptions<never>, 'glyph'> = {},
  ...children: Inner
): Built<Name, Inner> {
  return button<Name, Inner, never>(name, { tone: 'violet', w: 66, h: 66, glyph: symbol, ...options }, ...children);
}
