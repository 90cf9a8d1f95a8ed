/*
 * Fills the level-up dialog from its parameters and handles its three buttons. Refusing and
 * closing both remove the pop-up, while accepting clears the screens and opens the mode selection
 * at the higher table. Showing, refusing and accepting are reported to analytics; a plain close is
 * not.
 */
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { ResManager } from '@/ui/res/ResManager';
import { showPrice } from '@/ui/widgets/price';
import { type EntranceLvUpParams, RelatedGuideEntranceLvUp } from './GuideEntranceLvUp.layout';

const report = (event: string) => FirebaseAnalysis.analytics(`guide_gameup_${event}`);

/** After a match, shows what a higher table pays and leads straight into its search. */
export class GuideEntranceLvUp extends RelatedGuideEntranceLvUp {
  /**
   * The labels named after fees show the rewards; the fee of the higher table appears as the price
   * on the button.
   */
  override initUI({ reward1, reward2, fee2 }: EntranceLvUpParams): void {
    this.fee1Txt.string = Utils.Tool.indent(reward1);
    this.fee2Txt.string = Utils.Tool.indent(reward2);
    showPrice(this.priceTxt, fee2);
    report('count');
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { notBtn: this.onClickNot, goBtn: this.onClickGo, closeBtn: this.onClickClose });
  }

  private onClickNot(): void {
    report('not_now');
    this.onClickClose();
  }

  /** Clearing takes this pop-up and the result screens with it. */
  private onClickGo(): void {
    report('go');
    // Clearing has to come before opening, or it would fall on the Schema screen just requested.
    ResManager.Ins.clear();
    veltro.gui.open(UIID.Schema, { pid: this.params.entranceId2 });
  }

  private onClickClose(): void {
    veltro.gui.remove(UIID.GuideEntranceLvUp);
  }
}
