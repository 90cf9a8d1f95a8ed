import { FULL_SCREEN, prefab } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { PromptDialog } from './PromptDialog';
import { messagePanel, promptDimmer } from './prompt.layout';

const layout = prefab('AcceptDialog', FULL_SCREEN, promptDimmer(), messagePanel('hall-setting-bg'));

export class RelatedAcceptDialog extends bindingOf(layout, PromptDialog<[]>) {}
