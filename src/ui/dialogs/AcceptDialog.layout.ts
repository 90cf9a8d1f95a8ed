import { fullScreen } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { PromptDialog } from './PromptDialog';
import { messagePanel, promptDimmer } from './prompt.layout';

const layout = fullScreen('AcceptDialog', promptDimmer(), messagePanel('hall-setting-bg'));

export class RelatedAcceptDialog extends bindingOf(layout, PromptDialog<[]>) {}
