import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { ExternalLinks } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { copyText } from '@/platform/withoutHost';
import { RelatedPromoterDialog } from './PromoterDialog.layout';

/** Lets a promoter pass on their user id, which other players can enter as a gift code. */
export class PromoterDialog extends RelatedPromoterDialog {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { shareBtn: this.share, closeBtn: this.dismiss });
  }

  private share(): void {
    const lines = [
      say('promoter_invitation'),
      `${ExternalLinks.Site} `,
      say('promoter_code', ModelLocator.user.userId),
    ];
    void copyText(lines.join('\n'));
    this.dismiss();
  }

  private dismiss(): void {
    veltro.gui.remove(UIID.PromoterDialog);
  }
}
