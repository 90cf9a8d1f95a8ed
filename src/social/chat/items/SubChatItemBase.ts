import { type Button, Component } from '@/engine';
import type { ChatMsg, MsgType } from '@/model/records/chatRecords';
import { oneAtATime } from '@/ui/view/oneAtATime';
import { ChatUtility } from '../ChatUtility';

/** A message in a room's list. */
export interface ChatRowData {
  Data: ChatMsg;
  ShouldShowTime: boolean;
}

/** What rows need of their room: it keeps the bodies that are not in use. */
export interface ChatRoomOfRows {
  GetMsgTypeNode(kind: MsgType): SubChatItemBase;
  RecycleMsgTypeNode(kind: MsgType, body: SubChatItemBase): void;
}

export const isOwn = (message: ChatMsg): boolean => message.UID === ChatUtility.Instance.MyUID;

/** The body of a message. It is reused for one message after another of its kind. */
export class SubChatItemBase extends Component {
  declare _chatData: ChatRowData;
  declare _chatRoom: ChatRoomOfRows;
  _isInit = false;

  Init(chatRoom: ChatRoomOfRows, row: ChatRowData): void {
    if (!this._isInit) {
      this._isInit = true;
      this.InitUI();
    }
    this._chatData = row;
    this._chatRoom = chatRoom;
    this.InitInfo();
  }

  /** Once, before the first message. */
  InitUI(): void {}

  /** Sets all that it shows, and leaves the node at its final height. */
  InitInfo(): void {}

  GetHeight(): number {
    return 0;
  }

  protected get message(): ChatMsg {
    return this._chatData.Data;
  }

  protected onTap(button: Button, handler: () => unknown): void {
    button.node.on('click', oneAtATime(handler.bind(this), button.node));
  }
}

/** The pop-up's bodies differ from the page's only in their measures, so the two families share their base. */
export { SubChatItemBase as SubChatItemBase2 };

/** A body that is as high as its node. */
export class SizedChatItem extends SubChatItemBase {
  get UITrans() {
    return this.node;
  }

  override GetHeight(): number {
    return this.UITrans.h;
  }
}
