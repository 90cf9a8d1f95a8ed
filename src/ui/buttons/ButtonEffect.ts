/*
 * Animates a press on top of the tap handling of `ButtonSimple`. Each touch start or end replaces
 * the running tween with one towards a share of the scale that the node had on load.
 */
import { type Easing, type Node, type Touch, type Tween, tween } from '@/engine';
import { ButtonSimple } from './ButtonSimple';

const PRESSED_SCALE = 0.9;
const SECONDS = 0.1;

/** Shrinks its node under the finger and lets it spring back. */
export class ButtonEffect extends ButtonSimple {
  /** True switches the animation off. */
  disabledEffect = false;

  private restScale = 1;
  private anim?: Tween<Node>;

  override onLoad(): void {
    super.onLoad();
    // A node laid out at 0.8 shrinks to 0.72 and returns to 0.8, not to 1.
    this.restScale = this.node.scale;
  }

  protected override onTouchtStart(_event: Touch): void {
    this.play(PRESSED_SCALE, 'sineOut');
  }

  protected override onTouchEnd(event: Touch): void {
    // Comes before the base method, which returns early for a simulated cancel; the node must
    // spring back then too.
    this.play(1, 'backOut');
    super.onTouchEnd(event);
  }

  private play(share: number, easing: Easing): void {
    if (this.disabledEffect) return;
    this.anim?.stop();
    this.anim = tween(this.node)
      .to(SECONDS, { scale: this.restScale * share }, { easing })
      .start();
  }
}
