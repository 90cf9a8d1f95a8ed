/*
 * Draws one friend as a card with a challenge button. The page's list hands a friend to setData,
 * and the tap handler later reads that friend from data, so the button invites whoever the row was
 * given last.
 */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { FriendRecord } from '@/net/api/friends';
import { COLORS, plate, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { isInLobby, showPlayer } from '../rows/playerRow';
import { cardOf, PAGE_ROW, pictureButton, playerLooks, wideActionOf } from '../rows/playerRow.layout';

const layout = prefab(
  'FriendsBuddiesItem',
  PAGE_ROW,
  plate(
    'Card',
    { ...cardOf(PAGE_ROW), color: COLORS.paper, turns: 'children' },
    ...playerLooks(PAGE_ROW, 400),
    pictureButton('challengeBtn', 'challenge', 'green', wideActionOf(PAGE_ROW)),
  ),
);

export class RelatedFriendsBuddiesItem extends bindingOf(layout) {}

/** A friend on the game-buddies page. */
export class FriendsBuddiesItem extends RelatedFriendsBuddiesItem {
  data?: FriendRecord;

  override initEvent(on: boolean): void {
    this.wireTap(on, this.challengeBtn, this.__challengeClickHandler);
  }

  setData(data: FriendRecord): void {
    this.data = data;
    showPlayer(this, data);
    // Set in both directions on each call, since a row may pass from a friend in a game to one in
    // the lobby.
    this.challengeBtn.interactable = isInLobby(data);
  }

  private __challengeClickHandler(): void {
    // Before the first setData there is no friend and a tap does nothing. The id is passed on as
    // text.
    if (this.data) veltro.gui.open(UIID.PrivacyCreateDialog, { invite: String(this.data.userId) });
  }
}
