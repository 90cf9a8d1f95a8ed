/*
 * Draws one row of the friend list and turns its taps into actions. `updateInfo` is handed a row,
 * shows the matching face and fills it; the click handlers wired in `start` later read the row
 * that is held at that moment. Gold, chat and battle are dealt with from the row itself. Answers
 * and folding go out as notices instead, and the list behind the mediator changes its data and
 * draws again.
 */
import type { Node } from '@/engine';
import { say } from '@/framework/language/say';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import type { FriendRecord } from '@/net/api/friends';
import { playNow } from '../../chat/playNow';
import { openChat, sendFreeGold, showFriendButtons } from '../rows/friendRow';
import { friendCount, showPlayer } from '../rows/playerRow';
import { RelatedFriendListItem } from './FriendListItem.layout';
import { FOLDING, type FriendListRow, ROW_HEIGHTS, RowType } from './friendListRows';

const { APP_FRIENDS_LIST_AGREE_ADD, APP_FRIENDS_LIST_REFUSE_ADD, APP_FRIENDS_LIST_VIRTUAL_UPDATE } = Notices.Friends;
const FOLDED_ANGLE = -90;

const foldRequests = (fold: boolean) =>
  Apps.facade.sendNotification(APP_FRIENDS_LIST_VIRTUAL_UPDATE, { id: FOLDING, param: { fold } });

/** One row of the friend list, of whichever kind. */
export class FriendListItem extends RelatedFriendListItem {
  override adaptiveSize = true;
  row?: FriendListRow;

  /**
   * Narrows the held row to its friend. It is undefined for the other kinds, so friend actions can
   * stop early.
   */
  get friend(): FriendRecord | undefined {
    return this.row?.itemType === RowType.Friend ? this.row.data : undefined;
  }

  override start(): void {
    this.goldBtn.node.on('click', () => sendFreeGold(this), this);
    this.battleBtn.node.on('click', this.challenge, this);
    this.chatBtn.node.on('click', () => openChat(this), this);
    this.okBtn.node.on('click', () => this.answer(APP_FRIENDS_LIST_AGREE_ADD), this);
    this.noBtn.node.on('click', () => this.answer(APP_FRIENDS_LIST_REFUSE_ADD), this);
    this.reqFoldBtn.node.on('click', this.toggleFold, this);
    this.itemMoreReq.on('click', () => foldRequests(false), this);
  }

  updateInfo(row: FriendListRow): void {
    const faces: Record<RowType, Node> = {
      [RowType.RequestTitle]: this.itemRequestTitle,
      [RowType.Count]: this.itemLine,
      [RowType.Friend]: this.itemFriend,
      [RowType.Request]: this.itemRequest,
      [RowType.MoreRequests]: this.itemMoreReq,
    };
    const shown = faces[row.itemType];
    // Stored before `fill`, since `showFriendButtons` is handed only the item and no data.
    this.row = row;
    for (const face of Object.values(faces)) face.active = face === shown;
    // Friends and requests share the player node, so it cannot be one of the faces and is switched
    // separately.
    this.player.active = shown === this.itemFriend || shown === this.itemRequest;
    // Uses the same table from which the list takes its sizes, so the two agree on where the next
    // row begins.
    this.node.h = ROW_HEIGHTS[row.itemType];
    this.fill(row);
    this.slideInOnce(this.container);
  }

  private fill({ itemType, data }: FriendListRow): void {
    switch (itemType) {
      case RowType.RequestTitle:
        this.reqFoldBtn.node.active = data.show;
        this.reqFoldBtn.node.angle = data.fold ? FOLDED_ANGLE : 0;
        break;
      case RowType.Count:
        this.numTxt.string = friendCount(data.num, data.limitNum);
        break;
      case RowType.Friend:
        showPlayer(this, data);
        showFriendButtons(this);
        break;
      case RowType.Request:
        // A request names its sender in `fromUserId`. The copy puts that id where `showPlayer`
        // finds it and leaves the record itself untouched.
        showPlayer(this, { ...data, userId: data.fromUserId });
        break;
      case RowType.MoreRequests:
        this.moreReqTxt.string = say('translate_113', data.reqNum);
    }
  }

  /**
   * Sends the very row object that was handed in. The list looks it up by reference, so a copy
   * would not be found and the answer would be dropped.
   */
  private answer(notice: typeof APP_FRIENDS_LIST_AGREE_ADD | typeof APP_FRIENDS_LIST_REFUSE_ADD): void {
    if (this.row) Apps.facade.sendNotification(notice, this.row);
  }

  private toggleFold(): void {
    if (this.row?.itemType === RowType.RequestTitle) foldRequests(!this.row.data.fold);
  }

  private async challenge(): Promise<void> {
    const { friend } = this;
    if (!friend) return;
    // Blocks a second tap while the first challenge is under way; `showFriendButtons` draws the
    // buttons again afterwards.
    this.battleBtn.interactable = false;
    await playNow(this.node, friend.userId);
    showFriendButtons(this);
  }
}
