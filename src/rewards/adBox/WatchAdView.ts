/*
 * Lets the player watch rewarded advertisements up to a daily total and shows how many are done.
 * The record from the server sets the total, the count and the clock; each claim afterwards
 * updates the count alone. The button, the bar and the ticks are all derived from the two
 * counters, so a change of count has to go through showCount, and updateAdBtnState must follow it.
 */
import { ProgressBar } from '@/engine';
import { TimeUtil } from '@/framework/time/TimeUtil';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { UIID } from '@/model/UIID';
import { AdClass } from '@/net/api/rewards';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { claim } from '@/ui/rewards/claim';
import { playRewardedAd } from '@/ui/rewards/playRewardedAd';
import { Countdown } from '@/ui/view/Countdown';
import { shareOf } from '../shared/shareOf';
import { RelatedWatchAdView } from './WatchAdView.layout';

/** A few advertisements a day, each for a reward. The count shown is always the server's last word. */
export class WatchAdView extends RelatedWatchAdView {
  override comesFilled = true;
  /**
   * Both counters stay 0 until a record arrives, and 0 of 0 means that no advertisement is left to
   * play.
   */
  curFinishedAdTimes = 0;
  totalAdTimes = 0;
  readonly timer = new Countdown(this, { tick: this.timeClockSchedule, runs: 'always' });

  override async reload(): Promise<void> {
    const record = await Apps.httpProxy.taskListAdTask().catch(() => undefined);
    // Without a record the screen keeps what it showed. The player may also have closed it during
    // the wait, and then its nodes must not be touched.
    if (!record || !this.isValid) return;
    // Set before showCount, which divides by it and prints it.
    this.totalAdTimes = record.totalAdTimes;
    this.showCount(record.finishedAdTimes);
    this.timer.start(record.leftSeconds);
    this.updateAdBtnState();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { adBtn: this.onClickAdBtn, closeBtn: this.onClickCloseBtn });
  }

  updateAdBtnState(): void {
    this.adBtn.interactable = this.hasAdsLeft;
    this.adBtnGray.active = !this.hasAdsLeft;
  }

  timeClockSchedule(): void {
    // With nothing left the clock shows dashes instead of zeros.
    this.clockTxt.string = this.timer.left > 0 ? TimeUtil.FormatTimeToHHMMSS(this.timer.left) : '--:--:--';
  }

  async onClickAdBtn(): Promise<void> {
    FirebaseAnalysis.analytics('ad_click_rewardBox');
    // The button is greyed from a record, so when none could be had a tap still gets this far and
    // ends here.
    if (!this.hasAdsLeft) return;
    // Off while the advertisement runs, so that a second tap cannot start another.
    this.adBtn.interactable = false;
    await playRewardedAd(Exceptionals.AD_ID_WATCHAD_REWARD, { claim: () => this.claim() });
    // Runs after success and failure alike: a failed advertisement at 0/6 gives the button back,
    // the sixth paid one leaves it grey.
    if (this.isValid) this.updateAdBtnState();
  }

  onClickCloseBtn(): void {
    veltro.gui.remove(UIID.WatchAdView);
  }

  private get hasAdsLeft(): boolean {
    return this.curFinishedAdTimes < this.totalAdTimes;
  }

  private async claim(): Promise<void> {
    FirebaseAnalysis.analytics('ad_click_rewardBox_geted');
    const reply = await claim(Apps.httpProxy.taskAdNotify(AdClass.RewardBox), this).catch(() => undefined);
    // A reply without a count leaves the old one standing, and a failed claim changes nothing.
    if (reply && this.isValid) this.showCount(reply.adTaskVO?.watchedAdTimes ?? this.curFinishedAdTimes);
  }

  private showCount(watched: number): void {
    this.curFinishedAdTimes = watched;
    this.adTxt.string = `${watched}/${this.totalAdTimes}`;
    this.progressBar.getOrAddComponent(ProgressBar).progress = shareOf(watched, this.totalAdTimes);
    const ticks = this.steps.children.flatMap((step) => step.child('Watched') ?? []);
    // The index starts at 0, so a count of 2 ticks the cells 0 and 1, which are Step1 and Step2.
    for (const [index, tick] of ticks.entries()) tick.active = index < watched;
  }
}
