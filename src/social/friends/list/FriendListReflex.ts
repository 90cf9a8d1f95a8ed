import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { FriendApplyRecord } from '@/model/records/players';
import { PromptRed } from '@/model/redDots/PromptRed';
import { Answer, type FriendsListReply } from '@/net/api/friends';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { waitFor } from '@/ui/notify/waitFor';
import { ChatUtility } from '../../chat/ChatUtility';
import { answerRequest, checkFriendLimit, forgetRequest } from '../answerRequest';
import { PageSwitch } from '../page/pageSwitches';
import { RelatedFriendList } from './FriendList.layout';
import { FriendListItem } from './FriendListItem';
import { FriendListMediator } from './FriendListMediator';
import { FOLDING, type FriendListRow, friendListRows, ROW_HEIGHTS, RowType } from './friendListRows';

/** The list's styles of removal: an accepted request leaves to the right, a refused one to the left. */
const EXITS = { [Answer.Accept]: 1, [Answer.Refuse]: 3 };

const followPresence = (on: boolean) =>
  Apps.friendsProxy.SendFriendStatusSubscribe(Number(ModelLocator.userId), on ? 1 : 0);

/** The "Game buddies" tab: the pending requests, and the friends with their presence. */
export class FriendListReflex extends RelatedFriendList {
  requestList: FriendApplyRecord[] = [];
  /** The cache's own array, which presence pushes edit and sort. */
  friendList: FriendsListReply['friends'] = [];
  limitNum = 0;
  friendListData: FriendListRow[] = [];
  curFoldState = true;

  get scroll(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  private get circle(): FriendsListReply {
    return { friends: this.friendList, friendsLimit: this.limitNum };
  }

  override initUI(): void {
    this.register(FriendListMediator);
    this.open().catch(console.warn);
    ChatUtility.Instance.updateUserInfo();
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
    if (this.isValid) followPresence(true);
  }

  override destroying(): void {
    followPresence(false);
  }

  updateList(fold = false): void {
    if (this.requestList.length > 0) this.curFoldState = fold;
    this.draw(friendListRows(this.requestList, this.circle, fold));
  }

  updateAgreeAdd(row: FriendListRow): void {
    if (this.friendListData.includes(row) && !checkFriendLimit(this.circle)) this.dismiss(row, Answer.Accept);
  }

  updateRefuseAdd(row: FriendListRow): void {
    this.dismiss(row, Answer.Refuse);
  }

  updateAddRequest(requests: FriendApplyRecord[]): void {
    this.requestList = requests;
    this.updateList();
  }

  async updateFriendData(force: boolean): Promise<void> {
    const reply = await waitFor(Apps.httpProxy.friendsList(force)).catch(console.warn);
    if (!reply || !this.isValid) return;
    this.takeFriends(reply);
    this.updateList();
  }

  updateVirtualList({ id, param }: { id: number; param: { fold: boolean } }): void {
    if (id === FOLDING) this.updateList(param.fold);
  }

  notifyUpdateFriendListByCache(): void {
    if (this.friendListData.length === 0) return;
    // Another screen may have loaded the list anew, and the push has edited that one.
    this.takeFriends(Apps.httpProxy.friends);
    this.updateList(this.curFoldState);
  }

  /** Shows what is cached at once, and then what the server says. */
  private async open(): Promise<void> {
    await waitFor(this.initData(false), Boolean(Apps.httpProxy.friends && PromptRed.Ins.applyFriends));
    if (this.isValid) await this.reload();
  }

  private async initData(force: boolean): Promise<void> {
    const [reply, requests] = await Promise.all([
      Apps.httpProxy.friendsList(force),
      Apps.redProxy.applyFriendsList(force),
    ]);
    if (!this.isValid) return;
    this.requestList = requests;
    this.takeFriends(reply);
    this.updateList(this.curFoldState);
  }

  private takeFriends(reply: FriendsListReply | undefined): void {
    if (!reply) return;
    this.friendList = reply.friends;
    this.limitNum = reply.friendsLimit;
  }

  private draw(rows: FriendListRow[]): void {
    this.friendListData = rows;
    // Rows out of view cannot report their heights, and would keep those of the rows that stood there before.
    this.scroll.customSize = new Map(rows.map(({ itemType }, index) => [index, ROW_HEIGHTS[itemType]]));
    showRows(this.scroll, rows, FriendListItem, (item, row) => item.updateInfo(row));
    const isEmpty = this.requestList.length + this.friendList.length === 0;
    for (const node of [this.noFriendBg, this.noFriend]) node.active = isEmpty;
  }

  /** Slides a request's row away, and then answers it. */
  private dismiss(row: FriendListRow, answer: Answer): void {
    const index = this.friendListData.indexOf(row);
    if (index < 0 || row.itemType !== RowType.Request) return;
    const onGone = () => {
      this.dropRequest(row.data);
      void this.send(row.data, answer);
    };
    this.scroll.aniDelItem(index, onGone, EXITS[answer]);
  }

  /** By its id, since the rows may have been built anew while it slid away. The others stay as they are. */
  private dropRequest(request: FriendApplyRecord): void {
    const isOther = ({ applyId }: FriendApplyRecord) => applyId !== request.applyId;
    this.requestList = this.requestList.filter(isOther);
    forgetRequest(request);
    const stays = ({ itemType, data }: FriendListRow) =>
      itemType === RowType.Request ? isOther(data) : itemType !== RowType.RequestTitle || this.requestList.length > 0;
    this.draw(this.friendListData.filter(stays));
  }

  private async send(request: FriendApplyRecord, answer: Answer): Promise<void> {
    const isTaken = await waitFor(answerRequest(request, answer));
    if (!isTaken || answer !== Answer.Accept) return;
    await this.updateFriendData(true);
    if (this.isValid) checkFriendLimit(this.circle);
  }
}
