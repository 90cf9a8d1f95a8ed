/*
 * Adds the challenge to the common header. The button shows only in a private chat while the
 * player is not seated, and it can be tapped only while the partner is in the hall.
 */
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { ChatType } from '@/model/records/chatRecords';
import type { ChatUserInfo } from '@/net/api/chat';
import { isSeated } from '@/ui/match/backToHall';
import { bindingOf } from '@/ui/view/bindingOf';
import { playNow } from '../playNow';
import { ChatHeader } from './ChatHeader';
import { playerHeader } from './header.layout';

const { MessageListItem, MessageCrushListItem } = VirtualViewListItemType;

/** The header of a conversation with a player or with the official account. */
export class ChatRoomUser extends bindingOf(playerHeader, ChatHeader) {
  protected override get listType(): VirtualViewListItemType {
    // A partner in a host conversation who is no host gets this header too, and the way back must
    // still lead to the hosts' list.
    return this.chatType === ChatType.CrushChat ? MessageCrushListItem : MessageListItem;
  }

  override updateInfo(user: ChatUserInfo, chatType: ChatType): void {
    super.updateInfo(user, chatType);
    this.battleBtn.node.active = chatType === ChatType.PrivateChat && !isSeated();
    this.battleBtn.interactable = this.isOnline;
  }

  override async OnClickBattleBtn(): Promise<void> {
    if (this.user.userId) await playNow(this.node, this.user.userId);
  }
}
