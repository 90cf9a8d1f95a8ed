import { director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { netChannel } from '@/net/netChannel';
import { RelatedReconnectDialog } from './connection.layout';

/** Offers to quit after a long silence in a match, or to try a new connection. */
export class ReconnectDialog extends RelatedReconnectDialog {
  override initUI(): void {
    netChannel.game?.resetNetOffClosed();
  }

  override initEvent(on: boolean): void {
    const close = () => veltro.gui.remove(UIID.ReconnectDialog);
    const retry = () => {
      close();
      // What the game waits for by now may have died in silence too.
      netChannel.gameClose();
    };
    this.wireTaps(on, { closeBtn: close, retryBtn: retry, exitBtn: () => director.end() });
  }

  /** If the silence lasts, the dialog comes back. */
  override onDisable(): void {
    super.onDisable();
    netChannel.game?.resetPopTimeout();
  }
}
