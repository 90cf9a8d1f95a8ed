import { clamp, type Insets, type Layout, type Node } from '@/engine';
import { countThatFits, firstWhere, type IndexRange, runLength } from '../ranges';
import type { ItemRect } from './listTypes';

export type Box = Pick<Node, 'x' | 'y' | 'w' | 'h' | 'anchor_x' | 'anchor_y'>;

/** A stretch of the list's axis, in distances from the edge of the content where item 0 lies. */
export interface Span {
  start: number;
  end: number;
}

export function rectOf(id: number, { x, y, w, h, anchor_x, anchor_y }: Box): ItemRect {
  const left = x - w * anchor_x;
  const bottom = y - h * anchor_y;
  return { id, x, y, left, bottom, right: left + w, top: bottom + h };
}

/** Where the items of a `VirtualList` lie. Nothing here costs more for a longer list. */
export class ListGeometry {
  readonly vertical: boolean;
  readonly grid: boolean;
  /** 1 when the items run towards growing coordinates (right or up), else -1. */
  readonly sign: 1 | -1;
  readonly perLine: number;
  readonly leadingGap: number;
  readonly trailingGap: number;
  /** The template's extent along the list's axis. */
  readonly itemSize: number;
  /** Moves every item along the axis, to centre a short list. */
  shift = 0;

  private readonly gap: number;
  /** The ids with a size of their own, ascending, each with what it and those before it add to the list. */
  private odd: { id: number; added: number }[] = [];

  constructor(
    private readonly rules: Layout,
    readonly item: Box,
    private readonly content: Box,
  ) {
    const { type, paddingTop, paddingRight, paddingBottom, paddingLeft, spacingX, spacingY } = rules;
    this.grid = type === 'grid';
    this.vertical = this.grid ? rules.startAxis === 'horizontal' : type === 'vertical';
    const growing = this.vertical ? rules.verticalDirection === 'up' : rules.horizontalDirection === 'ltr';
    const [low, high] = this.vertical ? [paddingBottom, paddingTop] : [paddingLeft, paddingRight];
    this.sign = growing ? 1 : -1;
    this.leadingGap = growing ? low : high;
    this.trailingGap = growing ? high : low;
    this.itemSize = this.along(item);
    this.gap = this.vertical ? spacingY : spacingX;
    const fitting = this.vertical
      ? countThatFits(content.w - paddingLeft - paddingRight, item.w, spacingX)
      : countThatFits(content.h - paddingTop - paddingBottom, item.h, spacingY);
    this.perLine = this.grid ? rules.columns || fitting : 1;
  }

  along(box: Pick<Box, 'w' | 'h'>): number {
    return this.vertical ? box.h : box.w;
  }

  /** Takes the items' own sizes. The cells of a grid are all alike, so it has none. */
  setSizes(sizes: ReadonlyMap<number, number> | null): void {
    let added = 0;
    this.odd = [...((!this.grid && sizes) || [])]
      .filter(([, size]) => size > 0)
      .sort(([a], [b]) => a - b)
      .map(([id, size]) => {
        added += size - this.itemSize;
        return { id, added };
      });
  }

  /** The length of `count` items, without the gaps at both ends. */
  lengthOf(count: number): number {
    return runLength(Math.ceil(count / this.perLine), this.itemSize, this.gap) + this.addedBefore(count);
  }

  spanOf(id: number): Span {
    const line = Math.floor(id / this.perLine);
    const regular = this.shift + this.leadingGap + line * (this.itemSize + this.gap);
    return { start: regular + this.addedBefore(id), end: regular + this.itemSize + this.addedBefore(id + 1) };
  }

  spanOfRect({ top, right, bottom, left }: Insets): Span {
    const [low, high] = this.vertical ? [bottom, top] : [left, right];
    return this.sign > 0 ? { start: low, end: high } : { start: -high, end: -low };
  }

  /** The size of an item's node. */
  sizeOf(id: number): Pick<Box, 'w' | 'h'> {
    const size = this.itemSize + this.addedBefore(id + 1) - this.addedBefore(id);
    return this.vertical ? { w: this.item.w, h: size } : { w: size, h: this.item.h };
  }

  rectOf(id: number): ItemRect {
    const { start, end } = this.spanOf(id);
    const low = this.sign > 0 ? start : -end;
    const { anchor_x, anchor_y } = this.item;
    const { w, h } = this.sizeOf(id);
    const x = this.vertical ? this.xInRow(id) : low + anchor_x * w;
    const y = this.vertical ? low + anchor_y * h : this.yInColumn(id);
    return rectOf(id, { x, y, w, h, anchor_x, anchor_y });
  }

  /** The items to show for a view. */
  rangeIn(view: Span, count: number): IndexRange {
    if (this.odd.length > 0 || this.shift !== 0) {
      return {
        start: firstWhere(count, (id) => this.spanOf(id).end >= view.start),
        end: firstWhere(count, (id) => this.spanOf(id).start > view.end),
      };
    }
    if (count === 0) return { start: 0, end: 0 };
    const stride = Math.max(this.itemSize + this.gap, 1);
    // A wider gap at the far end must not make the last line appear late.
    const inset = Math.min(this.leadingGap, this.trailingGap);
    const first = Math.floor((view.start - this.leadingGap) / stride) * this.perLine;
    const last = Math.ceil((view.end - inset) / stride) * this.perLine - 1;
    return { start: clamp(first, 0, count - 1), end: clamp(last, 0, count - 1) + 1 };
  }

  /** The item that a view should settle on, out of those shown. */
  nearestIn(view: Span, shown: readonly ItemRect[], count: number): number | null {
    const centre = (rect: ItemRect) => {
      const { start, end } = this.spanOfRect(rect);
      return (start + end) / 2;
    };
    const last = shown.at(-1);
    if (last?.id === count - 1 && view.end > centre(last)) return last.id;
    const first = shown.find((rect, i) => i % this.perLine === 0 && this.spanOfRect(rect).end >= view.start);
    if (!first) return null;
    return view.start > centre(first) ? first.id + this.perLine : first.id;
  }

  private addedBefore(id: number): number {
    const after = firstWhere(this.odd.length, (i) => (this.odd[i]?.id ?? id) >= id);
    return this.odd[after - 1]?.added ?? 0;
  }

  private xInRow(id: number): number {
    const { item, content, rules } = this;
    if (!this.grid) return item.x;
    const inset = rules.paddingLeft + (id % this.perLine) * (item.w + rules.spacingX);
    const left = rules.horizontalDirection === 'ltr' ? inset : content.w - inset - item.w;
    return left + item.anchor_x * item.w - content.anchor_x * content.w;
  }

  private yInColumn(id: number): number {
    const { item, content, rules } = this;
    if (!this.grid) return item.y;
    const inset = rules.paddingTop + (id % this.perLine) * (item.h + rules.spacingY);
    const bottom = rules.verticalDirection === 'up' ? inset : content.h - inset - item.h;
    return bottom + item.anchor_y * item.h - content.anchor_y * content.h;
  }
}
