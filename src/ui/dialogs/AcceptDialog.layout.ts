/*
 * Binds the shared message box to the prompt behaviour without pop animation.
 */
import { bindingOf } from '../view/bindingOf';
import { PromptDialog } from './PromptDialog';
import { messageBox } from './prompt.layout';

export class RelatedAcceptDialog extends bindingOf(messageBox('AcceptDialog'), PromptDialog<[]>) {}
