import { type ComponentClass, clamp, Layout, type ScrollView } from '@/engine';
import '../../view/Adapter';
import type { ViewArgs } from '../../res/ResManager';
import type { BaseReflection } from '../../view/BaseReflection';

/** Items kept before the pointer, from it on, and beyond those. */
const HEAD = 20;
const BATCH = 20;
const TAIL = 10;
/** The window is rebuilt this many items before the view would leave it. */
const MARGIN = 5;

/** Keeps a window of a long list as views in a vertical scroll view, and moves it when a scroll ends near its edge. */
export class ScrollPreheat<View extends BaseReflection> {
  /** The item at the top of the view when the window was built. */
  pointer = HEAD;

  private start = 0;
  private end = 0;
  private builds = 0;

  constructor(
    private readonly scrollView: ScrollView,
    private readonly viewClass: ComponentClass<View>,
    private readonly items: readonly View['params'][],
  ) {}

  running(): void {
    this.interval(this.pointer, true);
    this.scrollView.node.on('scroll-ended', this.onScrollEnded, this);
  }

  interval(pointer: number, rebuild: boolean): void {
    this.start = Math.floor(Math.max(pointer - HEAD, 0));
    this.end = Math.floor(Math.min(pointer + BATCH + TAIL, this.items.length));
    console.log(`ScrollPreheat: ${this.start} to ${this.end}`);
    if (rebuild) void this.build(pointer);
  }

  /** Whether an index has left the band in which the window may stay as it is. */
  crossing(index: number): boolean {
    return index < this.pointer - HEAD + MARGIN || index > this.pointer + BATCH + TAIL / 2 - MARGIN;
  }

  private async build(pointer: number): Promise<void> {
    const { scrollView, start, end } = this;
    const { content } = scrollView;
    if (!content) return;
    const build = ++this.builds;
    content.destroyAllChildren();
    const arrivals = this.items.slice(start, end).map(async (item) => {
      const view = await content.addReflex(this.viewClass, ...([item] as ViewArgs<View>));
      if (build !== this.builds) view?.node.destroy();
    });
    await Promise.all(arrivals);
    content.getComponent(Layout)?.updateLayout();
    scrollView.scheduleOnce(() => {
      if (build === this.builds && end > start)
        scrollView.scrollToOffset({ y: ((pointer - start) / (end - start)) * content.h });
    });
  }

  /** The item at the top of the view, if all are equally high. */
  private __finger(): number {
    const { offset, content } = this.scrollView;
    const share = content?.h ? offset.y / content.h : 0;
    return clamp(this.start + share * (this.end - this.start), 0, this.items.length);
  }

  private onScrollEnded(): void {
    const estimate = this.__finger();
    if (!this.crossing(estimate)) return;
    this.pointer = Math.floor(estimate);
    this.interval(estimate, true);
  }
}
