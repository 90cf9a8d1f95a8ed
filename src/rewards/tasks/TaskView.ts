/*
 * Fetches the daily task records and shows them as day tabs, a list of rows for the current day
 * and three milestone chests. The first answer with an open screen builds everything through
 * `fill`; later ones go through `follow`, which writes into the records already held, unless the
 * tasks themselves have changed. Rows, tabs and chests point at those same records, so a status
 * set in one place is seen by the others at their next update. Rows and chests are added one after
 * another by tweens, so either may still be arriving when a touch, a claim or a new answer comes.
 */
import { Layout, type Node, ProgressBar, ScrollView, stopTweens, tween } from '@/engine';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { TimeUtil } from '@/framework/time/TimeUtil';
import { Apps } from '@/model/Apps';
import type { TaskStatus } from '@/model/records/TaskStatus';
import type { Id } from '@/net/api/common';
import { TaskGroup, type TaskPeriod, type TaskRecord } from '@/net/api/rewards';
import { addView } from '@/ui/view/addView';
import { Countdown } from '@/ui/view/Countdown';
import { shareOf } from '../shared/shareOf';
import { TabPosition, TaskItemMenuReflex } from './TaskItemMenuReflex';
import { TaskItemReflex } from './TaskItemReflex';
import { TaskProgressRewardReflex } from './TaskProgressRewardReflex';
import { RelatedTaskView } from './TaskView.layout';
import { DAYS, type Day, daysOf, isClaimed, isLocked, sortTasks, startDayOf, statusOf } from './taskRecords';

/**
 * The pause after each added row or chest, so ten rows take about half a second, and the wait
 * between the last claim and closing.
 */
const SECONDS = { between: 0.05, beforeClosing: 0.5 };
const PRESSED_SCALE = 1.3;
/** How far to the right of its mount each chest starts. */
const CHEST_STARTS = [540, 350, 170];

/** A week of tasks, day by day, under three milestones. The server owns every record; this keeps a copy while it is open. */
export class TaskView extends RelatedTaskView {
  override comesFilled = true;
  /**
   * Replaced only by `fill`, together with the views built from it. Elsewhere its records are
   * changed in place, since a fresh copy would cut the rows, tabs and chests off from it.
   */
  data: TaskPeriod = {};
  /**
   * The index is the day's position in the strip, which is what `menuClickHandler` receives.
   */
  taskItemMenuList: TaskItemMenuReflex[] = [];
  /**
   * Unset until a fill has found a day to show; `reload` takes that as a sign that the screen must
   * still be built.
   */
  curMenu?: TaskItemMenuReflex;
  /** Whose tab or list the player has touched. It stays as another day opens. */
  private chosenDay?: string;
  /** By their place on the bar, once they exist. */
  private readonly taskRewards: TaskProgressRewardReflex[] = [];
  readonly taskTimer = new Countdown(this, { tick: this.timeClockSchedule, runs: 'always' });

  override async reload(): Promise<void> {
    // A failed request becomes undefined. On a screen not yet built that still reaches `fill`,
    // which takes the spinner away; on a built one it changes nothing.
    const data = await Apps.httpProxy.taskQueryRecord(TaskGroup.Daily).catch(() => undefined);
    // The screen may have been closed during the request, and its nodes must not be touched then.
    if (!this.isValid) return;
    if (!this.curMenu || (data && this.tasksOpenIn(data) !== this.tasksOpenIn(this.data))) this.fill(data);
    else if (data) this.follow(data);
  }

  private fill(data: TaskPeriod | undefined): void {
    const days = daysOf(data?.dayTaskRecordMap);
    // A rebuild returns to the day the player chose if it still exists and is open, and otherwise
    // picks a day afresh.
    const startDay = days.find(([id, tasks]) => id === this.chosenDay && !isLocked(tasks)) ?? startDayOf(days);
    this.waiting.active = false;
    // Shown only for an answer without days. A failed request says nothing about whether there are
    // tasks.
    this.empty.active = data !== undefined && !startDay;
    if (!data || !startDay) return;

    // Has to be set before `initTask` and `initProgressReward`, which read their records from it.
    this.data = data;
    this.menu.destroyAllChildren();
    this.taskItemMenuList = days.map((day, position) => this.addTab(day, position, day === startDay));
    // Found by identity, which works because `startDay` is an element of this same `days` array.
    this.curMenu = this.taskItemMenuList[days.indexOf(startDay)];
    this.initTask(startDay[0]);
    this.initProgressReward();
    this.taskTimer.start(data.remainingSec ?? 0);
    const title = data.taskGroup === TaskGroup.Newcomer ? 'translate_177' : 'translate_176';
    this.titleTxt.node.getOrAddComponent(LanguageLabel).dataID = title;
  }

  /** Takes over what has changed unseen. The rows stay where they are. */
  private follow(data: TaskPeriod): void {
    // Goes by the days already held, and a day absent from the answer keeps its records as they
    // are.
    for (const [day, records] of Object.entries(this.data.dayTaskRecordMap ?? {}))
      update(records, data.dayTaskRecordMap?.[day]);
    update(this.data.cumulativeTaskRecords, data.cumulativeTaskRecords);
    this.taskTimer.start(data.remainingSec ?? 0);
    for (const row of this.content.getComponentsInChildren(TaskItemReflex)) {
      // A row's progress and state are copies made when it was added, so they must be taken again
      // from the updated record before the row redraws.
      Object.assign(row.params, standingOf(row.params.data));
      row.updateUI();
    }
    for (const tab of this.taskItemMenuList) tab.updateRedPoint();
    for (const chest of this.taskRewards) chest?.updateUI();
    this.showProgress();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { backBtn: this.closeScreen });
    // Scrolling counts as choosing the current day, so a later reload will not move the player to
    // another one.
    this.wire(on, this.scroller, 'scroll-began', () => {
      this.chosenDay = this.curMenu?.params.id;
    });
    for (const [place, holder] of [this.holder1, this.holder2, this.holder3].entries()) {
      // The chest is looked up at the moment of the touch, because it is added long after the
      // events are wired and a refill replaces it.
      this.wire(on, holder, 'touch-start', () => this.onHolderTouch(holder, this.taskRewards[place]));
      // A cancelled touch must undo the enlargement too, or the holder would stay at 1.3.
      for (const end of ['touch-end', 'touch-cancel'] as const) this.wire(on, holder, end, () => holder.setScale(1, 1));
    }
  }

  timeClockSchedule(): void {
    this.timeTxt.string = this.taskTimer.left > 0 ? TimeUtil.FormatTimeToDDHHMMSS(this.taskTimer.left) : '';
  }

  initTask(day: string): void {
    // The rows of the last list may still be coming.
    stopTweens(this.content);
    this.content.destroyAllChildren();
    this.scroller.getComponent(ScrollView)?.scrollToTop();
    const rows = tween(this.content);
    // Locked tasks go to the end here; the small banner puts them first.
    for (const data of sortTasks(this.recordsOf(day), 'last')) {
      const { rewards, taskName = '' } = data;
      // The standing is read when the row's turn comes, so a row added after a change already
      // shows the new state.
      rows
        .call(() =>
          addView(this.content, TaskItemReflex, { data, day, rewards, taskName, ui: this, ...standingOf(data) }),
        )
        .delay(SECONDS.between);
    }
    rows.start();
  }

  initProgressReward(): void {
    const records = this.data.cumulativeTaskRecords ?? [];
    // The third record is needed for the bar as well as the last chest. With fewer than three,
    // neither chests nor progress are set.
    const last = records[CHEST_STARTS.length - 1];
    if (!last) return;
    this.showProgress();
    stopTweens(this.milestones);
    const chests = tween(this.milestones);
    for (const [place, mount] of [this.mount1, this.mount2, this.mount3].entries()) {
      const addChest = () => {
        // Removes the chest of an earlier fill, which would otherwise stay under the new one.
        mount.destroyAllChildren();
        const chest = addView(mount, TaskProgressRewardReflex, { data: records[place] ?? last, id: place + 1 });
        chest.node.x = CHEST_STARTS[place] ?? 0;
        this.taskRewards[place] = chest;
      };
      chests.call(addChest).delay(SECONDS.between);
    }
    chests.start();
  }

  private showProgress(): void {
    // The last milestone measures the whole bar: its target is the full length.
    const last = this.data.cumulativeTaskRecords?.[CHEST_STARTS.length - 1];
    if (last) this.progress.getOrAddComponent(ProgressBar).progress = shareOf(last.currentValue, last.targetValue);
  }

  menuClickHandler(position: number): void {
    const tab = this.taskItemMenuList[position];
    // A tap on a locked tab or on the one already open is ignored, so the list is not rebuilt for
    // nothing.
    if (!tab?.isUnlock() || tab === this.curMenu) return;
    this.curMenu?.select(false);
    tab.select(true);
    this.curMenu = tab;
    this.chosenDay = tab.params.id;
    this.initTask(tab.params.id);
    this.menu.getComponent(Layout)?.updateLayout();
  }

  updateDayTask(day: string, taskId: Id, status: TaskStatus): void {
    // Rows pass the day along because the claimed task need not belong to the day now shown. An
    // unknown id changes no record.
    const record = this.recordsOf(day).find((one) => one.taskId === taskId);
    if (record) record.taskStatus = status;
    if (this.checkAllTaskFinished()) {
      // Leaves the last claim in view for half a second; the list is not rebuilt, since the screen
      // is about to go.
      this.scheduleOnce(this.closeScreen, SECONDS.beforeClosing);
      return;
    }
    // The player may have gone on to another day while the claim was on its way.
    if (this.curMenu?.params.id === day) this.initTask(day);
    this.taskItemMenuList.find((tab) => tab.params.id === day)?.updateRedPoint();
  }

  checkAllTaskFinished(): boolean {
    // Also true when no days are held, so the answer means something only after a fill.
    return Object.values(this.data.dayTaskRecordMap ?? {}).every((records) => records.every(isClaimed));
  }

  /** Once another week has begun, or another day has opened before the player chose one, the tabs and rows are others. */
  private tasksOpenIn({ dayTaskRecordMap = {} }: TaskPeriod): string {
    // One entry per day: whether its lock counts, then its task ids. With no day chosen, an open
    // day with tasks 11 and 12 and a locked one with 21 give [[false,11,12],[true,21]]; when the
    // second opens, its true turns false and the screen is rebuilt. Once the first day is chosen,
    // the second gives false either way, and the list stays put.
    const days = Object.entries(dayTaskRecordMap).map(([id, day]) => [
      id === (this.chosenDay ?? id) && isLocked(day),
      ...day.map(({ taskId }) => taskId),
    ]);
    return JSON.stringify(days);
  }

  private recordsOf(day: string) {
    return this.data.dayTaskRecordMap?.[day] ?? [];
  }

  private addTab([id, data]: Day, position: number, isSelect: boolean): TaskItemMenuReflex {
    // The last shape belongs to position 6 alone. A shorter strip of five days ends with a middle
    // tab at position 4.
    const posType = { 0: TabPosition.First, [DAYS - 1]: TabPosition.Last }[position] ?? TabPosition.Middle;
    const params = { data, id, isFinished: data.every(isClaimed), isLock: isLocked(data), isSelect, posType, ui: this };
    const tab = addView(this.menu, TaskItemMenuReflex, params);
    this.wireTap(true, tab, () => this.menuClickHandler(position));
    return tab;
  }

  private onHolderTouch(holder: Node, chest: TaskProgressRewardReflex | undefined): void {
    // A chest that is ready is claimed as soon as the finger lands. Another one only grows until
    // release, and a holder whose chest has not come yet does nothing.
    if (chest?.canReceive()) void chest.onReceiveBtn();
    else if (chest) holder.scale = PRESSED_SCALE;
  }
}

/** What changes in a row while it is shown. */
function standingOf(data: TaskRecord) {
  const { currentValue: taskCurProgress = 0, targetValue: taskTargetProgress = 0 } = data;
  return { taskCurProgress, taskTargetProgress, state: statusOf(data) };
}

/** Rows, tabs and chests share the records that are held. */
function update(held: readonly TaskRecord[] = [], newer: readonly TaskRecord[] = []): void {
  for (const record of held) {
    const news = newer.find(({ taskId }) => taskId === record.taskId);
    // A record missing from the answer finds undefined here, which Object.assign ignores, so it
    // keeps its values. Records new to the answer are not added.
    Object.assign(record, news);
  }
}
