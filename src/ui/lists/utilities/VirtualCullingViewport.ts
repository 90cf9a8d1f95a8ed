/*
 * Turns an array of data into a content size, item positions and a small set of live, reused
 * nodes. `SetData` stores the array, sizes the content and refreshes; a refresh finds the range of
 * items in the window, returns the rows outside it to the pool, then places and fills those
 * inside. Sizing and placing share the same padding, spacing and line rules, so a change to one
 * needs the same change in the other. `SetData` has to come after loading, since before that the
 * item size is zero and there is no pool.
 */
import { Component, instantiate, type Node, NodePool, type Rect, type Size, type Vec2 } from '@/engine';
import { type IndexRange, indicesOf, inRange, runLength, sameRange } from '../ranges';

export enum LayoutType {
  VERTICAL = 0,
  HORIZONTAL = 1,
  VER_GRID = 2,
  HOR_GRID = 3,
  CUSTOM = 4,
}

type LayoutConfig = ReturnType<VirtualCullingViewport['GetLayoutConfig']>;

/**
 * A first stock only; a refresh that finds the pool empty clones the template again.
 */
const PRELOADED = 5;
const TAG = '[VirtualCullingViewport]';
const NOTHING: IndexRange = { start: 0, end: 0 };

const around = ({ x, y }: Vec2, { width, height }: Size): Rect => ({
  x: x - width / 2,
  y: y - height / 2,
  width,
  height,
});

/** Null when the two only touch, or lie apart. */
function overlap(a: Rect, b: Rect): Rect | null {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  // The test is strict, so an item that ends at 100 gets no node in a window that begins at 100:
  // the shared width is 0.
  return width > 0 && height > 0 ? { x, y, width, height } : null;
}

/**
 * On a scroll view's content: keeps nodes for the items that overlap a window, wherever a layout puts them.
 * It tests every item, and does not listen: the owner calls `RefreshVisible` when the content has moved.
 */
export class VirtualCullingViewport<Data = unknown> extends Component {
  templateNode: Node | null = null;
  layoutType = LayoutType.VERTICAL;
  /** From this node to the window; ".." is the parent. */
  viewNodePath = '../..';
  gridCols = 4;
  gridRows = 4;
  spacingX = 10;
  spacingY = 10;
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;

  onUpdateItem: ((node: Node, data: Data, index: number) => void) | null = null;
  getCustomViewNode: (() => Node | null) | null = null;
  customPositionCalculator: ((index: number, data: Data, layout: LayoutConfig, content: Size) => Vec2) | null = null;

  private items: readonly Data[] = [];
  private pool: NodePool | null = null;
  private readonly rows = new Map<number, Node>();
  private itemSize: Size = { width: 0, height: 0 };
  /** What the rows were last filled for; null forces the next update. */
  private shown: { range: IndexRange; size: Size } | null = null;

  override onLoad(): void {
    const template = this.templateNode;
    if (!template) {
      // Without a template no pool is made, and every later refresh returns at once.
      console.error(`${TAG} "${this.node.path}" has no template`);
      return;
    }
    if (this.layoutType === LayoutType.CUSTOM && !this.customPositionCalculator) {
      console.warn(`${TAG} a custom layout needs customPositionCalculator`);
    }
    // Measured once, here. Sizes and positions go by this value, also if the template is resized
    // later.
    this.itemSize = template.size;
    template.active = false;
    this.pool = new NodePool();
    for (let made = 0; made < PRELOADED; made++) this.pool.put(instantiate(template));
  }

  override onDestroy(): void {
    this.pool?.clear();
  }

  SetData(items: readonly Data[] | null | undefined): void {
    this.items = items ?? [];
    // New data can give the same range and size as the old, and the refresh would then return
    // early with the old data still in the rows.
    this.shown = null;
    this.UpdateContentSize();
    this.RefreshVisible();
  }

  RefreshVisible(): void {
    const { pool, templateNode, shown } = this;
    const { size } = this.node;
    if (!pool || !templateNode) return;
    const range = this.CalculateVisibleRange();
    // The size counts too, as positions are measured from the node's edges or middle. When nothing
    // has been shown yet, the first comparison is already true, so `shown.size` is not read on
    // null.
    const resized = shown?.size.width !== size.width || shown.size.height !== size.height;
    if (shown && !resized && sameRange(range, shown.range)) return;
    this.shown = { range, size };

    // Rows that left go back first, so that the loop below can take them for the items that came
    // in.
    for (const [index, row] of this.rows) {
      if (inRange(index, range)) continue;
      this.rows.delete(index);
      pool.put(Object.assign(row, { active: false }));
    }
    for (const index of indicesOf(range)) {
      // An index that already has a row keeps it. Each row in the range is placed and filled
      // again, also one that was there before.
      const row = this.rows.get(index) ?? Object.assign(pool.get() ?? instantiate(templateNode), { scale: 1 });
      this.rows.set(index, Object.assign(row, { position: this.positionOf(index), active: true, parent: this.node }));
      this.UpdateItemContent(row, index);
    }
  }

  GetDataCount(): number {
    return this.items.length;
  }

  GetLayoutConfig() {
    const { spacingX, spacingY, paddingLeft, paddingRight, paddingTop, paddingBottom, gridCols, gridRows, itemSize } =
      this;
    return { spacingX, spacingY, paddingLeft, paddingRight, paddingTop, paddingBottom, gridCols, gridRows, itemSize };
  }

  /** Every regular layout is a grid that fills row by row or column by column. */
  private get lines(): { inRows: boolean; perLine: number } {
    // A plain vertical list is a grid with one column, a horizontal one a grid with one row.
    // Custom layouts return before they ask for this.
    const { layoutType } = this;
    if (layoutType === LayoutType.VER_GRID) return { inRows: true, perLine: this.gridCols };
    if (layoutType === LayoutType.HOR_GRID) return { inRows: false, perLine: this.gridRows };
    return { inRows: layoutType === LayoutType.VERTICAL, perLine: 1 };
  }

  private UpdateContentSize(): void {
    // With no data only the height is cleared; the width stays. A custom layout that has data must
    // get its content size from elsewhere.
    if (this.items.length === 0) this.node.h = 0;
    if (this.items.length === 0 || this.layoutType === LayoutType.CUSTOM) return;
    const { inRows, perLine } = this.lines;
    // A part-filled line counts as a whole one: 21 items at 4 per line take 6 lines.
    const lineCount = Math.ceil(this.items.length / perLine);
    const [columns, rows] = inRows ? [perLine, lineCount] : [lineCount, perLine];
    this.node.setSize(
      this.paddingLeft + runLength(columns, this.itemSize.width, this.spacingX) + this.paddingRight,
      this.paddingTop + runLength(rows, this.itemSize.height, this.spacingY) + this.paddingBottom,
    );
  }

  private positionOf(index: number): Vec2 {
    const { layoutType, node, templateNode } = this;
    if (layoutType === LayoutType.CUSTOM) {
      const data = this.items[index] as Data;
      // Without a calculator, or when it returns nothing, the item lands on the origin.
      return this.customPositionCalculator?.(index, data, this.GetLayoutConfig(), node.size) ?? { x: 0, y: 0 };
    }
    const { width, height } = this.itemSize;
    const { inRows, perLine } = this.lines;
    const [place, line] = [index % perLine, Math.floor(index / perLine)];
    const across = this.paddingLeft + (inRows ? place : line) * (width + this.spacingX) + width / 2;
    const down = this.paddingTop + (inRows ? line : place) * (height + this.spacingY) + height / 2;
    const { anchor_x = 0.5, anchor_y = 0.5 } = templateNode ?? {};
    const { x, y } = node.bounds;
    // `down` is taken from the top edge because y grows upwards. The last term moves from the
    // item's centre to its anchor: with anchor 0, half a width to the left. Single-column and
    // single-row lists are centred on their cross axis and ignore the padding there.
    return {
      x: x + (layoutType === LayoutType.VERTICAL ? node.w / 2 : across) + width * (anchor_x - 0.5),
      y: y + node.h - (layoutType === LayoutType.HORIZONTAL ? node.h / 2 : down) + height * (anchor_y - 0.5),
    };
  }

  private CalculateVisibleRange(): IndexRange {
    if (this.items.length === 0) return NOTHING;
    const view = this.getCustomViewNode ? this.getCustomViewNode() : this.followViewPath();
    if (!view) {
      console.warn(`${TAG} no window, so every item is shown`);
      return { start: 0, end: this.items.length };
    }
    const window = overlap(around(view.worldPosition, view.size), view.worldBounds);
    const visible = this.items.map(
      (_, index) => window && overlap(window, around(this.node.toWorld(this.positionOf(index)), this.itemSize)),
    );
    // The range runs from the first visible item to the last, so those between get nodes even if
    // they lie outside the window, as happens in grids. The end is exclusive, hence the 1.
    const start = visible.findIndex(Boolean);
    return start < 0 ? NOTHING : { start, end: visible.findLastIndex(Boolean) + 1 };
  }

  private followViewPath(): Node | null {
    // A step that finds nothing leaves `found` empty for the rest of the path, which ends in the
    // error and null.
    let found: Node | null | undefined = this.node;
    for (const part of this.viewNodePath.split('/').filter(Boolean))
      found = part === '..' ? found?.parent : found?.child(part);
    if (!found) console.error(`${TAG} no node at "${this.viewNodePath}"`);
    return found ?? null;
  }

  private UpdateItemContent(row: Node, index: number): void {
    if (index >= this.items.length) console.warn(`${TAG} no data for row ${index}`);
    else if (this.onUpdateItem) this.onUpdateItem(row, this.items[index] as Data, index);
    else console.error(`${TAG} onUpdateItem is not set`);
  }
}
