import { OPAQUE } from '../Box';
import { Component } from '../Component';
import type { Touch } from '../events';
import { instantiate } from '../instantiate';
import { clamp, type Vec2 } from '../math';
import type { Node } from '../Node';
import type { Axis } from './axes';
import { Layout } from './Layout';
import { ScrollView } from './ScrollView';

declare module '../events' {
  interface NodeEvents {
    /** Another page has become the current one; the scroll to it may still be running. */
    'page-turning': [view: PageView];
  }
}

const TURN_SECONDS = 0.3;
/** A release faster than this turns the page however short the drag was. */
const FLICK_SPEED = 300;

/** A scroll view that rests on one child of its content at a time. Disable it to lock swiping. */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  /** The share of the way to the next page that a slow drag must cover to turn to it. */
  turnThreshold = 0.35;
  indicator: PageIndicator | null = null;
  /** Each page takes the width of the view, so that nothing of its neighbours shows. */
  fillsView = false;

  private index = 0;
  /** The offset at which the finger came down, perhaps in the middle of a turn. */
  private grabbedAt = 0;

  get pages(): Node[] {
    return this.content?.children.filter((child) => child.active) ?? [];
  }

  /** Setting it jumps. */
  get currentPage(): number {
    return this.index;
  }
  set currentPage(index: number) {
    this.scrollToPage(index, 0);
  }

  /** Content without a layout of its own gets a plain row or column. */
  override onLoad(): void {
    if (!this.content || this.content.getComponent(Layout)) return;
    this.content.addComponent(Layout, { type: this.vertical ? 'vertical' : 'horizontal', resize: 'container' });
  }

  addPage(page: Node): void {
    this.insertPage(page, this.content?.children.length ?? 0);
  }

  insertPage(page: Node, index: number): void {
    this.content?.insertChild(page, index);
    this.keepInRange();
  }

  /** Takes the page out; destroying it is the caller's matter. */
  removePage(page: Node): void {
    if (page.parent === this.content) page.removeFromParent();
    this.keepInRange();
  }

  scrollToPage(index: number, seconds = TURN_SECONDS): void {
    const former = this.index;
    this.index = clamp(index, 0, Math.max(this.pages.length - 1, 0));
    this.layOutContent();
    this.scrollToOffset({ [this.axis]: this.stops()[this.index] ?? 0 }, seconds);
    this.indicator?.show(this.index, this.pages.length);
    if (this.index !== former) this.node.emit('page-turning', this);
  }

  /** Stays on the current page when pages come and go, or the view changes its size. */
  override keepInRange(): void {
    if (!this.isDragging) this.scrollToPage(this.index, this.isAutoScrolling ? TURN_SECONDS : 0);
  }

  protected override layOutContent(): void {
    if (this.fillsView) for (const page of this.pages) page.w = this.view.w;
    super.layOutContent();
  }

  protected override onTouchStart(event: Touch): void {
    if (!event.simulated) this.grabbedAt = this.offset[this.axis];
    super.onTouchStart(event);
  }

  protected override fling(speed: Vec2): void {
    const stops = this.stops();
    const home = stops[this.index] ?? 0;
    const dragged = this.offset[this.axis] - this.grabbedAt;
    const flick = this.axis === 'x' ? -speed.x : speed.y;
    const flicked = Math.abs(flick) > FLICK_SPEED;
    const next = this.neighbour(dragged);
    const far = Math.abs(dragged) > Math.abs((stops[next] ?? home) - home) * this.turnThreshold;
    const turns = flicked ? flick * dragged > 0 : far;
    this.scrollToPage(turns ? next : this.index);
  }

  protected override turnWheel(way: Vec2): void {
    if (!this.isScrolling) this.scrollToPage(this.neighbour(this.axis === 'x' ? -way.x : way.y));
  }

  private get axis(): Axis {
    return this.vertical ? 'y' : 'x';
  }

  /** The page that lies next in a direction of the offset, whichever way the pages run. */
  private neighbour(direction: number): number {
    const stops = this.stops();
    const ascending = (stops.at(-1) ?? 0) >= (stops[0] ?? 0);
    return this.index + Math.sign(ascending ? direction : -direction);
  }

  /** For each page, the offset that puts it in the middle of the view. */
  private stops(): number[] {
    const { content, view } = this;
    if (!content) return [];
    const { x, y, height } = content.bounds;
    return this.pages.map(({ boundsInParent: page }) =>
      this.vertical ? y + height - page.y - (page.height + view.h) / 2 : page.x - x + (page.width - view.w) / 2,
    );
  }
}

const DIM_OPACITY = 90;

/** One dot for each page of the `PageView` that names it, the current one lit. Give its node a layout. */
export class PageIndicator extends Component {
  /** The child that is copied for every page. */
  dot: Node | null = null;

  show(current: number, count: number): void {
    const { dot } = this;
    if (!dot) return;
    while (this.node.children.length < count) this.node.addChild(instantiate(dot));
    for (const [index, child] of this.node.children.entries()) {
      child.active = index < count;
      child.opacity = index === current ? OPAQUE : DIM_OPACITY;
    }
  }
}
