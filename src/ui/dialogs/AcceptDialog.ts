import { RelatedAcceptDialog } from './AcceptDialog.layout';
import { fillMessageBox } from './fillMessageBox';
import type { PromptConfig } from './PromptConfig';

/** No player reaches it, as nothing opens it: a message with an accept button and, with `needCancel`, a reject button. */
export class AcceptDialog extends RelatedAcceptDialog {
  override initUI(config: PromptConfig): void {
    fillMessageBox(this, config);
    this.rejectBtn.node.active = config.needCancel === true;
  }
}
