import type { Label, Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import type { PromptConfig } from './PromptConfig';

interface MessageBox {
  msgTxt: Label;
  accpetTxt: Label;
  rejectTxt: Label;
  answers: Node;
}

/** Writes a prompt's words. A button that was given none gets the usual one. */
export function fillMessageBox(box: MessageBox, { content = '', okWord, cancelWord }: PromptConfig): void {
  box.msgTxt.string = content;
  box.accpetTxt.string = okWord ?? LanguageData.getLangByID('common_prompt_ok');
  box.rejectTxt.string = cancelWord ?? LanguageData.getLangByID('common_prompt_cancal');
}
