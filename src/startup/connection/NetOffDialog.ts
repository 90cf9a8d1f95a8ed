import { OPAQUE, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { RelatedNetOffDialog } from './connection.layout';

const FADE_SECONDS = 1;
const PATIENCE_SECONDS = 10;

/** Blinks over a match whose server has fallen silent. The match screen opens and closes it. */
export class NetOffDialog extends RelatedNetOffDialog {
  override initUI(): void {
    tween(this.wiff).to(FADE_SECONDS, { opacity: 0 }).to(FADE_SECONDS, { opacity: OPAQUE }).repeatForever().start();
    ModelLocator.netOff = true;
    this.scheduleOnce(() => veltro.gui.open(UIID.ReconnectDialog), PATIENCE_SECONDS);
  }

  /** However the dialog goes, the back key must not stay blocked. */
  override destroying(): void {
    ModelLocator.netOff = false;
  }
}
