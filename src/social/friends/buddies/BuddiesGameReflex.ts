/*
 * Shows the player's friends and keeps them current. On reload it waits for three requests
 * together, hides the spinner, draws the friends and asks for them once more with force; later a
 * notice can repeat that last step. Both ways end in show, which sets the stored friends, the
 * count, the rows and the empty state together.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { FriendRecord, FriendsListReply } from '@/net/api/friends';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { friendCount } from '../rows/playerRow';
import { RelatedBuddiesGame } from './BuddiesGame.layout';
import { BuddiesGameMediator } from './BuddiesGameMediator';
import { FriendsBuddiesItem } from './FriendsBuddiesItem';

/** A page of friends to challenge, with doors to the requests and to more friends. */
export class BuddiesGameReflex extends RelatedBuddiesGame {
  friends: FriendRecord[] = [];
  limit = 0;

  get scroll(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  override initUI(): void {
    this.register(BuddiesGameMediator);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      friendBtn: () => veltro.gui.open(UIID.DialogFriendInvite, FriendInviteType.FRIEND),
      moreBtn: () => veltro.gui.open(UIID.DialogFriendMore),
    });
  }

  async __friendsListUpdate(force: boolean): Promise<void> {
    // A failure is logged and gives undefined, so the rows on screen stay. The page may be
    // destroyed during the wait, hence the check of isValid before drawing.
    const reply = await Apps.httpProxy.friendsList(force).catch(console.warn);
    if (reply && this.isValid) this.show(reply);
  }

  /** The recommendations and the requests are asked for on behalf of the two dialogs. */
  override async reload(): Promise<void> {
    const { httpProxy, friendsProxy, redProxy } = Apps;
    const asked = [httpProxy.friendsList(), friendsProxy.recommends(), redProxy.applyFriendsList()] as const;
    // One failed request rejects the whole set. The method then returns before the spinner is
    // hidden, so the page goes on waiting even if the friends themselves have arrived.
    const replies = await Promise.all(asked).catch(console.warn);
    if (!replies || !this.isValid) return;
    this.waitingMc.active = false;
    if (replies[0]) this.show(replies[0]);
    await this.__friendsListUpdate(true);
  }

  private show({ friends, friendsLimit }: FriendsListReply): void {
    this.friends = friends;
    this.limit = friendsLimit;
    // Two friends with a limit of 30 read "Number of friends: 2/30".
    this.numTxt.string = friendCount(friends.length, friendsLimit);
    // Rows are identified by player, not by their place in the list.
    const idOf = ({ userId }: FriendRecord) => userId;
    showRows(this.scroll, friends, idOf, FriendsBuddiesItem, (row, friend) => row.setData(friend));
    this.nobody.active = friends.length === 0;
  }
}
