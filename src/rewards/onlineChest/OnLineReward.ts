/*
 * Shows how far the player has come through the day's timed chests, and offers an advertisement,
 * the chest or a closing text. Records come from reload, from a claimed chest or from an
 * advertisement, and all end in updateInfo, which moves the bar, sets the countdown and picks the
 * offer. Those after a claim or an advertisement pass through adopt, which also tells the home
 * page. The cells are built once, from the first record that reload receives.
 */
import { type Label, Layout, ProgressBar, stopTweens, tween } from '@/engine';
import { say } from '@/framework/language/say';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { Exceptionals } from '@/model/tables/Exceptionals';
import type { Id } from '@/net/api/common';
import { AdClass, type OnlineChest, type OnlineStage } from '@/net/api/rewards';
import { ask } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { NativeUtils } from '@/platform/NativeUtils';
import { claim } from '@/ui/rewards/claim';
import { playRewardedAd } from '@/ui/rewards/playRewardedAd';
import { addView } from '@/ui/view/addView';
import { Countdown } from '@/ui/view/Countdown';
import { BAR_LENGTH } from '../shared/stageBar.layout';
import { RelatedOnLineReward, TIME } from './OnLineReward.layout';
import { OnLineRewardItemReflex, STAGE_CELL } from './OnLineRewardItemReflex';
import { fillOf, MOST_STAGES } from './stages';

const FILL_SECONDS = 0.3;

/**
 * Whole minutes, rounded down: 300 seconds give 5, and 90 give 1.
 */
const minutesText = (seconds: number) => say('online_minutes', Math.floor(seconds / 60));
/**
 * A failed request becomes undefined, which callers take as no news and keep what is shown.
 */
const askRecord = () => Apps.httpProxy.getRealtimeTaskInfo(ask).catch(() => undefined);

/** The day's chests for time spent online. The home page hears of every change. */
export class OnLineReward extends RelatedOnLineReward {
  override comesFilled = true;
  curTaskCode: Id = '';
  timeTxts: Label[] = [];
  /**
   * When the time is up the server is asked again, and its record decides whether the chest is
   * ready.
   */
  private readonly wait = new Countdown(this, { end: () => this.reload(), runs: 'always' });

  override initUI(): void {
    // Place i holds the end of stage i, which is why time1Txt, the start, is not among them.
    this.timeTxts = [this.time2Txt, this.time3Txt, this.time4Txt, this.time5Txt];
  }

  override async reload(): Promise<void> {
    const record = await askRecord();
    if (!this.isValid) return;
    this.waiting.active = false;
    // No cells yet means the first record, also when earlier requests have failed.
    if (record) this.updateInfo(record, this.layoutRewad.children.length === 0);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { adBtn: this.onClickAdBtn, getBtn: this.onClickGetBtn, closeBtn: this.onClickCloseBtn });
  }

  async updateData(): Promise<void> {
    this.adopt(await askRecord());
  }

  updateInfo(record: OnlineChest, first = false): void {
    const { taskCode, realtimeTaskRemainSeconds: secondsLeft } = record;
    // A finished day has no code, and the last known one is then kept.
    if (taskCode) this.curTaskCode = taskCode;
    if (first) this.addStages(record.taskConfigs.slice(0, MOST_STAGES));
    const bar = this.slider.getOrAddComponent(ProgressBar);
    // An earlier fill still running would go on moving the same bar.
    stopTweens(bar);
    tween(bar)
      .to(FILL_SECONDS, { progress: fillOf(record) })
      .start();
    // Undefined is not zero: without a remaining time the chest is not ready, no countdown runs,
    // and the advertisement is offered.
    const ready = secondsLeft !== undefined && secondsLeft <= 0;
    if (taskCode && secondsLeft && !ready) this.wait.start(secondsLeft);
    else this.wait.stop();
    if (taskCode) this.offer(ready ? this.getBtn : this.adBtn);
    else this.offer(this.doneTxt);
  }

  async onClickAdBtn(): Promise<void> {
    if (!this.curTaskCode) return;
    FirebaseAnalysis.analytics('ad_click_onlineChest');
    // The wait is shortened in the claim step of the advertisement, not by the tap itself.
    await playRewardedAd(Exceptionals.AD_ID_ONLINE_REWARD, { claim: () => this.shortenWait() });
  }

  async onClickGetBtn(): Promise<void> {
    if (!this.curTaskCode) return;
    NativeUtils.General.analytics({ taskCode: this.curTaskCode }, 'online_open_chest');
    // A refusal ends as undefined and changes no offer, so the button stays for another try.
    const opened = await claim(Apps.httpProxy.finishOnlineRealtime(), this).catch(() => undefined);
    // Also when the pop-up has been closed meanwhile: the home page would still offer this chest.
    if (opened) void this.updateData();
    // Of the next chest nothing is offered before it is known.
    if (this.isValid && opened) this.offer(opened.nextTaskCode ? undefined : this.doneTxt);
  }

  onClickCloseBtn(): void {
    this.uiAniClose();
  }

  private async shortenWait(): Promise<void> {
    const reply = await Apps.httpProxy.taskAdNotify(AdClass.OnlineChest, this.curTaskCode).catch(() => undefined);
    // A failed reply has no record, and adopt then leaves everything as it was.
    this.adopt(reply?.realtimeTaskInfo);
  }

  private adopt(record: OnlineChest | undefined): void {
    if (!record) return;
    // Drawn only while the pop-up is there, but the notice goes out in either case.
    if (this.isValid) this.updateInfo(record);
    Apps.facade.sendNotification(Notices.Home.APP_HOME_REFRESHONLINE, record);
  }

  /** Each cell stands over its stretch of the bar, and its time at the end of that. */
  private addStages(stages: readonly OnlineStage[]): void {
    this.time1Txt.string = minutesText(0);
    for (const [index, data] of stages.entries()) {
      addView(this.layoutRewad, OnLineRewardItemReflex, { data });
      const time = this.timeTxts[index];
      if (!time) continue;
      time.string = minutesText(data.needRealOnlineSeconds);
      time.node.active = true;
    }
    // On a bar of 520 four stages get 130 each: 8 between cells 122 wide, 26 between times 104
    // wide. So both rows step by 130. The limit of 1 avoids a division by zero when there are no
    // stages.
    const stretch = BAR_LENGTH / Math.max(stages.length, 1);
    this.layoutRewad.getOrAddComponent(Layout).spacingX = stretch - STAGE_CELL.w;
    this.times.getOrAddComponent(Layout).spacingX = stretch - TIME.w;
  }

  private offer(shown?: OnLineReward['adBtn' | 'doneTxt']): void {
    // Hides the two others in the same pass; with no argument, all three.
    for (const one of [this.adBtn, this.getBtn, this.doneTxt]) one.node.active = one === shown;
  }
}
