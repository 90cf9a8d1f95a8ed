import type { Label } from '@/engine';
import { SizedChatItem } from './SubChatItemBase';

const PADDING = 12;

/** A line of the game's own, between the messages. */
export class SystemMsgChatItem extends SizedChatItem {
  declare Label: Label;

  override InitInfo(): void {
    this.Label.string = this.message.Content ?? '';
    this.Label.node.y = -PADDING;
    this.UITrans.h = this.Label.node.h + 2 * PADDING;
  }
}

export class SystemMsgChatItem2 extends SystemMsgChatItem {}
