import { type Component, dispatchTouch, TOUCH_TYPES, Touch, type Vec2 } from '@/engine';

/** A touch must get further than this from its start before its moves are passed on. */
const THRESHOLD = 5;

/** Repeats on a list's own node, a frame later, the touches that began on something inside it. */
export class TouchForwarder {
  private mTouchStartPos: Vec2 | null = null;

  constructor(private readonly list: Component) {}

  listen(how: 'on' | 'off'): void {
    for (const type of TOUCH_TYPES) this.list.node[how](`capture:${type}`, this.onTouch, this);
  }

  private onTouch(event: Touch): void {
    const { node } = this.list;
    if (event.simulated || event.target === node) return;
    if (event.type !== 'touch-move') this.mTouchStartPos = event.type === 'touch-start' ? event.location : null;
    else if (!this.isFarFromStart(event.location)) return;
    this.list.scheduleOnce(() => dispatchTouch(new Touch(event.type, node, event, true)));
  }

  private isFarFromStart({ x, y }: Vec2): boolean {
    const start = this.mTouchStartPos;
    return start !== null && Math.max(Math.abs(x - start.x), Math.abs(y - start.y)) > THRESHOLD;
  }
}
