import { Label, type Node, OPAQUE, Skeleton, stopTweens, tween } from '@/engine';
import { componentAt } from '../../board/nodeAt';

const EXIT_SECONDS = 0.35;
const SWELL = { seconds: 0.5, scale: 2.4 };

/** The flame that shows the temporary rate of the Gold Rush player whose turn it is. */
export class RateBadge {
  /** Outlives the turn, so the same rate in a later turn is no promotion. */
  private tempRate = 0;
  private readonly flame: Skeleton;
  private readonly figure: Label;
  /** Swells out of the figure on a promotion. */
  private readonly echo: Label;

  constructor(private readonly node: Node) {
    this.flame = componentAt(node, 'Flame', Skeleton);
    this.figure = componentAt(node, 'CompoundTempRate1Txt', Label);
    this.echo = componentAt(node, 'CompoundTempRate2Txt', Label);
  }

  /** A turn begins at x1. One that was under way, as after a reload, has the rate that the server has just told. */
  enterTempRate(isUnderWay = false): void {
    this.show('state01', `x${isUnderWay ? Math.max(1, this.tempRate) : 1}`, '');
  }

  exitTempRate(): void {
    if (!this.node.active) return;
    this.show('state03', '', '');
    tween(this.node)
      .delay(EXIT_SECONDS)
      .call((node) => {
        node.active = false;
      })
      .start();
  }

  updateTempRate(value: number): void {
    const [old, rate] = [this.tempRate, Math.max(1, value)];
    this.tempRate = rate;
    if (rate > old && old > 0) this.promoteTempRate(rate);
    else this.figure.string = `x${rate}`;
  }

  private promoteTempRate(rate: number): void {
    const { node } = this.echo;
    const side = this.node.scale_x;
    this.show('state02', `x${rate}`, `x${rate}`);
    stopTweens(node);
    tween(node)
      .set({ opacity: OPAQUE, scale_x: side, scale_y: 1 })
      .to(SWELL.seconds, { opacity: 0, scale_x: side * SWELL.scale, scale_y: SWELL.scale }, { easing: 'quadOut' })
      .start();
  }

  private show(animation: string, figure: string, echo: string): void {
    stopTweens(this.node);
    this.node.active = true;
    this.figure.string = figure;
    this.echo.string = echo;
    void this.flame.play(this.node.scale_x < 0 ? `Mirror-${animation}` : animation);
  }
}
