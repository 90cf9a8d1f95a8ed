import { fillMessageBox } from '@/ui/dialogs/fillMessageBox';
import type { PromptConfig } from '@/ui/dialogs/PromptConfig';
import { RelatedActivateVIPDialog } from './dialogs.layout';

/** Offers membership to a player who has met one of the limits that it lifts. */
export class ActivateVIPDialog extends RelatedActivateVIPDialog {
  override initUI(config: PromptConfig): void {
    fillMessageBox(this, config);
    this.titleTxt.string = config.title ?? '';
  }
}
