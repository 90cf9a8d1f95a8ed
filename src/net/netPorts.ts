import type { BuddyVO } from '@/model/records/BuddyVO';
import type { ChatMsg } from '@/model/records/chatRecords';
import type { MarqueeNotifyResp } from '@/model/wire/ludo';
import type { ChatUserInfo } from './api/chat';
import type { SocketClose } from './socket/socketTransport';

/** What the network code tells the phone and its analytics. */
export interface PhonePort {
  analytics(eventName: string, data?: object): void;
  vibrate(ms: number): void;
  socketConnected(): void;
  /** A socket that was working has closed. */
  socketLost(event: SocketClose): void;
}

export interface ChatStorePort {
  /** The ids of the chat partners whose profiles the chat needs. */
  readonly chatUsersData: readonly number[];
  OnChatMsg(message: ChatMsg): void;
  /** Gives the messages that were new. */
  OnChatMsgs(channelId: string, messages: ChatMsg[], hasHostChat: boolean, hasPrivateChat: boolean): ChatMsg[];
  /** Asks the server for what was missed while the socket was down. */
  CheckSendOfflineMessage(): void;
  checkChatUsersDataInit(): void;
  chatUsersDataInitUpdate(userInfos: ChatUserInfo[]): void;
  /** Has the partners' profiles asked for again, soon. */
  wishUserInfo(): void;
}

/** The services of later rooms that the network code calls. Start-up fills them; an empty one is passed over. */
export interface NetPorts {
  phone?: PhonePort;
  account?: {
    /** Decides, after each close of the game socket, whether to connect again. */
    reconnect(): void;
    /** The server takes the player for signed out. `words` are for them, unless they have been told. */
    refused(words?: string): Promise<void> | void;
    /** Reads again what may have changed unseen: now, or soon after a read that has failed. */
    catchUp: { readonly isSilent: boolean; run(): Promise<unknown>; soon(): void };
  };
  chat?: ChatStorePort;
  invitations?: { invitingMsg(card: BuddyVO): void };
  marquee?: { updateLamp(message: MarqueeNotifyResp): void };
}

export const netPorts: NetPorts = {};
