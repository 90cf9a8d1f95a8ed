import { FULL_SCREEN, prefab } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { AnimatedDialog } from './PromptDialog';
import { messagePanel, promptDimmer } from './prompt.layout';

const layout = prefab('GeneralDialog', FULL_SCREEN, promptDimmer(), messagePanel('panel'));

export class RelatedGeneralDialog extends bindingOf(layout, AnimatedDialog<[]>) {}
