/*
 * Lays out and drives one recommended player on the social page. The list hands an entry to
 * `updateInfo`, which draws the player and either the add button or the mark of a request already
 * sent. A tap on the button sends the request and passes `showMark` along to bring the row up to
 * date.
 */
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { COLORS, iconButton, plate, prefab, tappable } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import type { InviteeVO } from '../InviteeVO';
import { isInLobby, showPlayer } from '../rows/playerRow';
import { cardOf, PAGE_ROW, playerLooks, sentMark, wideActionOf } from '../rows/playerRow.layout';
import { askRecommended, isAsked } from './askForFriendship';

/**
 * Shared by button and mark, so that one takes the other's exact place.
 */
const ACTION = wideActionOf(PAGE_ROW);

const layout = prefab(
  'MoreFriendItem',
  PAGE_ROW,
  plate(
    'container',
    { ...cardOf(PAGE_ROW), color: COLORS.paper, turns: 'children' },
    ...playerLooks(PAGE_ROW, 400),
    iconButton('addBtn', 'friend-add', { tone: 'green', ...ACTION }),
    sentMark('okBtn', { ...ACTION, with: tappable({ feedback: 'none' }) }),
  ),
);

/** A recommended player on the social page. */
export class MoreFriendItem extends itemOf(layout) {
  private inviteeVO?: InviteeVO;

  override start(): void {
    this.addBtn.node.on('click', this.onClickAddBtn, this);
    this.okBtn.node.on('click', this.onClickOkBtn, this);
  }

  updateInfo({ inviteeVO }: { inviteeVO: InviteeVO }): void {
    const { data } = inviteeVO;
    this.inviteeVO = inviteeVO;
    showPlayer(this, data, { source: PlayerInfoSource.MoreFriends, onLineStatus: data.onlineStatus });
    this.showMark();
    this.slideInOnce(this.container);
  }

  onClickAddBtn(): void {
    if (!this.inviteeVO) return;
    void askRecommended(this.inviteeVO, () => this.showMark());
    // Counted at the tap, without waiting for the request's outcome, and just for players who are
    // in the lobby.
    if (isInLobby(this.inviteeVO.data)) FirebaseAnalysis.analytics(FirebaseEventNames.add_friend_more_friends_online);
  }

  /** A request that has gone out cannot be taken back. */
  onClickOkBtn(): void {}

  /**
   * Reads the entry held now, not the one that was tapped, so a late answer cannot mark another
   * player's row. One of the two nodes is shown, never both.
   */
  private showMark(): void {
    if (!this.isValid) return;
    this.okBtn.node.active = this.inviteeVO !== undefined && isAsked(this.inviteeVO);
    this.addBtn.node.active = !this.okBtn.node.active;
  }
}
