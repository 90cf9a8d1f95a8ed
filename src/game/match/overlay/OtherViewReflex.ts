import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { RelatedOtherView } from './OtherView.layout';
import { OtherViewMediator } from './OtherViewMediator';

/** What flashes over a match: its start, and the local player's luck. It takes no touches. */
export class OtherViewReflex extends RelatedOtherView {
  override initUI(): void {
    this.register(OtherViewMediator);
  }

  surprised(): void {
    veltro.audio.playEffect('audios/ludo_chance');
    Utils.Trick.showNodeFloatAnim(this.surprisedMc);
  }

  gameStart(): void {
    Utils.Trick.showNodeFloatAnim(this.gameStartMc);
  }
}
