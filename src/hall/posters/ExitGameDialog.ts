import { director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { RelatedExitGameDialog } from './ExitGameDialog.layout';

/** Asks before the app ends, and offers a reason to stay. */
export class ExitGameDialog extends RelatedExitGameDialog {
  override initUI(): void {}

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      exitBtn: () => director.end(),
      playBtn: this.play,
      gameBtn: this.play,
      closeBtn: this.uiAniClose,
    });
  }

  private play(): void {
    this.uiAniClose();
    veltro.gui.open(UIID.CrushSpouseView);
  }
}
