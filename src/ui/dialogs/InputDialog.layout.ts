/*
 * Lays out a panel with one text field and one accept button, bound to a prompt whose answer is a
 * single string. The panel's close button is named rejectBtn, so closing it counts as cancelling.
 */
import { button, dialog, footerY, inputField } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { AnimatedDialog } from './PromptDialog';
import { PROMPT_VEIL } from './prompt.layout';

const HEIGHT = 420;

const layout = dialog(
  'InputDialog',
  // Above the middle, where a phone's keyboard leaves it free.
  { veil: PROMPT_VEIL, y: 120, h: HEIGHT, footer: true, caption: 'titleTxt', close: 'rejectBtn' },
  inputField('nickIpt', { y: 40, h: 88, align: 'center' }),
  button('acceptBtn', { y: footerY(HEIGHT), w: 300, caption: 'accpetTxt' }),
);

export class RelatedInputDialog extends bindingOf(layout, AnimatedDialog<[text: string]>) {}
