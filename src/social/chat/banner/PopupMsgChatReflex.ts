/*
 * Fills the chat banner from one message and starts its fade. The sender's record in the chat
 * store decides whether a face and name or the plain glyph is shown, and the unread count is read
 * when the banner is built, not when the message came. The view button hands the message's parties
 * to the conversation opener.
 */
import { say } from '@/framework/language/say';
import { shortName } from '@/framework/utils/StringUtil';
import { Apps } from '@/model/Apps';
import type { ChatMsg } from '@/model/records/chatRecords';
import type { ChatPopup } from '@/model/records/popupMessages';
import { succeeds } from '@/net/http/ask';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { chatLine } from '@/ui/chat/chatMarkup';
import { ChatUtility } from '../ChatUtility';
import { canOpenConversation, conversationOf, openConversation } from '../openConversation';
import { nameOf } from '../partnerLook';
import { fadeThrough } from './fadeThrough';
import { RelatedPopupMsgChat } from './PopupMsgChat.layout';

/**
 * The dots count too: a longer text keeps 22 characters and gets three dots.
 */
const LINE_WIDTH = 25;
const LONGEST_NAME = 26;

/**
 * A message without a receiver is taken as sent to the player. A channel that has no entry counts
 * as 0.
 */
function unreadBeside({ Sender, Receiver }: ChatMsg): number {
  const chat = ChatUtility.Instance;
  const channelId = chat.GetFriendChatChannelID(Number(Sender.userId), Number(Receiver?.userId ?? chat.MyUID));
  return chat.privateCheckData.ChatDatas[channelId]?.RedNum ?? 0;
}

/** The banner of a message that has just come from a player or a host. */
export class PopupMsgChatReflex extends RelatedPopupMsgChat {
  override initUI({ content: message }: ChatPopup): void {
    const senderId = Number(message.Sender.userId);
    const sender = ChatUtility.Instance.GetChatUserInfo(senderId);
    if (sender) showAvatar(this.avaMc, { ...avatarOf(sender), frame: 0, interactive: true });
    else void succeeds(Apps.httpProxy.userDetail(senderId));
    this.noAvatar.active = !sender;

    const unread = unreadBeside(message);
    // An absent name or a zero count is filtered out below, so the label never gets an empty line.
    const count = unread > 0 && say('chat_new_messages', unread);
    const name = sender && shortName(nameOf(sender), LONGEST_NAME);
    this.nickTxt.string = [name, count].filter(Boolean).join('\n');
    const { chatProxy } = Apps;
    const width = chatProxy.singleMsgIsContent(message) ? LINE_WIDTH : Infinity;
    this.messageRtx.string = chatLine(chatProxy.getSingleMsg(message), width);
    this.viewBtn.node.active = canOpenConversation();
    fadeThrough(this);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { viewBtn: this.onClickViewBtn, closeBtn: this.onClickCloseBtn });
  }

  onClickViewBtn(): void {
    // A match may have begun since the banner came.
    if (!canOpenConversation()) return;
    // The banner may stay up after the tap, and a second one must not open the conversation again.
    this.viewBtn.interactable = false;
    const { Sender: sender, Receiver: receiver, ChatType: chatType } = this.params.content;
    openConversation(conversationOf({ sender, receiver, chatType }));
  }

  /**
   * Removes this banner alone; its host stays until its own countdown ends.
   */
  onClickCloseBtn(): void {
    this.node.destroy();
  }
}
