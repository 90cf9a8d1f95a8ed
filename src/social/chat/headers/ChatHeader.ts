import type { Button, Label, Node, Sprite } from '@/engine';
import type { VirtualViewListItemType } from '@/model/EnumLocator';
import { ChatType } from '@/model/records/chatRecords';
import { OnlineStatus } from '@/model/records/players';
import type { ChatUserInfo } from '@/net/api/chat';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showPresence } from '@/ui/avatar/presence';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { ChatUtility } from '../ChatUtility';
import { showMessageList } from '../openConversation';
import { nameOf, showDan, showName } from '../partnerLook';

/** The other party above a conversation, with a way back to the list and a way to play together. */
export abstract class ChatHeader extends BaseReflection<undefined> {
  declare readonly avaMc: Node;
  declare readonly nickTxt: Label;
  declare readonly vipIcon: Node;
  declare readonly rankIconSpr: Sprite;
  declare readonly stateSpr: Sprite;
  declare readonly backBtn: Button;
  declare readonly battleBtn: Button;

  /** False in the pop-up, which has no list to go back to. */
  leadsBack = true;
  user: ChatUserInfo = ChatUtility.Instance.GetDefaultUserInfo();
  chatType = ChatType.PrivateChat;

  /** The list that the back button leads to. */
  protected abstract get listType(): VirtualViewListItemType;

  abstract OnClickBattleBtn(): unknown;

  override initEvent(on: boolean): void {
    this.wireTap(on, this.backBtn, this.OnClickBackBtn);
    this.wireTap(on, this.battleBtn, this.OnClickBattleBtn);
  }

  updateInfo(user: ChatUserInfo, chatType: ChatType): void {
    this.user = user;
    this.chatType = chatType;
    this.backBtn.node.active = this.leadsBack;
    showAvatar(this.avaMc, { ...avatarOf(user), interactive: true });
    // The avatar, the icons and the buttons take the rest of the name's line.
    showName(this.nickTxt, nameOf(user), this.node.w - (chatType === ChatType.PrivateChat ? 414 : 310));
    this.vipIcon.active = (user.vipType ?? 0) > 0;
    showPresence(this.stateSpr, user.onlineStatus);
    showDan(this.rankIconSpr, user.rank);
  }

  OnClickBackBtn(): void {
    showMessageList(this.listType);
  }

  protected get isOnline(): boolean {
    return this.user.onlineStatus === OnlineStatus.InHall;
  }
}
