/*
 * Runs the invitation dialog. `reload` fetches friends and suggestions together; the friends pass
 * through `theorem`, which picks the eligible ones and restores marks, and then through
 * `__filter`, which applies the search and fills the rows. Notices from the mediator take the same
 * path with the cached list. Suggestions are filled separately by `suggest`, and `showTab` moves
 * the two panels in and out of sight.
 */
import type { Node } from '@/engine';
import { Apps } from '@/model/Apps';
import type { FriendsListReply, PlayerSummary } from '@/net/api/friends';
import { ask } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { InviteeVO, idOfInvitee } from '@/social/friends/InviteeVO';
import { isForNewRoom } from '@/social/friends/inviting/sendInvitation';
import { InviteRecentItem } from '@/social/friends/inviting/suggestionRows';
import { RecycleScroll } from '@/ui/lists/recycle-scroll/RecycleScroll';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { waitFor } from '@/ui/notify/waitFor';
import type { RoomInviteParams } from '../prefabs';
import { reportInRoom } from '../reports';
import { eligibleFriends, matchesSearch } from './eligibleFriends';
import { RelatedRoomInvite } from './RoomInvite.layout';
import { RoomInviteItem } from './RoomInviteItem';
import { RoomInviteMediator } from './RoomInviteMediator';

/** A tab that is not on show is moved away, because hiding it would end its rows' portraits. */
const ASIDE = 1000;

/** Where a player in a room or a tournament picks whom to invite: friends in the hall, or the server's suggestions. */
export class RoomInvite extends RelatedRoomInvite {
  cfg: RoomInviteParams = {};
  /**
   * Those who may be invited at all, before the search. The marks live on these objects, so
   * `theorem` has to carry them over when it replaces the array.
   */
  friends: InviteeVO[] = [];
  /** The friends that the search lets through. */
  list: InviteeVO[] = [];
  recentList: InviteeVO[] = [];
  recList: InviteeVO[] = [];
  /** The search text last applied. */
  sieving = '';
  /** Until the list has come, nobody knows whether it is empty. */
  private hasFriendList = false;

  override initUI(cfg: RoomInviteParams = {}): void {
    this.register(RoomInviteMediator);
    this.cfg = cfg;
    this.showTab('friends');
  }

  override initEvent(on: boolean): void {
    // The search follows the typing, and the button merely applies it again.
    this.wire(on, this.nameIpt.node, 'text-changed', this.__filter);
    this.wireTaps(on, {
      friendBtn: () => this.showTab('friends'),
      recPlayerBtn: this.showSuggestions,
      searchBtn: this.__filter,
    });
  }

  override destroying(): void {
    // Gives up the subscription that `reload` took out under the same owner.
    Apps.friendsProxy.followPresence(this, false);
  }

  /** The suggestions are chosen by chance, and stay once there are any. */
  override async reload(isFirst = false): Promise<void> {
    const { httpProxy } = Apps;
    const hasSuggestions = this.recentList.length + this.recList.length > 0;
    // Once there are suggestions, `true` takes the place of the second request. `Promise.all`
    // passes it through, and it is recognised below as "keep what is shown".
    const requests = Promise.all([httpProxy.friendsList(true, ask), hasSuggestions || httpProxy.listRecUserInfo()]);
    // Only the first load shows a wait. A failure of either request becomes `undefined`, so
    // neither list is touched.
    const replies = await (isFirst ? waitFor(requests) : requests).catch(() => undefined);
    // The dialog may have been closed while the replies were on their way.
    if (!replies || !this.isValid) return;
    const [friends, suggested] = replies;
    // The friends shown so far are handed over, so those invited already stay marked after a
    // reload.
    this.theorem(friends, this.friends);
    // Comes after the check above, so a failed load leaves the dialog unsubscribed.
    Apps.friendsProxy.followPresence(this, true);
    if (suggested === true) return;
    // A list missing from the reply counts as empty and brings up its tip.
    this.recentList = this.suggest(this.scrollViewRecent, this.noRecentTip, suggested?.recentPlayers);
    this.recList = this.suggest(this.scrollViewRec, this.noRecTip, suggested?.recPlayers);
  }

  async notifyUpdateFriendListByCache(): Promise<void> {
    const reply = await Apps.httpProxy.friendsList().catch(() => undefined);
    // Without the earlier friends the marks are dropped, so someone whose presence has changed can
    // be invited again.
    if (reply && this.isValid) this.theorem(reply);
  }

  /** `offered` keep their marks. A change of presence clears them all. */
  private theorem(reply: FriendsListReply | undefined, offered: readonly InviteeVO[] = []): void {
    // Marks are matched by id, because the records below are wrapped in new objects.
    const marked = new Set(offered.filter(({ invited }) => invited).map(idOfInvitee));
    this.hasFriendList = true;
    this.friends = eligibleFriends(reply?.friends ?? [], this.cfg);
    // `||=` leaves standing the mark that `eligibleFriends` gives to the friend invited with the
    // room.
    for (const friend of this.friends) friend.invited ||= marked.has(idOfInvitee(friend));
    this.__filter();
  }

  /**
   * Also runs for each new list of friends, so a search already typed stays in force. An empty
   * text lets everyone through.
   */
  private __filter(): void {
    if (isForNewRoom(this.cfg)) FirebaseAnalysis.analytics(FirebaseEventNames.privacy_player_search);
    reportInRoom('friend_search');
    this.sieving = this.nameIpt.string;
    this.list = this.friends.filter((friend) => matchesSearch(friend, this.sieving));
    const rows = this.scrollView.getOrAddComponent(RecycleScroll);
    showRows(rows, this.list, idOfInvitee, RoomInviteItem, (row, friend) => row.setData(friend, this.cfg));
    this.showFriendsTip();
  }

  /**
   * Fills one of the two suggestion lists and returns its items, whose number later tells `reload`
   * whether to ask again.
   */
  private suggest(scroll: Node, emptyTip: Node, players: readonly PlayerSummary[] = []): InviteeVO[] {
    const items = players.map((player) => new InviteeVO(player));
    const list = scroll.getOrAddComponent(VirtualList);
    showRows(list, items, idOfInvitee, InviteRecentItem, (row, item) => row.updateInfo(item, this.cfg));
    emptyTip.active = items.length === 0;
    return items;
  }

  private showSuggestions(): void {
    // A tap on the tab already on show does nothing, and is not counted as a visit.
    if (this.onRecPlayerState.active) return;
    if (isForNewRoom(this.cfg)) FirebaseAnalysis.analytics(FirebaseEventNames.privacy_friends_suggestions);
    this.showTab('suggestions');
  }

  private showTab(tab: 'friends' | 'suggestions'): void {
    const isFriends = tab === 'friends';
    // The panel at 0 is opaque and one moved aside is transparent, so place and visibility cannot
    // disagree.
    const place = (panel: Node, x: number) => Object.assign(panel, { x, opacity: x === 0 ? 255 : 0 });
    this.onFriendState.active = isFriends;
    this.onRecPlayerState.active = !isFriends;
    this.searchTool.active = isFriends;
    place(this.listMc, isFriends ? 0 : -ASIDE);
    place(this.recPanel, isFriends ? ASIDE : 0);
    this.showFriendsTip();
  }

  /**
   * Depends on the tab, the search and the arrival of the list, so both `showTab` and `__filter`
   * call it.
   */
  private showFriendsTip(): void {
    this.frendsTip.active = this.hasFriendList && this.onFriendState.active && this.list.length === 0;
  }
}
