/** The pages that only lead to a screen. */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { fillRewardArea } from '@/ui/rewards/rewardCells';
import { RelatedTaskMiniPage0, RelatedTaskMiniPage2, RelatedTaskMiniPage3, RelatedTaskMiniPage4 } from './pages.layout';

const CELL_SCALE = 0.56;

/**
 * Takes no params and, unlike the detail button of the task page, opens the task screen without an
 * analytics event.
 */
export class TaskMiniPage0Reflex extends RelatedTaskMiniPage0 {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { detailBtn: () => veltro.gui.open(UIID.TaskView) });
  }
}

export class TaskMiniPage2Reflex extends RelatedTaskMiniPage2 {
  override initUI(): void {
    // Hands over both places for rewards, a plain row and a scrolling grid, and leaves the choice
    // to `fillRewardArea`. Four rewards, for example, land in the grid.
    const area = { row: this.contentSingle, grid: this.contentMost, scroller: this.scroller };
    fillRewardArea(area, this.params.rewards, { scale: CELL_SCALE });
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { detailBtn: this.onClickDetailBtn });
  }

  private onClickDetailBtn(): void {
    FirebaseAnalysis.analytics('newplayer_gift_banner');
    veltro.gui.open(UIID.ShopFirstBuyGiftPopUp);
  }
}

/**
 * Differs from page 4 in its target: this one opens `ShopGiftGrade`, the other `ShopGiftDan`.
 */
export class TaskMiniPage3Reflex extends RelatedTaskMiniPage3 {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { detailBtn: () => veltro.gui.open(UIID.ShopGiftGrade) });
  }
}

export class TaskMiniPage4Reflex extends RelatedTaskMiniPage4 {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { detailBtn: () => veltro.gui.open(UIID.ShopGiftDan) });
  }
}
