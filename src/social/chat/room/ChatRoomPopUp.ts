/*
 * Ties the two buttons to where the conversation came from: back is shown, and leads to the
 * message list, just for one that was opened there, and both buttons end in the same closing.
 */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { type ChatRoomPopUpParams, ChatSource } from '../openConversation';
import { RelatedChatRoomPopUp } from './ChatRoomPopUp.layout';

/** Frames the store's open conversation over the hosts' screens, and where the player has a seat. */
export class ChatRoomPopUp extends RelatedChatRoomPopUp {
  get cfg(): ChatRoomPopUpParams {
    return this.params;
  }

  override initUI(): void {
    this.backBtn.node.active = this.cfg.source === ChatSource.MessageList;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { backBtn: this.onClickBack, closeBtn: this.onClickClose });
  }

  onClickBack(): void {
    const { gui } = veltro;
    // A list that the gui still has is not opened a second time.
    if (this.cfg.source === ChatSource.MessageList && !gui.has(UIID.CrushMessageList)) gui.open(UIID.CrushMessageList);
    this.onClickClose();
  }

  onClickClose(): void {
    this.uiAniClose();
  }
}
