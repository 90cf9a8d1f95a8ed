/*
 * Shows a text message in a bubble that fits its words, on the right for the player's own and on
 * the left for others. InitInfo() has write() lay out the text first, because the bubble's size,
 * the row's height and the place of the report button all follow from the measured words. One body
 * serves many messages, so each pass sets again whatever depends on the side, the sender or the
 * font size.
 */
import { type Node, type RichText, Sprite } from '@/engine';
import { readsFromRight } from '@/engine/text/direction';
import { veltro } from '@/framework/veltro';
import { ChatType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { chatMarkup, withoutEmoji } from '@/ui/chat/chatMarkup';
import { ChatUtility } from '../ChatUtility';
import { chatPicture } from '../chatArt';
import { isOwn, SizedChatItem } from './SubChatItemBase';

const PADDING = 20;
const NARROWEST_BUBBLE = 64;
const LEADING = 4;
const TEXT_Y = -22;
/** From the bubble's edge to the middle of the report button. */
const REPORT_GAP = 28;

/** Words and emoji in a bubble. */
export class NormalStringChatItem extends SizedChatItem {
  declare RichText: RichText;
  declare ChatBg: Node;
  declare ReportNode: Node;

  /**
   * This is the limit for the words alone. With the padding on both sides the bubble reaches 386.
   */
  protected readonly MaxWidth: number = 346;
  /** Where the bubble begins on the player's own side. */
  protected readonly bubbleX: number = 200;
  private normalFontSize = 28;

  get LabelUITrans(): Node {
    return this.RichText.node;
  }

  get ChatBgUITrans(): Node {
    return this.ChatBg;
  }

  override InitUI(): void {
    // Taken before any message is written, because write() overwrites the label's size and a later
    // message without a FontSize must get this one back.
    this.normalFontSize = this.RichText.fontSize;
    this.ReportNode.on('click', this.onClickReportBtn, this);
  }

  override InitInfo(): void {
    const own = isOwn(this.message);
    const side = own ? 1 : -1;
    const { ChatBgUITrans: bubble, LabelUITrans: words } = this;
    this.write();
    // The words hang from the bubble's outer edge: the player's own end at 180 and another's begin
    // at -180, each 20 inside a bubble that starts at 200 or -200.
    words.anchor_x = own ? 1 : 0;
    words.setPosition(side * (this.bubbleX - PADDING), TEXT_Y);

    bubble.getOrAddComponent(Sprite).picture = chatPicture(own ? 'bubble-own' : 'bubble-other');
    // The bubble is anchored at its left edge, so mirroring it makes the player's own grow
    // leftwards from 200.
    bubble.setScale(-side, 1);
    bubble.setPosition(side * this.bubbleX, 0);
    // An empty text would give a width of 40, which is raised to 64.
    bubble.setSize(Math.max(words.w + 2 * PADDING, NARROWEST_BUBBLE), words.h + 2 * PADDING);
    this.UITrans.h = bubble.h;

    this.ReportNode.active = !own && this.message.ChatType !== ChatType.official;
    // The button shows only beside another's bubble, which is not mirrored, so x plus width is its
    // right edge. A bubble 100 wide at -200 puts the button at -72.
    this.ReportNode.x = bubble.x + bubble.w + REPORT_GAP;
  }

  onClickReportBtn(): void {
    const { ChatType: chatType, Sender } = this.message;
    const sender = ChatUtility.Instance.GetNormalChatUserInfo(chatType, Number(Sender.userId));
    // Nothing opens for a sender whom the chat cannot look up.
    if (sender) veltro.gui.open(UIID.ReportDialog, { userId: sender.userId, nickname: sender.nickname });
  }

  /** A text that wraps takes the whole width, so it is first measured on one line. */
  private write(): void {
    const { Content = '', FontSize = this.normalFontSize } = this.message;
    const text = this.RichText;
    // Emptied first, because each setting lays the text out anew.
    text.string = '';
    text.fontSize = FontSize;
    text.lineHeight = FontSize + LEADING;
    text.maxWidth = 0;
    // The emoji are taken out first so that the words alone decide the direction.
    text.align = readsFromRight(withoutEmoji(Content), false) ? 'right' : 'left';
    text.string = chatMarkup(Content);
    // A short text keeps its natural width, and with it a narrow bubble; only one wider than the
    // limit is laid out again with wrapping.
    if (text.node.w > this.MaxWidth) text.maxWidth = this.MaxWidth;
  }
}

export class NormalStringChatItem2 extends NormalStringChatItem {
  protected override readonly MaxWidth = 300;
  protected override readonly bubbleX = 130;
}
