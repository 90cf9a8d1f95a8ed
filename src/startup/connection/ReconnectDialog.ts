import { director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { netChannel } from '@/net/netChannel';
import { RelatedReconnectDialog } from './connection.layout';

/** Offers to quit after a long silence in a match. Retry only closes it, since reconnecting runs by itself. */
export class ReconnectDialog extends RelatedReconnectDialog {
  override initUI(): void {
    netChannel.game?.resetNetOffClosed();
  }

  override initEvent(on: boolean): void {
    const close = () => veltro.gui.remove(UIID.ReconnectDialog);
    this.wireTaps(on, { closeBtn: close, retryBtn: close, exitBtn: () => director.end() });
  }

  /** If the silence lasts, the dialog comes back. */
  override onDisable(): void {
    super.onDisable();
    netChannel.game?.resetPopTimeout();
  }
}
