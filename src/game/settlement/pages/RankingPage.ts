import type { Label } from '@/engine';
import { GameEvent } from '@/model/GameEvent';
import { prefab } from '@/ui/kit';
import { addView } from '@/ui/view/addView';
import { bindingOf } from '@/ui/view/bindingOf';
import { Countdown } from '@/ui/view/Countdown';
import { leadOn } from '../exits';
import { showOutcome } from '../look/effects';
import { frameHeight, HEAD, pageFrame, rowList } from '../look/frame';
import { type PageParams, standingsOf } from '../outcome';
import { SettlementRankingItemReflex } from '../rows/SettlementRankingItemReflex';

const layout = prefab('RankingPage', {}, pageFrame(0, rowList('ranking', HEAD)));

export const SECONDS_TO_NEXT_MATCH = 20;

/** The second page of a result: every player's row, and perhaps a countdown to the way on. */
export abstract class RankingPage extends bindingOf(layout)<PageParams> {
  protected rows: SettlementRankingItemReflex[] = [];
  protected countdown?: Countdown;
  private hasBegun = false;

  override initEvent(on: boolean): void {
    this.wireEvents(on, { [GameEvent.SettlementNext]: this.onStartCountdown });
  }

  /** The first page moves on a second time, which must not restart a countdown that has been stopped meanwhile. */
  private onStartCountdown(): void {
    if (!this.hasBegun) this.setCounting(true);
    this.hasBegun = true;
  }

  protected setCounting(isCounting: boolean): void {
    if (this.countdown) this.countdown.isPaused = !isCounting;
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

  /** Sets the countdown up, shown in brackets after `words`. It waits until the player has left the first page. */
  protected countDown(seconds: number, label: Label, onEnd: () => void, words = ''): void {
    const show = (left: number) => {
      label.string = `${words}(${Math.floor(left)})`;
    };
    this.countdown = new Countdown(this, { frame: show, end: () => leadOn(onEnd), runs: 'seen' });
    this.setCounting(false);
    this.countdown.start(seconds);
    show(seconds);
  }
}
