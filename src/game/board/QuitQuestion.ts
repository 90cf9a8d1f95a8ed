import type { Node } from '@/engine';
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';

/** Whether to leave a match that still runs. When the match has ended, there is nothing left to ask. */
export class QuitQuestion {
  private dialog: Node | null = null;

  async ask(okWord: string, cancelWord: string, okFunc: () => void): Promise<void> {
    this.dialog = await veltro.gui.openAsync(UIID.GeneralDialog, {
      title: say('label_quit_game'),
      content: say('general_dialog_words5'),
      okWord: say(okWord),
      cancelWord: say(cancelWord),
      leaves: true,
      okFunc,
    });
  }

  withdraw(): void {
    if (this.dialog?.isValid) veltro.gui.removeByNode(this.dialog);
  }
}
