/*
 * Fills the text prompt and passes the typed line on as the answer.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { RelatedInputDialog } from './InputDialog.layout';
import type { InputPromptConfig } from './PromptConfig';

/** Asks for one line of text. */
export class InputDialog extends RelatedInputDialog {
  override initUI({ title = '', content = '', okWord }: InputPromptConfig): void {
    this.titleTxt.string = title;
    this.nickIpt.placeholder = content;
    this.accpetTxt.string = okWord ?? LanguageData.getLangByID('common_prompt_ok');
  }

  /**
   * Replaces the inherited wiring without calling it, because accepting must pass the text, read
   * at the moment of the tap.
   */
  override initEvent(on: boolean): void {
    this.wireTaps(on, { acceptBtn: () => this.onOk(this.nickIpt.string), rejectBtn: this.onCancel });
  }
}
