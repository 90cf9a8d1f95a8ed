import type { VMPath } from '@/framework/vm/VM';
import { bindState } from '@/framework/vm/VMState';
import { type Built, type Children, label, part, redDot, slab, TAB_COLORS, tapArea, tappable } from '@/ui/kit';

export const SUB_BAR_HEIGHT = 74;
const FACE_HEIGHT = 62;

interface SubTabLook<Twin extends string> {
  text: string;
  x: number;
  w: number;
  /** The name of a second button, on the lit face. */
  twin?: Twin;
}

/** Quiet type, and over it the lit face `marker` while the tab is chosen. */
export function subTab<Name extends string, Marker extends string, Inner extends Children, Twin extends string = never>(
  name: Name,
  marker: Marker,
  { text, x, w, twin }: SubTabLook<Twin>,
  ...children: Inner
): Built<Name | Marker | Twin, Inner> {
  const caption = { text, y: 2, w: w - 20, size: 26 };
  const lit = [label('Caption', { ...caption, outline: 'blue' }), ...(twin ? [tapArea(twin, { pin: 'fill' })] : [])];
  return part(name, { x, w, h: SUB_BAR_HEIGHT }, tappable({}), [
    label('Caption', { ...caption, color: TAB_COLORS.unchecked }),
    slab(marker, { tone: 'blue', w, h: FACE_HEIGHT, active: false }, ...lit),
    ...children,
  ]);
}

/** On the corner of a tab so wide. Without a path it stays hidden. */
export const markDot = <Name extends string>(name: Name, tabWidth: number, path?: VMPath) =>
  redDot(name, { x: tabWidth / 2 - 12, y: 28, active: false, with: path && [bindState(path)] });
