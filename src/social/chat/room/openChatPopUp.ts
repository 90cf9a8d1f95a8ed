import { veltro } from '@/framework/veltro';
import type { ConversationParams } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { chooseConversation } from '../socialPage';

/** Only a conversation that was opened from the hosts' message list has a button back to it. */
export enum ChatSource {
  MessageList = 1,
  Elsewhere = 2,
}

/** Shows a conversation over whatever is open, which stays beneath. */
export function openChatPopUp(conversation: ConversationParams, source = ChatSource.Elsewhere): void {
  chooseConversation(conversation);
  veltro.gui.open(UIID.ChatRoomPopUp, { source });
}
