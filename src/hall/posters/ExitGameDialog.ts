import { director } from '@/engine';
import { showHosts } from '@/ui/hall/wayfinding';
import { RelatedExitGameDialog } from './ExitGameDialog.layout';

/** Asks before the app ends, and offers a reason to stay. */
export class ExitGameDialog extends RelatedExitGameDialog {
  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      exitBtn: () => director.end(),
      playBtn: showHosts,
      gameBtn: showHosts,
    });
  }
}
