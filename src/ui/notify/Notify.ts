import {
  Component,
  covers,
  DESIGN_SIZE,
  input,
  type Label,
  type Node,
  OPAQUE,
  stopTweens,
  type TouchPoints,
  tween,
} from '@/engine';
import { MARGIN } from '../kit/placement';

const PADDING = { across: 64, down: 40 };
const SECONDS = { arrive: 0.2, stay: 2.2, leave: 0.3 };

/** One toast. It takes the size of its text and goes by itself, or at a tap, which what lies beneath gets all the same. */
export class Notify extends Component {
  /** The widest that a text gets before it wraps. */
  readonly MaxWidth = 700;
  declare item: Node;
  /** A plain label, so that nothing in a nickname or a server's message can act as markup. */
  declare lab_content: Label;

  toast(text: string): void {
    const label = this.lab_content;
    label.string = text;
    if (label.node.w > this.MaxWidth) {
      label.overflow = 'grow';
      label.node.w = this.MaxWidth;
    }
    for (const node of [this.node, this.item]) node.setSize(label.node.w + PADDING.across, label.node.h + PADDING.down);
    // A full line and its padding are wider than the screen.
    this.item.scale = Math.min((DESIGN_SIZE.width - 2 * MARGIN) / this.item.w, 1);
  }

  override start(): void {
    this.node.scale = 0.8;
    this.node.opacity = 0;
    input.on('touch-end', this.onTouchEnd, this);
    this.stay();
  }

  /** Stands for its whole time from now on, even if it was on its way out. */
  stay(): void {
    stopTweens(this.node);
    tween(this.node)
      .to(SECONDS.arrive, { scale: 1, opacity: OPAQUE, y: 0 }, { easing: 'backOut' })
      .delay(SECONDS.stay)
      .to(SECONDS.leave, { opacity: 0, y: 24 })
      .call(() => this.onFinished())
      .start();
  }

  override onDestroy(): void {
    input.offOwner(this);
  }

  private onTouchEnd({ location }: TouchPoints): void {
    if (covers(this.node, location)) this.onFinished();
  }

  private onFinished(): void {
    this.item.destroy();
  }
}
