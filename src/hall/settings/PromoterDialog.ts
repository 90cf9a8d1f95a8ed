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
      'Download Ludo Brimvale and have a crush！',
      `${ExternalLinks.Site} `,
      `Enter my gift code ${ModelLocator.user.userId} in the settings to receive a surprise reward!`,
    ];
    void copyText(lines.join('\n'));
    this.dismiss();
  }

  private dismiss(): void {
    veltro.gui.remove(UIID.PromoterDialog);
  }
}
