import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ChatType, type ConversationParams } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { clearTheWay, showFriendsPage } from '@/ui/hall/wayfinding';
import { isSeated } from '@/ui/match/backToHall';
import { openChatPopUp } from './room/openChatPopUp';
import { showConversation } from './socialPage';

/** An online match has no time for one, and nothing leads past the prompt of an update. */
const NO_PLACE = [UIID.Ludo, UIID.UpdateDialog];

export const canOpenConversation = () => !NO_PLACE.some((id) => veltro.gui.has(id));

/** Shows a conversation from anywhere: on the hall's social page, or above the seat that the player holds. */
export function openConversation(conversation: ConversationParams): void {
  if (isSeated()) {
    openChatPopUp(conversation);
  } else if (Apps.facade.hasMediator('FriendsPageMediator')) {
    clearTheWay();
    showConversation(conversation);
  } else {
    showFriendsPage({ pageSub: conversation.chatType === ChatType.PrivateChat ? 1 : 2, params: conversation });
  }
}
