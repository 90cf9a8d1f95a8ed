import { tween } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { restartApp } from '../loading/support';
import { RelatedNetInvalidTip } from './connection.layout';

const SLIDE_SECONDS = 0.3;
const PATIENCE_SECONDS = 30;

/** The offer waits for these: offline play needs no server, and a restart would end it; a dialog in use would drop it. */
const GO_FIRST = [UIID.LofMatch, UIID.RobotMatch, UIID.LofRoom, UIID.GeneralDialog];

/**
 * The banner that shows while the socket reconnects. For as long as that takes too long, it offers a restart, which a tap
 * beside it declines: what needs no server can still be played.
 */
export class NetInvalidTips extends RelatedNetInvalidTip {
  private offering = false;

  override initUI(): void {
    tween(this.bg).to(SLIDE_SECONDS, { y: 0 }, { easing: 'smooth' }).start();
    this.bePatient();
  }

  /** A restart is the offer's only answer, so it must not outlast the trouble. */
  override destroying(): void {
    if (this.offering) veltro.gui.remove(UIID.GeneralDialog);
  }

  private bePatient(): void {
    this.scheduleOnce(() => {
      if (ModelLocator.getIsConnectedServer()) veltro.gui.remove(UIID.NetInvalidTips);
      else if (GO_FIRST.some((id) => veltro.gui.has(id))) this.bePatient();
      else this.offerRestart();
    }, PATIENCE_SECONDS);
  }

  private offerRestart(): void {
    const offer = {
      title: LanguageData.getLangByID('common_prompt_title_sys'),
      content: LanguageData.getLangByID('translate_609'),
      okWord: LanguageData.getLangByID('translate_610'),
      hideCancel: true,
      vacancy: true,
      okFunc: restartApp,
    };
    const onGone = () => {
      this.offering = false;
      this.bePatient();
    };
    this.offering = true;
    veltro.gui.open(UIID.GeneralDialog, offer, { onRemoved: onGone, onAbandoned: onGone });
  }
}
