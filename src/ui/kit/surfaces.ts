import { BlockInput, type Color, Component, Skeleton, Sprite, use } from '@/engine';
import { COLORS, TONES, type Tone } from './palette';
import { type Glyph, kitPicture, type PlateRadius, type SlabKind } from './pictures';
import { type Built, type Children, type Placement, part } from './placement';

export interface PictureOptions
  extends Placement,
    Partial<Pick<Sprite, 'color' | 'alpha' | 'fit' | 'blend' | 'round'>> {
  /** The address. Left out, the view sets the picture. */
  src?: string;
  /** Width and height at once. */
  size?: number;
}

/** Keeps the picture's shape inside the box; without a box, shows it at its own size. */
export function picture<Name extends string, Inner extends Children>(
  name: Name,
  { src, size, color, alpha, fit = 'contain', blend, round, ...placement }: PictureOptions = {},
  ...children: Inner
): Built<Name, Inner> {
  const sprite = use(Sprite, { fit, color, alpha, blend, round, picture: src });
  return part(name, { w: size, h: size, ...placement }, [sprite], children);
}

export function glyph<Name extends string>(name: Name, symbol: Glyph, options: PictureOptions = {}): Built<Name> {
  return picture(name, { src: kitPicture(`glyph-${symbol}`), size: 44, ...options });
}

export interface PlateOptions extends Placement {
  radius?: PlateRadius;
  color?: Color;
  alpha?: number;
}

/** A flat rounded surface: a row on paper unless coloured otherwise. */
export function plate<Name extends string, Inner extends Children>(
  name: Name,
  { radius = 24, color = COLORS.lilac, ...options }: PlateOptions,
  ...children: Inner
): Built<Name, Inner> {
  return picture(name, { src: kitPicture(`plate-${radius}`), fit: 'stretch', color, ...options }, ...children);
}

/** A dark hollow in the backdrop, for counters, strips and slots. */
export function well<Name extends string, Inner extends Children>(
  name: Name,
  options: PlateOptions,
  ...children: Inner
): Built<Name, Inner> {
  return plate(name, { color: COLORS.well, alpha: 0.7, ...options }, ...children);
}

/** A dark plate in a bright rim, for what the player only reads while waiting. */
export function notice<Name extends string, Inner extends Children>(
  name: Name,
  placement: Placement,
  ...children: Inner
): Built<Name, Inner> {
  const rim = picture('Rim', { src: kitPicture('rim-32'), fit: 'stretch', color: TONES.violet.light, pin: 'fill' });
  return part(
    name,
    placement,
    [use(Sprite, { picture: kitPicture('plate-32'), color: COLORS.night })],
    [rim, ...children],
  );
}

export interface SlabOptions extends Placement {
  tone?: Tone;
}

/** The lip's depth for each kind of slab. What sits on the face is centred half of that above the middle. */
export const LIP: Record<SlabKind, number> = { chip: 4, slab: 8, card: 10 };

export const slabKind = (height: number): SlabKind => (height < 68 ? 'chip' : height < 150 ? 'slab' : 'card');

/** The picture for a slab of this height, for a view that changes a slab's tone. */
export const slabPicture = (tone: Tone, height: number): string => kitPicture(`${slabKind(height)}-${tone}`);

/** A glossy block that is not itself a button. */
export function slab<Name extends string, Inner extends Children>(
  name: Name,
  { tone = 'violet', h = 88, ...placement }: SlabOptions,
  ...children: Inner
): Built<Name, Inner> {
  return picture(name, { src: slabPicture(tone, h), fit: 'stretch', h, ...placement }, ...children);
}

/** The faint pattern on a backdrop: two grids, each in the other's gaps. */
export function lozenges(): Built<'Lozenges'> {
  const grid = (left: number, bottom: number) =>
    part('Grid', { pin: { left, bottom, right: 0, top: 0 } }, [
      use(Sprite, { picture: kitPicture('lozenge'), fit: 'tile', tileGap: 132 }),
    ]);
  return part('Lozenges', { pin: 'fill' }, [], [grid(21, 111), grid(111, 21)]);
}

/** The night violet behind a whole screen. It keeps touches from the screens beneath. */
export function backdrop<Name extends string = 'Backdrop'>(name = 'Backdrop' as Name): Built<Name> {
  return part(name, { pin: 'glass' }, [use(Sprite, { picture: kitPicture('night') }), use(BlockInput)], [lozenges()]);
}

/** The painted ground of a page. It keeps touches from what lies beneath. */
export const scene = <Name extends string>(name: Name, src: string) =>
  picture(name, { src, fit: 'stretch', pin: 'glass', with: [use(BlockInput)] });

/** Marks what darkens the screens beneath a pop-up, for the layer that shows one dialog at a time. */
export class Veil extends Component {}

/** Darkens and blocks what is behind a pop-up whose registry entry has no `mask`. */
export function dimmer<Name extends string = 'Dimmer'>(name = 'Dimmer' as Name, alpha = 0.72): Built<Name> {
  // Oversized, so that it still covers the screen while the pop effect has its screen at a tenth.
  return part(name, { pin: 'fill', scale: 10 }, [
    use(Sprite, { picture: kitPicture('plate-0'), color: COLORS.shade, alpha }),
    use(BlockInput),
    use(Veil),
  ]);
}

/** Slowly turning light, behind a prize. */
export function rays<Name extends string>(name: Name, options: PictureOptions = {}): Built<Name> {
  return picture(name, {
    src: kitPicture('rays'),
    size: 560,
    color: TONES.orange.light,
    alpha: 0.8,
    motion: 'turn',
    ...options,
  });
}

export function spinner<Name extends string>(name: Name, options: PictureOptions = {}): Built<Name> {
  return picture(name, { src: kitPicture('spinner'), size: 96, motion: 'spin', ...options });
}

export interface SkeletonOptions extends Placement, Partial<Pick<Skeleton, 'animation' | 'loop' | 'skin'>> {
  src?: string;
}

export function skeleton<Name extends string, Inner extends Children>(
  name: Name,
  { src, animation, loop = true, skin, ...placement }: SkeletonOptions = {},
  ...children: Inner
): Built<Name, Inner> {
  return part(name, placement, [use(Skeleton, { loop, skin, source: src, animation })], children);
}
