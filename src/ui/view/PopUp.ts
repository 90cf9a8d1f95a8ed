import type { Node } from '@/engine';
import { BaseReflection } from './BaseReflection';
import { popIn, popOut } from './popUpMotion';

/** The base of a screen whose `panel` springs open and shrinks away: the node of that name, or what the view says it is. */
export class PopUp<Params = unknown> extends BaseReflection<Params> {
  override uiAniOpen(): void {
    popIn(this as unknown as { panel: Node });
  }

  override uiAniClose(): void {
    popOut(this as unknown as PopUp & { panel: Node });
  }

  override closeScreen(): void {
    this.uiAniClose();
  }
}
