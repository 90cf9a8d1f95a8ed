/*
 * Turns the scroll offset into a range of item indices and keeps nodes placed for that range.
 * Changes of the data or the view's size pass through `relayout`, which forgets the old range and
 * resizes the content, while scroll notices pass through `follow`. Both end in `UpdateList`, which
 * recycles the nodes outside the range and queues the indices that lack one. The queue is emptied
 * by `loadBatch` after a reload and by `loadDirectly` otherwise, as `mNeedFrameLoading` decides.
 * The data manager answers for types and sizes, the node manager for nodes and pools, the
 * performance manager for throttle, buffer and batch size.
 */
import { clamp, clock, type Node } from '@/engine';
import { type IndexRange, indicesOf, isIndex, sameRange } from '../ranges';
import { ItemEditor } from './ItemEditor';
import { TouchForwarder } from './TouchForwarder';
import { ViewListSettings } from './ViewListSettings';
import { VirtualListDataManager } from './VirtualListDataManager';
import { VirtualListNodeManager } from './VirtualListNodeManager';
import { VirtualListPerformanceManager } from './VirtualListPerformanceManager';
import type {
  LoadParameters,
  TemplateItem,
  TemplateSource,
  VirtualListCallbacks,
  VirtualListStatus,
} from './VirtualListTypes';
import { VirtualLog } from './VirtualLog';
import { isGrid, isReversed, scrollsVertically } from './viewLayout';
import { visibleRange } from './visibleRange';

/**
 * Stands for nothing placed yet. Putting it into `mLastVisibleIndices` makes the next range count
 * as new, so that `UpdateList` does its work even where the indices are the same as before.
 */
const NO_RANGE: IndexRange = { start: -1, end: -1 };
/** A computed range holds for this long, while the content moves less than this far. */
const RANGE_CACHE = { ms: 16, distance: 5 };
/**
 * The most items that `loadDirectly` places in one pass. Twenty missing items take two passes of
 * 15 and 5, or three of 8, 8 and 4 in low-performance mode.
 */
const DIRECT_PASS = { usual: 15, lowPerformance: 8 };
const SCROLL_SECONDS = 0.3;

/**
 * A list or grid of items drawn from several templates, with nodes only for those in and near the view.
 * Register a template, set the callbacks, then `ReloadData` with one template key for each item.
 */
export class VirtualViewList extends ViewListSettings {
  readonly nodes = new VirtualListNodeManager(this);
  /**
   * Fields are initialised in order, and this one reads `nodes`, so it has to stay below it.
   */
  readonly data = new VirtualListDataManager(this, this.nodes.templateItems);
  private readonly forwarder = new TouchForwarder(this);
  private readonly editor = new ItemEditor(this);
  private ownPerformance: VirtualListPerformanceManager | null = null;
  private callbacks: Pick<VirtualListCallbacks, 'onScrolling' | 'onLoadFinished'> = {};

  mLastVisibleIndices = NO_RANGE;
  private mVisibleRangeCache: { range: IndexRange; offset: number; time: number } | null = null;
  /**
   * Indices in the current range that still wait for a node. `UpdateList` replaces the whole
   * queue, and `placeNext` takes from its front.
   */
  private mLoadingQueue: number[] = [];
  /**
   * True from a reload until its load ends or a scroll or `Refresh` comes first. While it is true,
   * missing items are made in batches over frames; otherwise a first pass is placed at once.
   */
  private mNeedFrameLoading = false;
  /**
   * Lets `onLoadFinished` be heard once for a reload, and not after later scrolling.
   */
  private mIsInitialLoad = false;
  private mIsDebugMode = false;
  /** The list is moving its own content, and needs no notice of it. */
  private resizing = false;

  override onLoad(): void {
    const { scrollView } = this;
    if (!scrollView?.content) {
      VirtualLog.Error('请在编辑器中将 ScrollView 组件拖拽到脚本的 scrollView 属性上');
      return;
    }
    const { content, view } = scrollView;
    const vertical = scrollsVertically(this);
    Object.assign(scrollView, { vertical, horizontal: !vertical });
    this.nodes.SetContentAnchor(content);
    // Across the scrolling axis the content is centred in the view: with a width of 400, an anchor
    // of 0 gives x = 200 and an anchor of 0.5 gives 0.
    if (vertical) content.x = (0.5 - view.anchor_x) * view.w;
    else content.y = (0.5 - view.anchor_y) * view.h;
    this.OnInit();
  }

  override onEnable(): void {
    this.listen('on');
  }

  override onDisable(): void {
    this.listen('off');
  }

  override onDestroy(): void {
    this.ClearTemplates();
  }

  /** Called at the end of loading, for subclasses. */
  protected OnInit(): void {}

  RegisterTemplate(type: string, template: TemplateSource, isDefault = false): void {
    this.nodes.RegisterTemplate(type, template, isDefault);
    // The node manager settles which template is the default, and the data manager must be told
    // after each change, or the two would disagree.
    this.data.defaultTemplateType = this.nodes.defaultTemplateType;
  }

  RegisterTemplates(templates: readonly Pick<TemplateItem, 'type' | 'node'>[], defaultType?: string): void {
    this.nodes.RegisterTemplates(templates, defaultType);
    this.data.defaultTemplateType = this.nodes.defaultTemplateType;
  }

  ClearTemplates(): void {
    this.nodes.ClearTemplates();
    this.data.defaultTemplateType = this.nodes.defaultTemplateType;
    this.mVisibleRangeCache = null;
    this.performance.ClearCache();
  }

  /** A callback that is left out stays as it was. */
  SetCallbacks(callbacks: VirtualListCallbacks): void {
    const { onScrolling = this.callbacks.onScrolling, onLoadFinished = this.callbacks.onLoadFinished } = callbacks;
    this.callbacks = { onScrolling, onLoadFinished };
    this.nodes.ItemInitFunc = callbacks.onItemInit ?? this.nodes.ItemInitFunc;
    this.nodes.ItemUpdateFunc = callbacks.onItemUpdate ?? this.nodes.ItemUpdateFunc;
    this.nodes.identityAt = callbacks.identityAt ?? this.nodes.identityAt;
  }

  /** Replaces every item. Sizes that are not given come from the templates; new nodes appear over a few frames. */
  ReloadData(types: readonly string[], sizes: readonly number[] = []): void {
    // Comes before the new data, so that no scheduled batch or waiting animation for the old items
    // can run against it.
    this.resetState();
    this.mIsInitialLoad = true;
    this.mNeedFrameLoading = true;
    if (types.length === 0) this.data.Clear();
    else this.data.SetDataSource(types, sizes);
    this.refill();
  }

  Refresh(): void {
    this.mNeedFrameLoading = false;
    // The load parameters are cached without regard to the sizes, so only clearing them lets
    // changed sizes count.
    this.performance.ClearCache();
    this.refill();
  }

  Clear(): void {
    this.ReloadData([]);
    this.scrollView?.content?.destroyAllChildren();
  }

  /** Fills an item's node again, or with a type swaps it for one of that template. False when either is unknown. */
  UpdateItemAt(index: number, type?: string): boolean {
    const count = this.GetTotalItemCount();
    if (!isIndex(index, count)) {
      VirtualLog.Warn(`UpdateItemAt: 索引 ${index} 超出有效范围 [0, ${count - 1}]`);
      return false;
    }
    // Checked before anything is written, so a refused type leaves the data as it was.
    if (type && !this.nodes.HasTemplate(type)) {
      VirtualLog.Error(`UpdateItemAt: 模板类型 ${type} 未注册，请先调用 RegisterTemplate 注册该类型`);
      return false;
    }
    if (type) this.data.UpdateItemType(index, type);
    const node = this.GetItemNode(index);
    const missed = type ? '已更新数据类型但未更新视图' : '无法刷新内容';
    // An item out of range has no node to change. The call still succeeds, since a new type is
    // already in the data.
    if (!node) VirtualLog.Debug(`UpdateItemAt: 索引 ${index} 的节点不在可见范围内，${missed}`);
    else if (type) this.nodes.UpdateItemType(node, index, type);
    else this.nodes.UpdateItemNode(node, index);
    return true;
  }

  UpdateItemSize(index: number, size: number): void {
    if (isGrid(this)) {
      VirtualLog.Warn('UpdateItemSize 不支持网格布局');
      return;
    }
    this.data.UpdateItemSize(index, size);
    this.refill();
  }

  InsertItemAt(index: number, type = this.nodes.defaultTemplateType, animate = false): void {
    this.editor.insert(index, type, animate);
  }

  RemoveItemAt(index: number, animate = false): void {
    this.editor.remove(index, animate);
  }

  /** Brings the item to the middle of the view. Ignored, callback and all, while an item animates in or out. */
  ScrollToIndex(index: number, duration = SCROLL_SECONDS, callback?: () => void): void {
    const { scrollView, axis } = this;
    // The index check also covers an empty list, where `ScrollToBottom` asks for -1.
    if (!scrollView?.content || !isIndex(index, this.GetTotalItemCount()) || this.editor.isAnimating) return;
    const { x, y, height } = scrollView.content.bounds;
    const centre = this.nodes.CalculateItemPosition(index, this.data);
    // The distance from the content's top or left edge to the item's centre; taking off half the
    // view puts that centre in the middle. With the top edge at 0, an item centred at y = -4450
    // lies 4450 down, and a view of 1000 scrolls to 3950.
    const fromCorner = axis === 'y' ? y + height - centre.y : centre.x - x;
    scrollView.scrollToOffset({ [axis]: fromCorner - this.viewLength / 2 }, duration);
    if (duration > 0) {
      // Waits as long as the scroll takes. A reload in the meantime cancels it, because
      // `resetState` unschedules everything.
      if (callback) this.scheduleOnce(() => callback(), duration);
      return;
    }
    // Comes before the callback, so that nodes have been placed around the new offset when it
    // runs.
    this.follow();
    callback?.();
  }

  ScrollToTop(duration = SCROLL_SECONDS, callback?: () => void): void {
    this.ScrollToIndex(0, duration, callback);
  }

  ScrollToBottom(duration = SCROLL_SECONDS, callback?: () => void): void {
    this.ScrollToIndex(this.GetTotalItemCount() - 1, duration, callback);
  }

  GetTotalItemCount(): number {
    return this.data.GetItemCount();
  }

  GetTotalItemNodeCount(): number {
    return this.scrollView?.content?.children.length ?? 0;
  }

  GetItemNode(index: number): Node | null {
    return this.nodes.GetItemNode(index);
  }

  PreloadItems(count?: number): void {
    this.nodes.PreloadItems(count);
  }

  EnableDebugMode(on = true): void {
    this.mIsDebugMode = on;
    VirtualLog.SetDebugMode(on);
  }

  GetStatus(): VirtualListStatus {
    return {
      itemCount: this.GetTotalItemCount(),
      visibleCount: this.nodes.GetVisibleItems().size,
      poolSize: this.nodes.GetTotalPoolSize(),
      isLowPerformanceMode: this.performance.IsLowPerformanceMode(),
      memoryUsage: this.performance.GetMemoryUsage(),
    };
  }

  /** Made at its first use, when the layout's settings are in. */
  private get performance(): VirtualListPerformanceManager {
    // The two settings are read once here. Changing them later does not reach the manager, and
    // `Reset` does not make a new one.
    this.ownPerformance ??= new VirtualListPerformanceManager(this.autoOptimizePerformance, this.cacheRatio);
    return this.ownPerformance;
  }

  private get axis(): 'x' | 'y' {
    return scrollsVertically(this) ? 'y' : 'x';
  }

  private get viewLength(): number {
    return this.scrollView?.view[this.axis === 'y' ? 'h' : 'w'] ?? 0;
  }

  private get loadParameters(): LoadParameters {
    const { data } = this;
    return this.performance.ComputeLoadParameters(this.viewLength, data.GetAllItemSizes(), this, data.GetCellSize());
  }

  /**
   * Both ways pass the same methods and the same target, because a listener can only be taken off
   * with what it was registered with.
   */
  private listen(how: 'on' | 'off'): void {
    this.scrollView?.node[how]('scrolling', this.onScrolling, this);
    this.scrollView?.node[how]('scroll-ended', this.onScrollEnded, this);
    this.scrollView?.view[how]('size-changed', this.relayout, this);
    if (this.enableNestedSupport) this.forwarder.listen(how);
  }

  private onScrolling(): void {
    // A notice caused by `resizeContent` is dropped, since `relayout` updates the list itself
    // straight afterwards.
    if (!this.scrollView || this.resizing) return;
    const offset = this.scrollView.offset[this.axis];
    const range = this.scrollView.maxOffset[this.axis];
    // Asked at each notice, even if the list then does not follow, because the speed is measured
    // from the previous position.
    const due = this.performance.UpdateScrollPerformance(offset);
    // Content that fits the view has a range of 0 and reports no progress. With 3300 of content in
    // a view of 1000 the range is 2300, so an offset of 575 reports 0.25.
    if (range > 0) this.callbacks.onScrolling?.(clamp(offset / range, 0, 1));
    // A jump tells of itself only once, so it cannot wait for the throttle.
    if (due || !this.scrollView.isScrolling) this.follow();
  }

  private onScrollEnded(): void {
    const { performance } = this;
    // The throttle may have swallowed the last notices, so the list catches up with the final
    // offset before the pools are trimmed.
    this.follow();
    performance.OnScrollEnd();
    if (!performance.ShouldTriggerGC()) return;
    this.nodes.SmartGarbageCollection(performance.GetMaxPoolSize());
    performance.UpdateGCTime();
  }

  private follow(): void {
    this.mNeedFrameLoading = false;
    this.UpdateList();
  }

  private refill(): void {
    // The node manager must know the changed data first, because `UpdateList` asks it which
    // indices still lack a node.
    this.nodes.followRecords(this.data);
    this.relayout();
  }

  private resetState(): void {
    this.unscheduleAllCallbacks();
    this.editor.reset();
    this.performance.Reset();
  }

  /** After any change of the data: nothing that was computed for the old data may survive. */
  relayout(): void {
    this.mLastVisibleIndices = NO_RANGE;
    this.mVisibleRangeCache = null;
    this.mLoadingQueue = [];
    // Has to precede `UpdateList`, which reads the offset and its maximum. A list cut from 500
    // items to 3 while at its end would otherwise look far beyond the data.
    this.resizeContent();
    this.UpdateList();
  }

  private resizeContent(): void {
    const { scrollView } = this;
    if (!scrollView?.content) return;
    const { width, height } = this.data.CalculateContentSize();
    // A side for which the data gives 0 takes the length of the view.
    const padded = {
      width: (width || scrollView.view.w) + this.paddingLeft + this.paddingRight,
      height: (height || scrollView.view.h) + this.paddingTop + this.paddingBottom,
    };
    scrollView.content.size = this.GetTotalItemCount() > 0 ? padded : scrollView.node.size;
    // Held only around `keepInRange`, which may move the content and so cause a scrolling notice.
    this.resizing = true;
    scrollView.keepInRange();
    this.resizing = false;
  }

  private CalculateVisibleRange(): IndexRange {
    const offset = this.scrollView?.offset[this.axis] ?? 0;
    const time = clock.now();
    const cache = this.mVisibleRangeCache;
    if (cache && Math.abs(offset - cache.offset) < RANGE_CACHE.distance && time - cache.time < RANGE_CACHE.ms) {
      return cache.range;
    }
    // A reversed list starts at the far end of the content, so its distance is counted from the
    // greatest offset: at 2300 of 2300 it is 0, which shows item 0. A pull past the start gives a
    // negative distance, which counts as 0 below.
    const distance = isReversed(this) ? (this.scrollView?.maxOffset[this.axis] ?? 0) - offset : offset;
    const { bufferCount } = this.performance.AdjustParametersForPerformance(this.loadParameters);
    const range = visibleRange(this, this.data, Math.max(distance, 0), this.viewLength, bufferCount);
    this.mVisibleRangeCache = { range, offset, time };
    return range;
  }

  private UpdateList(): void {
    if (this.GetTotalItemCount() === 0) return;
    const startTime = this.mIsDebugMode ? clock.now() : 0;
    this.performance.MonitorFramePerformance(startTime);
    const range = this.CalculateVisibleRange();
    // An unchanged range is not enough to stop here: with items still queued, the pass goes on to
    // place them.
    if (sameRange(range, this.mLastVisibleIndices) && this.mLoadingQueue.length === 0) return;

    this.mLastVisibleIndices = range;
    // Recycling comes first, so that the freed nodes are at hand for the new items. Going from
    // 0–10 to 4–15 frees four nodes and queues the five indices 11 to 15.
    const recycled = this.nodes.RecycleInvisibleItems(range);
    this.mLoadingQueue = indicesOf(range).filter((index) => !this.GetItemNode(index));
    if (this.mNeedFrameLoading) this.scheduleOnce(this.loadBatch);
    else this.loadDirectly();
    if (this.mIsDebugMode) this.logStatistics(clock.now() - startTime, recycled);
  }

  private loadBatch(): void {
    if (this.mLoadingQueue.length === 0) {
      this.finishLoading();
      return;
    }
    // Scheduled before placing, so that a reload from an item's callback can still cancel it.
    // Eleven items in batches of 3 take four frames, and a fifth finds the queue empty and ends
    // the load.
    this.scheduleOnce(this.loadBatch);
    this.placeNext(this.loadParameters.batchSize);
  }

  private loadDirectly(): void {
    this.placeNext(this.performance.IsLowPerformanceMode() ? DIRECT_PASS.lowPerformance : DIRECT_PASS.usual);
    if (this.mLoadingQueue.length > 0) this.scheduleOnce(this.loadDirectly);
    // Reached during a first load when a scroll has taken over from the batches. At other times
    // `finishLoading` returns at once.
    this.finishLoading();
  }

  /** One by one, because an item's callback may reload the list and so replace the queue. */
  private placeNext(count: number): void {
    for (let placed = 0; placed < count; placed++) {
      const index = this.mLoadingQueue.shift();
      if (index !== undefined) this.place(index);
    }
  }

  place(index: number): Node | null {
    const content = this.scrollView?.content;
    return content ? this.nodes.AddOrUpdateItem(index, content, this.data) : null;
  }

  private finishLoading(): void {
    if (!this.mIsInitialLoad) return;
    // The flags are cleared before the callback, because a reload made inside it sets them again
    // for its own load.
    this.mIsInitialLoad = false;
    this.mNeedFrameLoading = false;
    this.callbacks.onLoadFinished?.();
  }

  /**
   * Runs in debug mode only, at the end of `UpdateList`. Items still waiting in the queue are not
   * yet in these counts.
   */
  private logStatistics(frameTime: number, recycled: number): void {
    const { visibleCount, poolSize, isLowPerformanceMode } = this.GetStatus();
    this.performance.UpdateRenderStats(frameTime, visibleCount, recycled);
    const lines = [
      `渲染时间: ${frameTime}ms`,
      `可见项数: ${visibleCount}`,
      `回收节点数: ${recycled}`,
      `低性能模式: ${isLowPerformanceMode ? '是' : '否'}`,
      `对象池总大小: ${poolSize}`,
    ];
    VirtualLog.Debug(['性能监控:', ...lines].join('\n- '));
  }
}
