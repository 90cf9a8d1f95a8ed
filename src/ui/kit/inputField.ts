import { type Color, EditBox, Label, link, Sprite, use } from '@/engine';
import { COLORS } from './palette';
import { kitPicture } from './pictures';
import { type Built, type Placement, part } from './placement';
import { label } from './type';

export interface InputOptions extends Placement, Partial<Pick<EditBox, 'maxLength' | 'inputMode' | 'multiline'>> {
  /** The language key of the hint shown while the box is empty. */
  placeholder?: string;
  size?: number;
  /** The box's colour, where it does not lie on paper. */
  color?: Color;
  align?: Label['align'];
}

const INSET = 22;

/** A box to type in. Its labels are the children "Text" and "Placeholder". */
export function inputField<Name extends string>(name: Name, options: InputOptions = {}): Built<Name> {
  const { w = 540, h = 76, size = 30, align = 'left', placeholder, maxLength, inputMode, multiline } = options;
  const line = { size, align, w: w - INSET * 2, ...(multiline && ({ h: h - INSET, verticalAlign: 'top' } as const)) };
  const labels = { textLabel: link('Text', Label), placeholderLabel: link('Placeholder', Label) };
  const box = use(EditBox, { ...labels, maxLength, inputMode, multiline });
  const children = [
    label('Placeholder', { ...line, text: placeholder, color: COLORS.softInk }),
    label('Text', { ...line, color: COLORS.ink, overflow: 'clamp' }),
  ];
  const surface = use(Sprite, { picture: kitPicture('plate-24'), color: options.color ?? COLORS.lilac });
  return part(name, { turns: 'children', ...options, w, h }, [surface, box], children);
}
