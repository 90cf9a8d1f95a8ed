import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { ChatType, WireMsgType } from '@/model/records/chatRecords';
import { ChatUtility } from '@/social/chat/ChatUtility';
import type { InviteeVO } from '@/social/friends/InviteeVO';
import { sendInvitation } from '@/social/friends/inviting/sendInvitation';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import type { RoomInviteParams } from '../prefabs';
import { reportInRoom } from '../reports';
import { RelatedRoomInviteItem } from './RoomInviteItem.layout';

/** A friend who can be invited, once: by a card, and by a message in the conversation of the two. */
export class RoomInviteItem extends RelatedRoomInviteItem {
  private vo?: InviteeVO;
  private cfg: RoomInviteParams = {};

  override start(): void {
    this.inviteBtn.node.on('click', this.__inviteClickHandler, this);
  }

  setData(vo: InviteeVO, cfg: RoomInviteParams): void {
    this.vo = vo;
    this.cfg = cfg;
    showAvatar(this.avaMc, { ...avatarOf(vo.data), interactive: true });
    this.nickTxt.string = vo.data.nickname;
    this.showMark(vo);
  }

  private __inviteClickHandler(): void {
    const { vo, cfg } = this;
    if (!vo) return;
    reportInRoom('friend_invite');
    vo.invited = true;
    this.showMark(vo);
    sendInvitation(vo.data.userId, cfg);
    postCard(Number(vo.data.userId), cfg);
  }

  private showMark({ invited }: InviteeVO): void {
    this.inviteBtn.interactable = !invited;
    this.inviteTog.active = !invited;
    this.invitedTog.active = invited;
  }
}

function postCard(friendId: number, { isRaceGame, tournament = Apps.raceMainProxy }: RoomInviteParams): void {
  const ownId = Number(ModelLocator.userId);
  const channelId = ChatUtility.Instance.GetFriendChatChannelID(ownId, friendId);
  const battleId = isRaceGame ? tournament.racePlayNo : ModelLocator.battleId;
  const kind = isRaceGame ? WireMsgType.RaceInvite : WireMsgType.RoomInvite;
  ChatUtility.SendChatReqInvite(channelId, ChatType.PrivateChat, battleId, ownId, friendId, kind);
}
