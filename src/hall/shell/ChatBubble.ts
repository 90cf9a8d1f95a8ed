import { Component, escapeMarkup, OPAQUE, RichText } from '@/engine';
import { inSentence } from '@/framework/language/say';
import { shortName } from '@/framework/utils/StringUtil';
import type { ChatMsg } from '@/model/records/chatRecords';
import { ChatUtility } from '@/social/chat/ChatUtility';
import { chatLine, EMOJI_PICTURES } from '@/ui/chat/chatMarkup';

const SHOWN_SECONDS = 3;
const NAME_LIMIT = 8;
/** More than the bubble has room for. */
const LINE_WIDTH = 80;

/** Shows the latest public or official message for a moment. A tap silences it for a while. */
export class ChatBubble extends Component {
  nameColor = '#0031AF';
  afterName = ': ';

  chatData: ChatMsg | null = null;
  chatHideTimer = 0;
  /** The sender's id stands in for a name that the chat store has yet to learn. Until then the bubble is not seen. */
  chatDataNeedUpdate = false;

  override onLoad(): void {
    this.node.on('click', this.dismiss, this);
  }

  override update(dt: number): void {
    if (this.chatHideTimer <= 0) return;
    this.chatHideTimer -= dt;
    if (this.chatHideTimer <= 0) this.node.active = false;
  }

  override admitsTouch(): boolean {
    return this.node.opacity > 0;
  }

  show(message: ChatMsg): void {
    if (!ChatUtility.Instance.CanShowHallChatMini) return;
    this.chatData = message;
    this.chatHideTimer = SHOWN_SECONDS;
    this.node.active = true;
    this.write(message);
  }

  /** For when the chat store has learned more names. */
  refresh(): void {
    if (!this.node.active || !this.chatDataNeedUpdate || !this.chatData) return;
    this.write(this.chatData);
    this.chatHideTimer = SHOWN_SECONDS;
  }

  private write(message: ChatMsg): void {
    const chat = ChatUtility.Instance;
    const senderId = Number(message.Sender.userId);
    const sender = chat.GetNormalChatUserInfo(message.ChatType, senderId);
    const name = sender ? shortName(sender.nickname, NAME_LIMIT) : String(senderId);
    const words = chatLine(chat.getHallChatContent(message), LINE_WIDTH);
    const text = this.node.getComponentInChildren(RichText);
    if (text) {
      // Given here and not in the layout, so that the hall does not wait for them.
      text.pictures = EMOJI_PICTURES;
      text.string = `<color=${this.nameColor}>${inSentence(escapeMarkup(name))}${this.afterName}</color>${inSentence(words)}`;
    }
    this.chatDataNeedUpdate = !sender;
    if (!sender) void chat.meet(senderId);
    this.node.opacity = sender ? OPAQUE : 0;
  }

  private dismiss(): void {
    this.node.active = false;
    ChatUtility.Instance.enableHallChatCd();
  }
}
