import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { mirror } from '@/ui/kit';
import { RelatedLevelUpVIPDialog } from './dialogs.layout';

/** Congratulates a player whose new level has brought free days of membership. */
export class LevelUpVIPDialogReflex extends RelatedLevelUpVIPDialog {
  override initUI(): void {
    mirror(LanguageData.current, this.closeBtn);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: () => veltro.gui.remove(UIID.LevelUpVIPDialog) });
  }
}
