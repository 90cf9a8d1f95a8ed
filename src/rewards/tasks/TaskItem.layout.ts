/*
 * Lays out one task card and declares the parameters its row is given. The names in the tree
 * become the fields through which the row fills in texts, progress and rewards. The two buttons
 * and the done mark share one place on the card, so the row must show just one of them at a time.
 */
import type { TaskStatus } from '@/model/records/TaskStatus';
import type { Id } from '@/net/api/common';
import type { TaskRecord } from '@/net/api/rewards';
import { button, COLORS, label, picture, prefab, progressBar, scrollArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export interface TaskItemParams {
  /** The task screen's own record. */
  data: TaskRecord;
  day: string;
  rewards: TaskRecord['rewards'];
  taskName: string;
  taskCurProgress: number;
  taskTargetProgress: number;
  /**
   * What the row draws its buttons and marks from. It is set apart from the record, and the row
   * changes it after a successful claim.
   */
  state: TaskStatus;
  /**
   * The screen that owns the row. It is told of a claim by day and task, even if the row itself
   * has gone by then.
   */
  ui: { readonly isValid: boolean; updateDayTask(day: string, taskId: Id, status: TaskStatus): void };
}

const SIZE = { w: 672, h: 188 };
const WORDS = { x: -26, w: 572, align: 'left' } as const;
const ACTION = { x: 222, y: -32, w: 192, h: 76, size: 28 };

const layout = prefab(
  'TaskItem',
  SIZE,
  picture(
    'container',
    { ...SIZE, src: 'ui/gui/task/card', fit: 'stretch', turns: 'children' },
    label('nameTxt', { ...WORDS, y: 62, size: 32, color: COLORS.ink }),
    label('descTxt', { ...WORDS, y: 29, size: 22, color: COLORS.softInk }),
    scrollArea('rewardPanel', {
      x: -180,
      y: -34,
      w: 266,
      h: 88,
      gap: 6,
      horizontal: true,
      content: 'rewardContent',
      turns: 'children',
    }),
    progressBar(
      'progress',
      { x: 36, y: -32, w: 148, h: 36, onPaper: true },
      label('progressTxt', { w: 132, size: 26, outline: 'night' }),
    ),
    button('toCompleteBtn', { ...ACTION, tone: 'blue', text: 'translate_84' }),
    button('receiveBtn', { ...ACTION, text: 'translate_85', motion: 'pulse' }),
    picture('received', { src: 'ui/gui/task/done', x: ACTION.x, y: -26 }),
    picture('finished', { src: 'ui/gui/task/star', x: 296, y: 58 }),
  ),
);

export class RelatedTaskItem extends bindingOf(layout)<TaskItemParams> {}
