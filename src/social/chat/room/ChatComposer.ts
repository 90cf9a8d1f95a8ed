import { type Button, Component, type EditBox, type Node } from '@/engine';
import { WireMsgType } from '@/model/records/chatRecords';
import { netChannel } from '@/net/netChannel';
import { EMOJI_IDS, emojiToken, withEmojiTags } from '@/ui/chat/chatMarkup';

/** Where a composer's lines go. */
export interface Outbox {
  /** Each send locks its button for a moment. */
  hasCooldown: boolean;
  post(content: string, messageType: WireMsgType): void;
}

/** So long after a reconnection a line may still be sent back. */
const ECHO_SECONDS = 3;

/** The input bar and the emoji panel of a chat room. */
export class ChatComposer extends Component {
  declare EditBox: EditBox;
  declare SendBtn: Button;
  declare MessageBtn: Button;
  declare MessageBtnMask: Node;
  declare EmojBtn: Button;
  declare EmojGroup: Node;
  declare EmojLayout: Node;
  declare EmojCloseBtn: Node;
  declare EmojCloseMask: Node;

  /** The end of editing never sends, because any touch beside the box ends it. */
  sendsOnReturn = true;
  locksSendBtn = false;
  /** In seconds. */
  publicChatCd = 3;
  outbox?: Outbox;

  /** The lines that the server has not sent back yet. */
  private unheard: { typed: string }[] = [];
  /** In the order of the panel's keys. */
  private readonly _emojiList = EMOJI_IDS.map((id) => ({ id, token: emojiToken(id) }));

  override onLoad(): void {
    this.SendBtn.node.on('click', this.OnClickSendBtn, this);
    this.MessageBtn.node.on('click', () => this.EditBox.focus());
    this.EditBox.node.on('editing-return', this.OnEditBoxEnd, this);
    this.EmojBtn.node.on('click', () => this.showEmoji(true));
    for (const closer of [this.EmojCloseBtn, this.EmojCloseMask]) closer.on('click', () => this.showEmoji(false));
    for (const { id, token } of this._emojiList) this.EmojLayout.child(id)?.on('click', () => this.sendEmoji(token));
  }

  OnEditBoxEnd(): void {
    if (this.sendsOnReturn) this.OnClickSendBtn();
  }

  OnClickSendBtn(): void {
    this.send(this.EditBox.string, WireMsgType.Text, (locked) => this.lockText(locked));
  }

  /** A line of the player's has come back. The server may have changed its words. */
  hearOwn(content?: string): void {
    const index = this.unheard.findIndex(({ typed }) => withEmojiTags(typed) === content);
    this.unheard.splice(Math.max(index, 0), 1);
  }

  /** For after a reconnection: the words that went into a dead line return to the box, if it is empty. */
  recoverLost(): void {
    const sent = new Set(this.unheard);
    this.scheduleOnce(() => {
      const lost = this.unheard.filter((line) => sent.has(line));
      this.unheard = this.unheard.filter((line) => !sent.has(line));
      this.EditBox.string ||= lost.map(({ typed }) => typed).join(' ');
    }, ECHO_SECONDS);
  }

  /** It goes at once, behind whatever has been typed. */
  private sendEmoji(token: string): void {
    this.showEmoji(false);
    this.send(this.EditBox.string + token, WireMsgType.Emoji, (locked) => {
      this.EmojBtn.interactable = !locked;
    });
  }

  /** Without a connection the words stay in the box. */
  private send(typed: string, messageType: WireMsgType, lock: (locked: boolean) => void): void {
    if (typed === '' || !netChannel.checkGameConnected()) return;
    this.outbox?.post(withEmojiTags(typed), messageType);
    this.unheard.push({ typed });
    this.EditBox.string = '';
    if (!this.outbox?.hasCooldown) return;
    lock(true);
    this.scheduleOnce(() => lock(false), this.publicChatCd);
  }

  private showEmoji(shown: boolean): void {
    this.EmojGroup.active = shown;
  }

  private lockText(locked: boolean): void {
    this.MessageBtn.interactable = !locked;
    this.MessageBtnMask.active = locked;
    if (this.locksSendBtn) this.SendBtn.interactable = !locked;
  }
}
