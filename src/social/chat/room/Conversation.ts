import { ModelLocator } from '@/model/ModelLocator';
import { ChatType, type WireMsgType } from '@/model/records/chatRecords';
import type { ChatUserInfo } from '@/net/api/chat';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { ChatUtility } from '../ChatUtility';
import type { Outbox } from './ChatComposer';

/** The store's open conversation, as it was when a room started. The store's may change while the room lives on. */
export class Conversation implements Outbox {
  private readonly chat = ChatUtility.Instance;
  channelId = this.chat.CurrentChatChannelID;
  readonly chatType = this.chat.ChatRoomInfo?.ChatType ?? ChatType.PublicChat;
  readonly partnerId = Number(this.chat.GetTargetInfo().userId);
  readonly hasCooldown = this.chatType === ChatType.PublicChat;

  /** `toHostEvent` is the analytics event of a player's line to a host. */
  constructor(private readonly toHostEvent: string) {}

  /** The store may not have the record yet. Until it comes, the id is enough to play together. */
  get partner(): ChatUserInfo {
    const { chat, chatType, partnerId } = this;
    return chat.GetNormalChatUserInfo(chatType, partnerId) ?? { ...chat.GetDefaultUserInfo(), userId: partnerId };
  }

  post(content: string, messageType: WireMsgType): void {
    const { channelId, chatType, partnerId } = this;
    if (chatType === ChatType.PrivateChat) FirebaseAnalysis.analytics('social_msg_chat');
    if (chatType === ChatType.CrushChat && !(ModelLocator.user.isCrush > 0))
      FirebaseAnalysis.analytics(this.toHostEvent);
    const { userId } = this.chat.GetMySelfInfo();
    ChatUtility.SendChatReqString(channelId, chatType, content, userId, partnerId, messageType);
  }
}
