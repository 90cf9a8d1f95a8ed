import { Component } from '../Component';
import { clock } from '../clock';
import { director } from '../director';
import { Touch } from '../events';
import { dispatchTouch } from '../input';
import { clamp, type Vec2 } from '../math';
import type { Node } from '../Node';
import { noteMove } from '../RecentPast';
import { type ScheduleOwner, scheduler } from '../scheduler';
import { AXES, type Axis, isZero, perAxis, STILL } from './axes';
import { Glide } from './Glide';
import { Layout } from './Layout';
import { coast, FlickMeter, pullFor, springBack, stretch } from './scrollPhysics';

type Bounce = `bounce-${'top' | 'bottom' | 'left' | 'right'}`;

/**
 * "scroll-began": the player took hold. "scrolling": the content moved, for whatever reason. "touch-up": the finger
 * left. "scroll-ended": the content came to rest. "bounce-…": it starts back from beyond that end.
 */
export type ScrollEvent = 'scroll-began' | 'scrolling' | 'touch-up' | 'scroll-ended' | Bounce;

declare module '../events' {
  interface NodeEvents extends Record<ScrollEvent, [view: ScrollView]> {}
}

const BOUNCES = { x: ['bounce-right', 'bounce-left'], y: ['bounce-top', 'bounce-bottom'] } as const;
/** A finger may wander this far and still be tapping. */
const SLOP = 14;
/** A touch on content faster than this only stops it. */
const CATCH_SPEED = 150;
const WHEEL_SECONDS = 0.25;
const EPSILON = 0.001;

/**
 * Moves `content` inside its parent, the view, as a phone does: with inertia and elastic ends. Of nested views,
 * the innermost that scrolls the way the finger goes gets the drag. Disabled, it still obeys code.
 */
export class ScrollView extends Component {
  static override readonly cloned: readonly string[] = ['content', 'horizontal', 'vertical', 'inertia', 'elastic'];

  content: Node | null = null;
  horizontal = false;
  vertical = true;
  inertia = true;
  elastic = true;
  /** The share of its speed that flung content loses each second. */
  deceleration = 0.88;
  bounceDuration = 0.5;
  /** Corrects the measure of `overscroll`, for content that is only a window onto something longer. */
  overscrollRule: ((measured: Vec2) => Vec2) | null = null;

  private finger: 'none' | 'down' | 'dragging' = 'none';
  /** The touch under way is the view's alone; nothing below hears of it any more. */
  private ownsTouch = false;
  /** The player set the content going, and code has not moved it since. */
  private byHand = false;
  /** "scroll-ended" is owed. */
  private underWay = false;
  private speed = STILL;
  private glide: Glide | null = null;
  private bouncing = false;
  private readonly meters = { x: new FlickMeter(), y: new FlickMeter() };
  private readonly rangeJob = () => this.isValid && this.keepInRange();
  private readonly motor: ScheduleOwner = motorOf(this);
  private readonly frame = (dt: number) => this.advance(dt);

  get view(): Node {
    return this.content?.parent ?? this.node;
  }

  /** How far the content's top-left corner lies left of and above the view's. Out of range during an overscroll. */
  get offset(): Vec2 {
    if (!this.content) return STILL;
    const view = this.view.bounds;
    const box = this.content.boundsInParent;
    return { x: view.x - box.x, y: box.y + box.height - view.y - view.height };
  }

  get maxOffset(): Vec2 {
    const { width = 0, height = 0 } = this.content?.boundsInParent ?? {};
    return { x: Math.max(width - this.view.w, 0), y: Math.max(height - this.view.h, 0) };
  }

  /** How far the content lies beyond its range, in the view's coordinates: y is negative when pulled past the top. */
  get overscroll(): Vec2 {
    return this.overscrollAfter(STILL);
  }

  get isDragging(): boolean {
    return this.finger === 'dragging';
  }

  /** Moving by itself: flung, bouncing or sent somewhere. */
  get isAutoScrolling(): boolean {
    return this.underWay && this.finger === 'none';
  }

  get isScrolling(): boolean {
    return this.underWay;
  }

  override onEnable(): void {
    this.listen('on');
    this.checkRangeSoon();
  }

  override onDisable(): void {
    this.listen('off');
    this.ownsTouch = false;
    if (this.finger !== 'none') this.letGo(STILL);
  }

  /** Moves the axes given, within the range. Without a time it jumps, and tells only "scrolling". */
  scrollToOffset(offset: Partial<Vec2>, seconds = 0): void {
    this.layOutContent();
    const whole = this.wayTo({ ...this.offset, ...offset });
    const way = perAxis((axis) => (offset[axis] === undefined ? 0 : whole[axis]));
    this.halt();
    if (seconds > 0) this.startGlide(way, seconds);
    else this.moveContent(way);
  }

  scrollToTop(seconds = 0): void {
    this.scrollToPercentVertical(1, seconds);
  }

  scrollToBottom(seconds = 0): void {
    this.scrollToPercentVertical(0, seconds);
  }

  /** 0 is the bottom and 1 the top. */
  scrollToPercentVertical(fraction: number, seconds = 0): void {
    this.layOutContent();
    this.scrollToOffset({ y: (1 - fraction) * this.maxOffset.y }, seconds);
  }

  /** 0 is the left and 1 the right. */
  scrollToPercentHorizontal(fraction: number, seconds = 0): void {
    this.layOutContent();
    this.scrollToOffset({ x: fraction * this.maxOffset.x }, seconds);
  }

  /** Ends a fling or a timed scroll without "scroll-ended". Content beyond an end still comes back. */
  stopAutoScroll(): void {
    this.halt();
    if (this.finger === 'none' && !isZero(this.overscroll)) this.run();
  }

  /** Shifts the content as it is: no limit, and no bounce. */
  moveContent({ x, y }: Vec2): void {
    if (!this.content || (x === 0 && y === 0)) return;
    this.content.setPosition(this.content.x + x, this.content.y + y);
    if (this.byHand) noteMove(this.node);
    this.node.emit('scrolling', this);
  }

  /** Brings content that has shrunk back into range. It happens by itself before the frame is drawn. */
  keepInRange(): void {
    const over = this.overscroll;
    // A bounce or a pull under way goes on, unless the content has left the view altogether.
    const lost = (axis: Axis) => !this.underWay || Math.abs(over[axis]) > this.viewLength(axis) / 2;
    const way = perAxis((axis) => (lost(axis) ? -over[axis] : 0));
    if (isZero(way)) return;
    this.speed = STILL;
    this.moveContent(way);
  }

  /** The axis that a drag counts as running along, if it is clear yet. Of nested views, the innermost is asked. */
  protected axisOf({ x, y }: Vec2): Axis | undefined {
    return Math.abs(x) > Math.abs(y) ? 'x' : 'y';
  }

  protected onTouchStart(event: Touch): void {
    if (event.simulated || !this.content || !(this.horizontal || this.vertical)) return;
    this.ownsTouch = Math.hypot(this.speed.x, this.speed.y) > CATCH_SPEED;
    this.finger = 'down';
    this.byHand = false;
    this.halt();
    for (const axis of AXES) this.meters[axis].reset(clock.uptime());
    if (this.ownsTouch) this.keepFromChildren(event);
  }

  protected onTouchMove(event: Touch): void {
    if (event.simulated || this.finger === 'none') return;
    const delta = this.localWay(event.delta);
    for (const axis of AXES) this.meters[axis].add(delta[axis], clock.uptime());
    if (this.finger === 'down') this.considerDrag(event);
    if (this.finger === 'dragging') this.pull(delta);
  }

  protected onTouchEnd(event: Touch): void {
    if (event.simulated) return;
    const flung = this.finger === 'dragging';
    if (this.finger !== 'none') {
      this.letGo(perAxis((axis) => (flung && this.scrolls(axis) ? this.meters[axis].speed(clock.uptime()) : 0)));
    }
    if (this.ownsTouch) this.keepFromChildren(event);
    this.ownsTouch = false;
  }

  protected onTouchCancel(event: Touch): void {
    if (!event.simulated) this.onTouchEnd(event);
    // A view around this one has taken the drag.
    else if (this.finger === 'down') this.letGo(STILL);
  }

  protected onWheel(event: Touch): void {
    const delta = this.localWay(event.delta);
    if (this.finger !== 'none' || this.chosenFor(event, delta, (view) => view.enabled) !== this) return;
    // Most mice have one wheel; rolling it down walks a row onward.
    const turn = this.vertical ? delta : { x: delta.x - delta.y, y: 0 };
    if (!this.underWay) this.node.emit('scroll-began', this);
    this.byHand = true;
    this.turnWheel(perAxis((axis) => (this.scrolls(axis) ? turn[axis] : 0)));
  }

  protected turnWheel(way: Vec2): void {
    const planned = this.glide?.remaining ?? STILL;
    this.startGlide({ x: planned.x + way.x, y: planned.y + way.y }, WHEEL_SECONDS);
  }

  /** The finger has left at this speed, after a drag or a catch. */
  protected fling(speed: Vec2): void {
    this.speed = this.inertia ? speed : STILL;
    this.run();
  }

  /** Sizes that code has just changed must count in where a scroll goes. */
  protected layOutContent(): void {
    const layout = this.content?.getComponent(Layout);
    if (layout?.enabled) layout.updateLayout();
  }

  private scrolls(axis: Axis): boolean {
    return axis === 'x' ? this.horizontal : this.vertical;
  }

  private viewLength(axis: Axis): number {
    return axis === 'x' ? this.view.w : this.view.h;
  }

  /** Short content rests at the top, and at the left unless it is anchored at its right edge. */
  private wayTo(target: Vec2): Vec2 {
    const { offset, maxOffset, content } = this;
    const spare = content?.anchor_x === 1 ? Math.min(content.boundsInParent.width - this.view.w, 0) : 0;
    return {
      x: offset.x - clamp(target.x, spare, maxOffset.x + spare),
      y: clamp(target.y, 0, maxOffset.y) - offset.y,
    };
  }

  private localWay(world: Vec2): Vec2 {
    const [from, to] = [this.view.toLocal(STILL), this.view.toLocal(world)];
    return perAxis((axis) => to[axis] - from[axis]);
  }

  private considerDrag(event: Touch): void {
    const travel = perAxis((axis) => event.location[axis] - event.startLocation[axis]);
    if (Math.hypot(travel.x, travel.y) < SLOP) return;
    const chosen = this.chosenFor(event, travel, (view) => view.finger === 'down');
    if (chosen === this) this.beginDrag(event);
    else if (chosen) this.letGo(STILL);
  }

  private beginDrag(event: Touch): void {
    this.finger = 'dragging';
    this.byHand = true;
    this.ownsTouch = true;
    this.underWay = true;
    dispatchTouch(new Touch('touch-cancel', event.target, event, true));
    this.node.emit('scroll-began', this);
  }

  private chosenFor(event: Touch, travel: Vec2, free: (view: ScrollView) => boolean): ScrollView | undefined {
    const views: ScrollView[] = [];
    for (let node: Node | null = event.target; node; node = node.parent) {
      views.push(...node.getComponents(ScrollView).filter(free));
    }
    const [innermost = this] = views;
    const axis = innermost.axisOf(travel);
    if (!axis) return undefined;
    const willing = views.filter((view) => view.scrolls(axis));
    return willing.find((view) => view.maxOffset[axis] > 0) ?? willing[0] ?? innermost;
  }

  /** The view's own node still hears the event. */
  private keepFromChildren(event: Touch): void {
    event.stopPropagation();
    this.node.emit(event.type, event);
  }

  /** Follows the finger, ever less beyond an end. */
  private pull(delta: Vec2): void {
    const before = this.overscroll;
    const free = perAxis((axis) =>
      this.scrolls(axis) ? pullFor(before[axis], this.viewLength(axis)) - before[axis] + delta[axis] : 0,
    );
    const pulled = this.overscrollAfter(free);
    const shown = perAxis((axis) => (this.elastic ? stretch(pulled[axis], this.viewLength(axis)) : 0));
    this.moveContent(perAxis((axis) => free[axis] - pulled[axis] + shown[axis]));
  }

  private letGo(speed: Vec2): void {
    this.finger = 'none';
    if (this.underWay) this.fling(speed);
    this.node.emit('touch-up', this);
  }

  private startGlide(way: Vec2, seconds: number): void {
    this.halt();
    if (this.finger === 'dragging') return;
    this.glide = new Glide(way, seconds);
    this.run();
  }

  private run(): void {
    this.underWay = true;
    scheduler.add(this.motor, this.frame, 0, Number.POSITIVE_INFINITY, 0);
  }

  private halt(): void {
    scheduler.removeAll(this.motor);
    this.speed = STILL;
    this.glide = null;
    this.bouncing = false;
    if (this.finger === 'none') this.underWay = false;
  }

  private advance(dt: number): void {
    this.moveContent(this.glide ? this.stepGlide(this.glide, dt) : this.stepFreely(dt));
    if (!this.isAutoScrolling || this.glide || !isZero(this.speed) || !isZero(this.overscroll)) return;
    this.halt();
    this.byHand = false;
    this.node.emit('scroll-ended', this);
  }

  private stepGlide(glide: Glide, dt: number): Vec2 {
    const step = glide.advance(dt);
    if (glide.arrived) this.glide = null;
    const over = this.overscrollAfter(step);
    return perAxis((axis) => (over[axis] * step[axis] > 0 ? step[axis] - over[axis] : step[axis]));
  }

  private stepFreely(dt: number): Vec2 {
    const over = this.overscroll;
    const motionOn = (axis: Axis) =>
      over[axis] === 0
        ? coast(this.speed[axis], this.deceleration, dt)
        : springBack(over[axis], this.speed[axis], this.bounceDuration, dt);
    const motion = { x: motionOn('x'), y: motionOn('y') };
    const step = perAxis((axis) => motion[axis].travel);
    const barred = this.elastic ? STILL : this.overscrollAfter(step);
    this.speed = perAxis((axis) => (barred[axis] === 0 ? motion[axis].speed : 0));
    this.announceBounce(over);
    return perAxis((axis) => step[axis] - barred[axis]);
  }

  private announceBounce(over: Vec2): void {
    const begins = !this.bouncing;
    this.bouncing = !isZero(over);
    for (const axis of AXES)
      if (begins && over[axis] !== 0) this.node.emit(BOUNCES[axis][over[axis] < 0 ? 0 : 1], this);
  }

  private overscrollAfter(way: Vec2): Vec2 {
    const { offset } = this;
    const back = this.wayTo({ x: offset.x - way.x, y: offset.y + way.y });
    const beyond = perAxis((axis) => way[axis] - back[axis]);
    const measured = perAxis((axis) => (this.scrolls(axis) && Math.abs(beyond[axis]) > EPSILON ? beyond[axis] : 0));
    return this.overscrollRule?.(measured) ?? measured;
  }

  private checkRangeSoon(): void {
    director.requestLayout(this.rangeJob);
  }

  private listen(how: 'on' | 'off'): void {
    this.node[how]('capture:touch-start', this.onTouchStart, this);
    this.node[how]('capture:touch-move', this.onTouchMove, this);
    this.node[how]('capture:touch-end', this.onTouchEnd, this);
    this.node[how]('capture:touch-cancel', this.onTouchCancel, this);
    this.node[how]('wheel', this.onWheel, this);
    for (const box of [this.content, this.view]) {
      box?.[how]('size-changed', this.checkRangeSoon, this);
      box?.[how]('anchor-changed', this.checkRangeSoon, this);
    }
  }
}

/** Runs a view's motion while its node is in the scene, whether or not the component is enabled. */
function motorOf(view: ScrollView): ScheduleOwner {
  return {
    get isValid() {
      return view.isValid;
    },
    get schedulesPaused() {
      return !view.node.activeInHierarchy;
    },
  };
}
