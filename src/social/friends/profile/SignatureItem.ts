/*
 * Lays out both kinds of label chip and holds the two functions that fill them. `writeChip` sets
 * the words and fits the width to them, while `markChip` switches faces and marks and recolours
 * the outline. The display chip below uses both, and so does the editor's chip in its own class.
 */
import { escapeMarkup, type Node, RichText } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { glyph, label, outlineColor, plate, prefab, richText, slab, TONES, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export const CHIP = { h: 56, padding: 18, mark: 30 };

const SIZE = { w: 160, h: CHIP.h };
const select = slab('Select', { ...SIZE, tone: 'orange', pin: 'fill', active: false });
/**
 * Pinned to the left, so that the extra width for a mark opens up on the other side of the words.
 */
const words = richText('SignRichTxt', {
  y: 2,
  size: 24,
  outline: 'violet',
  pin: { left: CHIP.padding },
  turns: 'self',
});
/**
 * Takes 12 + 26 = 38 from the right edge. The words leave 18 + 30 = 48 free there, so a gap of 10
 * remains.
 */
const mark = { y: 2, size: 26, active: false, pin: { right: 12 }, turns: 'self' } as const;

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

/** Writes a label on a chip, and makes the chip as wide as that and `endRoom` more. */
export function writeChip(chip: Node, key: string, endRoom = 0): void {
  // The words are found by component, so this works on either kind of chip.
  const words = chip.getComponentInChildren(RichText);
  if (!words) return;
  // The bold tags are meant as markup, but the label itself is escaped so that its characters are
  // shown as they are.
  words.string = `<b>${escapeMarkup(LanguageData.getLangByID(key))}</b>`;
  // Measured after the text is set. Words 100 wide give 100 + 36 = 136, or 166 in the editor with
  // its 30 for the mark.
  chip.w = words.block.width + 2 * CHIP.padding + endRoom;
}

export function markChip(chip: Node, shown: { Select: boolean; Add?: boolean; Remove?: boolean }): void {
  // A child that is not there is passed over by writing to a throwaway object, and a name left out
  // of `shown` keeps its state.
  for (const [name, active] of Object.entries(shown)) Object.assign(chip.child(name) ?? {}, { active });
  const words = chip.getComponentInChildren(RichText);
  if (words) words.outlineColor = outlineColor(shown.Select ? 'orange' : 'violet');
}

/** A label that a player carries, for display only. */
export class SignatureItem extends RelatedSignatureItem {
  updateInfo(key: string): void {
    writeChip(this.node, key);
    // A carried label has the chosen look, and this chip has no marks to switch.
    markChip(this.node, { Select: true });
  }
}
