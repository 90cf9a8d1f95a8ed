import { ChatType } from '@/model/records/chatRecords';
import type { MessageRow } from '../ChatProxy';
import { conversationRow } from './MessageListItem.layout';
import { MessageListItem2 } from './MessageListItem2';

/** The row of the Message tab's older list, which knows nothing of hosts. */
export class MessageListItem extends MessageListItem2 {
  static override readonly layout = conversationRow('MessageListItem');

  protected override readonly readByTap = [ChatType.PrivateChat, ChatType.official];

  show({ data }: Pick<MessageRow, 'data'>): void {
    this.Refresh(data, this.listId);
  }
}
