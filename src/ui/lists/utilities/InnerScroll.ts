import { ScrollView, type Touch, type Vec2 } from '@/engine';

/** 1 for a mostly horizontal way, -1 for a mostly vertical one, 0 for an exact diagonal. */
const leaningOf = ({ x, y }: Vec2) => Math.sign(Math.abs(x) - Math.abs(y));

/**
 * A scroll view inside another, where the very first movement of a touch decides which of the two gets it.
 * The layout switches its axis on. With no view around it, it simply scrolls.
 */
export class InnerScroll extends ScrollView {
  override vertical = false;
  override deceleration = 0.75;
  override bounceDuration = 0.23;

  /** 0 until a move has decided; nothing without a finger. */
  private leaning?: number;

  protected override axisOf(travel: Vec2): 'x' | 'y' | undefined {
    const leaning = this.leaning ?? leaningOf(travel);
    if (leaning === 0) return undefined;
    return leaning > 0 ? 'x' : 'y';
  }

  protected override onTouchStart(event: Touch): void {
    this.leaning = 0;
    super.onTouchStart(event);
  }

  /** The move that decides scrolls nothing, here and in the outer view. */
  protected override onTouchMove(event: Touch): void {
    if (this.leaning === 0) this.leaning = leaningOf(event.delta);
    else super.onTouchMove(event);
  }

  protected override onTouchEnd(event: Touch): void {
    super.onTouchEnd(event);
    this.leaning = undefined;
  }

  /** Also when the outer view takes the drag. */
  protected override onTouchCancel(event: Touch): void {
    super.onTouchCancel(event);
    this.leaning = undefined;
  }
}
