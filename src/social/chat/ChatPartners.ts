import { clock } from '@/engine';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { ChatType } from '@/model/records/chatRecords';
import type { ChatUserInfo } from '@/net/api/chat';
import { ChatKey, writePacked } from './chatStorage';
import { blankIdentity, officialIdentity, ownIdentity, shortBlankIdentity } from './identities';

const LOOK_MS = 100;
const PATIENCE_MS = 1000;

/** The half of the chat store that knows who is who. Missing profiles are gathered and asked for in one request. */
export class ChatPartners {
  /** The ids whose profiles the chat needs, the player's own among them. */
  chatUsersData: number[] = [];
  readonly chatUsersMap = new Map<number, ChatUserInfo>();

  private readonly saveChatUsersNum = 50;
  private refreshWished = false;
  /** Those whose profiles have been asked for and not yet come. */
  private awaited: readonly number[] = [];

  /** Null until the profile has arrived, which `APP_HALL_ON_CHAT_MSG_UPDATE_LIST` tells. */
  GetChatUserInfo(userId: number): ChatUserInfo | null {
    if (!(userId > 0)) return null;
    const known = this.chatUsersMap.get(userId);
    if (!known) this.updateSaveChatUserInfo(userId);
    return known ?? null;
  }

  /** Resolves when the profile is there, or is not going to come soon. */
  async meet(userId: number): Promise<void> {
    if (this.GetChatUserInfo(userId)) return;
    // Others who speak up at the same moment are asked for along with this one.
    await clock.wait(LOOK_MS);
    void this.reqUserInfo();
    for (let waited = LOOK_MS; waited < PATIENCE_MS && !this.chatUsersMap.has(userId); waited += LOOK_MS)
      await clock.wait(LOOK_MS);
  }

  GetNormalChatUserInfo(chatType: ChatType, userId: number): ChatUserInfo | null {
    if (chatType === ChatType.official) return officialIdentity();
    return chatType in ChatType ? this.GetChatUserInfo(userId) : null;
  }

  readonly getDefaultChatUserInfo = blankIdentity;
  readonly GetDefaultUserInfo = shortBlankIdentity;
  readonly GetMySelfInfo = ownIdentity;

  chatUsersDataInitUpdate(userInfos: readonly ChatUserInfo[]): void {
    for (const info of userInfos) this.chatUsersMap.set(Number(info.userId), info);
  }

  updateSaveChatUserInfo(userId: number): void {
    this.addPartner(userId);
    if (!this.awaited.includes(userId)) this.wishUserInfo();
  }

  wishUserInfo(): void {
    this.refreshWished = true;
  }

  /** Refreshes every profile now. */
  updateUserInfo(): void {
    this.wishUserInfo();
    void this.reqUserInfo();
  }

  protected addPartner(userId: number): void {
    if (this.chatUsersData.includes(userId)) return;
    this.chatUsersData.push(userId);
    writePacked(ChatKey.Users, { users: this.chatUsersData.slice(-this.saveChatUsersNum) });
  }

  /** A failure is dropped: the next miss wishes again. */
  protected async reqUserInfo(): Promise<void> {
    if (!this.refreshWished || this.awaited.length > 0) return;
    this.refreshWished = false;
    const awaited = [...this.chatUsersData];
    if (awaited.length === 0) return;
    this.awaited = awaited;
    const reply = await Apps.httpProxy.listByUsersId(awaited).catch(() => undefined);
    this.awaited = [];
    if (this.chatUsersData.some((userId) => !awaited.includes(userId))) this.updateUserInfo();
    if (!reply?.userInfos) return;
    this.chatUsersDataInitUpdate(reply.userInfos);
    Apps.facade.sendNotification(Notices.Hall.APP_HALL_ON_CHAT_MSG_UPDATE_LIST);
  }
}
