import { button, dialogPanel, footerY, fullScreen, inputField } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { AnimatedDialog } from './PromptDialog';
import { promptDimmer } from './prompt.layout';

const HEIGHT = 420;

const layout = fullScreen(
  'InputDialog',
  promptDimmer(),
  // Above the middle, where a phone's keyboard leaves it free.
  dialogPanel(
    'panel',
    { y: 120, h: HEIGHT, footer: true, caption: 'titleTxt', close: 'rejectBtn' },
    inputField('nickIpt', { y: 40, h: 88, align: 'center' }),
    button('acceptBtn', { y: footerY(HEIGHT), w: 300, caption: 'accpetTxt' }),
  ),
);

export class RelatedInputDialog extends bindingOf(layout, AnimatedDialog<[text: string]>) {}
