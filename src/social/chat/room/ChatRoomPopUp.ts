import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { RelatedChatRoomPopUp } from './ChatRoomPopUp.layout';
import type { ChatRoomPopUpParams } from './prefabs';

const FROM_MESSAGE_LIST = 1;

/** Frames the store's open conversation over the hosts' screens. */
export class ChatRoomPopUp extends RelatedChatRoomPopUp {
  get cfg(): ChatRoomPopUpParams {
    return this.params;
  }

  override initUI(): void {
    this.backBtn.node.active = this.cfg.source === FROM_MESSAGE_LIST;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { backBtn: this.onClickBack, closeBtn: this.onClickClose });
  }

  onClickBack(): void {
    const { gui } = veltro;
    if (this.cfg.source === FROM_MESSAGE_LIST && !gui.has(UIID.CrushMessageList)) gui.open(UIID.CrushMessageList);
    this.onClickClose();
  }

  onClickClose(): void {
    this.uiAniClose();
  }
}
