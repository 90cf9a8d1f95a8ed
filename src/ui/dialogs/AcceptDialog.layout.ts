import { dialogPanel, FULL_SCREEN, paragraph, prefab } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { PromptDialog } from './PromptDialog';
import { answerRow, promptDimmer } from './prompt.layout';

const HEIGHT = 450;

const layout = prefab(
  'AcceptDialog',
  FULL_SCREEN,
  promptDimmer(),
  dialogPanel(
    'hall-setting-bg',
    { h: HEIGHT, footer: true },
    paragraph('msgTxt', { y: 70, h: 230, size: 34 }),
    answerRow(HEIGHT),
  ),
);

export class RelatedAcceptDialog extends bindingOf(layout, PromptDialog<[]>) {}
