import { fillMessageBox } from './fillMessageBox';
import { RelatedGeneralDialog } from './GeneralDialog.layout';
import type { PromptConfig } from './PromptConfig';

/** A message with an accept button and, unless `hideCancel` is set, a reject button. */
export class GeneralDialog extends RelatedGeneralDialog {
  override initUI(config: PromptConfig): void {
    fillMessageBox(this, config);
    this.rejectBtn.node.active = !config.hideCancel;
  }
}
