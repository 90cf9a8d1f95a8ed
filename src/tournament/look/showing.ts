/** Small things that the tournaments' views show alike. */
import type { Node } from '@/engine';
import { Money } from '@/model/EnumLocator';
import type { TourPlayerData } from '@/model/wire/ludo';
import { AvatarViewReflex } from '@/ui/avatar/AvatarViewReflex';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { partOf } from '@/ui/nodes/partOf';
import { addView } from '@/ui/view/addView';

export function showCurrency(kind: number, gold: Node, diamond: Node): void {
  gold.active = kind === Money.Gold;
  diamond.active = kind === Money.Diamond;
}

/** Replaces what the holder has with this player's avatar. */
export function showPlayer(holder: Node, player: TourPlayerData, interactive = false): void {
  holder.destroyAllChildren();
  addView(holder, AvatarViewReflex, { ...avatarOf(player), interactive });
}

export function writeOn(root: Node, path: string, text: string): void {
  const label = partOf(root, path).uiLabel;
  if (label) label.string = text;
}
