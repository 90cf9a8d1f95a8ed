import { type Component, clamp, type Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { DragClickHandler } from '@/ui/buttons/DragClickHandler';
import { isBet, MaxBetNum, MinBetNum } from './DiceBetType';

export const BetChangeNum = 500;
export const BetBigChangeNum = 5000;
export const BetLongPressTimeDelta = 0.1;

const TICKS_A_SECOND = Math.round(1 / BetLongPressTimeDelta);
/** The step in each second of a long press. After these it is the plain step again. */
const HELD_STEPS = [500, 500, 1000, 2000, 2500, 3000];

/** The amount of a bet, and the ways in which taps and long presses change it. */
export class BetStepper {
  /** The owner passes it the touches of − and +. */
  readonly gestures = new DragClickHandler<Node>();
  private heldTicks = 0;
  private heldSign = 1;

  constructor(
    public amount: number,
    owner: Component,
    signOf: (button: Node) => 1 | -1,
    private readonly onChange: () => void,
  ) {
    // What comes over the screen hides the amount, but leaves the finger where it is.
    const tick = () => veltro.gui.isInFront(owner.node) && this.tick();
    this.gestures
      .setConfig({ isForbiddenMove: true })
      .setNodeClick((button) => this.set(clamp(this.amount + signOf(button) * BetChangeNum, MinBetNum, MaxBetNum)))
      .setNodeLongPress((button) => {
        this.heldTicks = 0;
        this.heldSign = signOf(button);
        owner.schedule(tick, BetLongPressTimeDelta);
      })
      .setNodeLongPressEnd(() => owner.unschedule(tick));
  }

  /** A step past a limit is skipped. */
  step(by: number): void {
    if (isBet(this.amount + by)) this.set(this.amount + by);
  }

  private tick(): void {
    if (this.amount === (this.heldSign > 0 ? MaxBetNum : MinBetNum)) return;
    this.heldTicks++;
    this.step(this.heldSign * (HELD_STEPS[Math.floor(this.heldTicks / TICKS_A_SECOND)] ?? BetChangeNum));
  }

  private set(amount: number): void {
    this.amount = amount;
    this.onChange();
  }
}
