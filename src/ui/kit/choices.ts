import { Layout, link, Sprite, Toggle, ToggleContainer, use } from '@/engine';
import { type TapOptions, tappable } from './buttons';
import { COLORS, TONES, type Tone } from './palette';
import { kitPicture } from './pictures';
import { type Built, type Children, group, type Placement, part } from './placement';
import { glyph, picture, plate, slab, well } from './surfaces';
import { label, type Wording } from './type';

export interface ToggleOptions extends TapOptions {
  checked?: boolean;
}

/** The components of a toggle whose faces are the nodes "On" and, if it has two, "Off". */
export function toggleable(options: ToggleOptions, faces: 1 | 2 = 1) {
  const uncheckMark = faces === 2 ? link('Off') : undefined;
  return tappable(options, Toggle, { checkMark: link('On'), uncheckMark, isChecked: options.checked });
}

/** A hollow with the face "On" in it, for a toggle that is larger than its mark, such as a whole row. */
export function checkMark<Name extends string>(name: Name, placement: Placement = {}): Built<Name> {
  return part(
    name,
    { w: 48, h: 48, ...placement },
    [use(Sprite, { picture: kitPicture('plate-16'), color: COLORS.mist })],
    [slab('On', { tone: 'green', w: 50, h: 50 }, glyph('Tick', 'check', { size: 36, y: 2 }))],
  );
}

export function checkbox<Name extends string>(name: Name, options: ToggleOptions = {}): Built<Name> {
  return part(name, { w: 48, h: 48, ...options }, toggleable(options), [checkMark('Mark')]);
}

/** A sliding on-off switch. */
export function toggleSwitch<Name extends string>(name: Name, options: ToggleOptions = {}): Built<Name> {
  const size = { w: 96, h: 48 };
  const face = (faceName: string, color: string, x: number) =>
    plate(faceName, { ...size, color }, picture('Knob', { src: kitPicture('knob'), x }));
  const faces = [face('Off', TONES.slate.light, -24), face('On', TONES.green.base, 24)];
  return part(name, { ...size, ...options }, toggleable(options, 2), faces);
}

export interface TabOptions extends ToggleOptions, Wording {
  tone?: Tone;
  size?: number;
}

/** One choice of a `tabBar`: a slab when chosen, quiet type when not. */
export function tab<Name extends string, Inner extends Children>(
  name: Name,
  options: TabOptions,
  ...children: Inner
): Built<Name, Inner> {
  const { w = 200, h = 64, tone = 'orange', size = 28, text, string } = options;
  const caption = { text, string, size, w: w - 24, h: h - 12 };
  return part(name, { ...options, w, h }, toggleable(options, 2), [
    group('Off', {}, label('Caption', { ...caption, color: COLORS.mist })),
    slab('On', { tone, w, h }, label('Caption', { ...caption, y: 2, outline: tone })),
    ...children,
  ]);
}

/** A well around a row of tabs, of which one is chosen. It takes its width from them. */
export function tabBar<Name extends string, Inner extends Children>(
  name: Name,
  placement: Placement,
  ...tabs: Inner
): Built<Name, Inner> {
  const fittings = [use(ToggleContainer), use(Layout, { resize: 'container', padding: 6, spacingX: 4 })];
  return well(name, { h: 76, alpha: 0.85, ...placement, with: [...fittings, ...(placement.with ?? [])] }, ...tabs);
}
