import type { Label, Node, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { PlayerSummary } from '@/net/api/friends';
import type { AvatarViewParams } from '@/ui/avatar/AvatarViewReflex';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { mirror } from '@/ui/kit';
import { ONLINE, showPresence } from '../../chat/partnerLook';

/** The same in every language. */
const PRESENCE_WORDS: Record<number, string> = { 1: 'lobby', 2: 'gaming', 3: 'offline' };

export interface PlayerRow {
  readonly avaMc: Node;
  readonly nickTxt: Label;
  readonly stateTxt: Label;
  readonly stateSpr: Sprite;
}

/** Only such a player can be challenged. */
export const isInLobby = (player?: PlayerSummary) => player?.onlineStatus === ONLINE;

/** Fills a row's `playerLooks`, and turns them and whatever stands beside them to the language's side. */
export function showPlayer(row: PlayerRow, player: PlayerSummary, forTheCard: AvatarViewParams = {}): void {
  const { userId, avatar, presetAvatar: locally, frameId: frame, nickname, onlineStatus } = player;
  showAvatar(row.avaMc, { userId, avatar, locally, frame, interactive: true, ...forTheCard });
  row.nickTxt.string = nickname;
  row.stateTxt.string = PRESENCE_WORDS[onlineStatus] ?? '--';
  showPresence(row.stateSpr, onlineStatus);
  mirror(veltro.language.current, ...(row.avaMc.parent?.children ?? []));
}
