/** The three ways of inviting others to a tournament. */
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { ChatType, PUBLIC_CHANNEL_ID, WireMsgType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { netChannel } from '@/net/netChannel';
import { General } from '@/platform/bridge/General';
import { shareText } from '@/platform/withoutHost';
import { ChatUtility } from '@/social/chat/ChatUtility';
import type { TournamentIds } from '@/social/friends/inviting/sendInvitation';

const EVERYONE = -1;

/** False when the socket is down, and would have dropped the message. The player has then been told. */
export function shareInPublicChat({ racePlayNo: playNo }: TournamentIds): boolean {
  if (!netChannel.checkGameConnected()) return false;
  const me = Number(ModelLocator.userId);
  ChatUtility.SendChatReqInvite(PUBLIC_CHANNEL_ID, ChatType.PublicChat, playNo, me, EVERYONE, WireMsgType.RaceInvite);
  return true;
}

export function inviteBuddies(tournament?: TournamentIds): void {
  veltro.gui.open(UIID.RoomInviteDialog, { isRaceGame: true, tournament });
}

export function shareOutside(textKey: string, code: string): void {
  shareText(`${say(textKey, code)}\n${General.TARGET_APP.WEB_URL}`);
}
