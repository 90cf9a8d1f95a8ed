/*
 * Opens the general dialog to confirm quitting, looking up the button words as language keys and
 * leaving `okFunc` to the dialog; callers get no handle back.
 */
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';

/** Whether to leave a match that still runs. */
export function askToQuit(okWord: string, cancelWord: string, okFunc: () => void): void {
  veltro.gui.open(UIID.GeneralDialog, {
    title: say('label_quit_game'),
    content: say('general_dialog_words5'),
    okWord: say(okWord),
    cancelWord: say(cancelWord),
    leaves: true,
    okFunc,
  });
}
