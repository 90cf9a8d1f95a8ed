import { LayerPopUp } from './LayerPopUp';
import type { ScreenRequest } from './types';

/** Shows one screen at a time and queues the rest. The same screen may wait several times. */
export class LayerDialog extends LayerPopUp {
  override add(request: ScreenRequest): void {
    if (this.isTaken && !request.config.aside) {
      this.waiting.push(request);
      return;
    }
    super.add(request);
    this.refreshBackdrop();
  }

  protected override next(): void {
    if (!this.isTaken) super.next();
  }

  /** Between two dialogs the backdrop stays, so that nothing beneath can be tapped. */
  protected override refreshBackdrop(): void {
    if (this.isTaken || this.waiting.length === 0) super.refreshBackdrop();
  }

  private get isTaken(): boolean {
    return this.screens.some(({ config }) => !config.aside);
  }
}
