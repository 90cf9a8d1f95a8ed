import { veltro } from '@/framework/veltro';
import { ChatType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { ChatUtility } from '../../chat/ChatUtility';
import type { ChatParty } from '../../chat/conversations';

/** Only a conversation that was opened from the list has a button back to it. */
export enum ChatSource {
  MessageList = 1,
  HostPage = 2,
}

/** Shows a conversation in its pop-up, which counts as reading it. */
export function openHostChat(Sender: ChatParty, Receiver: ChatParty, source: ChatSource): void {
  const chat = ChatUtility.Instance;
  const ChatChannelID = chat.GetChatChannelID(ChatType.CrushChat, Sender, Receiver);
  chat.ChatRoomInfo = { ChatChannelID, ChatType: ChatType.CrushChat, Sender, Receiver };
  chat.clearRedPrivate(ChatChannelID);
  veltro.gui.open(UIID.ChatRoomPopUp, { source });
}
