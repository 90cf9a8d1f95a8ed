/*
 * Shows one task as a card that slides in, and handles its claim and its link. What is drawn
 * follows the state in the row's parameters, so a claim first changes that state and then redraws.
 * The row can be destroyed while the server answers, so drawing is guarded by isValid, while
 * announcing the reward and telling the screen happen regardless.
 */
import { ProgressBar, tween } from '@/engine';
import { TaskStatus } from '@/model/records/TaskStatus';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { shareOf } from '../shared/shareOf';
import { announceClaim, claimTask } from './claimTask';
import { RelatedTaskItem } from './TaskItem.layout';
import { followTaskLink } from './taskLinks';
import { progressText } from './taskRecords';

/**
 * The start lies further out than the card's width of 672, so the card comes in from the side.
 */
const SLIDE = { from: 720, seconds: 0.2 };
const CELL_SCALE = 0.66;

/** One task in the day's list. */
export class TaskItemReflex extends RelatedTaskItem {
  override initUI(): void {
    this.node.name = `TaskItem-${this.params.data.taskId}`;
    this.updateUI();
    this.container.x = SLIDE.from;
    tween(this.container).to(SLIDE.seconds, { x: 0 }, { easing: 'backOut' }).start();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { receiveBtn: this.onClickReceiveBtn, toCompleteBtn: this.onClickToCompleteBtn });
  }

  updateUI(): void {
    const { data, rewards, taskName, taskCurProgress, taskTargetProgress, state } = this.params;
    showRewardCells(this.rewardContent, rewards, { scale: CELL_SCALE });
    this.nameTxt.string = taskName;
    this.descTxt.string = data.taskDesc ?? '';
    this.progressTxt.string = progressText(taskCurProgress, taskTargetProgress);
    this.progress.getOrAddComponent(ProgressBar).progress = shareOf(taskCurProgress, taskTargetProgress);
    this.receiveBtn.node.active = state === TaskStatus.Claimable;
    this.received.active = state === TaskStatus.Claimed;
    this.finished.active = this.receiveBtn.node.active || this.received.active;
    // The task's button shows only when neither of the others applies: a claimable task has the
    // claim button, a claimed one the done mark, and both carry the star.
    this.toCompleteBtn.node.active = !this.finished.active;
  }

  /** Rows go at every change of day and every other claim, so the claim belongs to the screen. */
  async onClickReceiveBtn(): Promise<void> {
    // Hidden before the request, so a second tap cannot send another claim.
    this.receiveBtn.node.active = false;
    // A failed claim leaves the state claimable, so redrawing brings the button back for another
    // try.
    if (await claimTask(this.params.data, this.params.ui)) this.onReceiveReward();
    else if (this.isValid) this.updateUI();
  }

  onReceiveReward(): void {
    const { data, day, ui } = this.params;
    // Must precede updateUI, which would otherwise show the claim button again.
    this.params.state = TaskStatus.Claimed;
    if (this.isValid) this.updateUI();
    announceClaim(data);
    ui.updateDayTask(day, data.taskId, TaskStatus.Claimed);
  }

  onClickToCompleteBtn(): void {
    followTaskLink(this.params.data.redirectPage);
  }
}
