import { Veil } from '../kit/surfaces';
import { fillMessageBox } from './fillMessageBox';
import { RelatedGeneralDialog } from './GeneralDialog.layout';
import type { PromptConfig } from './PromptConfig';

/** A message with an accept button and, unless `hideCancel` is set, a reject button. */
export class GeneralDialog extends RelatedGeneralDialog {
  override initUI(config: PromptConfig): void {
    fillMessageBox(this, config);
    this.rejectBtn.node.active = !config.hideCancel;
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    const veil = this.node.getComponentInChildren(Veil);
    if (veil && this.config.vacancy) this.wire(on, veil.node, 'touch-end', this.onClose);
  }
}
