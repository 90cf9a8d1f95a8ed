/*
 * Holds the template keys and sizes of a list's items in parallel arrays and turns them into
 * offsets, a content size and the index at an offset. Each call that changes a key or size ends in
 * `recompute`, which rebuilds the running extents and drops the cached content size. In a list the
 * offsets come from those extents; in a grid they come from one cell that all items share. Sizes
 * that the caller leaves out are measured on the templates, so these have to be there before the
 * data is set.
 */
import { clamp, type Size } from '@/engine';
import { firstWhere, isIndex, runLength } from '../ranges';
import { type Templates, templateFor } from './templates';
import type { ViewListSettings } from './ViewListSettings';
import { DEFAULT_TEMPLATE, type TemplateItem } from './VirtualListTypes';
import { VirtualLog } from './VirtualLog';
import { gridLines, isGrid, scrollsVertically } from './viewLayout';

/** The size of an item whose template gives no node. */
const FALLBACK_SIZE = 50;

/** The template key and size of every item of one list, and where each begins. It holds no nodes. */
export class VirtualListDataManager implements Templates {
  /**
   * Index for index with `sizes`: whatever adds to or removes from one must do the same to the
   * other.
   */
  private types: string[] = [];
  private sizes: number[] = [];
  /**
   * In a list, entry i is where item i + 1 begins: sizes 100 and 60 with a spacing of 10 give 110
   * and 180. In a grid it is the extent of the lines up to the one that holds item i.
   */
  private cumulative: number[] = [];
  private cell: Size = { width: 0, height: 0 };
  private contentSize: Size | null = null;

  constructor(
    private readonly layout: ViewListSettings,
    public templateItems: ReadonlyMap<string, TemplateItem> = new Map(),
    public defaultTemplateType = DEFAULT_TEMPLATE,
  ) {}

  SetDataSource(types: readonly string[], sizes: readonly number[] = []): void {
    this.types = [...types];
    // `types` must be set by now, as measuring looks up each item's key there. Only a missing size
    // is measured; a given 0 stays 0.
    this.sizes = this.types.map((_, index) => sizes[index] ?? this.initialSize(index));
    this.recompute();
  }

  GetItemCount(): number {
    return this.types.length;
  }

  GetItemType(index: number): string {
    if (!this.has(index)) VirtualLog.Warn(`GetItemType: 索引 ${index} 超出范围`);
    return this.types[index] || this.defaultTemplateType;
  }

  InsertData(index: number, type: string): void {
    // The size is worked out before the key goes in, because `sizeOfType` knows a grid's first
    // item by `types` being empty.
    this.sizes.splice(index, 0, this.sizeOfType(type));
    this.types.splice(index, 0, type);
    this.recompute();
  }

  RemoveData(index: number): void {
    if (!this.has(index)) return;
    this.types.splice(index, 1);
    this.sizes.splice(index, 1);
    this.recompute();
  }

  UpdateItemType(index: number, type: string): void {
    if (!this.has(index)) return;
    this.types[index] = type;
    this.sizes[index] = this.sizeOfType(type);
    this.recompute();
  }

  UpdateItemSize(index: number, size: number): void {
    this.UpdateMultipleItemSizes([{ index, size }]);
  }

  UpdateMultipleItemSizes(updates: readonly { index: number; size: number }[]): void {
    // Unknown indices and sizes that are not positive are dropped silently, and the whole batch
    // costs one `recompute`.
    const valid = updates.filter(({ index, size }) => this.has(index) && size > 0);
    for (const { index, size } of valid) this.sizes[index] = size;
    if (valid.length > 0) this.recompute();
  }

  SetUniformSize(size: number): void {
    if (size <= 0) return;
    this.sizes.fill(size);
    this.recompute();
  }

  GetItemSize(index: number): number {
    return this.sizes[index] ?? 0;
  }

  GetItemSizeRange(start: number, count: number): number[] {
    return this.sizes.slice(start, start + count);
  }

  GetAllItemSizes(): readonly number[] {
    return this.sizes;
  }

  GetCumulativeSizes(): readonly number[] {
    return this.cumulative;
  }

  GetCellSize(): Readonly<Size> {
    return this.cell;
  }

  /** Without margins. A list has no extent of its own across its axis. */
  CalculateContentSize(): Readonly<Size> {
    if (this.contentSize) return this.contentSize;
    const { perLine, crossSize, crossGap } = gridLines(this.layout, this.cell);
    const along = this.cumulative.at(-1) ?? 0;
    const across = isGrid(this.layout) ? runLength(perLine, crossSize, crossGap) : 0;
    this.contentSize = scrollsVertically(this.layout)
      ? { width: across, height: along }
      : { width: along, height: across };
    return this.contentSize;
  }

  /** An offset in the gap after an item finds the next one; one outside the list finds the nearer end. */
  FindIndexByOffset(offset: number): number {
    const count = this.types.length;
    // With sizes 100 and 60 and a spacing of 10, offset 105 is past the end of item 0 at 100 but
    // before the end of item 1 at 170, so it finds 1. An empty list answers 0, which is no item's
    // index.
    const index = firstWhere(count, (i) => offset < this.GetOffsetForIndex(i) + this.GetItemSize(i));
    return clamp(index, 0, Math.max(count - 1, 0));
  }

  GetOffsetForIndex(index: number): number {
    if (index <= 0) return 0;
    // The index just past the last item gives the list's whole extent, and one further on gives 0.
    if (!isGrid(this.layout)) return this.cumulative[index - 1] ?? 0;
    const { perLine, size, gap } = gridLines(this.layout, this.cell);
    return Math.floor(index / perLine) * (size + gap);
  }

  /**
   * The running extents stay as they are, so a new `itemSpacing` counts only after the next
   * `recompute`.
   */
  ClearCache(): void {
    this.contentSize = null;
  }

  Clear(): void {
    this.cell = { width: 0, height: 0 };
    this.SetDataSource([]);
  }

  private has(index: number): boolean {
    return isIndex(index, this.types.length);
  }

  private recompute(): void {
    this.ClearCache();
    const { perLine, size, gap } = gridLines(this.layout, this.cell);
    let total = 0;
    this.cumulative = this.sizes.map((own, index) => {
      total += own + this.layout.itemSpacing;
      return isGrid(this.layout) ? runLength(Math.floor(index / perLine) + 1, size, gap) : total;
    });
  }

  private initialSize(index: number): number {
    const type = this.GetItemType(index);
    const extent = this.measure(type);
    if (!extent) {
      VirtualLog.Error(`InitializeItemSizes 无法获取索引 ${index} (类型:${type}) 的模板节点`);
      return FALLBACK_SIZE;
    }
    if (index === 0 && isGrid(this.layout)) this.cell = extent;
    return this.along(extent);
  }

  private sizeOfType(type: string): number {
    const extent = this.measure(type);
    if (!extent) return FALLBACK_SIZE;
    if (!isGrid(this.layout)) return this.along(extent);
    // The first item of a grid sets its cell, whether it comes by a reload or by an insert.
    if (this.types.length === 0) this.cell = extent;
    return this.along(this.cell);
  }

  /** A template that is a function has to make a node to be measured; its pool keeps that node. */
  private measure(type: string): Size | null {
    const template = templateFor(this, type);
    if (!template) return null;
    const node = typeof template.node === 'function' ? template.node() : template.node;
    if (!node) return null;
    // Only a node made for measuring goes to the pool; a template's own node must stay out, or it
    // would be handed out as a row.
    if (node !== template.node) template.pool.put(node);
    return { width: node.w, height: node.h };
  }

  private along(extent: Size): number {
    return scrollsVertically(this.layout) ? extent.height : extent.width;
  }
}
