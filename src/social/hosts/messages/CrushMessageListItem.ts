/*
 * Adapts the shared message row to host conversations: it has the host list's layout, and a tap
 * opens the crush chat and then removes the list.
 */
import { veltro } from '@/framework/veltro';
import { ChatType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import type { MessageItemData } from '../../chat/ChatProxy';
import { MessageListItem2 } from '../../chat/messages/MessageListItem2';
import { ChatSource, conversationOf, openChatPopUp } from '../../chat/openConversation';
import { RelatedCrushMessageListItem } from './CrushMessageList.layout';

/** A conversation with a host, which opens in a pop-up in place of the list. */
export class CrushMessageListItem extends MessageListItem2 {
  static override readonly layout = RelatedCrushMessageListItem.layout;

  protected override open(data: MessageItemData): void {
    // The source tells the pop-up that it was opened from the list, to which its back button
    // returns.
    openChatPopUp({ ...conversationOf(data), chatType: ChatType.CrushChat }, ChatSource.MessageList);
    veltro.gui.remove(UIID.CrushMessageList);
  }
}
