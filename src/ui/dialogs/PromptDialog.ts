import { type Button, guard, type Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { BaseReflection } from '../view/BaseReflection';
import { oneAtATime } from '../view/oneAtATime';
import { popIn, popOut } from '../view/popUpMotion';
import type { PromptConfig } from './PromptConfig';

/** What the generic dialogs share: one answer for each opening, whose function runs before the dialog closes. */
export class PromptDialog<Answer extends unknown[] = []> extends BaseReflection<PromptConfig<Answer>> {
  declare readonly acceptBtn: Button;
  declare readonly rejectBtn: Button;
  private answered = false;

  get config(): PromptConfig<Answer> {
    return this.params;
  }

  override initEvent(on: boolean): void {
    this.wireTap(on, this.acceptBtn, this.onOk as () => void);
    this.wireTap(on, this.rejectBtn, this.onCancel);
  }

  /** A dialog that is on its way out takes no answer. */
  onBeforeRemove(): void {
    this.answered = true;
  }

  onOk(...answer: Answer): void {
    this.answer(this.config.okFunc, ...answer);
  }

  onCancel(): void {
    this.answer(this.config.cancelFunc);
  }

  onClose(): void {
    this.answer(this.config.closeFunc);
  }

  close(): void {
    if (this.isValid) veltro.gui.removeByNode(this.node);
  }

  private answer<Values extends unknown[]>(run?: (...values: Values) => unknown, ...values: Values): void {
    if (this.answered) return;
    this.answered = true;
    // What it begins goes on when the dialog has gone.
    if (typeof run === 'function') guard(oneAtATime(() => run(...values), veltro.gui.notify));
    this.close();
  }
}

/** A dialog whose panel springs open and shrinks away by itself. */
export class AnimatedDialog<Answer extends unknown[] = []> extends PromptDialog<Answer> {
  declare readonly panel: Node;

  override uiAniOpen(): void {
    popIn(this);
  }

  override uiAniClose(): void {
    popOut(this);
  }

  override close(): void {
    if (this.isValid) this.uiAniClose();
  }
}
