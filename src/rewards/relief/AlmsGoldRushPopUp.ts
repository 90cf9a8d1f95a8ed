import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import type { GoldRushAlms } from '@/net/api/rewards';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { claim } from '@/ui/rewards/claim';
import { Countdown } from '@/ui/view/Countdown';
import { RelatedAlmsGoldRushPopUp } from './AlmsGoldRushPopUp.layout';

const COUNTDOWN_SECONDS = 5;
const RELIEFS_A_DAY = 3;

/** Relief for a player who goes bankrupt in a Gold Rush match. It cannot be declined, and claims by itself in time. */
export class AlmsGoldRushPopUp extends RelatedAlmsGoldRushPopUp {
  readonly restTime = new Countdown(this, { tick: this.decRestTime, runs: 'awake' });
  private claimed = false;

  override initUI({ receiveTimes, totalReceiveTimes = RELIEFS_A_DAY }: Partial<GoldRushAlms>): void {
    this.r2Txt.string = `${totalReceiveTimes - (receiveTimes ?? totalReceiveTimes)}/${totalReceiveTimes}`;
    this.restTime.start(COUNTDOWN_SECONDS);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { getBtn: this.onClickGetBtn, closeBtn: this.onClickCloseBtn });
  }

  /** The match waits for this gold, so the back key claims too. */
  override normalDo(): void {
    void this.onClickCloseBtn();
  }

  updateTime(): void {
    this.labelGroupTxt.string = `${LanguageData.getLangByID('translate_477')} (${this.restTime.left})`;
  }

  decRestTime(): void {
    this.updateTime();
    if (this.restTime.left === 0) void this.onClickGetBtn();
  }

  async onClickGetBtn(): Promise<void> {
    if (this.claimed) return;
    this.claimed = true;
    this.restTime.stop();
    FirebaseAnalysis.analytics('goldrush_alms_receive');
    let isAnswered = true;
    const reply = await claim(Apps.httpProxy.goldRushAlmsRec(), this).catch((words) => {
      isAnswered = words !== undefined;
    });
    if (reply) veltro.message.dispatchEvent(GameEvent.GoldRushAlmsUpdate, reply);
    if (!this.isValid) return;
    if (isAnswered) return this.uiAniClose();
    // Without this gold the match is lost, and it still waits. If it has come all the same, the match closes the dialog.
    this.claimed = false;
    this.restTime.start(COUNTDOWN_SECONDS);
  }

  onClickCloseBtn(): Promise<void> {
    return this.onClickGetBtn();
  }
}
