import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { RelatedLevelUpVIPDialog } from './dialogs.layout';

/** Congratulates a player whose new level has brought free days of membership. */
export class LevelUpVIPDialogReflex extends RelatedLevelUpVIPDialog {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: () => veltro.gui.remove(UIID.LevelUpVIPDialog) });
  }
}
