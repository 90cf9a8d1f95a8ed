/** The rows of the players whom a room's invitation dialog suggests. */
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { prefab } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import type { InviteeVO } from '../InviteeVO';
import { showPlayer } from '../rows/playerRow';
import { DIALOG_ROW, offerRow } from '../rows/playerRow.layout';
import { type InvitationParams, isForNewRoom, sendInvitation } from './sendInvitation';

const layout = prefab('InviteItem', DIALOG_ROW, offerRow('inviteImg', 'invitedImg', 'send'));

/** A player of a recent game. Each tap invites again. */
export class InviteRecentItem extends itemOf(layout) {
  protected cfg: InvitationParams = {};
  private item?: InviteeVO;

  /** Where the player's card is told that it was opened from. */
  protected get source(): PlayerInfoSource | undefined {
    return undefined;
  }

  override start(): void {
    this.inviteBtn.node.on('click', this.onClickInvite, this);
  }

  updateInfo(item: InviteeVO, cfg: InvitationParams = {}): void {
    this.item = item;
    this.cfg = cfg;
    showPlayer(this, item.data, { source: this.source });
    this.showMark(item);
  }

  onClickInvite(): void {
    const { item, cfg } = this;
    if (!item) return;
    if (isForNewRoom(cfg)) FirebaseAnalysis.analytics(FirebaseEventNames.privacy_friends_suggestions_invite);
    if (!sendInvitation(item.data.userId, cfg)) return;
    item.invited = true;
    this.showMark(item);
  }

  private showMark({ invited }: InviteeVO): void {
    this.inviteImg.active = !invited;
    this.invitedImg.active = invited;
  }
}

/** An active player whom the server recommends. */
export class InviteRecItem extends InviteRecentItem {
  protected override get source(): PlayerInfoSource | undefined {
    return isForNewRoom(this.cfg) ? PlayerInfoSource.PrivacyRoomInviteAutoRec : undefined;
  }
}
