import type { PromptConfig } from '@/ui/dialogs/PromptConfig';
import { RelatedActivateVIPDialog } from './dialogs.layout';

/** Offers membership to a player who has met one of the limits that it lifts. */
export class ActivateVIPDialog extends RelatedActivateVIPDialog {
  override initUI({ title = '', content = '', okWord = '', cancelWord = '' }: PromptConfig): void {
    this.titleTxt.string = title;
    this.msgTxt.string = content;
    this.accpetTxt.string = okWord;
    this.rejectTxt.string = cancelWord;
  }
}
