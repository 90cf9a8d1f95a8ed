/*
 * Fills the guide for one kind of earning, gold if the parameter names no other. The reload method
 * starts two independent requests, one for the promotion area and one for the list, and each hides
 * its own spinner when it settles. Red points are written into the shared WAYS records, from which
 * the rows are then chosen, sorted and drawn. Reloading is repeatable: unchanged promotions are
 * left alone and rows still listed are reused.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import { ask } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { addView } from '../view/addView';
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
  override comesFilled = true;
  /** What the area of the promotions was drawn from. */
  private promoted = '';

  override initUI(): void {
    const { event, title, height } = MODES[this.earning];
    FirebaseAnalysis.analytics(event);
    this.titleTxt.string = LanguageData.getLangByID(title);
    this.panel.h = height;
  }

  /**
   * Each part catches its own failed request, so one refusal does not stop the other from filling.
   */
  override reload(): Promise<unknown> {
    return Promise.all([this.fillTipArea(), this.fillList()]);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.onClickCloseBtn });
  }

  onClickCloseBtn(): void {
    veltro.gui.remove(UIID.GoldGet);
  }

  private get earning(): Earning {
    const { params } = this;
    return params === Earning.Diamond || params === Earning.Chest ? params : Earning.Gold;
  }

  private async fillTipArea(): Promise<void> {
    const allPacks = this.earning !== Earning.Chest;
    const data = await Apps.httpProxy.listSpecialPacksV2(allPacks, allPacks, true).catch(() => null);
    // The screen may have been closed while the request was under way, and its nodes must not be
    // touched then.
    if (!this.isValid) return;
    this.waiting2Mc.active = false;
    // Wrapped in an object because JSON.stringify(undefined) is not a string; a missing answer
    // becomes "{}", which differs from the initial empty string and so still gets drawn.
    const news = JSON.stringify({ data });
    if (data === null || news === this.promoted) return;
    this.promoted = news;
    if (this.earning !== Earning.Gold) {
      this.tipBg1.active = true;
    } else if (data && promotions.show) {
      this.tipBgNd.destroyAllChildren();
      await promotions.show(this.tipBgNd, data);
    } else {
      this.tipBg2.active = true;
    }
  }

  private async fillList(): Promise<void> {
    const points = await ask(Routing.apis.capitalRedPoint, undefined).catch(() => null);
    if (!this.isValid) return;
    this.waitingMc.active = false;
    if (points === null) return;
    const ways = WAYS[this.earning];
    // Has to come before listed, which filters and sorts by the fields written here.
    applyRedPoints(ways, points);
    const rows = listed(ways, veltro.gui.has(UIID.Ludo));
    const shown = this.content.getComponentsInChildren(GetItemReflex);
    // Rows are matched by the identity of their Way record. Destroying only those no longer listed
    // keeps a button alive under a pressing finger.
    for (const row of shown) if (!rows.includes(row.params)) row.node.destroy();
    for (const way of rows) {
      const row = shown.find(({ params }) => params === way) ?? addView(this.content, GetItemReflex, way);
      // Moves each row to the end in turn, which leaves them in list order: with A, B on screen
      // and B, A wanted, moving B and then A gives B, A.
      row.node.siblingIndex = -1;
      row.show();
    }
  }
}
