import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ChatDialogReflex } from './ChatDialogReflex';

/** Hands each chat message to the open history. After a reconnection the server tells again how many are free. */
export class ChatDialogMediator extends Mediator<ChatDialogReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Game.APP_GAME_CHAT_MESSAGE_RESP]: (record) => this.view.__pushChatList(record),
    [Notices.Game.APP_GAME_ROOM_DATA_NOTIFY_RESP]: () => this.view.updateSendButton(),
  };
}
