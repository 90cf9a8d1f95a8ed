import { guard, type Node } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { BaseReflection } from '../view/BaseReflection';
import type { PromptConfig } from './PromptConfig';

const ANIMATION_SECONDS = 0.2;

/** What the generic dialogs share: one answer for each opening, whose function runs before the dialog closes. */
export class PromptDialog<Answer extends unknown[] = []> extends BaseReflection<PromptConfig<Answer>> {
  private answered = false;

  get config(): PromptConfig<Answer> {
    return this.params;
  }

  /** A dialog that is on its way out takes no answer. */
  onBeforeRemove(): void {
    this.answered = true;
  }

  onOk(...answer: Answer): void {
    this.answer(() => this.config.okFunc?.(...answer));
  }

  onCancel(): void {
    this.answer(() => this.config.cancelFunc?.());
  }

  onClose(): void {
    this.answer(() => this.config.closeFunc?.());
  }

  close(): void {
    if (this.isValid) veltro.gui.removeByNode(this.node);
  }

  private answer(run: () => unknown): void {
    if (this.answered) return;
    this.answered = true;
    guard(run);
    this.close();
  }
}

/** A dialog whose panel springs open and shrinks away by itself. */
export class AnimatedDialog<Answer extends unknown[] = []> extends PromptDialog<Answer> {
  declare readonly panel: Node;

  override uiAniOpen(): void {
    Utils.Nodes.uiAniOpen(this.panel, ANIMATION_SECONDS);
  }

  override uiAniClose(): void {
    Utils.Nodes.uiAniClose(this.panel, ANIMATION_SECONDS);
    Utils.Nodes.uiAniCloseAlpha(this.node, ANIMATION_SECONDS);
    this.scheduleOnce(() => super.close(), ANIMATION_SECONDS);
  }

  override close(): void {
    this.uiAniClose();
  }
}
