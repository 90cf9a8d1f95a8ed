/** Small things that the tournaments' views show alike. */
import type { Node } from '@/engine';
import { Money } from '@/model/EnumLocator';
import { partOf } from '@/ui/nodes/partOf';

/**
 * Sets both nodes each time, so a reused row keeps nothing of its last currency. A kind that is
 * neither hides both.
 */
export function showCurrency(kind: number, gold: Node, diamond: Node): void {
  gold.active = kind === Money.Gold;
  diamond.active = kind === Money.Diamond;
}

export function writeOn(root: Node, path: string, text: string): void {
  // A node without a label is passed over in silence.
  const label = partOf(root, path).uiLabel;
  if (label) label.string = text;
}
