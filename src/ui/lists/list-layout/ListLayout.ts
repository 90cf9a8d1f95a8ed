import {
  Component,
  guard,
  instantiate,
  type Node,
  ScrollView,
  setSubject,
  subjectOf,
  type Vec2,
  Widget,
} from '@/engine';
import type { ItemPrefab } from '../itemSource';
import type { IdentityAt } from '../records';

/** Fills a row for an item. The row must have its final height and anchor when it returns. */
export type RowCallback = (row: Node, dataIndex: number, nodeIndex: number) => void;

export interface VirtualCellItem {
  IsInit: boolean;
  DataIndex: number;
  /** The order in which the row's node was made. */
  readonly NodeIndex: number;
  readonly Node: Node;
}

const AUTO_SCROLL_SPEED = 50;
const END_SCROLL_SECONDS = 0.5;
const TOLERANCE = 0.1;

const topOf = ({ Node: row }: VirtualCellItem) => row.y + (1 - row.anchor_y) * row.h;
const bottomOf = ({ Node: row }: VirtualCellItem) => row.y - row.anchor_y * row.h;

/**
 * A chat's list, on the content of a vertical scroll view. Rows have any height and are measured only when they
 * are filled, so the content is just a box around the rows that exist; they pass from one end of it to the other.
 */
export class ListLayout extends Component {
  /** Without one, the nearest above. */
  scrollView: ScrollView | null = null;
  SpaceY = 0;

  private count = 0;
  /** Consecutive items, top to bottom. */
  private rows: VirtualCellItem[] = [];
  private spares: VirtualCellItem[] = [];
  private rowPrefab: ItemPrefab | Node | null = null;
  private onInitializeItem: RowCallback | null = null;
  private identityAt: IdentityAt | null = null;
  /** `speed` is in units a frame, positive towards later rows. */
  private autoScroll: { target: number; speed: number } | null = null;
  private headingForBottom = false;

  Init(rowPrefab: ItemPrefab | Node, onInitializeItem: RowCallback, identityAt: IdentityAt): void {
    this.rowPrefab = rowPrefab;
    this.onInitializeItem = onInitializeItem;
    this.identityAt = identityAt;
    for (const cell of [...this.rows.splice(0), ...this.spares.splice(0)]) cell.Node.destroy();
    this.updateWidget();
    const { scroll } = this;
    scroll.overscrollRule = (measured) => this.atRealEnds(measured);
    scroll.node.on('scrolling', this.OnScrolling, this);
    scroll.node.on('scroll-ended', this.onScrollEnded, this);
    scroll.node.on('capture:touch-start', this.stopMoving, this);
    scroll.view.on('size-changed', this.OnSizeChange, this);
  }

  /** Starts anew with `startIndex` at the top, or with the last row at the bottom when too few follow it. */
  Render(count: number, startIndex = 0): void {
    this.scroll.stopAutoScroll();
    this.stopMoving();
    this.headingForBottom = false;
    this.count = count;
    for (const cell of this.rows.splice(0).reverse()) this.RecyclVirtualCellItem(cell);
    this.CalculateCellItems(Math.max(Math.min(startIndex, count - 1), 0));
  }

  /** The new rows come with the next scroll. */
  AddDataCount(added: number): void {
    this.count += added;
  }

  /** The rows on screen stay as they are; the new items lie above them. */
  InsertAtBeginning(added: number): void {
    this.count += added;
    for (const cell of this.rows) cell.DataIndex += added;
  }

  /** Does nothing for an item that has a row, even one outside the view. */
  ScrollToIndex(index: number, speed = AUTO_SCROLL_SPEED): void {
    this.scroll.stopAutoScroll();
    const first = this.rows[0];
    this.headingForBottom = first !== undefined && index > this.GetLastDataIndex();
    if (this.headingForBottom) this.autoScroll = { target: Math.min(index, this.count - 1), speed };
    else if (first && index < first.DataIndex) this.autoScroll = { target: Math.max(index, 0), speed: -speed };
  }

  /** Fills the rows again where they are. */
  ReRender(): void {
    for (const cell of this.rows) if (cell.IsInit) this.UpdateItem(cell, cell.DataIndex);
  }

  GetLastDataIndex(): number {
    return this.rows.at(-1)?.DataIndex ?? 0;
  }

  IsScrollViewInBottom(tolerance = TOLERANCE): boolean {
    const { offset, node } = this.scroll;
    return this.rows.length > 0 && !this.hasLater && offset.y + node.h + tolerance >= this.node.h;
  }

  IsScrollViewInTop(tolerance = TOLERANCE): boolean {
    return this.rows.length === 0 || (!this.hasEarlier && this.scroll.offset.y <= tolerance);
  }

  IsAutoScrollingToBottom(): boolean {
    return this.headingForBottom;
  }

  IsExceedsScrollView(): boolean {
    return this.node.h > this.scroll.node.h;
  }

  updateWidget(): void {
    for (const widget of this.scroll.node.getComponentsInChildren(Widget).slice(0, 2)) widget.updateAlignment();
  }

  OnSizeChange(): void {
    this.OnScrolling();
  }

  override update(): void {
    if (!this.autoScroll) return;
    const { target, speed } = this.autoScroll;
    const arrived = speed > 0 ? this.GetLastDataIndex() >= target : (this.rows[0]?.DataIndex ?? 0) <= target;
    if (arrived) {
      this.stopMoving();
      this.scroll.scrollToPercentVertical(speed > 0 ? 0 : 1, END_SCROLL_SECONDS);
    } else {
      this.scroll.moveContent({ x: 0, y: speed });
    }
  }

  private get scroll(): ScrollView {
    this.scrollView ??= this.node.getComponentInParents(ScrollView);
    if (!this.scrollView) throw new Error(`"${this.node.path}" lies in no scroll view`);
    return this.scrollView;
  }

  private get hasEarlier(): boolean {
    return (this.rows[0]?.DataIndex ?? 0) > 0;
  }

  private get hasLater(): boolean {
    return this.rows.length > 0 && this.GetLastDataIndex() < this.count - 1;
  }

  private get previousIndex(): number {
    return (this.rows[0]?.DataIndex ?? 0) - 1;
  }

  private get nextIndex(): number {
    return this.GetLastDataIndex() + 1;
  }

  /** The view's top edge, in the content's coordinates. */
  private get viewTop(): number {
    const { view } = this.scroll;
    return (1 - view.anchor_y) * view.h - this.node.y;
  }

  /** The edges of the run of rows; without rows, both lie at the view's top. */
  private get top(): number {
    return this.rows[0] ? topOf(this.rows[0]) : this.viewTop;
  }

  private get bottom(): number {
    const last = this.rows.at(-1);
    return last ? bottomOf(last) : this.viewTop;
  }

  private CalculateCellItems(start: number): void {
    const { scroll } = this;
    const viewHeight = scroll.view.h;
    this.node.setPosition(0, 0);
    if (this.count > 0) this.append(this.CreateVirtualCellItem(start), start, this.viewTop);
    while (this.hasLater && this.bottom > this.viewTop - viewHeight)
      this.append(this.CreateVirtualCellItem(this.nextIndex));
    while (this.hasEarlier && this.top - this.bottom < viewHeight)
      this.prepend(this.CreateVirtualCellItem(this.previousIndex));
    this.SetLayoutHeight();
    if (this.rows[0]?.DataIndex !== start) scroll.scrollToBottom();
  }

  /** Fills the gap at either end, with rows that have left the view at the other if there are any. */
  private OnScrolling(): void {
    const { rows, viewTop, SpaceY } = this;
    const viewBottom = viewTop - this.scroll.view.h;
    const [top, bottom] = [this.top, this.bottom];
    while (this.hasLater && this.bottom - SpaceY > viewBottom) {
      const gone = rows.length > 1 && rows[0] && bottomOf(rows[0]) > viewTop;
      this.append((gone && rows.shift()) || this.CreateVirtualCellItem(this.nextIndex));
    }
    while (this.hasEarlier && this.top + SpaceY < viewTop) {
      const lowest = rows.at(-1);
      const gone = rows.length > 1 && lowest && topOf(lowest) < viewBottom;
      this.prepend((gone && rows.pop()) || this.CreateVirtualCellItem(this.previousIndex));
    }
    if (top !== this.top || bottom !== this.bottom) this.SetLayoutHeight();
  }

  private append(cell: VirtualCellItem, index = this.nextIndex, line = this.bottom - this.SpaceY): void {
    this.UpdateItem(cell, index);
    cell.Node.setPosition(0, line - (1 - cell.Node.anchor_y) * cell.Node.h);
    this.rows.push(cell);
  }

  private prepend(cell: VirtualCellItem): void {
    this.UpdateItem(cell, this.previousIndex);
    cell.Node.setPosition(0, this.top + this.SpaceY + cell.Node.anchor_y * cell.Node.h);
    this.rows.unshift(cell);
  }

  /** Moves the box by its anchor, so that the rows stay where they are. */
  private SetLayoutHeight(): void {
    const height = Math.max(this.top - this.bottom + this.SpaceY - 1, 1);
    this.node.h = height;
    this.node.anchor_y = 1 - this.top / height;
  }

  /** The edge of the rows that merely exist is no end to bounce at. */
  private atRealEnds({ x, y }: Vec2): Vec2 {
    return { x, y: (y < 0 ? this.hasEarlier : this.hasLater) ? 0 : y };
  }

  /** The spare that shows the item already, if there is one. Without it, -1 takes the last. */
  private CreateVirtualCellItem(index: number): VirtualCellItem {
    const record = this.identityAt?.(index);
    const place = this.spares.findIndex(({ Node: row }) => subjectOf(row) === record);
    const cell = this.spares.splice(place, 1)[0] ?? this.makeCell();
    cell.Node.active = true;
    return cell;
  }

  private makeCell(): VirtualCellItem {
    if (!this.rowPrefab) throw new Error(`"${this.node.path}" renders before its Init`);
    const cell = {
      IsInit: false,
      DataIndex: 0,
      NodeIndex: this.node.children.length,
      Node: instantiate(this.rowPrefab),
    };
    this.node.addChild(cell.Node);
    return cell;
  }

  private RecyclVirtualCellItem(cell: VirtualCellItem): void {
    cell.IsInit = false;
    cell.Node.active = false;
    this.spares.push(cell);
  }

  private UpdateItem(cell: VirtualCellItem, index: number): void {
    cell.DataIndex = index;
    setSubject(cell.Node, this.identityAt?.(index));
    guard(() => this.onInitializeItem?.(cell.Node, index, cell.NodeIndex));
    cell.IsInit = true;
  }

  private stopMoving(): void {
    this.autoScroll = null;
  }

  private onScrollEnded(): void {
    this.headingForBottom = false;
  }
}
