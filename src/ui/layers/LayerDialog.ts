import { clock } from '@/engine';
import { LayerPopUp } from './LayerPopUp';
import type { ScreenRequest, ViewParams } from './types';

/** Shows one screen at a time and queues the rest. The same screen may wait several times. */
export class LayerDialog extends LayerPopUp {
  private readonly waiting: ScreenRequest[] = [];

  override add(request: ScreenRequest): void {
    if (this.isTaken && !request.config.aside) this.waiting.push(request);
    else this.show(request);
  }

  override isWaiting(prefab: string): boolean {
    return this.waiting.some(({ config }) => config.prefab === prefab);
  }

  protected override onHide(vp: ViewParams): void {
    super.onHide(vp);
    if (this.waiting.length > 0) clock.setTimeout(() => this.next());
  }

  /** Between two dialogs the backdrop stays, so that nothing beneath can be tapped. */
  protected override refreshBackdrop(): void {
    if (this.isTaken || this.waiting.length === 0) super.refreshBackdrop();
  }

  private get isTaken(): boolean {
    return [...this.ui_nodes.values()].some(({ config }) => !config.aside);
  }

  private show(request: ScreenRequest): void {
    super.add(request);
    this.refreshBackdrop();
  }

  private next(): void {
    const request = this.isValid && !this.isTaken && this.waiting.shift();
    if (request) this.show(request);
  }
}
