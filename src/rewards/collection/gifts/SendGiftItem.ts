import { setSubject } from '@/engine';
import { shortName } from '@/framework/utils/StringUtil';
import type { FriendRecord } from '@/net/api/friends';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { presenceWord, showPresence } from '@/ui/avatar/presence';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { tellOfDelay } from '@/ui/view/oneAtATime';
import { friendRow, LONGEST_NICKNAME } from './rows.layout';

export interface GiftRow {
  friend: FriendRecord;
  propId: number;
  /** A gift to this friend is on its way. Kept here, since the row's node may pass to another friend meanwhile. */
  sending?: boolean;
}

interface GiftScreen {
  send(row: GiftRow): Promise<void>;
}

/** A friend, and the button that gives that friend a fragment. */
export class SendGiftItem extends itemOf(friendRow) {
  private shown?: { row: GiftRow; screen: GiftScreen };

  override start(): void {
    this.sendBtn.node.on('click', this.onClickSendGiftBtn, this);
  }

  updateInfo(row: GiftRow, screen: GiftScreen): void {
    this.shown = { row, screen };
    const { nickname, onlineStatus } = row.friend;
    showAvatar(this.avatarMc, { ...avatarOf(row.friend), interactive: true });
    this.nickTxt.string = shortName(nickname, LONGEST_NICKNAME);
    this.stateTxt.string = presenceWord(onlineStatus);
    showPresence(this.stateSpr, onlineStatus);
  }

  async onClickSendGiftBtn(): Promise<void> {
    if (!this.shown || this.shown.row.sending) return;
    const { row, screen } = this.shown;
    row.sending = true;
    void tellOfDelay(() => row.sending === true && this.isValid);
    await screen.send(row);
    row.sending = false;
    // The second half of a double tap gives nothing more.
    setSubject(this.sendBtn.node, undefined);
  }
}
