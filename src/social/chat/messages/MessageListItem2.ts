/*
 * Fills a conversation row from its data and answers taps on it. Nodes are reused, so `Refresh`
 * sets every switchable part anew and keeps the data for the tap handlers. Two kinds of row are
 * doors between the player's conversations and those with hosts: they send an event and open no
 * chat. Tapping another row opens its conversation and then clears its unread count.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { ChatType } from '@/model/records/chatRecords';
import type { ChatUserInfo } from '@/net/api/chat';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showPresence } from '@/ui/avatar/presence';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { chatLine } from '@/ui/chat/chatMarkup';
import { type MessageItemData, MessageItemType, type MessageRow } from '../ChatProxy';
import { ChatUtility } from '../ChatUtility';
import { conversationOf, showConversation } from '../openConversation';
import { nameOf, showDan, showName } from '../partnerLook';
import { conversationRow, RelatedMessageListItem2 } from './MessageListItem.layout';

const { CrushMessageOpen, CrushMessageClose } = MessageItemType;
const MOST_UNREAD = 99;
/**
 * The two icons and their gaps beside the name: 36 + 40 + 2 × 6 = 88.
 */
const ICONS_WIDTH = 88;
/** The widths at which a last message is tried, by the measure of `chatLine`. */
const LINE_WIDTHS = [80, 64, 52, 44, 38, 32, 26, 20, 14];

/**
 * Picks whichever side is not the player. For player 7, a line from 9 to 7 and one from 7 to 9
 * both give 9. Without a receiver the player's own id is looked up, and an unknown id falls back
 * to the default info.
 */
function partnerOf({ sender, receiver, chatType }: MessageItemData): ChatUserInfo {
  const chat = ChatUtility.Instance;
  const me = Number(ModelLocator.userId);
  const receiverId = Number(receiver?.userId ?? me);
  const partnerId = receiver && receiverId === me ? Number(sender.userId) : receiverId;
  return chat.GetNormalChatUserInfo(chatType, partnerId) ?? chat.getDefaultChatUserInfo();
}

/**
 * A conversation in a list: the partner, the last message and the unread count. A list that opens conversations
 * elsewhere than on the social page overrides `open`.
 */
export class MessageListItem2 extends RelatedMessageListItem2 {
  index = -1;
  dataItem?: MessageItemData;

  /** The kinds of conversation that count as read once their row is tapped. */
  protected readonly readByTap = [ChatType.PrivateChat, ChatType.official, ChatType.CrushChat];

  /**
   * The listeners are added once per node and read `dataItem` at the tap, so a reused row acts on
   * what it shows now.
   */
  override onLoad(): void {
    super.onLoad();
    this.bg.on('click', this.onClickItem, this);
    this.backBtn.node.on('click', this.onClickBackBtn, this);
  }

  Init(data: MessageItemData, index: number): void {
    this.Refresh(data, index);
  }

  Refresh(data: MessageItemData, index: number): void {
    this.index = index;
    this.dataItem = data;
    const { itemType, redNum } = data;
    const partner = partnerOf(data);
    const isDoor = itemType === CrushMessageOpen || itemType === CrushMessageClose;
    this.bgGold.active = data.chatType === ChatType.official;
    this.backBtn.node.active = itemType === CrushMessageClose;
    this.redPoint.active = redNum > 0;
    this.redTxt.string = redNum > MOST_UNREAD ? `${MOST_UNREAD}+` : String(redNum);

    const name = isDoor ? LanguageData.getLangByID('translate_601') : nameOf(partner);
    // The name gets what the icons leave: 442 - 88 = 354 at the standard width.
    showName(this.nickTxt, name, this.contentMask.w - ICONS_WIDTH);
    this.showLastMessage(data.content);
    // With a message the name sits as far above the middle as the mask lies below it, 24 here.
    // Without one it is centred.
    this.layoutInfo.y = data.content ? -this.contentMask.y : 0;
    this.vipIcon.active = (partner.vipType ?? 0) > 0;
    showDan(this.rankIconSpr, partner.rank);

    this.crushAvatar.active = isDoor;
    this.avaMc.active = !isDoor;
    this.stateSpr.node.active = !isDoor;
    // A door has no partner to draw, and its avatar and presence were hidden just above.
    if (isDoor) return;
    showAvatar(this.avaMc, { ...avatarOf(partner), interactive: true });
    showPresence(this.stateSpr, partner.onlineStatus);
  }

  onClickItem(): void {
    const data = this.dataItem;
    // The closing door reacts to its back button alone.
    if (!data || data.itemType === CrushMessageClose) return;
    if (data.itemType === CrushMessageOpen) {
      FirebaseAnalysis.analytics('socialMessage_crush_click_messageList');
      veltro.message.dispatchEvent(GameEvent.ChatMessageCrushListUpdate);
      return;
    }
    this.open(data);
    if (data.redNum <= 0) return;
    // The entry itself is changed, so a second tap on it stops at the check above. The dot goes
    // out without waiting for the list to reload.
    data.redNum = 0;
    this.redPoint.active = false;
    // For kinds outside `readByTap` the stored count remains, although the dot is gone.
    if (this.readByTap.includes(data.chatType)) ChatUtility.Instance.clearRedPrivate(data.chatChannelID);
  }

  onClickBackBtn(): void {
    veltro.message.dispatchEvent(GameEvent.ChatMessageListUpdate);
  }

  protected open(data: MessageItemData): void {
    showConversation(conversationOf(data));
  }

  /**
   * Tries the longest cut first and stops at the first whose drawn width fits the mask. If even 14
   * is too wide, that cut stays and the mask clips it.
   */
  private showLastMessage(content: string): void {
    for (const width of LINE_WIDTHS) {
      this.messageRtx.string = chatLine(content, width);
      if (this.messageRtx.node.w <= this.contentMask.w) return;
    }
  }
}

/** The row of the Message tab's older list, which knows nothing of hosts. */
export class MessageListItem extends MessageListItem2 {
  static override readonly layout = conversationRow('MessageListItem');

  /**
   * Without `CrushChat`, a tap on a host's conversation hides the dot but leaves the stored count.
   */
  protected override readonly readByTap = [ChatType.PrivateChat, ChatType.official];

  show({ data }: Pick<MessageRow, 'data'>): void {
    this.Refresh(data, this.listId);
  }
}
