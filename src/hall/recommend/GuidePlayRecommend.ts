/*
 * Shows one card for each recommended game and lets the player decline. The cards lead to their
 * games by themselves, so this view handles just the refusal.
 */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { ResManager } from '@/ui/res/ResManager';
import { GuidePlayItemReflex } from './GuidePlayItemReflex';
import { type PlayRecommendParams, RelatedGuidePlayRecommend } from './GuidePlayRecommend.layout';

/** Invites the player to try other kinds of game. */
export class GuidePlayRecommend extends RelatedGuidePlayRecommend {
  override initUI(params: PlayRecommendParams): void {
    void this.showCards(params);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { notBtn: this.onClickNot });
  }

  private async showCards({ gameAry }: PlayRecommendParams): Promise<void> {
    // The cards are added synchronously below, so their prefab has to be loaded first.
    await ResManager.Ins.loadReflex(GuidePlayItemReflex);
    // The pop-up may have closed during the load; stopping here also keeps it from being counted
    // as shown.
    if (!this.isValid) return;
    this.layoutPlay.destroyAllChildren();
    for (const data of gameAry) this.layoutPlay.addReflexSync(GuidePlayItemReflex, { data });
    FirebaseAnalysis.analytics('guide_count');
  }

  private onClickNot(): void {
    FirebaseAnalysis.analytics('guide_notnow');
    veltro.gui.remove(UIID.GuidePlayRecommend);
  }
}
