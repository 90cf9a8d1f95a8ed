import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { ApiCode } from '@/net/api/Api';
import { Routing } from '@/net/api/Routing';
import { toastIfAny } from '@/net/toastIfAny';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { GetItemReflex } from './GetItemReflex';
import { RelatedGoldGet } from './GoldGet.layout';
import { promotions } from './promotions';
import { applyRedPoints, Earning, listed, WAYS } from './ways';

const MODES = {
  [Earning.Gold]: { event: 'gold_get_open', title: 'translate_133', height: 950 },
  [Earning.Diamond]: { event: 'diamond_get_open', title: 'translate_134', height: 950 },
  [Earning.Chest]: { event: 'chest_get_open', title: 'translate_350', height: 560 },
};

/** Lists the ways to earn gold, diamonds or chests, each with a button that leads there. */
export class GoldGetReflex extends RelatedGoldGet {
  override initUI(mode: number | undefined): Promise<unknown> {
    const earning = mode === Earning.Diamond || mode === Earning.Chest ? mode : Earning.Gold;
    const { event, title, height } = MODES[earning];
    FirebaseAnalysis.analytics(event);
    this.titleTxt.string = LanguageData.getLangByID(title);
    this.panel.h = height;
    return Promise.all([this.fillTipArea(earning), this.fillList(earning)]);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.onClickCloseBtn });
  }

  onClickCloseBtn(): void {
    veltro.gui.remove(UIID.GoldGet);
  }

  private async fillTipArea(earning: Earning): Promise<void> {
    const allPacks = earning !== Earning.Chest;
    // The proxy has told the player of a refusal.
    const answer = await Apps.httpProxy.listSpecialPacksV2(allPacks, allPacks, true).then(
      (data) => ({ data }),
      () => null,
    );
    if (!this.isValid) return;
    this.waiting2Mc.active = false;
    if (!answer) return;
    const { data } = answer;
    if (earning !== Earning.Gold) {
      this.tipBg1.active = true;
    } else if (data && promotions.show) {
      this.tipBgNd.destroyAllChildren();
      await promotions.show(this.tipBgNd, data);
    } else {
      this.tipBg2.active = true;
    }
  }

  private async fillList(earning: Earning): Promise<void> {
    const { res } = await veltro.http.postAsync(Routing.apis.capitalRedPoint);
    if (!this.isValid) return;
    this.waitingMc.active = false;
    if (res?.code !== ApiCode.Success) {
      toastIfAny(res?.message);
      return;
    }
    applyRedPoints(WAYS[earning], res.data ?? {});
    for (const way of listed(WAYS[earning], veltro.gui.has(UIID.Ludo))) void this.content.addReflex(GetItemReflex, way);
  }
}
