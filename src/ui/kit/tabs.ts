import { Layout, Sprite, ToggleContainer, use } from '@/engine';
import { type ToggleOptions, toggleable } from './choices';
import { COLORS } from './palette';
import { type Built, type Children, type Placement, part } from './placement';
import { LIP, picture, plate, slabPicture } from './surfaces';
import { label, type Wording } from './type';

/** A caption's colours, on the chosen tab's slab and on the well. */
export const TAB_COLORS = { checked: '#095D93', unchecked: '#D2F1FF' } as const;
export const TAB = { w: 250, h: 72 };

const ICON_SIZE = 48;
const PADDING = 16;
const FACE_Y = LIP.slab / 2;

export interface TabLook extends Wording {
  w?: number;
  /** The address of a picture before the caption. */
  icon?: string;
}

/** For a view that colours a tab's caption itself: give it to a `tab` that has no wording. */
export function tabCaption<Name extends string>(name: Name, look: TabLook, checked = false): Built<Name> {
  const { w = TAB.w, text, string, icon } = look;
  const indent = icon ? ICON_SIZE : 0;
  const color = checked ? TAB_COLORS.checked : TAB_COLORS.unchecked;
  const box = { x: indent / 2, y: FACE_Y, w: w - PADDING * 2 - indent, turns: 'self' } as const;
  return label(name, { ...box, text, string, color, size: 30 });
}

/** Quiet type, and over it the slab `on`, hidden until the tab is chosen. For a tab that is a plain button. */
export function tabFaces<On extends string, Caption extends string>(
  on: On,
  caption: Caption,
  look: TabLook,
): [Built<'Off'>, Built<On | Caption>] {
  const { w = TAB.w, text, string, icon } = look;
  const place = { size: ICON_SIZE, x: PADDING + (ICON_SIZE - w) / 2, y: FACE_Y, turns: 'self' } as const;
  const content = (name: string, checked: boolean): Children => [
    ...(icon ? [picture('Icon', { src: icon, alpha: checked ? 1 : 0.6, ...place })] : []),
    ...((text ?? string) ? [tabCaption(name, look, checked)] : []),
  ];
  const slab = use(Sprite, { picture: slabPicture('yellow', TAB.h), fit: 'stretch' });
  return [
    part('Off', {}, [], content('Caption', false)),
    part(on, { ...TAB, w, active: false }, [slab], content(caption, true)),
  ];
}

/** One choice of a `tabBar`. */
export function tab<Name extends string, Inner extends Children>(
  name: Name,
  options: ToggleOptions & TabLook,
  ...children: Inner
): Built<Name, Inner> {
  return part(name, { ...TAB, ...options }, toggleable(options, 2), [
    ...tabFaces('On', 'Caption', options),
    ...children,
  ]);
}

/** A well around a row of tabs, of which one is chosen. It takes its width from them; `turns: 'self'` turns their order too. */
export function tabBar<Name extends string, Inner extends Children>(
  name: Name,
  { allowSwitchOff, ...placement }: Placement & Partial<Pick<ToggleContainer, 'allowSwitchOff'>>,
  ...tabs: Inner
): Built<Name, Inner> {
  const fittings = [
    use(ToggleContainer, { allowSwitchOff }),
    use(Layout, { resize: 'container', padding: 7, spacingX: 4 }),
    ...(placement.with ?? []),
  ];
  return plate(name, { h: TAB.h + 14, radius: 32, color: COLORS.ink, ...placement, with: fittings }, ...tabs);
}
