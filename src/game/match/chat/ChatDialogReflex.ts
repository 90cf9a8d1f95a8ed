import { Layout, ScrollView, stopTweens, tween } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { LudoRoom } from '../LudoRoom';
import { FOLDED_Y, RelatedChatDialog } from './ChatDialog.layout';
import { ChatDialogMediator } from './ChatDialogMediator';
import { ChatItemReflex } from './ChatItemReflex';
import { ChatTariff } from './ChatTariff';
import { ChatKind, type ChatRecord, contentOf, ownMessage, reportChatUse } from './messages';

const SLIDE_SECONDS = 0.2;
const SCROLL = { delay: 0.2, seconds: 1 };

function trimmedHistory(): ChatRecord[] {
  const { chatHistory, chatRecordNum } = ModelLocator;
  chatHistory.splice(0, chatHistory.length - chatRecordNum);
  return chatHistory;
}

/** The bar in which the player types to the table, and the history that spreads above it. */
export class ChatDialogReflex extends RelatedChatDialog {
  private readonly tariff = new ChatTariff();

  override initUI(): void {
    this.register(ChatDialogMediator);
    this.previewLastMessage();
    this.updateSendButton();
    this.chatIpt.string = ModelLocator.chatInputMsg;
    ModelLocator.chatInputMsg = '';
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      bgBtn: this.close,
      xxBtn: this.close,
      sendBtn: this.send,
      spreadBtn: this.spread,
      unfoldBtn: this.fold,
      closeBtn: this.fold,
    });
    this.wire(on, this.chatIpt.node, 'editing-return', this.send);
    this.wire(on, this.scrollView, 'scroll-ended', this.trimList);
  }

  override normalDo(): void {
    this.close();
  }

  /** However the dialog goes: a flag left standing would hide the way out of trusteeship. */
  override destroying(): void {
    ModelLocator.chatOn = false;
  }

  /** A folded list needs no rows, since spreading builds them from the history. */
  __pushChatList(record: ChatRecord): void {
    if (record.messageType !== ChatKind.Text || !this.chatMc.active) return;
    this.emptyTip.active = false;
    this.content.addReflexSync(ChatItemReflex, record);
    this.scheduleOnce(this.scrollToNewest, SCROLL.delay);
  }

  private send(): void {
    const text = this.chatIpt.string;
    reportChatUse(ChatKind.Text);
    this.chatIpt.string = '';
    ModelLocator.chatInputMsg = '';
    if (text === '' || !this.tariff.pay()) return;
    const record = ownMessage(ChatKind.Text, text);
    ModelLocator.chatHistory.push(record);
    this.previewLastMessage();
    LudoRoom.inst.requestSendChatMessage(record);
    this.updateSendButton();
  }

  private close(): void {
    ModelLocator.chatInputMsg = this.chatIpt.string;
    this.closeScreen();
  }

  private spread(): void {
    this.showHistory(true);
    this.emptyTip.active = true;
    for (const record of trimmedHistory()) this.__pushChatList(record);
    this.slideTo(0, () => {
      this.unfoldBtn.node.active = true;
    });
  }

  private fold(): void {
    this.slideTo(FOLDED_Y, () => this.showHistory(false));
  }

  private showHistory(shown: boolean): void {
    this.content.destroyAllChildren();
    this.chatMc.active = shown;
    this.spreadBtn.node.active = !shown;
    this.unfoldBtn.node.active = false;
  }

  private slideTo(y: number, then: () => void): void {
    stopTweens(this.chatPanel);
    tween(this.chatPanel).to(SLIDE_SECONDS, { y }, { easing: 'quadOut' }).call(then).start();
  }

  private previewLastMessage(): void {
    const last = trimmedHistory().at(-1);
    if (last) this.spreadTxt.string = `${last.fromUserName ?? ''}:${contentOf(last)}`;
  }

  updateSendButton(): void {
    const { isPaid, costsGold, freeLeft, price } = this.tariff;
    this.freeTxt.node.active = isPaid && !costsGold;
    this.freeTxt.string = `(${freeLeft})`;
    this.costMc.active = costsGold;
    this.priceTxt.string = String(price);
  }

  private scrollToNewest(): void {
    this.content.getComponent(Layout)?.updateLayout();
    this.scrollView.getComponent(ScrollView)?.scrollToBottom(SCROLL.seconds);
  }

  private trimList(): void {
    for (const row of this.content.children.slice(0, -ModelLocator.chatRecordNum)) row.destroy();
  }
}
