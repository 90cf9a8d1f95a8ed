/*
 * Draws one day's tab in the task strip, with one group of nodes for the normal look and one for
 * the selected look. Texts, dots and done marks are set on both groups together, so select only
 * has to swap which group is visible. The lock, dot and done state is worked out afresh from the
 * day's task records whenever updateRedPoint runs, so call that after the records change.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import type { TaskRecord } from '@/net/api/rewards';
import { glyph, group, label, picture, plate, prefab, redDot, TAB_COLORS, tappable } from '@/ui/kit';
import type { BaseReflection } from '@/ui/view/BaseReflection';
import { bindingOf } from '@/ui/view/bindingOf';
import { isClaimable, isClaimed, isLocked } from './taskRecords';

/**
 * The values 0, 1 and 2 are compared with the child order of the shapes group, so the two orders
 * must stay in step.
 */
export enum TabPosition {
  First,
  Middle,
  Last,
}

export interface TaskTabParams {
  data: TaskRecord[];
  /** The day's key. */
  id: string;
  isFinished: boolean;
  isLock: boolean;
  isSelect: boolean;
  posType: TabPosition;
  ui: BaseReflection;
}

const CAPTION = { w: 84, size: 24 };
const DOT = { x: 32, y: 34, turns: 'self' } as const;
const DONE = { src: 'ui/gui/task/done', size: 34, y: -34 };

const layout = prefab(
  'TaskItemMenu',
  { w: 96, h: 88, with: tappable({ zoomScale: 0.96 }) },
  group(
    'normal',
    {},
    plate('Face', { w: 86, h: 72, color: '#17857F' }),
    label('normalTxt', CAPTION),
    glyph('lock', 'lock', { size: 28, y: -32 }),
    picture('normalDone', DONE),
    redDot('normalRed', DOT),
  ),
  group(
    'selected',
    {},
    group(
      'shapes',
      { turns: 'flip' },
      picture('Left', { src: 'ui/gui/task/tab-left' }),
      picture('Middle', { src: 'ui/gui/task/tab-middle' }),
      picture('Right', { src: 'ui/gui/task/tab-right' }),
    ),
    label('selectedTxt', { ...CAPTION, size: 26, color: TAB_COLORS.checked }),
    picture('selectedDone', DONE),
    redDot('selectedRed', DOT),
  ),
);

export class RelatedTaskItemMenu extends bindingOf(layout)<TaskTabParams> {}

/** One day in the strip. The task screen listens for its taps. */
export class TaskItemMenuReflex extends RelatedTaskItemMenu {
  override initUI({ id, isSelect, posType }: TaskTabParams): void {
    this.normalTxt.string = `${LanguageData.getLangByID('translate_83')} ${id}`;
    this.selectedTxt.string = this.normalTxt.string;
    // Exactly one background shape stays visible: Middle is 1, so the second child is shown and
    // its neighbours are hidden.
    for (const [position, shape] of this.shapes.children.entries()) shape.active = position === posType;
    this.select(isSelect);
    this.updateRedPoint();
  }

  isUnlock(): boolean {
    // Strict comparison makes a tab without parameters count as locked.
    return this.params?.isLock === false;
  }

  updateRedPoint(): void {
    const { data } = this.params;
    // Written back into the parameters because isUnlock reads it there; the value passed in by the
    // opener is replaced.
    this.params.isLock = isLocked(data);
    this.lock.active = this.params.isLock;
    this.node.grey = this.params.isLock;
    for (const dot of [this.normalRed, this.selectedRed]) dot.active = data.some(isClaimable);
    // The mark needs each task claimed. A day without tasks passes too, since every is true of an
    // empty list.
    for (const mark of [this.normalDone, this.selectedDone]) mark.active = data.every(isClaimed);
  }

  select(selected: boolean): void {
    this.params.isSelect = selected;
    this.selected.active = selected;
    this.normal.active = !selected;
  }
}
