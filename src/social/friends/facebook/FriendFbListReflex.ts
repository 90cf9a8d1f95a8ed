import { Apps } from '@/model/Apps';
import type { FriendRecord, FriendsListReply } from '@/net/api/friends';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { waitFor } from '@/ui/notify/waitFor';
import { FriendFbListMediator } from '../circle';
import { RelatedFriendFbList } from './FriendFbList.layout';
import { FriendFbListItem } from './FriendFbListItem';

/** The tab of the friends who have Facebook accounts; without any, the offer to connect. */
export class FriendFbListReflex extends RelatedFriendFbList {
  friendFbList: FriendRecord[] = [];

  get scroll(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  override initUI(): void {
    this.register(FriendFbListMediator);
    this.updateFriend().catch(console.warn);
  }

  /** Shows what is cached at once, and then what the server says. */
  async updateFriend(): Promise<void> {
    const { httpProxy } = Apps;
    this.initData(await waitFor(httpProxy.friendsList(), httpProxy.friends !== undefined));
    if (this.isValid) await this.reload();
  }

  override async reload(): Promise<void> {
    this.initData(await Apps.httpProxy.friendsList(true));
  }

  protected onConnected(): void {
    this.updateFriend().catch(console.warn);
  }

  private initData(reply: FriendsListReply | undefined): void {
    if (!this.isValid) return;
    if (reply) this.friendFbList = reply.friends.filter(({ accountType }) => accountType === 'facebook');
    const idOf = ({ userId }: FriendRecord) => userId;
    showRows(this.scroll, this.friendFbList, idOf, FriendFbListItem, (row, data) => row.updateInfo({ data }));
    for (const node of [this.noFriendBg, this.noFriend]) node.active = this.friendFbList.length === 0;
  }
}
