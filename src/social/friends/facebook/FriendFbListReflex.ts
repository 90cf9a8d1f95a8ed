/*
 * Picks the friends with Facebook accounts out of the whole friends list and shows them as rows,
 * or the offer to connect when there are none. Opening the tab, a reload and a finished binding
 * all end in load, which sets rows and offer together.
 */
import { Apps } from '@/model/Apps';
import type { FriendRecord } from '@/net/api/friends';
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

  override initUI(): Promise<void> {
    this.register(FriendFbListMediator);
    return this.updateFriend();
  }

  /** Shows what is cached at once. */
  async updateFriend(): Promise<void> {
    await waitFor(this.load(false), Apps.httpProxy.friends !== undefined);
  }

  override reload(): Promise<void> {
    return this.load(true);
  }

  protected onConnected(): void {
    void waitFor(this.reload());
  }

  private async load(force: boolean): Promise<void> {
    // A failed request becomes undefined, and the rows are then drawn from the list kept from
    // before.
    const reply = await Apps.httpProxy.friendsList(force).catch(() => undefined);
    // The tab may have been closed while the request ran, and its nodes must not be touched then.
    if (!this.isValid) return;
    if (reply) this.friendFbList = reply.friends.filter(({ accountType }) => accountType === 'facebook');
    const idOf = ({ userId }: FriendRecord) => userId;
    showRows(this.scroll, this.friendFbList, idOf, FriendFbListItem, (row, data) => row.updateInfo({ data }));
    for (const node of [this.noFriendBg, this.noFriend]) node.active = this.friendFbList.length === 0;
  }
}
