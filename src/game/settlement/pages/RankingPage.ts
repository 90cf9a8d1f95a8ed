import type { Label } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { UIID } from '@/model/UIID';
import { prefab } from '@/ui/kit';
import { addView } from '@/ui/view/addView';
import { bindingOf } from '@/ui/view/bindingOf';
import { Countdown } from '@/ui/view/Countdown';
import { showOutcome } from '../look/effects';
import { frameHeight, HEAD, pageFrame, rowList } from '../look/frame';
import { type PageParams, standingsOf } from '../outcome';
import { SettlementRankingItemReflex } from '../rows/SettlementRankingItemReflex';

const layout = prefab('RankingPage', {}, pageFrame(0, rowList('ranking', HEAD)));

export const SECONDS_TO_NEXT_MATCH = 20;

const OVER_THE_PAGE = [UIID.RewardPopUp, UIID.GuideEntranceLvUp, UIID.ShopQuick];

/** A page must not turn unseen, nor its way on begin, which is often a match that costs. */
export const isPageInFront = () => !OVER_THE_PAGE.some((id) => veltro.gui.has(id));

/** The second page of a result: every player's row, and perhaps a countdown to the way on. */
export abstract class RankingPage extends bindingOf(layout)<PageParams> {
  protected rows: SettlementRankingItemReflex[] = [];
  countdown?: Countdown;
  /** It waits until the player has left the first page. */
  protected isCounting = false;
  private hasBegun = false;

  override initEvent(on: boolean): void {
    this.wireEvents(on, { [GameEvent.SettlementNext]: this.onStartCountdown });
  }

  /** The first page moves on a second time, which must not restart a countdown that has been stopped meanwhile. */
  private onStartCountdown(): void {
    if (!this.hasBegun) this.isCounting = true;
    this.hasBegun = true;
  }

  /** `more` is the height of whatever else the page has on its paper. */
  protected showRanking(more = 0): void {
    const { isWin } = this.params;
    showOutcome(this, isWin);
    this.rows = standingsOf(this.params).map((player) =>
      addView(this.ranking, SettlementRankingItemReflex, { ...player, isWin }),
    );
    this.frame.h = frameHeight(this.rows.length, more);
  }

  /** Sets the countdown up, shown in brackets after `words`. */
  protected countDown(seconds: number, label: Label, onEnd: () => void, words = ''): void {
    const show = (left: number) => {
      label.string = `${words}(${Math.floor(left)})`;
    };
    const mayRun = () => this.isCounting && isPageInFront();
    this.countdown = new Countdown(this, { frame: show, end: onEnd, mayRun });
    this.countdown.start(seconds);
    show(seconds);
  }
}
