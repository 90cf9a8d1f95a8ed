import { dialogPanel, FULL_SCREEN, paragraph, prefab } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { AnimatedDialog } from './PromptDialog';
import { answerRow, promptDimmer } from './prompt.layout';

const HEIGHT = 450;

const layout = prefab(
  'GeneralDialog',
  FULL_SCREEN,
  promptDimmer(),
  dialogPanel(
    'panel',
    { h: HEIGHT, footer: true },
    paragraph('msgTxt', { y: 70, h: 230, size: 34 }),
    answerRow(HEIGHT),
  ),
);

export class RelatedGeneralDialog extends bindingOf(layout, AnimatedDialog<[]>) {}
