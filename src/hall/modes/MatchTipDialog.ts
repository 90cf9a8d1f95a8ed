/*
 * Closes the dialog on either answer; accepting also sends the notice that turns mode selection to
 * Blitz for two.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { RelatedMatchTipDialog } from './MatchTipDialog.layout';

/** After a search that found nobody, offers the busiest tables instead. */
export class MatchTipDialog extends RelatedMatchTipDialog {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { rejectBtn: this.onReject, acceptBtn: this.onAccept });
  }

  private onReject(): void {
    veltro.gui.remove(UIID.MatchTipDialog);
  }

  private onAccept(): void {
    // Removed before the notice goes out, so that the dialog does not cover the change of mode.
    veltro.gui.remove(UIID.MatchTipDialog);
    Apps.facade.sendNotification(Notices.Schema.JUMP_TO_BLITZ_2);
  }
}
