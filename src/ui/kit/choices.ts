import { link, Sprite, Toggle, use } from '@/engine';
import { type TapOptions, tappable } from './buttons';
import { COLORS, TONES } from './palette';
import { kitPicture } from './pictures';
import { type Built, type Placement, part } from './placement';
import { glyph, picture, plate, slab } from './surfaces';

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
    [slab('On', { tone: 'green', w: 52, h: 52 }, glyph('Tick', 'check', { size: 36, y: 2 }))],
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
