import { BlockInput, clock, instantiate, Layers, type Node, type Touch } from '@/engine';
import { DialogBody } from '../kit/containers';
import { Veil } from '../kit/surfaces';
import { DelegateComponent, isInSight } from './DelegateComponent';
import { LayerUI } from './LayerUI';
import { maskLayout } from './mask.layout';
import type { ScreenRequest, ViewParams } from './types';

/** The functions that answer a question are new each time, and don't count. */
const asksTheSame = (one: ScreenRequest, other: ScreenRequest) =>
  one.config.prefab === other.config.prefab && JSON.stringify(one.params) === JSON.stringify(other.params);

const isDialog = ({ config }: ViewParams, node: Node) =>
  (config.mask || node.children.some((child) => child.getComponent(Veil))) &&
  node.getComponentInChildren(DialogBody) !== null;

/** A layer of pop-ups: it dims and blocks what lies beneath, and closes them on a tap outside, as their entries ask. */
export class LayerPopUp extends LayerUI {
  readonly black = this.addComponent(BlockInput, { enabled: false });
  private veil?: Node;

  /** A question waits for the one that is open. The same one is not asked twice. */
  override add(request: ScreenRequest): void {
    const { again, prefab } = request.config;
    const asked = [...this.screens, ...this.waiting];
    const mustWait = again === 'waits' && this.has(prefab) && !asked.some((other) => asksTheSame(other, request));
    if (mustWait) this.waiting.push(request);
    else super.add(request);
  }

  protected override onHide(vp: ViewParams): void {
    super.onHide(vp);
    if (this.waiting.length > 0) clock.setTimeout(() => this.isValid && this.next());
  }

  protected override onChange(): void {
    this.refreshBackdrop();
    this.hideCovered();
  }

  /** Of stacked dialogs only the upper one is seen, and the one beneath again when it goes. */
  private hideCovered(): void {
    let covered = false;
    for (const vp of this.screens.reverse()) {
      if (!vp.node || !isInSight(vp) || !isDialog(vp, vp.node)) continue;
      vp.node.layer = covered ? Layers.HIDDEN : Layers.Inherited;
      covered = true;
    }
  }

  protected next(): void {
    const request = this.waiting.find(({ config }) => !this.has(config.prefab));
    if (!request) return;
    this.waiting.splice(this.waiting.indexOf(request), 1);
    this.add(request);
  }

  /** What is still loading blocks nothing. */
  protected refreshBackdrop(): void {
    const configs = this.screens.filter(isInSight).map(({ config }) => config);
    this.black.enabled = configs.some(({ mask }) => mask);
    if (this.black.enabled) {
      this.veil ??= instantiate(maskLayout);
      this.insertChild(this.veil, 0);
    } else {
      this.veil?.removeFromParent();
    }
    if (configs.some(({ vacancy }) => vacancy)) this.on('touch-end', this.onTouchEnd, this);
    else this.off('touch-end', this.onTouchEnd, this);
  }

  private onTouchEnd({ target }: Touch): void {
    if (target !== this) return;
    for (const { node } of this.screens.filter(isInSight)) node?.getComponent(DelegateComponent)?.onTapOutside();
  }
}
