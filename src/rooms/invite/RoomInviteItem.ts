/*
 * Shows a friend in the invitation list and sends the invitation when the button is tapped.
 * `setData` binds the row to a friend and the dialog's parameters, and the click handler works on
 * whatever was bound last. The mark is kept on the friend's object, which the dialog shares, and
 * the row only displays it.
 */
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { ChatType, WireMsgType } from '@/model/records/chatRecords';
import { ChatUtility } from '@/social/chat/ChatUtility';
import type { InviteeVO } from '@/social/friends/InviteeVO';
import { sendInvitation } from '@/social/friends/inviting/sendInvitation';
import { cardOf, DIALOG_ROW } from '@/social/friends/rows/playerRow.layout';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { COLORS, group, label, plate, prefab, slab, TONES, tapArea } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import type { RoomInviteParams } from '../prefabs';
import { reportInRoom } from '../reports';

const FACE = { w: 156, h: 76 };
const WORD = { w: FACE.w - 20, size: 28 };

/**
 * Both faces of the button lie in the same tap area, and `showMark` lets just one of them be seen.
 */
const layout = prefab(
  'RoomInviteItem',
  DIALOG_ROW,
  plate(
    'vip-within-bg',
    cardOf(DIALOG_ROW),
    group('avaMc', { x: -232, scale: 0.7, turns: 'self' }),
    label('nickTxt', { x: -36, w: 280, size: 30, align: 'left', color: COLORS.ink, turns: 'self' }),
  ),
  tapArea(
    'inviteBtn',
    { ...FACE, x: 194, turns: 'self' },
    slab(
      'inviteTog',
      { ...FACE, tone: 'green' },
      label('Word', { text: 'room_friend_invite', ...WORD, y: 4, outline: 'green' }),
    ),
    plate(
      'invitedTog',
      { ...FACE, color: TONES.green.light, alpha: 0.28, active: false },
      label('Word', { text: 'room_friend_invited', ...WORD, color: TONES.green.lip }),
    ),
  ),
);

export class RelatedRoomInviteItem extends itemOf(layout) {}

/** A friend who can be invited, once: by a card, and by a message in the conversation of the two. */
export class RoomInviteItem extends RelatedRoomInviteItem {
  /**
   * Unset until the first `setData`, which is why the click handler checks it.
   */
  private vo?: InviteeVO;
  private cfg: RoomInviteParams = {};

  override start(): void {
    // Registered here and not in `setData`, which may run many times for one row and would add a
    // listener each time.
    this.inviteBtn.node.on('click', this.__inviteClickHandler, this);
  }

  setData(vo: InviteeVO, cfg: RoomInviteParams): void {
    this.vo = vo;
    this.cfg = cfg;
    // An empty group in the layout, which receives the portrait of the friend now bound.
    showAvatar(this.avaMc, { ...avatarOf(vo.data), interactive: true });
    this.nickTxt.string = vo.data.nickname;
    this.showMark(vo);
  }

  private __inviteClickHandler(): void {
    const { vo, cfg } = this;
    if (!vo) return;
    reportInRoom('friend_invite');
    // When the invitation is not sent, the row stays unmarked and no card is posted, so the player
    // can try again.
    if (!sendInvitation(vo.data.userId, cfg)) return;
    // Set on the shared object, so the mark survives when the row is filled again and can be
    // carried over on a reload.
    vo.invited = true;
    this.showMark(vo);
    postCard(Number(vo.data.userId), cfg);
  }

  private showMark({ invited }: InviteeVO): void {
    // Blocks further taps, which is what keeps the invitation to one.
    this.inviteBtn.interactable = !invited;
    this.inviteTog.active = !invited;
    this.invitedTog.active = invited;
  }
}

/**
 * Posts the card into the private conversation of the two players. A tournament not named in the
 * parameters is read from the shared proxy at the time of the call.
 */
function postCard(friendId: number, { isRaceGame, tournament = Apps.raceMainProxy }: RoomInviteParams): void {
  const ownId = Number(ModelLocator.userId);
  const channelId = ChatUtility.Instance.GetFriendChatChannelID(ownId, friendId);
  // A tournament's card carries its play number, such as 88, and a room's card the current battle.
  // The kind below has to be chosen by the same condition.
  const battleId = isRaceGame ? tournament.racePlayNo : ModelLocator.battleId;
  const kind = isRaceGame ? WireMsgType.RaceInvite : WireMsgType.RoomInvite;
  ChatUtility.SendChatReqInvite(channelId, ChatType.PrivateChat, battleId, ownId, friendId, kind);
}
