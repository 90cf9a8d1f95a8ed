/*
 * Turns raw touches into gestures. One press is followed at a time: it becomes long when its timer
 * fires, or a drag when it moves far enough, and if neither holds at its end it counts as a click.
 * A click then waits in `click` for a second one, so at most one press and one click are pending,
 * each with its own timer. Touches of a node other than the pressed one are ignored.
 */
import { clock, type TimerId, type Vec2 } from '@/engine';

/** What the recognizer needs of a touch. */
export interface Located {
  readonly location: Vec2;
}

const USUAL = {
  /** A touch never turns into a drag. */
  isForbiddenMove: false,
  /** The squared distance at which a touch becomes a drag; 0 switches drags off. */
  moveThreshold: 40,
  longPressTime: 500,
  /** Also the delay before a single click is reported. */
  doubleClickTime: 200,
  doubleClickDistance: 50,
};

interface Callbacks<Target, Touch> {
  click(node: Target): void;
  doubleClick(node: Target): void;
  longPress(node: Target, touch: Touch): void;
  longPressEnd(node: Target): void;
  moveEnd(node: Target): void;
  move(towardsRight: boolean, node: Target): void;
}

interface Press<Target> {
  node: Target;
  began: Vec2;
  /**
   * Where `move` was last called, or where the touch began.
   */
  reported: Vec2;
  moving: boolean;
  long: boolean;
  timer: TimerId;
}

interface PendingClick<Target> {
  node: Target;
  at: Vec2;
  time: number;
  timer: TimerId;
}

/** A drag is reported again once it has gone this far along an axis. */
const MOVE_REPORT_STEP = 5;

const squaredDistance = (a: Vec2, b: Vec2) => (a.x - b.x) ** 2 + (a.y - b.y) ** 2;

/** Tells click, double click, long press and drag apart. Its owner forwards the touches of its nodes. */
export class DragClickHandler<Target extends Vec2, Touch extends Located = Located> {
  private config = USUAL;
  private press?: Press<Target>;
  private click?: PendingClick<Target>;
  private callbacks: Partial<Callbacks<Target, Touch>> = {};

  readonly setNodeClick = this.setterOf('click');
  readonly setNodeDoubleClick = this.setterOf('doubleClick');
  readonly setNodeLongPress = this.setterOf('longPress');
  readonly setNodeLongPressEnd = this.setterOf('longPressEnd');
  readonly setNodeMoveEnd = this.setterOf('moveEnd');
  readonly setMoveCallback = this.setterOf('move');

  setConfig(changes: Partial<typeof USUAL>): this {
    // Missing values keep the current setting, while 0 and false pass, as 0 is what switches drags
    // off.
    const given = Object.entries(changes).filter(([, value]) => value != null);
    // Copies, because `USUAL` is shared by the handlers that have not been configured.
    this.config = { ...this.config, ...Object.fromEntries(given) };
    return this;
  }

  /** False when another node is already being touched. */
  handleTouchBegin(node: Target, touch: Touch): boolean {
    if (this.press) return false;
    // The callback uses `press`, which is declared below it; that works because the timer fires
    // later.
    const timer = clock.setTimeout(() => {
      press.long = true;
      this.callbacks.longPress?.(node, touch);
    }, this.config.longPressTime);
    const press = { node, began: touch.location, reported: touch.location, moving: false, long: false, timer };
    this.press = press;
    return true;
  }

  handleTouchMove(node: Target, touch: Touch): void {
    const { press, config } = this;
    if (press?.node !== node) return;
    const at = touch.location;
    if (config.isForbiddenMove) {
      if (press.moving) console.log('[DragClickHandler:onCardTouchMove] 禁止移动');
    } else if (press.moving) {
      // Compared as a square, so 40 means about 6.3 units. `doubleClickDistance` is a plain length
      // and gets squared on use.
      this.drag(press, at);
    } else if (config.moveThreshold !== 0 && squaredDistance(at, press.began) >= config.moveThreshold) {
      // This move only starts the drag; the node follows from the next one. A long press that has
      // already fired is reported as ended first.
      press.moving = true;
      this.endLongPress(press);
    }
  }

  handleTouchEnd(node: Target, touch: Touch): void {
    const { press } = this;
    if (press?.node !== node) return;
    if (press.moving) this.callbacks.moveEnd?.(node);
    else if (!press.long) this.countClick(node, touch.location);
    // Must follow the choice above: it resets `long`, and a held touch would otherwise count as a
    // click.
    this.endLongPress(press);
    this.press = undefined;
  }

  getTouchState() {
    return {
      isTouching: this.press !== undefined,
      isMoving: this.press?.moving ?? false,
      isLongPress: this.press?.long ?? false,
      clickCount: this.click ? 1 : 0,
    };
  }

  /**
   * Both timers are stopped and the callbacks dropped, so nothing is reported afterwards.
   */
  destroy(): void {
    clock.clear(this.press?.timer);
    this.press = undefined;
    this.forgetClick();
    this.callbacks = {};
  }

  private setterOf<Name extends keyof Callbacks<Target, Touch>>(name: Name) {
    return (callback: Callbacks<Target, Touch>[Name]): this => {
      this.callbacks[name] = callback;
      return this;
    };
  }

  private drag(press: Press<Target>, at: Vec2): void {
    // The location is taken as the node's own coordinates, so both must share one space. The node
    // moves even when the step is too small to report.
    press.node.x = at.x;
    press.node.y = at.y;
    const dx = at.x - press.reported.x;
    if (Math.abs(dx) < MOVE_REPORT_STEP && Math.abs(at.y - press.reported.y) < MOVE_REPORT_STEP) return;
    press.reported = at;
    // A purely vertical step has a `dx` of 0 and so passes false.
    this.callbacks.move?.(dx > 0, press.node);
  }

  private endLongPress(press: Press<Target>): void {
    clock.clear(press.timer);
    if (press.long) this.callbacks.longPressEnd?.(press.node);
    press.long = false;
  }

  private countClick(node: Target, at: Vec2): void {
    const { doubleClickTime, doubleClickDistance } = this.config;
    const first = this.click;
    const soon = first && clock.now() - first.time <= doubleClickTime;
    if (soon && squaredDistance(at, first.at) <= doubleClickDistance ** 2) {
      // Forgotten first, so that its timer cannot report a single click as well, and a third tap
      // starts a new count.
      this.forgetClick();
      this.callbacks.doubleClick?.(node);
      return;
    }
    // A click elsewhere settles that the one before it was single.
    this.reportClick();
    this.click = { node, at, time: clock.now(), timer: clock.setTimeout(() => this.reportClick(), doubleClickTime) };
  }

  private reportClick(): void {
    const { click } = this;
    // Cleared before the callback, which therefore finds no click pending.
    this.forgetClick();
    if (click) this.callbacks.click?.(click.node);
  }

  private forgetClick(): void {
    clock.clear(this.click?.timer);
    this.click = undefined;
  }
}
