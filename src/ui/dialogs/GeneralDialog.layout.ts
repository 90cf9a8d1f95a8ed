/*
 * Binds the shared message box to the prompt that pops in and out.
 */
import { bindingOf } from '../view/bindingOf';
import { AnimatedDialog } from './PromptDialog';
import { messageBox } from './prompt.layout';

export class RelatedGeneralDialog extends bindingOf(messageBox('GeneralDialog'), AnimatedDialog<[]>) {}
