/*
 * Draws one row of the Facebook tab and answers its gold, battle and chat buttons. The handlers
 * are attached once in start and look up the row's friend at the moment of the tap, so a row that
 * is given another friend through updateInfo acts for the new one.
 */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { FriendRecord } from '@/net/api/friends';
import { COLORS, plate, prefab } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { openChat, sendFreeGold, showFriendButtons } from '../rows/friendRow';
import { showPlayer } from '../rows/playerRow';
import { cardOf, friendButtons, PAGE_ROW, playerLooks } from '../rows/playerRow.layout';

const layout = prefab(
  'FriendFbListItem',
  PAGE_ROW,
  plate(
    'container',
    { ...cardOf(PAGE_ROW), color: COLORS.paper, turns: 'children' },
    ...playerLooks(PAGE_ROW, 270),
    ...friendButtons(),
  ),
);

/** A friend with a Facebook account. */
export class FriendFbListItem extends itemOf(layout) {
  /**
   * Undefined until the first updateInfo, hence the test in challenge.
   */
  friend: FriendRecord | undefined;

  override start(): void {
    this.goldBtn.node.on('click', () => sendFreeGold(this), this);
    this.battleBtn.node.on('click', this.challenge, this);
    this.chatBtn.node.on('click', () => openChat(this), this);
  }

  updateInfo({ data }: { data: FriendRecord }): void {
    // Stored before the buttons are drawn, because showFriendButtons is handed the row and not the
    // data.
    this.friend = data;
    showPlayer(this, data);
    showFriendButtons(this);
    this.slideInOnce(this.container);
  }

  private challenge(): void {
    if (this.friend) veltro.gui.open(UIID.PrivacyCreateDialog, { invite: String(this.friend.userId) });
  }
}
