import type { Label, Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { UIID } from '@/model/UIID';
import { addView } from '@/ui/view/addView';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { Countdown } from '@/ui/view/Countdown';
import { showOutcome } from '../look/effects';
import { frameHeight } from '../look/frame';
import { type PageParams, standingsOf } from '../outcome';
import { SettlementRankingItemReflex } from '../rows/SettlementRankingItemReflex';

export const SECONDS_TO_NEXT_MATCH = 20;

/** What a page itself brings up. Its way on is often a match that costs, and must not begin unseen behind these. */
const OVER_THE_PAGE = [UIID.GuideEntranceLvUp, UIID.ShopQuick];

/** The second page of a result: every player's row, their likes, and perhaps a countdown to the way on. */
export abstract class RankingPage extends BaseReflection<PageParams> {
  declare readonly frame: Node;
  declare readonly panelWin: Node;
  declare readonly panelLose: Node;
  declare readonly win: Node;
  declare readonly lose: Node;
  declare readonly ranking: Node;

  protected rows: SettlementRankingItemReflex[] = [];
  countdown?: Countdown;
  /** It waits until the player has left the first page. */
  protected isCounting = false;

  override initEvent(on: boolean): void {
    this.wireEvents(on, {
      [GameEvent.SettlementNext]: this.onStartCountdown,
      [GameEvent.SettlementLikeNotify]: (like) => {
        for (const row of this.rows) row.updateLike(like);
      },
    });
  }

  protected onStartCountdown(): void {
    this.isCounting = true;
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
    const mayRun = () => this.isCounting && !OVER_THE_PAGE.some((id) => veltro.gui.has(id));
    this.countdown = new Countdown(this, { frame: show, end: onEnd, mayRun });
    this.countdown.start(seconds);
    show(seconds);
  }
}
