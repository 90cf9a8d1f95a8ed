import { escapeMarkup, type Node, RichText } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { outlineColor } from '@/ui/kit';
import { CHIP, RelatedSignatureItem } from './Signature.layout';

/** Writes a label on a chip, and makes the chip as wide as that and `endRoom` more. */
export function writeChip(chip: Node, key: string, endRoom = 0): void {
  const words = chip.getComponentInChildren(RichText);
  if (!words) return;
  words.string = `<b>${escapeMarkup(LanguageData.getLangByID(key))}</b>`;
  words.node.x = -endRoom / 2;
  chip.w = words.block.width + 2 * CHIP.padding + endRoom;
}

export function markChip(chip: Node, shown: { Select: boolean; Add?: boolean; Remove?: boolean }): void {
  for (const [name, active] of Object.entries(shown)) Object.assign(chip.child(name) ?? {}, { active });
  const words = chip.getComponentInChildren(RichText);
  if (words) words.outlineColor = outlineColor(shown.Select ? 'orange' : 'violet');
}

/** A label that a player carries, for display only. */
export class SignatureItem extends RelatedSignatureItem {
  updateInfo(key: string): void {
    writeChip(this.node, key);
    markChip(this.node, { Select: true });
  }
}
