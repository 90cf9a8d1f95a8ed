import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import type { FriendApplyRecord } from '@/model/records/players';
import { PromptRed } from '@/model/redDots/PromptRed';
import { Answer } from '@/net/api/friends';
import { succeeds } from '@/net/http/ask';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { waitFor } from '@/ui/notify/waitFor';
import { ChatUtility } from '../../chat/ChatUtility';
import { answerRequest, checkFriendLimit } from '../answerRequest';
import { PageSwitch } from '../page/pageSwitches';
import { RelatedFriendList } from './FriendList.layout';
import { FriendListItem } from './FriendListItem';
import { FriendListMediator } from './FriendListMediator';
import { FOLDING, type FriendListRow, friendListRows, identityOf, ROW_HEIGHTS, RowType } from './friendListRows';

/** The list's styles of removal: an accepted request leaves to the right, a refused one to the left. */
const EXITS = { [Answer.Accept]: 1, [Answer.Refuse]: 3 };

/** The "Game buddies" tab: the pending requests, and the friends with their presence. */
export class FriendListReflex extends RelatedFriendList {
  requestList: FriendApplyRecord[] = [];
  friendListData: FriendListRow[] = [];
  curFoldState = true;
  private isSliding = false;

  get scroll(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  /** Shows what is cached at once. */
  override initUI(): Promise<void> {
    this.register(FriendListMediator);
    ChatUtility.Instance.updateUserInfo();
    return waitFor(this.initData(false), Boolean(Apps.httpProxy.friends && PromptRed.Ins.applyFriends));
  }

  override initEvent(on: boolean): void {
    const more = { pageId: PageSwitch.MoreFriends };
    this.wireTap(on, this.addFriendBtn, () =>
      Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_PAGE_CHATPAGE, more),
    );
  }

  /** The server forgets with the socket who follows whom. */
  override async reload(): Promise<void> {
    await this.initData(true);
    if (this.isValid) Apps.friendsProxy.followPresence(this, true);
  }

  override destroying(): void {
    Apps.friendsProxy.followPresence(this, false);
  }

  updateList(fold = false): void {
    if (this.requestList.length > 0) this.curFoldState = fold;
    // The cache's own list, which pushes and other screens change.
    this.draw(friendListRows(this.requestList, Apps.httpProxy.friends, fold));
  }

  updateAgreeAdd(row: FriendListRow): void {
    if (this.friendListData.includes(row) && !checkFriendLimit()) this.dismiss(row, Answer.Accept);
  }

  updateRefuseAdd(row: FriendListRow): void {
    this.dismiss(row, Answer.Refuse);
  }

  updateAddRequest(requests: FriendApplyRecord[]): void {
    // The one that has just been answered here is still sliding away.
    if (requests.length === this.requestList.length && requests.every((one) => this.requestList.includes(one))) return;
    this.requestList = requests;
    this.updateList();
  }

  async updateFriendData(force: boolean): Promise<void> {
    if ((await succeeds(waitFor(Apps.httpProxy.friendsList(force)))) && this.isValid) this.updateList();
  }

  updateVirtualList({ id, param }: { id: number; param: { fold: boolean } }): void {
    if (id === FOLDING) this.updateList(param.fold);
  }

  notifyUpdateFriendListByCache(): void {
    if (this.friendListData.length > 0) this.updateList(this.curFoldState);
  }

  private async initData(force: boolean): Promise<void> {
    const { httpProxy, redProxy } = Apps;
    const asked = [redProxy.applyFriendsList(force), httpProxy.friendsList(force)] as const;
    const lists = await Promise.all(asked).catch(console.warn);
    if (!lists || !this.isValid) return;
    this.requestList = lists[0];
    this.updateList(this.curFoldState);
  }

  private draw(rows: FriendListRow[]): void {
    this.friendListData = rows;
    // Rows out of view cannot report their heights, and would keep those of the rows that stood there before.
    this.scroll.customSize = new Map(rows.map(({ itemType }, index) => [index, ROW_HEIGHTS[itemType]]));
    showRows(this.scroll, rows, identityOf, FriendListItem, (item, row) => item.updateInfo(row));
    const isEmpty = rows.length === 1;
    for (const node of [this.noFriendBg, this.noFriend]) node.active = isEmpty;
  }

  /** The answer goes out at once, while the row slides away. Until that has gone, the list takes no other answer. */
  private dismiss(row: FriendListRow, answer: Answer): void {
    const index = this.friendListData.indexOf(row);
    if (index < 0 || row.itemType !== RowType.Request || this.isSliding) return;
    this.isSliding = true;
    this.requestList = this.requestList.filter((request) => request !== row.data);
    this.scroll.aniDelItem(index, () => this.endSlide(), EXITS[answer]);
    void answerRequest(row.data, answer, () => this.isValid && checkFriendLimit());
  }

  /** The rows may have been built anew meanwhile. The others stay as they are. */
  private endSlide(): void {
    this.isSliding = false;
    const stays = ({ itemType, data }: FriendListRow) =>
      itemType === RowType.Request
        ? this.requestList.includes(data)
        : itemType !== RowType.RequestTitle || this.requestList.length > 0;
    this.draw(this.friendListData.filter(stays));
  }
}
