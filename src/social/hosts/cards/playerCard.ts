/*
 * Opens the player information screen for a host, turning her string id into a number and naming
 * the source as `Crush`.
 */
import { veltro } from '@/framework/veltro';
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import { UIID } from '@/model/UIID';
import type { CrushAnchor } from '@/net/api/chat';

export function openPlayerCard({ userId }: CrushAnchor): void {
  veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId: Number(userId), source: PlayerInfoSource.Crush });
}
