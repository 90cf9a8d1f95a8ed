/*
 * Fills the first page of a result from the player's own row and then counts down to the next
 * page. `initUI` sets everything going at once: what the match already knows is written
 * immediately, while the new level and the flag pictures arrive later. When the count ends or Next
 * is tapped, `onNext` dispatches `SettlementNext` and leaves the change of page to whoever
 * listens.
 */
import { veltro } from '@/framework/veltro';
import { GameMatchingType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { GamePlayerResult } from '@/model/wire/ludo';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { Countdown } from '@/ui/view/Countdown';
import { calculateStages } from '../LudoStatsInfo';
import { showDan } from '../look/dan';
import { bump, countUp, either, playProgressAni, setShown, showOutcome } from '../look/effects';
import { coinChangeOf, ownRow, type PageParams, rankBefore, rankPointsOf, signed } from '../outcome';
import { flagOf, gainsOf, rateText, showLevel } from './progress';
import { RelatedSettlementMyselfPage, SMALL_PRIZE_WIDTH } from './SettlementMyselfPage.layout';

/**
 * Seconds for which the old rank stays on view before the new one replaces it.
 */
const NEW_DAN_DELAY = 2;

/** The first page of a result: what the match has brought the player. */
export class SettlementMyselfPageReflex extends RelatedSettlementMyselfPage {
  private readonly counterMax = 10;
  /** A tap on Next leaves it running unseen, so a player who has swiped back is brought forward again. */
  private readonly counter = new Countdown(this, {
    // Once the player has gone on, the ticks continue but write an empty text.
    tick: (left) => this.showCounter(this.hasGoneOn ? 0 : left),
    // Runs even after an earlier tap on Next, so `SettlementNext` can be dispatched more than once
    // for one result.
    end: () => this.onNext(),
    runs: 'seen',
  });
  private hasGoneOn = false;

  override initUI(params: PageParams): void {
    const own = ownRow(params);
    this.initResult(params.isWin);
    this.initBottom();
    this.initDan(own);
    void this.initReward(own, params);
    this.initData(own);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { nextBtn: this.onNext });
  }

  layoutLanguage(language: string): void {
    this.languageLayout(language);
  }

  private initResult(won: boolean): void {
    showOutcome(this, won);
    either(won, [this.topWin, this.centerWin], [this.topLose, this.centerLose]);
  }

  private initBottom(): void {
    setShown(false, this.shareBtn, this.shareBubble);
    this.counter.start(this.counterMax);
  }

  /**
   * With a settlement the rank from before the match is shown first and swapped after the delay,
   * so the change can be seen. Without one the current rank simply stays.
   */
  private initDan({ playerRankSettle: settle, playerRankInfo }: GamePlayerResult): void {
    showDan(this, settle ? rankBefore(settle) : playerRankInfo);
    if (!settle) return;
    this.scheduleOnce(() => {
      showDan(this, settle);
      bump(this.dansNode);
    }, NEW_DAN_DELAY);
  }

  private async initReward(own: GamePlayerResult, { isWin: won, entranceId }: PageParams): Promise<void> {
    // The defaults carry meaning: a rank of 0 looks up index -1 in the awards below, finds nothing
    // and so never shows the auto note.
    const { expAdd = 0, rank = 0, playerRankSettle: settle } = own;
    const change = coinChangeOf(own);
    // The font is chosen by sign, so a change of exactly 0 is yellow.
    this.goldTxt.font = change < 0 ? 'ludored' : 'ludoyellow';
    countUp(this.goldTxt, change);
    this.expNode.active = expAdd > 0;
    this.rankPointNode.active = settle !== undefined;
    // A place that brings experience at this table has brought none: the player has been played for, and is told so.
    this.autoNode.active = expAdd === 0 && change <= 0 && (entranceOf(entranceId).expAward?.[rank - 1] ?? 0) > 0;
    // Points share the row now, so the note gives up its full width of 300.
    if (settle) this.autoNode.w = SMALL_PRIZE_WIDTH;
    if (settle) this.rankPointTxt.string = signed(rankPointsOf(settle, won));
    // Waits for the server, so this stays last: the prizes above are on view before the answer
    // comes.
    const level = await showLevel(
      { level: this.levelTxt, progress: this.progressExpTxt, gain: this.expChangeTxt },
      own,
    );
    // Without an answer the bar is left as it is, and the estimated level stays in the labels.
    if (level) playProgressAni(this.progressExp.uiProgressBar, level.experience / level.nextExp);
  }

  private initData(own: GamePlayerResult): void {
    const stages = calculateStages(gainsOf(own));
    const goals = [
      ['winGold', this.progressEarningTxt, this.progressEarning, this.totalEarningSpr],
      ['defeatNum', this.progressKillCountTxt, this.progressKillCount, this.killCountSpr],
      ['winNum', this.progressWinGamesTxt, this.progressWinGames, this.winGamesSpr],
    ] as const;
    // Ties each career figure to its own text, bar and flag. 450 earned of 1000 reads `450/1000`
    // and fills the bar to 0.45.
    for (const [stat, rate, bar, flag] of goals) {
      const stage = stages[stat];
      rate.string = rateText(stage);
      playProgressAni(bar.uiProgressBar, stage.total / stage.threshold);
      // Not awaited, so a slow picture holds up neither the other goals nor the bars.
      void showWhenLoaded(flag, ResCtrl.Ins.getSpriteSettleAsync(flagOf(stat, stage)));
    }
  }

  private showCounter(seconds: number): void {
    this.timeTxt.string = seconds > 0 ? `(${seconds})` : '';
    setShown(seconds > 0, this.timeTxt);
  }

  /**
   * The flag is set first, so that the next tick cannot bring the seconds back.
   */
  private onNext(): void {
    this.hasGoneOn = true;
    this.showCounter(0);
    veltro.message.dispatchEvent(GameEvent.SettlementNext);
    if (ModelLocator.gameType === GameMatchingType.Ordinary) FirebaseAnalysis.analytics('quickplay_checkout_next');
  }
}
