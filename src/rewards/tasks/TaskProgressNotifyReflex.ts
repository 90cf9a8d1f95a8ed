/*
 * Shows a task's progress in a notice that fades in, stays and fades out by itself, or goes at
 * once when tapped. Both endings destroy the node, but only the tap also removes the banner's
 * screen. The tween and the tap work on the same panel, so the tap has to stop the tween before it
 * cleans up.
 */
import { ProgressBar, stopTweens, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { TaskProgressPopup } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { COLORS, label, notice, picture, prefab, progressBar, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { shareOf } from '../shared/shareOf';
import { progressText } from './taskRecords';

const SECONDS = { fade: 0.5, shown: 2 };
const SIZE = { w: 672, h: 128 };
const WORDS = { x: -42, w: 332, align: 'left' } as const;

const layout = prefab(
  'TaskProgressNotify',
  SIZE,
  notice(
    'panel',
    { ...SIZE, opacity: 0, turns: 'children' },
    picture('Seal', { src: 'ui/gui/task/done', x: -272, size: 96, motion: 'pulse' }),
    label('Heading', { ...WORDS, y: 22, size: 32, text: 'translate_90', color: COLORS.gold }),
    label('nameTxt', { ...WORDS, y: -22 }),
    progressBar('progress', { x: 224, w: 168, h: 38 }, label('progressTxt', { w: 150, size: 24, outline: 'night' })),
    tapArea('panelBtn', SIZE),
  ),
);

export class RelatedTaskProgressNotify extends bindingOf(layout)<Pick<TaskProgressPopup, 'content'>> {}

/** Tells of a task's progress, inside the banner at the top of the screen. */
export class TaskProgressNotifyReflex extends RelatedTaskProgressNotify {
  /**
   * A message without a task name leaves the name blank instead of printing undefined.
   */
  override initUI({ content: { taskName = '', currentValue, targetValue } }: Pick<TaskProgressPopup, 'content'>): void {
    this.nameTxt.string = taskName;
    this.progressTxt.string = progressText(currentValue, targetValue);
    this.progress.getOrAddComponent(ProgressBar).progress = shareOf(currentValue, targetValue);
    veltro.audio.playEffect('audios/rewards/task_done');
    // Fades in for 0.5 seconds, stays for 2 and fades out for 0.5, so an untouched notice destroys
    // itself after 3 seconds. The panel starts at opacity 0 in the layout, which the first step
    // relies on.
    tween(this.panel)
      .to(SECONDS.fade, { opacity: 255 })
      .delay(SECONDS.shown)
      .to(SECONDS.fade, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { panelBtn: this.dismiss });
  }

  private dismiss(): void {
    // Without this the running tween would go on to its last step and destroy the node a second
    // time.
    stopTweens(this.panel);
    veltro.gui.remove(UIID.PopupMsgNotify);
    this.node.destroy();
  }
}
