/*
 * Posts a card, opens the share sheet or copies the code, and folds the panel that offers these
 * ways. setUp picks the panel's background for the kind of room and, in a VIP room, shows a hint
 * that goes after 3 seconds or once the panel is toggled. What is open or blocked is kept in the
 * view's nodes alone.
 */
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { ChatType, PUBLIC_CHANNEL_ID } from '@/model/records/chatRecords';
import { netChannel } from '@/net/netChannel';
import { NativeUtils } from '@/platform/NativeUtils';
import { copyText, shareText } from '@/platform/withoutHost';
import { ChatUtility } from '@/social/chat/ChatUtility';
import { reportInRoom } from '../reports';
import type { RelatedRoomView } from './RoomView.layout';

const HINT_SECONDS = 3;
const PUBLIC_PAUSE_SECONDS = 10;
const EVERYONE = -1;

/** The ways of letting others know of the room: the public channel, the phone's share sheet, and its code. */
export class RoomSharing {
  constructor(private readonly view: RelatedRoomView) {}

  setUp(isVip: boolean): void {
    const { shareBgChat, shareBgPri, shareQipaoBtn } = this.view;
    shareBgChat.active = isVip;
    shareBgPri.active = !isVip;
    shareQipaoBtn.node.active = isVip;
    this.view.scheduleOnce(() => this.hideHint(), HINT_SECONDS);
  }

  hideHint(): void {
    this.view.shareQipaoBtn.node.active = false;
  }

  togglePanel(): void {
    this.view.shareNode.active = !this.view.shareNode.active;
    this.hideHint();
  }

  /**
   * The card goes by ModelLocator's battleId, whereas the other ways pass on the view's roomId.
   * The connection is not checked here; sharePublicly does that first.
   */
  postCard(): void {
    const { battleId, userId } = ModelLocator;
    ChatUtility.SendChatReqInvite(PUBLIC_CHANNEL_ID, ChatType.PublicChat, battleId, Number(userId), EVERYONE);
  }

  sharePublicly(): void {
    const { shareNode, sharePublicBtn } = this.view;
    if (!netChannel.checkGameConnected()) return;
    this.postCard();
    shareNode.active = false;
    // For 10 seconds this button can post no second card.
    sharePublicBtn.interactable = false;
    this.view.scheduleOnce(() => Object.assign(sharePublicBtn, { interactable: true }), PUBLIC_PAUSE_SECONDS);
    veltro.gui.toast('translate_131', true);
  }

  shareWithFriends(): void {
    const words = say('translate_117', this.view.params.roomId);
    shareText(`${words}\n${NativeUtils.General.TARGET_APP.WEB_URL}`);
    this.view.shareNode.active = false;
  }

  copyCode(): void {
    reportInRoom('copy_code');
    void copyText(this.view.params.roomId);
  }
}
