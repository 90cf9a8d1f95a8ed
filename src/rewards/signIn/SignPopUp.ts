/*
 * Runs the sign-in pop-up: it takes a record from its opener or fetches one, draws it, and claims
 * today's reward. A claim goes either straight to the server or through a rewarded advertisement,
 * and both roads meet in onSigned, which changes the local record and animates the bar. The
 * drawing methods read that record, so it has to be changed before they are called. Closing the
 * pop-up while today is open goes through the same claim first.
 */
import { clock, Label, type Node, ProgressBar, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { UIID } from '@/model/UIID';
import { AdClass, type SignInfo } from '@/net/api/rewards';
import { succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { askSignInfo } from '@/ui/hall/dailyRewards';
import { waitFor } from '@/ui/notify/waitFor';
import { claim } from '@/ui/rewards/claim';
import { playRewardedAd } from '@/ui/rewards/playRewardedAd';
import { QipaoSign } from '@/ui/widgets/QipaoSign';
import { calendarOf, currentDayOf, fillOf, isReceived } from './calendar';
import { SignDayCell } from './SignDayCell';
import { RelatedSignPopUp } from './SignPopUp.layout';

const SECONDS = { fill: 0.5, pause: 0.5 };
/**
 * How long a closing player waits for the claim's answer before the pop-up goes anyway.
 */
const PATIENCE_MS = 2000;
const RETENTION_DAY = 2;
/**
 * Stands for "nothing loaded yet" and is recognised by identity in reload. With today closed and
 * both lists empty, no claim can start from it and the shared object stays unchanged.
 */
const NO_RECORD: SignInfo = {
  todayCanSignIn: false,
  totalDay: 0,
  accumulateDay: 0,
  accumulateRewardList: [],
  rewardList: [],
};

/** The week's calendar of rewards. Closing it while today is open claims today's. */
export class SignPopUp extends RelatedSignPopUp {
  override comesFilled = true;
  curDayIndex = -1;
  curGiftId = -1;
  /** Admits one claim at a time, by either road. */
  canClick = true;
  /**
   * True only during the direct claim. An advertisement clears canClick but leaves this false,
   * which is how claimAndClose tells the two apart.
   */
  private isClaiming = false;
  private record = NO_RECORD;

  override initUI(params: SignInfo | object): void {
    if ('rewardList' in params) this.adopt(params);
  }

  /** A task's link opens it without a record. */
  override async reload(isFirst = false): Promise<void> {
    // A record adopted in initUI makes the first fetch needless. Later reloads do fetch, and if
    // they fail the record on show is kept.
    if (isFirst && this.record !== NO_RECORD) return;
    const info = await (isFirst ? waitFor(askSignInfo()) : askSignInfo());
    // The pop-up may have been closed during the request, and its nodes must not be touched then.
    if (!this.isValid) return;
    if (info) this.adopt(info);
    else if (isFirst) veltro.gui.remove(UIID.SignPopUp);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      bgBtn: this.onClickBgBtn,
      collectBtn: this.onClickCollectBtn,
      twoBtn: this.onClickTwoBtn,
      closeBtn: this.onClickCloseBtn,
      qipaoBgBtn: this.onClickQipaoBg,
    });
    for (const [index, cell] of this.days.children.entries()) this.wireTap(on, cell, () => this.onClickDayTemp(index));
    // Milestones are numbered from 1 here, matching the node names, and turned back into a list
    // index when the rewards are looked up.
    for (const [index, mark] of this.marks.children.entries()) {
      const gift = mark.child('Gift') ?? mark;
      this.wireTap(on, gift, () => this.onClickGiftBtn(index + 1, gift));
    }
  }

  /**
   * Brings the bar to the record's fill, at once or over half a second. With marking set, the
   * milestone just reached is ticked when the bar arrives, not before. The afterwards callback
   * belongs to the animated road alone and runs half a second after the tick, 1 second from the
   * start.
   */
  updatePro(marking: boolean, animated: boolean, afterwards?: () => void): void {
    this.showMilestones();
    const bar = this.progress.getOrAddComponent(ProgressBar);
    const mark = () => marking && this.updateProSign();
    if (!animated) {
      bar.progress = fillOf(this.record);
      mark();
      return;
    }
    tween(bar)
      .to(SECONDS.fill, { progress: fillOf(this.record) })
      .start();
    this.scheduleOnce(mark, SECONDS.fill);
    if (afterwards) this.scheduleOnce(afterwards, SECONDS.fill + SECONDS.pause);
  }

  updateProSign(): void {
    const { accumulateRewardList, accumulateDay } = this.record;
    // Only a milestone on exactly the present day count qualifies: with milestones on days 2 and
    // 5, a count of 2 finds the first and a count of 3 finds none. It is marked received locally,
    // so the tick shows without another fetch.
    const reached = accumulateRewardList.find((milestone) => milestone.day === accumulateDay && !isReceived(milestone));
    if (reached) reached.received = 1;
    this.showMilestones();
  }

  /** Answers false when the server refuses. */
  async signCurDay(afterwards?: () => void): Promise<boolean> {
    // Nothing to claim, or a claim already running, counts as true, because callers take false to
    // mean that the claim failed.
    if (!this.canClick || !this.record.todayCanSignIn) return true;
    this.canClick = false;
    this.isClaiming = true;
    // Must be worked out before the claim, since onSigned raises accumulateDay. One day signed
    // before gives 1 + 1 = 2, the retention day.
    const isRetained = this.record.accumulateDay + 1 === RETENTION_DAY;
    const signed = await succeeds(claim(Apps.httpProxy.dailySignIn(), this));
    this.canClick = true;
    this.isClaiming = false;
    if (!signed) return false;
    if (isRetained) FirebaseAnalysis.analytics('day_2_retention');
    this.onSigned(afterwards);
    return true;
  }

  onClickBgBtn(): Promise<void> {
    return this.claimAndClose();
  }

  onClickCloseBtn(): Promise<void> {
    // Also takes away the reward pop-up that the claim brought up; a tap on the background leaves
    // that one open.
    return this.claimAndClose(() => veltro.gui.remove(UIID.RewardPopUp));
  }

  onClickCollectBtn(): Promise<unknown> {
    return this.signCurDay();
  }

  async onClickDayTemp(index: number): Promise<void> {
    if (index === this.curDayIndex) await this.signCurDay();
  }

  async onClickTwoBtn(): Promise<void> {
    if (!this.record.todayCanSignIn || !this.canClick) return;
    // Held for the whole advertisement, so neither the collect button nor a close can start a
    // second claim meanwhile.
    this.canClick = false;
    await playRewardedAd(Exceptionals.AD_ID_SIGN, { claim: () => this.signForAd() });
    this.canClick = true;
  }

  onClickGiftBtn(milestone: number, gift: Node): void {
    // A second tap on the same gift hides the bubble, while a tap on another gift refills and
    // moves it.
    if (this.bubble.active && milestone === this.curGiftId) {
      this.showBubble(false);
      return;
    }
    this.curGiftId = milestone;
    this.showBubble(true);
    const rewards = this.record.accumulateRewardList[milestone - 1]?.reward ?? [];
    void this.bubble.getComponent(QipaoSign)?.updateInfo(rewards, gift.worldPosition, this.node);
  }

  onClickQipaoBg(): void {
    this.showBubble(!this.bubble.active);
  }

  private get dayCells(): SignDayCell[] {
    return this.days.children.flatMap((node) => node.getComponent(SignDayCell) ?? []);
  }

  private adopt(info: SignInfo): void {
    this.record = calendarOf(info);
    this.curDayIndex = currentDayOf(this.record);
    // Cells beyond the end of the list are filled with undefined, so a short record still passes
    // through each cell.
    for (const [index, cell] of this.dayCells.entries()) cell.fill(this.record.rewardList[index]);
    this.updatePro(false, false);
    this.updateToday();
  }

  private async claimAndClose(andThen?: () => void): Promise<void> {
    // With nothing to claim, or a direct claim already sent, the pop-up closes at once. That claim
    // runs on without it.
    if (!this.record.todayCanSignIn || this.isClaiming) return this.uiAniClose();
    // Reached with canClick false only while an advertisement holds the lock; the pop-up then
    // stays open to receive its outcome.
    if (!this.canClick) return;
    // On success the closing is left to this callback, so the player first sees the bar fill and
    // the milestone ticked.
    const claimed = this.signCurDay(() => {
      this.uiAniClose();
      andThen?.();
    });
    // The wait does not cancel the claim, it only stops holding the player. If the answer comes
    // after the pop-up has gone, onSigned returns early and the callback never runs.
    const signed = await Promise.race([claimed, clock.wait(PATIENCE_MS)]);
    // Neither a server that refuses nor one that is silent keeps the player here. What is granted late shows in the hall.
    if (!signed && this.isValid) this.uiAniClose();
  }

  private async signForAd(): Promise<void> {
    if (!(await succeeds(claim(Apps.httpProxy.taskAdNotify(AdClass.SignIn), this)))) return;
    FirebaseAnalysis.analytics('ad_daily_rewards');
    this.onSigned();
  }

  private onSigned(afterwards?: () => void): void {
    if (!this.isValid) return;
    // A record that was read meanwhile knows of the claim already.
    if (this.record.todayCanSignIn) {
      // Closing today here also keeps a second pass from counting the same day twice.
      this.record.todayCanSignIn = false;
      this.record.accumulateDay++;
      const today = this.record.rewardList[this.curDayIndex];
      if (today) today.received = 1;
    }
    this.updatePro(true, true, afterwards);
    this.updateToday();
  }

  private updateToday(): void {
    const { rewardList, todayCanSignIn } = this.record;
    for (const [index, day] of rewardList.entries()) this.dayCells[index]?.mark(day, index === this.curDayIndex);
    this.tipTxt.node.active = todayCanSignIn;
    this.answers.active = todayCanSignIn;
    this.finishedTxt.node.active = !todayCanSignIn;
  }

  private showMilestones(): void {
    for (const [index, mark] of this.marks.children.entries()) {
      const milestone = this.record.accumulateRewardList[index];
      const [count, reached] = [mark.getComponentInChildren(Label), mark.child('Reached')];
      // Marks without a milestone in the record are hidden: a record with two milestones leaves
      // the third and fourth out.
      mark.active = milestone !== undefined;
      if (!milestone || !count || !reached) continue;
      count.string = String(milestone.day);
      reached.active = isReceived(milestone);
    }
  }

  private showBubble(shown: boolean): void {
    this.bubble.active = shown;
    this.qipaoBgBtn.node.active = shown;
  }
}
