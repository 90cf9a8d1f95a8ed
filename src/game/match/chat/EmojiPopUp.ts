import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { isHost } from '../entrance';
import { LudoRoom } from '../LudoRoom';
import { RelatedEmojiPopUp } from './EmojiPopUp.layout';
import { ChatKind, ownMessage, reportChatUse } from './messages';

/** Ready-made phrases and emoji. They are free at every table. */
export class EmojiPopUp extends RelatedEmojiPopUp {
  override initUI(): void {
    this.layoutCrusherWordsBtns.active = isHost();
  }

  override initEvent(on: boolean): void {
    for (const button of [...this.layoutCrusherWordsBtns.children, ...this.layoutWordsBtns.children]) {
      this.wireTap(on, button, () => this.onClickWordsBtn(button.getComponentInChildren(LanguageLabel)?.dataID ?? ''));
    }
    for (const button of this.content.children) this.wireTap(on, button, () => this.onClickEmojiBtn(button.name));
    this.wireTaps(on, { closeBtn: this.onClickCloseBtn, closeLeftDownBtn: this.onClickCloseBtn });
  }

  /** However the pop-up goes: a flag left standing would hide the way out of trusteeship. */
  override destroying(): void {
    ModelLocator.chatEmojiOn = false;
  }

  onClickWordsBtn(key: string): void {
    this.send(ChatKind.Phrase, key);
  }

  onClickEmojiBtn(id: string): void {
    this.send(ChatKind.Emoji, id);
  }

  onClickCloseBtn(): void {
    veltro.gui.remove(UIID.Emoji);
  }

  private send(kind: ChatKind, content: string): void {
    reportChatUse(kind);
    LudoRoom.inst.requestSendChatMessage(ownMessage(kind, content));
    this.onClickCloseBtn();
  }
}
