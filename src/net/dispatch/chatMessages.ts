/*
 * Turns chat messages from the wire into the records that the chat store keeps, then tells the
 * features about them. A single message goes to the store and out as a notice; batches are first
 * merged into the store by conversation, and what the store reports as new is announced. All ways
 * share one conversion, which drops a message without a sender, so one bad message does not cost
 * its batch. Without a chat port the notices are still sent.
 */
import { clock } from '@/engine/clock';
import { Notices } from '@/model/Notices';
import { type ChatMsg, ChatType, MsgType, PUBLIC_CHANNEL_ID, WireMsgType } from '@/model/records/chatRecords';
import type {
  ChatNotifyResp,
  GetHallRecentMessagesNotifyResp,
  ImMessage,
  PullOfflineMessagesNotifyResp,
} from '@/model/wire/ludo';
import { netPorts } from '../netPorts';
import { notify } from './notify';

type Body = Pick<ChatMsg, 'MsgType' | 'Content' | 'Data' | 'FontSize'>;

const EMOJI_FONT_SIZE = 50;

const textOf = ({ content }: ImMessage) => new TextDecoder().decode(content);

const BODIES: Partial<Record<number, (message: ImMessage) => Body>> = {
  [WireMsgType.Text]: (message) => ({ MsgType: MsgType.String, Content: textOf(message) }),
  [WireMsgType.RoomInvite]: (message) => ({ MsgType: MsgType.ShareHero, Data: message.inviteMessageData }),
  [WireMsgType.Emoji]: (message) => ({ MsgType: MsgType.Emoji, Content: textOf(message), FontSize: EMOJI_FONT_SIZE }),
  [WireMsgType.Play]: (message) => ({ MsgType: MsgType.Play, Content: textOf(message) }),
  [WireMsgType.RaceInvite]: (message) => ({ MsgType: MsgType.RaceInvite, Data: message.tourMessageData }),
};

function bodyOf(message: ImMessage): Body {
  // A missing type is looked up as 0.
  const known = BODIES[message.messageType ?? 0];
  if (known) return known(message);
  console.warn(`Chat message type ${message.messageType} is shown as text`);
  return { MsgType: MsgType.String, Content: textOf(message) };
}

/** Nothing for a message without a sender. */
function toChatMsg(message: ImMessage): ChatMsg | undefined {
  // The default stands in for a missing type only, so a type that was sent is kept.
  const { sender, receiver, chatType = ChatType.PrivateChat } = message;
  if (!sender) {
    console.error('Dropped a chat message without a sender');
    return undefined;
  }
  // An empty channel means the public one, and a send time of 0 or none becomes the present time.
  // `ToUID` is set only in a private chat with a receiver. The body is spread last.
  return {
    ChatChannelID: message.conversationId || PUBLIC_CHANNEL_ID,
    ID: message.messageId ?? '',
    Time: message.sendTime || clock.now(),
    Sender: sender,
    Receiver: receiver,
    UID: Number(sender.userId),
    ChatType: chatType,
    ...(chatType === ChatType.PrivateChat && receiver && { ToUID: Number(receiver.userId) }),
    ...bodyOf(message),
  };
}

export function onChat({ imMessage = {} }: ChatNotifyResp): void {
  const record = toChatMsg(imMessage);
  if (!record) return;
  netPorts.chat?.OnChatMsg(record);
  notify(Notices.Chat.APP_CHAT_NOTIFY, record);
}

export function onOfflineMessages({ offlineMessage: conversations = [] }: PullOfflineMessagesNotifyResp): void {
  const missed = conversations.flatMap(({ conversationId, offlineMessage = [] }) =>
    merge(conversationId || PUBLIC_CHANNEL_ID, offlineMessage),
  );
  // An open conversation must show these, or the next red-point notice would mark them read unseen.
  if (missed.length > 0) notify(Notices.Hall.APP_HALL_ON_CHAT_MSG, missed);
}

export function onHallMessages({ messages }: GetHallRecentMessagesNotifyResp): void {
  // A missing list ends here, but an empty one still sends both notices.
  if (!messages) return;
  notify(Notices.Hall.APP_HALL_ON_CHAT_MSG, merge(PUBLIC_CHANNEL_ID, messages));
  notify(Notices.Hall.APP_HALL_UPDATE_REDPOINT);
}

/** Gives the messages that the store did not hold yet. */
function merge(channelId: string, messages: ImMessage[]): ChatMsg[] {
  const records = messages.flatMap((message) => toChatMsg(message) ?? []);
  const has = (type: ChatType) => records.some((record) => record.ChatType === type);
  if (records.length === 0) return records;
  // An empty list from the store is kept and means nothing new; only a missing answer makes all
  // records count as new.
  return netPorts.chat?.OnChatMsgs(channelId, records, has(ChatType.CrushChat), has(ChatType.PrivateChat)) ?? records;
}
