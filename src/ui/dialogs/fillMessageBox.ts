/*
 * Writes the words of a prompt into any dialog that has the usual message, captions and buttons,
 * and recolours the buttons when accepting means leaving.
 */
import { type Button, type Label, Sprite } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { outlineColor, slabPicture, type Tone } from '../kit';
import type { Fields } from '../view/bindingOf';
import type { PromptConfig } from './PromptConfig';

type MessageBox = Fields<'msgTxt' | 'accpetTxt' | 'rejectTxt' | 'acceptBtn' | 'rejectBtn'>;

function paint({ node }: Button, caption: Label, tone: Tone): void {
  const slab = node.getComponent(Sprite);
  // The slab picture depends on tone and button height. Without a sprite, just the caption's
  // outline changes.
  if (slab) slab.picture = slabPicture(tone, node.h);
  caption.outlineColor = outlineColor(tone);
}

/** Writes a prompt's words. A button that was given none gets the usual one. */
export function fillMessageBox(box: MessageBox, { content = '', okWord, cancelWord, leaves }: PromptConfig): void {
  box.msgTxt.string = content;
  // Only a missing word is replaced; an empty string stays empty.
  box.accpetTxt.string = okWord ?? LanguageData.getLangByID('common_prompt_ok');
  box.rejectTxt.string = cancelWord ?? LanguageData.getLangByID('common_prompt_cancal');
  // Otherwise the buttons keep the tones of their layout.
  if (!leaves) return;
  paint(box.acceptBtn, box.accpetTxt, 'red');
  paint(box.rejectBtn, box.rejectTxt, 'green');
}
