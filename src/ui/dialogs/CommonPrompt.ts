/*
 * Builds the general prompt window and fills it from language keys. The keys are translated here
 * and handed on as finished texts, because the shared filler writes what it gets without looking
 * it up.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { dialog, paragraph } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { fillMessageBox } from './fillMessageBox';
import type { PromptConfig } from './PromptConfig';
import { PromptDialog } from './PromptDialog';
import { answerRow } from './prompt.layout';

const HEIGHT = 480;

const layout = dialog(
  'window',
  { h: HEIGHT, footer: true, caption: 'titleTxt' },
  paragraph('msgTxt', { y: 40, h: 200, size: 34 }),
  answerRow(HEIGHT),
);

/**
 * A missing key stays undefined, so the filler can still put in the usual button word.
 */
const translated = (key: string | undefined) => key && LanguageData.getLangByID(key);

/** The prompt of `tips`, which only developers open. All its words are language keys. */
export class CommonPrompt extends bindingOf(layout, PromptDialog<[]>) {
  override initUI({ title, content, okWord, cancelWord, needCancel }: PromptConfig): void {
    this.titleTxt.string = translated(title) ?? '';
    fillMessageBox(this, {
      content: translated(content),
      okWord: translated(okWord),
      cancelWord: translated(cancelWord),
    });
    // Anything but an explicit true hides the reject button.
    this.rejectBtn.node.active = needCancel === true;
  }
}
