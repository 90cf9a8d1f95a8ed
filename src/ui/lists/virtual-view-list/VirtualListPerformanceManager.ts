import { clock, type Size } from '@/engine';
import type { ViewListSettings } from './ViewListSettings';
import type { LoadParameters, MemoryUsage, RenderStats } from './VirtualListTypes';
import { gridLines, isGrid } from './viewLayout';

const DEFAULT_INTERVAL_MS = 16;
/** The faster the content moves from one notice to the next, the sooner the list must follow. */
const THROTTLE = [
  { above: 20, intervalMs: 8 },
  { above: 10, intervalMs: 16 },
];
const SLOW_INTERVAL_MS = 33;
const SLOW_FRAME_MS = 33;
const FRAME_DROP_THRESHOLD = 5;
const GC_INTERVAL_MS = 30_000;
const MAX_POOL_SIZE = 50;
const MAX_CACHED_PARAMETERS = 21;
const MIN_CACHE_RATIO = 0.1;
/** The share of a view's items that is made in one frame. */
const BATCH_SHARE = 0.3;

const NO_STATS: RenderStats = {
  frameTime: 0,
  visibleCount: 0,
  recycleCount: 0,
  frameDrops: 0,
  isLowPerformanceMode: false,
};

/** Decides for one list how often it follows the scroll, how much it keeps ready, and when its pools are trimmed. */
export class VirtualListPerformanceManager {
  private lastUpdateTime = 0;
  private intervalMs = DEFAULT_INTERVAL_MS;
  private lastPosition = 0;
  private frameDrops = 0;
  private lastFrameTime = 0;
  private isLowPerformanceMode = false;
  private lastGCTime = 0;
  private stats = NO_STATS;
  private readonly parameters = new Map<string, LoadParameters>();

  constructor(
    private readonly autoOptimizePerformance = true,
    private readonly cacheRatio = 0.5,
  ) {}

  /** Hears a scrolling notice and answers whether the list should update now. */
  UpdateScrollPerformance(position: number): boolean {
    const speed = Math.abs(position - this.lastPosition);
    this.lastPosition = position;
    if (this.autoOptimizePerformance) {
      this.intervalMs = THROTTLE.find(({ above }) => speed > above)?.intervalMs ?? SLOW_INTERVAL_MS;
    }
    const now = clock.now();
    if (now - this.lastUpdateTime <= this.intervalMs) return false;
    this.lastUpdateTime = now;
    return true;
  }

  OnScrollEnd(): void {
    this.intervalMs = DEFAULT_INTERVAL_MS;
  }

  /** The sizes are no part of the cache's key: a list keeps its first answer until `ClearCache`. */
  ComputeLoadParameters(
    viewLength: number,
    sizes: readonly number[],
    layout: ViewListSettings,
    cell: Size,
  ): LoadParameters {
    if (sizes.length === 0) return { bufferCount: 1, batchSize: 1 };
    const { layoutType, scrollDirection, cols, rows } = layout;
    const key = [viewLength, layoutType, scrollDirection, cols, rows, cell.height, cell.width].join('_');
    const cached = this.parameters.get(key);
    if (cached) return cached;

    const grid = isGrid(layout) ? gridLines(layout, cell) : null;
    const pitch = grid ? grid.size + grid.gap : sizes.reduce((sum, size) => sum + size, 0) / sizes.length;
    const perView = Math.ceil(viewLength / Math.max(pitch, 1));
    const answer = {
      bufferCount: Math.max(1, Math.ceil(perView * Math.max(MIN_CACHE_RATIO, this.cacheRatio))),
      batchSize: Math.max(1, Math.ceil(perView * BATCH_SHARE)) * (grid?.perLine ?? 1),
    };
    const [oldest] = this.parameters.keys();
    if (oldest && this.parameters.size >= MAX_CACHED_PARAMETERS) this.parameters.delete(oldest);
    this.parameters.set(key, answer);
    return answer;
  }

  AdjustParametersForPerformance(parameters: LoadParameters): LoadParameters {
    if (!this.isLowPerformanceMode) return parameters;
    return {
      bufferCount: Math.max(1, Math.floor(parameters.bufferCount * 0.5)),
      batchSize: Math.max(1, Math.floor(parameters.batchSize * 0.7)),
    };
  }

  /** Five slow updates in a row switch low-performance mode on; each quick one pays half a drop back. */
  MonitorFramePerformance(startTime: number): void {
    if (startTime === 0 || !this.autoOptimizePerformance) return;
    const now = clock.now();
    const slow = now - this.lastFrameTime > SLOW_FRAME_MS;
    this.lastFrameTime = now;
    this.frameDrops = slow ? this.frameDrops + 1 : Math.max(0, this.frameDrops - 0.5);
    if (slow && this.frameDrops >= FRAME_DROP_THRESHOLD) this.isLowPerformanceMode = true;
    if (this.frameDrops === 0) this.isLowPerformanceMode = false;
  }

  IsLowPerformanceMode(): boolean {
    return this.isLowPerformanceMode;
  }

  ShouldTriggerGC(): boolean {
    return clock.now() - this.lastGCTime >= GC_INTERVAL_MS;
  }

  UpdateGCTime(): void {
    this.lastGCTime = clock.now();
  }

  GetMaxPoolSize(): number {
    return MAX_POOL_SIZE;
  }

  GetMemoryUsage(): MemoryUsage {
    return {
      lastGCTime: this.lastGCTime,
      timeUntilNextGC: Math.max(0, GC_INTERVAL_MS - (clock.now() - this.lastGCTime)),
      maxPoolSize: MAX_POOL_SIZE,
    };
  }

  UpdateRenderStats(frameTime: number, visibleCount: number, recycleCount: number): void {
    const { frameDrops, isLowPerformanceMode } = this;
    this.stats = { frameTime, visibleCount, recycleCount, frameDrops, isLowPerformanceMode };
  }

  GetRenderStats(): RenderStats {
    return { ...this.stats };
  }

  ClearCache(): void {
    this.parameters.clear();
  }

  Reset(): void {
    this.lastUpdateTime = 0;
    this.lastPosition = 0;
    this.frameDrops = 0;
    this.isLowPerformanceMode = false;
    this.stats = NO_STATS;
    this.ClearCache();
  }
}
