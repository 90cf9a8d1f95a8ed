/*
 * Lays out the label chips of the editor and of the display. Both share the orange `Select` face
 * and the rich text, and the editor's chip adds a plain face, two marks and a tap area over the
 * whole.
 */
import { glyph, label, plate, prefab, richText, slab, TONES, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

/**
 * `mark` is the extra width for a chip that carries a plus or a cross.
 */
export const CHIP = { h: 56, padding: 18, mark: 30 };

const SIZE = { w: 160, h: CHIP.h };
/**
 * Pinned to fill, so it follows the chip when its width changes.
 */
const select = slab('Select', { ...SIZE, tone: 'orange', pin: 'fill', active: false });
const words = richText('SignRichTxt', { y: 2, size: 24, outline: 'violet' });
/**
 * The plus and the cross share one place, and both start hidden.
 */
const mark = { y: 2, size: 26, active: false, pin: { right: 12 } };

const editLayout = prefab(
  'SignatureEditItem',
  SIZE,
  plate('Chip', { pin: 'fill', radius: 16, color: TONES.violet.light }),
  select,
  label('SignTxt', { active: false }),
  words,
  glyph('Add', 'plus', mark),
  glyph('Remove', 'close', mark),
  tapArea('Btn', { pin: 'fill' }),
);

export class RelatedSignatureEditItem extends bindingOf(editLayout)<undefined> {}

export class RelatedSignatureItem extends bindingOf(prefab('SignatureItem', SIZE, select, words))<undefined> {}
