/*
 * Shows one task of the home banner, picked by urgency, and lets the player claim it or open the
 * task screen. Each change ends in `updateUI`, which picks the task again, so a claimed one gives
 * way to the next. Claims arrive from this page's own button or as a notice from elsewhere, and
 * both mark records in `taskList` and then check whether all are claimed.
 */
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { TaskStatus } from '@/model/records/TaskStatus';
import { UIID } from '@/model/UIID';
import type { Id } from '@/net/api/common';
import type { TaskRecord } from '@/net/api/rewards';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { claimTask } from '../claimTask';
import { isClaimed, progressText, sortTasks, statusOf } from '../taskRecords';
import { RelatedTaskMiniPage1 } from './pages.layout';

const { Locked, NotStarted, UnderWay, Claimable, Claimed } = TaskStatus;

/** The most urgent task, with its claim. */
export class TaskMiniPage1Reflex extends RelatedTaskMiniPage1 {
  taskList: TaskRecord[] = [];
  curTask?: TaskRecord;

  /**
   * An empty list counts as finished too, so the page then shows the "all clear" row.
   */
  get allTaskFinished(): boolean {
    return this.taskList.every(isClaimed);
  }

  override initUI(): void {
    // The array is copied but its records are not: marking one as claimed also changes the record
    // in the params.
    this.taskList = [...(this.params.data.taskRecords ?? [])];
    this.updateUI();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { receiveBtn: this.onClickReceiveBtn, detailBtn: this.onClickDetailBtn });
  }

  updateUI(): void {
    // Locked tasks get place -1, ahead of claimable ones at 0, so a single locked task hides the
    // others.
    const [task] = sortTasks(this.taskList, 'first');
    // Without a task the page falls back to Locked, which hides the description, the progress and
    // the button.
    const status = task ? statusOf(task) : Locked;
    this.curTask = task;
    showRewardCells(this.rewardHolder, task?.rewards.slice(0, 1) ?? []);
    this.descTxt.string = status === Claimed ? say('task_completed') : (task?.taskDesc ?? '');
    this.progressTxt.string = progressText(task?.currentValue, task?.targetValue);
    this.descTxt.node.active = [NotStarted, UnderWay, Claimable].includes(status);
    this.progressTxt.node.active = [NotStarted, UnderWay].includes(status);
    this.receiveBtn.node.active = status === Claimable;
    this.finishAni.active = status === Claimable;
    this.allClear.active = this.allTaskFinished;
    this.rewardHolder.active = !this.allTaskFinished;
  }

  onReceiveTaskRewardNotify(taskId: Id): void {
    // Ids may come as a number or a string, so 1 and '1' have to match.
    const claimed = this.taskList.filter((task) => String(task.taskId) === String(taskId));
    // Must be worked out before the loop below marks the records; afterwards `isClaimed` would be
    // true and the page would never move on.
    const isShown = claimed.some((task) => task === this.curTask && !isClaimed(task));
    for (const task of claimed) task.taskStatus = Claimed;
    if (isShown) this.updateUI();
    this.announceIfAllClaimed();
  }

  private async onClickReceiveBtn(): Promise<void> {
    if (!this.curTask) return;
    // Hidden while the claim is on its way, so it cannot be sent twice. `updateUI` brings it back
    // if the task is still claimable.
    this.receiveBtn.node.active = false;
    const claimed = await claimTask(this.curTask, this);
    if (this.isValid) this.updateUI();
    if (claimed) this.announceIfAllClaimed();
  }

  private onClickDetailBtn(): void {
    FirebaseAnalysis.analytics('task_banner');
    veltro.gui.open(UIID.TaskView);
  }

  private announceIfAllClaimed(): void {
    if (this.allTaskFinished) Apps.facade.sendNotification(Notices.Home.APP_HOME_REFRESHTASKMINI);
  }
}
