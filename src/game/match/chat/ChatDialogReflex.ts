/*
 * Runs the chat of a match: typing and sending, the price of a message, and the history that opens
 * above the bar. A sent message is paid for, stored in ModelLocator.chatHistory and passed to
 * LudoRoom; rows are built in __pushChatList, which is called by the mediator for an incoming
 * message and by spread for the stored ones. The history list, the unsent draft and the count of
 * used messages live in ModelLocator, so they outlast the dialog.
 */
import { Layout, OPAQUE, ScrollView, stopTweens, tween, Widget } from '@/engine';
import { shortName } from '@/framework/utils/StringUtil';
import { veltro } from '@/framework/veltro';
import { GameMatchingType, Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { COLORS } from '@/ui/kit';
import { LudoRoom } from '../LudoRoom';
import { BUBBLE_PADDING, FOLDED_Y, RelatedChatDialog, RelatedChatItem } from './ChatDialog.layout';
import { ChatDialogMediator } from './ChatDialogMediator';
import { ChatKind, type ChatRecord, contentOf, ownMessage, reportChatUse } from './messages';

const FADE_SECONDS = 0.2;
const LONGEST_NAME = 12;
const MARGINS = { avatar: 33, pointer: -26 };
const LEAST_HEIGHT = 110;
const LEAST_GAP = 20;
const SLIDE_SECONDS = 0.2;
const SCROLL = { delay: 0.2, seconds: 1 };

/** What typing costs: nothing, except to a host once the free messages are used. */
export class ChatTariff {
  /**
   * Read once, when the tariff is made; each dialog makes its own, so a change of game type shows
   * in the next one.
   */
  readonly isPaid = ModelLocator.gameType === GameMatchingType.Crush;
  readonly price = Number(ModelLocator.GameConfig?.chatPrice ?? 0);

  get freeLeft(): number {
    // Never below 0: with 5 granted and 7 used the result is 0, not -2.
    return Math.max(ModelLocator.chatTrialRemaining - ModelLocator.chatTrialUse, 0);
  }

  get costsGold(): boolean {
    return this.isPaid && this.freeLeft === 0;
  }

  /** Counts one message, and takes its gold ahead of the server. False, with the shop opened, when gold is short. */
  pay(): boolean {
    if (this.costsGold) {
      // Returns before the count goes up, so a refused message uses up nothing.
      if (!Monetary.Ins.consumptionVerification(this.price, Money.Gold)) return false;
      Monetary.Ins.coin -= this.price;
    }
    // Counted in unpaid games too, where the count has no effect on the cost.
    ModelLocator.chatTrialUse++;
    return true;
  }
}

/** One typed message in the chat's history. The player's own stand on the right, in every language. */
export class ChatItemReflex extends RelatedChatItem {
  override initUI(record: ChatRecord): void {
    const { fromUserId: userId, fromUserAvatar: avatar, fromFrameId: frame, fromPresetAvatar: locally } = record;
    tween(this.node).to(FADE_SECONDS, { opacity: OPAQUE }).start();
    this.chatTxt.string = contentOf(record);
    this.nickTxt.string = shortName(record.fromUserName ?? '', LONGEST_NAME);
    this.takeSide(userId === ModelLocator.user.userId);
    // Put off because it measures the text's height, which depends on the string set just above.
    this.scheduleOnce(this.padToLeastHeight);
    showAvatar(this.avatarMc, { userId, avatar, frame, locally, interactive: true });
  }

  override initEvent(on: boolean): void {
    const { fromUserId: userId, fromUserName: nickname } = this.params;
    this.wireTaps(on, { warnBtn: () => veltro.gui.open(UIID.ReportDialog, { userId, nickname }) });
  }

  private takeSide(isOwn: boolean): void {
    // The opposite margin is cleared with null because the layout pins both parts to the left; an
    // own message would otherwise be held at both sides.
    const at = (margin: number) => (isOwn ? { left: null, right: margin } : { left: margin, right: null });
    Object.assign(this.avatarCont.getOrAddComponent(Widget), at(MARGINS.avatar));
    Object.assign(this.arrowMc.getOrAddComponent(Widget), at(MARGINS.pointer));
    this.arrowMc.scale_x = isOwn ? 1 : -1;
    this.warnBtn.node.active = !isOwn;
    for (const part of [this.chatCont, this.arrowMc]) part.color = isOwn ? COLORS.cream : COLORS.lilac;
  }

  private padToLeastHeight(): void {
    // A text 40 high leaves 110 - 56 = 54 to spare, so 27 goes above and 27 below. A text 80 high
    // leaves 14, which is not over LEAST_GAP, so the gaps are 20 and 1.
    const spare = LEAST_HEIGHT - (this.chatTxt.node.h + BUBBLE_PADDING);
    [this.fillingMc.h, this.buttonMc.h] = spare > LEAST_GAP ? [spare / 2, spare / 2] : [LEAST_GAP, 1];
    this.getComponent(Layout)?.updateLayout();
  }
}

function trimmedHistory(): ChatRecord[] {
  const { chatHistory, chatRecordNum } = ModelLocator;
  // Drops the oldest records from the shared array itself: 53 records with a limit of 50 lose the
  // first 3. Below the limit the count is negative, and splice then removes nothing.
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
    // Takes back the draft that close stored, and clears the store so that the text has one home
    // at a time.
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

  /** A folded list needs no rows, since spreading builds them from the history. */
  __pushChatList(record: ChatRecord): void {
    // chatMc stays active from the start of spread until the slide of fold has ended, so messages
    // that arrive in between still get a row.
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
    // The empty text is ruled out first because pay counts a message and may take gold.
    if (text === '' || !this.tariff.pay()) return;
    const record = ownMessage(ChatKind.Text, text);
    // The record must be in the history before the preview, which reads the last entry. No row is
    // added here.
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
    // Must come before the loop, since __pushChatList ignores records while chatMc is inactive.
    // The empty tip is then hidden by the first row, and stays if the history holds no text
    // messages.
    this.showHistory(true);
    this.emptyTip.active = true;
    for (const record of trimmedHistory()) this.__pushChatList(record);
    this.slideTo(0, () => {
      this.unfoldBtn.node.active = true;
    });
  }

  private fold(): void {
    // The history is hidden after the slide, not before, so that the panel can be seen going down.
    this.slideTo(FOLDED_Y, () => this.showHistory(false));
  }

  private showHistory(shown: boolean): void {
    // Rows are cleared both ways: on opening they are built anew from the history, and old ones
    // would appear twice.
    this.content.destroyAllChildren();
    this.chatMc.active = shown;
    this.spreadBtn.node.active = !shown;
    this.unfoldBtn.node.active = false;
  }

  private slideTo(y: number, then: () => void): void {
    // Stopping the running slide also drops its callback, so a fold begun during a spread does not
    // switch unfoldBtn back on.
    stopTweens(this.chatPanel);
    tween(this.chatPanel).to(SLIDE_SECONDS, { y }, { easing: 'quadOut' }).call(then).start();
  }

  private previewLastMessage(): void {
    const last = trimmedHistory().at(-1);
    if (last) this.spreadTxt.string = `${last.fromUserName ?? ''}:${contentOf(last)}`;
  }

  updateSendButton(): void {
    const { isPaid, costsGold, freeLeft, price } = this.tariff;
    // In a paid game with 3 free messages left the button shows "(3)"; with none left it shows the
    // price. In other games it shows neither.
    this.freeTxt.node.active = isPaid && !costsGold;
    this.freeTxt.string = `(${freeLeft})`;
    this.costMc.active = costsGold;
    this.priceTxt.string = String(price);
  }

  private scrollToNewest(): void {
    // The content's height must include the new row before the bottom is sought, or the scroll
    // would stop short.
    this.content.getComponent(Layout)?.updateLayout();
    this.scrollView.getComponent(ScrollView)?.scrollToBottom(SCROLL.seconds);
  }

  private trimList(): void {
    // Keeps the newest rows: of 53 with a limit of 50 the first 3 go, and of 30 none. slice makes
    // a copy, so destroying rows does not disturb the loop.
    for (const row of this.content.children.slice(0, -ModelLocator.chatRecordNum)) row.destroy();
  }
}
