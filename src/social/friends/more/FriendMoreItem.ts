import { prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import type { InviteeVO } from '../InviteeVO';
import { showPlayer } from '../rows/playerRow';
import { DIALOG_ROW, offerRow } from '../rows/playerRow.layout';
import { askRecommended, isAsked } from './askForFriendship';

const layout = prefab('FriendMoreItem', DIALOG_ROW, offerRow('inviteTog', 'invitedTog', 'friend-add'));

export class RelatedFriendMoreItem extends bindingOf(layout) {}

/** A recommended player in the add-friend dialog. */
export class FriendMoreItem extends RelatedFriendMoreItem {
  vo?: InviteeVO;
  /** A player who is handed over before the row has started is drawn then. */
  initiated = false;

  override initUI(): void {
    this.initiated = true;
    if (this.vo) this.setData(this.vo);
  }

  override initEvent(on: boolean): void {
    this.wireTap(on, this.inviteBtn, this.ask);
  }

  setData(vo: InviteeVO): void {
    this.vo = vo;
    if (!this.initiated) return;
    showPlayer(this, vo.data);
    this.showMark();
  }

  /** Gives no promise, since the button may be another player's before the answer comes. */
  private ask(): void {
    if (this.vo) void askRecommended(this.vo, () => this.showMark());
  }

  private showMark(): void {
    if (!this.isValid) return;
    const invited = this.vo !== undefined && isAsked(this.vo);
    this.inviteBtn.interactable = !invited;
    this.inviteTog.active = !invited;
    this.invitedTog.active = invited;
  }
}
