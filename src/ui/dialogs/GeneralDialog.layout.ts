import { fullScreen } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { AnimatedDialog } from './PromptDialog';
import { messagePanel, promptDimmer } from './prompt.layout';

const layout = fullScreen('GeneralDialog', promptDimmer(), messagePanel('panel'));

export class RelatedGeneralDialog extends bindingOf(layout, AnimatedDialog<[]>) {}
