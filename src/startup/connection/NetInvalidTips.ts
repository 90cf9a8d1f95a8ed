import { tween } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { mirror } from '@/ui/kit';
import { restartApp } from '../loading/support';
import { RelatedNetInvalidTip } from './connection.layout';

const SLIDE_SECONDS = 0.3;
const PATIENCE_SECONDS = 30;

/** The banner that shows while the socket reconnects. When that takes too long, it offers a restart. */
export class NetInvalidTips extends RelatedNetInvalidTip {
  override initUI(): void {
    mirror(veltro.language.current, this.net_tips, this.contentTxt);
    tween(this.bg).to(SLIDE_SECONDS, { y: 0 }, { easing: 'smooth' }).start();
    this.scheduleOnce(() => this.giveUp(), PATIENCE_SECONDS);
  }

  private giveUp(): void {
    if (ModelLocator.getIsConnectedServer()) {
      veltro.gui.remove(UIID.NetInvalidTips);
      return;
    }
    veltro.gui.open(UIID.GeneralDialog, {
      title: LanguageData.getLangByID('common_prompt_title_sys'),
      content: LanguageData.getLangByID('translate_609'),
      okWord: LanguageData.getLangByID('translate_610'),
      hideCancel: true,
      okFunc: restartApp,
    });
  }
}
