/*
 * Fills the parts that rows of players share, taking portrait, name and presence from one summary
 * record. Beside that it answers whether a player is in the lobby, and words the friend count.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { OnlineStatus } from '@/model/records/players';
import type { PlayerSummary } from '@/net/api/friends';
import type { AvatarViewParams } from '@/ui/avatar/AvatarViewReflex';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { presenceWord, showPresence } from '@/ui/avatar/presence';
import { showAvatar } from '@/ui/avatar/showAvatar';
import type { Fields } from '@/ui/view/bindingOf';

/**
 * Any view with these four fields will do, whatever else its row holds.
 */
export type PlayerRow = Fields<'avaMc' | 'nickTxt' | 'stateTxt' | 'stateSpr'>;

/** Only such a player can be challenged. */
export const isInLobby = (player?: PlayerSummary) => player?.onlineStatus === OnlineStatus.InHall;

export const friendCount = (num: number, limit: number) => `${LanguageData.getLangByID('friend_nums')}${num}/${limit}`;

/** Fills a row's `playerLooks`. */
export function showPlayer(row: PlayerRow, player: PlayerSummary, forTheCard: AvatarViewParams = {}): void {
  const { nickname, onlineStatus } = player;
  // The order of the spreads matters: `forTheCard` comes last, so a caller can override the
  // avatar's own values and even `interactive`.
  showAvatar(row.avaMc, { ...avatarOf(player), interactive: true, ...forTheCard });
  row.nickTxt.string = nickname;
  row.stateTxt.string = presenceWord(onlineStatus);
  showPresence(row.stateSpr, onlineStatus);
}
