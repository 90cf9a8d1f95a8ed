import {
  Component,
  clock,
  guard,
  type Insets,
  instantiate,
  type Node,
  ScrollView,
  setSubject,
  type Vec2,
} from '@/engine';
import { assetsOfItem, type ItemPrefab } from '../itemSource';
import { countThatFits, isIndex } from '../ranges';
import { findShown, type IdentityAt } from '../records';

/** Making nodes pauses for a frame after this many milliseconds. */
const SLICE_MS = 16;
const SPARE_ROWS = 2;
const SCROLL_SECONDS = 0.2;

type CellShape = Pick<Node, 'w' | 'h' | 'anchor_x' | 'anchor_y'>;

interface Cell {
  node: Node;
  index: number;
}

/**
 * A grid of equal items beside a vertical `ScrollView`. Its fixed set of nodes is a ring: one that leaves the view
 * comes back in on the other side. Note that its callbacks take the index first.
 */
export class RecycleScroll extends Component {
  static assetsOf({ itemPrefab }: Partial<RecycleScroll>): string[] {
    return assetsOfItem(itemPrefab);
  }

  /** Its root gives the size and anchor of a cell. */
  itemPrefab: ItemPrefab | null = null;
  spacing: Vec2 = { x: 0, y: 0 };
  padding: Insets = { top: 0, right: 0, bottom: 0, left: 0 };
  onItemRender: (index: number, node: Node) => void = () => {};
  identityAt: IdentityAt | null = null;
  onItemClicked: (index: number, node: Node) => void = () => {};

  private count = 0;
  private cells: Cell[] = [];
  private shape: CellShape | null = null;
  private columns = 1;
  private capacity = 0;
  private firstIndex = 0;

  /** Setting it, even to the same value, renders every node again. Only another value may bring a short list to its top. */
  get numItems(): number {
    return this.count;
  }
  set numItems(count: number) {
    const isSame = count === this.count;
    this.count = Math.max(count, 0);
    const distance = this.shape ? this.scroll.offset.y : 0;
    this.scroll.stopAutoScroll();
    this.layOut(distance, isSame);
    for (const { node } of this.cells.splice(this.capacity)) node.destroy();
    this.turnRing(true);
    this.executeFrame();
  }

  /** The share of the scrollable height that lies above the view. */
  getScrollPercentVertical(): number {
    const { offset, maxOffset } = this.scroll;
    return maxOffset.y > 0 ? offset.y / maxOffset.y : 0;
  }

  /** 0 is the top and 1 the bottom. */
  setScrollPercentVertical(fraction: number, seconds = SCROLL_SECONDS): void {
    this.scroll.scrollToPercentVertical(1 - fraction, seconds);
  }

  scrollToIndexVertical(index: number, seconds = SCROLL_SECONDS): void {
    this.scroll.scrollToOffset({ y: Math.floor(index / this.columns) * this.pitch }, seconds);
  }

  /** Late, so that it sees this frame's scrolling, whoever caused it. */
  override lateUpdate(): void {
    if (this.shape && this.firstIndex !== this.firstWanted) this.turnRing(false);
  }

  private get scroll(): ScrollView {
    return this.node.getOrAddComponent(ScrollView);
  }

  private get pitch(): number {
    return Math.max((this.shape?.h ?? 0) + this.spacing.y, 1);
  }

  /** The ring begins one row above the view. */
  private get firstWanted(): number {
    return (Math.floor((this.scroll.offset.y - this.padding.top) / this.pitch) - 1) * this.columns;
  }

  private layOut(distance: number, keepsPlace: boolean): void {
    const { scroll, spacing, padding, itemPrefab } = this;
    const { content, view } = scroll;
    if (!content || !itemPrefab) return;
    this.shape ??= measure(itemPrefab);
    const { w, h } = this.shape;
    const rows = h > 0 ? Math.ceil(view.h / (h + spacing.y / 2)) + SPARE_ROWS : 0;
    this.columns = countThatFits(view.w - padding.left - padding.right, w, spacing.x);
    this.capacity = rows * this.columns;
    const lines = Math.ceil(this.count / this.columns);
    content.h = Math.max(lines * this.pitch - spacing.y + padding.top + padding.bottom, 0);
    content.x = view.bounds.x - content.bounds.x;
    scroll.scrollToOffset({ y: keepsPlace || content.h >= view.h + h ? distance : 0 });
  }

  private turnRing(renderAll: boolean): void {
    this.firstIndex = this.firstWanted;
    if (renderAll) this.followRecords();
    for (const [slot, cell] of this.cells.entries()) {
      if (renderAll || cell.index !== this.indexAt(slot)) this.show(cell, this.indexAt(slot));
    }
  }

  /** Puts each cell whose record is still there into the slot where that lies by now. */
  private followRecords(): void {
    const { cells, identityAt } = this;
    if (!identityAt) return;
    const identities = cells.map((_, slot) => identityAt(this.indexAt(slot)));
    const found = findShown(cells, ({ node }) => node, identities);
    const others = cells.filter((cell) => !found.includes(cell));
    this.cells = found.flatMap((cell) => cell ?? others.shift() ?? []);
  }

  /** Of the indices that a slot of the ring stands for, the one that is in turn. */
  private indexAt(slot: number): number {
    return slot + Math.ceil((this.firstIndex - slot) / this.capacity) * this.capacity;
  }

  private show(cell: Cell, index: number): void {
    const { node } = cell;
    const { shape, columns, spacing, padding } = this;
    const { content } = this.scroll;
    cell.index = index;
    node.active = isIndex(index, this.count);
    if (!node.active || !content || !shape) return;
    const { x, y, height } = content.bounds;
    node.setPosition(
      x + padding.left + (index % columns) * (shape.w + spacing.x) + shape.w * shape.anchor_x,
      y + height - padding.top - Math.floor(index / columns) * this.pitch - shape.h * (1 - shape.anchor_y),
    );
    setSubject(node, this.identityAt?.(index));
    guard(() => this.onItemRender(index, node));
  }

  /** Makes the missing nodes, leaving to the next frame what does not fit into this one. */
  private executeFrame(): void {
    const began = clock.uptime();
    while (this.itemPrefab && this.cells.length < this.capacity) {
      if (clock.uptime() - began > SLICE_MS) {
        this.scheduleOnce(this.executeFrame);
        return;
      }
      const cell = { node: instantiate(this.itemPrefab), index: this.indexAt(this.cells.length) };
      this.cells.push(cell);
      cell.node.on('touch-end', () => this.onItemClicked(cell.index, cell.node));
      this.scroll.content?.addChild(cell.node);
      this.show(cell, cell.index);
    }
  }
}

function measure(source: ItemPrefab): CellShape {
  const sample = instantiate(source);
  const { w, h, anchor_x, anchor_y } = sample;
  sample.destroy();
  return { w, h, anchor_x, anchor_y };
}
