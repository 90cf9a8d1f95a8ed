import type { Label, Node, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { PlayerSummary } from '@/net/api/friends';
import type { AvatarViewParams } from '@/ui/avatar/AvatarViewReflex';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { presenceWord, showPresence } from '@/ui/avatar/presence';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { mirror } from '@/ui/kit';
import { ONLINE } from '../../chat/partnerLook';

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
  const { nickname, onlineStatus } = player;
  showAvatar(row.avaMc, { ...avatarOf(player), interactive: true, ...forTheCard });
  row.nickTxt.string = nickname;
  row.stateTxt.string = presenceWord(onlineStatus);
  showPresence(row.stateSpr, onlineStatus);
  mirror(veltro.language.current, ...(row.avaMc.parent?.children ?? []));
}
