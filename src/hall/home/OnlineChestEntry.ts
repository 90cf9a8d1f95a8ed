/*
 * Shows the online gift's countdown and claims the gift once it is ready. Records from load or a
 * notice go through onLineTimeReward, which hides the entry, starts the clock or makes the chest
 * ready. A tap then either claims it or opens the reward screen, and a successful claim starts the
 * next stage.
 */
import { TimeUtil } from '@/framework/time/TimeUtil';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import type { OnlineChest } from '@/net/api/rewards';
import { NativeUtils } from '@/platform/NativeUtils';
import { claim } from '@/ui/rewards/claim';
import { Countdown } from '@/ui/view/Countdown';
import type { RelatedHomePage } from './HomePage.layout';

/** The gift for time spent online. It counts down here, but only the server says when it may be opened. */
export class OnlineChestEntry {
  /**
   * The clock reaching zero does not set this; a record with no time left or the ready notice
   * does.
   */
  onLineChestCanOpen = false;
  onLineChestTaskCode = '';

  readonly onLineTimer: Countdown;

  constructor(private readonly page: RelatedHomePage) {
    this.onLineTimer = new Countdown(page, { tick: () => this.timeClockOnLineSchedule(), runs: 'always' });
  }

  async load(): Promise<void> {
    const record = await Apps.httpProxy.getRealtimeTaskInfo().catch(() => undefined);
    if (record) this.onLineTimeReward(record);
  }

  onLineTimeReward({ taskCode, realtimeTaskRemainSeconds: seconds }: Partial<OnlineChest>): void {
    if (!this.page.isValid) return;
    if (!taskCode) return void this.onLineChestFinshed();
    this.onLineChestTaskCode = String(taskCode);
    // A record without a time renews the task code and leaves the clock and the readiness as they
    // were.
    if (seconds === undefined || seconds === null) return;
    if (Number(seconds) > 0) this.onLineChestStart(Number(seconds));
    else this.onLineChestReady();
  }

  onLineChestReady(): void {
    this.page.onlineChestNd.active = true;
    this.countFrom(0);
    this.setOpenable(true);
  }

  timeClockOnLineSchedule(): void {
    const { left } = this.onLineTimer;
    this.page.onLineClock.active = left > 0;
    this.page.onLineClockTxt.string = left > 0 ? TimeUtil.FormatTimeToHHMMSS(left) : '';
  }

  onTap(): unknown {
    return this.onLineChestCanOpen ? this.open() : veltro.gui.open(UIID.OnLineReward);
  }

  private onLineChestStart(seconds: number): void {
    this.page.onlineChestNd.active = true;
    this.countFrom(seconds);
    this.setOpenable(false);
  }

  private onLineChestFinshed(): void {
    this.page.onlineChestNd.active = false;
    this.countFrom(0);
    this.setOpenable(false);
  }

  private async open(): Promise<void> {
    NativeUtils.General.analytics({ taskCode: this.onLineChestTaskCode }, 'online_open_chest');
    // Closed before the request goes out, so a second tap cannot claim again.
    this.setOpenable(false);
    const opened = await claim(Apps.httpProxy.finishOnlineRealtime(), this.page).catch(() => undefined);
    // It may have been opened all the same: the page has been read again.
    if (!this.page.isValid || !opened) return;
    const { nextTaskCode, nextTaskRemainSeconds } = opened;
    if (nextTaskCode) {
      this.onLineChestTaskCode = String(nextTaskCode);
      // A missing time counts as 0: the clock stays hidden and the chest closed until a record or
      // notice says more.
      this.countFrom(Number(nextTaskRemainSeconds) || 0);
    } else this.onLineChestFinshed();
  }

  private countFrom(seconds: number): void {
    // The second under way has been counted.
    this.onLineTimer.start(seconds - 1);
  }

  private setOpenable(openable: boolean): void {
    this.onLineChestCanOpen = openable;
    this.page.onLineGuide.active = openable;
    this.page.onlineChestRedPoint.active = openable;
  }
}
