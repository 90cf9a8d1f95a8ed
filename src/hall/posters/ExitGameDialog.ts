import { director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { mirror } from '@/ui/kit';
import { popIn, popOut } from '@/ui/view/popUpMotion';
import { RelatedExitGameDialog } from './ExitGameDialog.layout';

/** Asks before the app ends, and offers a reason to stay. */
export class ExitGameDialog extends RelatedExitGameDialog {
  override initUI(): void {
    mirror(veltro.language.current, this.closeBtn, this.exitBtn, this.playBtn);
    popIn(this);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      exitBtn: () => director.end(),
      playBtn: this.play,
      gameBtn: this.play,
      closeBtn: this.uiAniClose,
    });
  }

  override uiAniClose(): void {
    popOut(this, UIID.ExitGame);
  }

  private play(): void {
    this.uiAniClose();
    veltro.gui.open(UIID.CrushSpouseView);
  }
}
