import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { MessageItemData } from '../../chat/ChatProxy';
import { MessageListItem2 } from '../../chat/messages/MessageListItem2';
import { conversationOf } from '../../chat/socialPage';
import { RelatedCrushMessageListItem } from './CrushMessageList.layout';
import { ChatSource, openHostChat } from './openHostChat';

/** A conversation with a host, which opens in a pop-up in place of the list. */
export class CrushMessageListItem extends MessageListItem2 {
  static override readonly layout = RelatedCrushMessageListItem.layout;

  protected override open(data: MessageItemData): void {
    const { sender, receiver } = conversationOf(data);
    openHostChat(sender, receiver, ChatSource.MessageList);
    veltro.gui.remove(UIID.CrushMessageList);
  }
}
