import { Component, guard } from '@/engine';
import { veltro } from '@/framework/veltro';
import { BaseReflection } from '../view/BaseReflection';
import type { ViewParams } from './types';

/** False for a screen that loads, or waits in the wings. */
export const isInSight = ({ node }: ViewParams): boolean => node !== null && !node.isInWings;

type Hook = 'onAdded' | 'onBeforeRemove' | 'onRemoved';

/** Sits on a screen's root, and runs the hooks of its components and the callbacks of its opener. */
export class DelegateComponent extends Component {
  vp: ViewParams | null = null;
  /** How the layer learns that the screen has gone. */
  onHide?: (vp: ViewParams, destroy: boolean) => void;
  private closing = false;

  override update(dt: number): void {
    if (this.vp && isInSight(this.vp)) this.vp.secondsSeen += dt;
  }

  add(vp: ViewParams): void {
    this.vp = vp;
    this.closing = false;
    this.applyComponentsFunction('onAdded', vp.params);
    guard(() => vp.callbacks.onAdded?.(this.node, vp.params));
  }

  remove(destroy: boolean): void {
    const { vp } = this;
    if (!vp?.valid || this.closing) return;
    this.closing = true;
    this.applyComponentsFunction('onBeforeRemove', vp.params);
    // Nobody would see the animation, and its tweens stand still until the screen comes in.
    if (vp.callbacks.onBeforeRemove && isInSight(vp))
      vp.callbacks.onBeforeRemove(this.node, () => this.removed(vp, destroy));
    else this.removed(vp, destroy);
  }

  /** The player has tapped beside the screen, which closes it if its entry has `vacancy`. */
  onTapOutside(): void {
    const mustStay = this.node.getComponent(BaseReflection)?.waitMessage;
    if (this.vp?.config.vacancy && !mustStay) veltro.gui.removeByNode(this.node, true);
  }

  override onDestroy(): void {
    const { vp } = this;
    if (!vp) return;
    // A screen whose node was destroyed behind the layer's back must not count as open for good.
    this.removed(vp, true);
    this.applyComponentsFunction('onRemoved', vp.params);
    this.vp = null;
  }

  private removed(vp: ViewParams, destroy: boolean): void {
    if (!vp.valid) return;
    vp.valid = false;
    guard(() => vp.callbacks.onRemoved?.(this.node, vp.params));
    this.onHide?.(vp, destroy);
    this.node.removeFromParent();
    if (destroy) this.node.destroy();
  }

  private applyComponentsFunction(hook: Hook, params: unknown): void {
    for (const component of this.node.components) {
      const method: unknown = Reflect.get(component, hook);
      if (typeof method === 'function') guard(() => method.call(component, params));
    }
  }
}
