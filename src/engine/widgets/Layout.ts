import { Component } from '../Component';
import { director } from '../director';
import type { Size } from '../math';
import type { Node } from '../Node';
import { withSettings } from '../settings';
import { type FlowBox, flow } from './flow';

const SETTINGS = {
  type: 'horizontal' as 'horizontal' | 'vertical' | 'grid',
  /** "container" fits the node to its children; "children" gives them equal shares, or a grid's `cellSize`. */
  resize: 'none' as 'none' | 'container' | 'children',
  /** The way a grid fills first. */
  startAxis: 'horizontal' as 'horizontal' | 'vertical',
  horizontalDirection: 'ltr' as 'ltr' | 'rtl',
  verticalDirection: 'down' as 'down' | 'up',
  paddingTop: 0,
  paddingRight: 0,
  paddingBottom: 0,
  paddingLeft: 0,
  spacingX: 0,
  spacingY: 0,
  cellSize: { width: 0, height: 0 } as Size,
  /** Cells in each line of a grid; 0 for as many as fit. */
  columns: 0,
};
const OWN_EVENTS = ['size-changed', 'anchor-changed', 'children-reordered'] as const;
const CHILD_EVENTS = ['size-changed', 'anchor-changed', 'active-changed'] as const;
const ENDLESS = Number.POSITIVE_INFINITY;

/**
 * Sets the active children of its node in a row, a column or a grid. A row leaves their y alone, and a column
 * their x. It works only after something has changed, once, before the frame is drawn.
 */
export class Layout extends withSettings(Component, SETTINGS) {
  private stale = true;
  private readonly job = () => this.enabledInHierarchy && this.stale && this.updateLayout();

  /** The active children, in order. */
  get items(): Node[] {
    return this.node.children.filter((child) => child.active);
  }

  /** All four paddings at once. */
  get padding(): number {
    return this.paddingTop;
  }
  set padding(padding: number) {
    this.paddingTop = padding;
    this.paddingRight = padding;
    this.paddingBottom = padding;
    this.paddingLeft = padding;
  }

  override onEnable(): void {
    for (const name of OWN_EVENTS) this.node.on(name, this.invalidate, this);
    this.node.on('child-added', this.adopt, this);
    this.node.on('child-removed', this.disown, this);
    for (const child of this.node.children) this.adopt(child);
    this.invalidate();
  }

  override onDisable(): void {
    this.node.offOwner(this);
    for (const child of this.node.children) child.offOwner(this);
  }

  override onSetting(): void {
    this.invalidate();
  }

  /** Lays out at once, inner layouts first, so that sizes can be read in the same call. */
  updateLayout(): void {
    const { items } = this;
    for (const item of items) {
      const inner = item.getComponent(Layout);
      if (inner?.enabled && (inner.stale || !inner.stage.running)) inner.updateLayout();
    }
    this.arrange(items);
    this.stale = false;
  }

  /** The pass itself; a subclass may adjust its outcome. */
  protected arrange(items: readonly Node[]): void {
    const grid = this.type === 'grid';
    const inRows = (grid ? this.startAxis : this.type) === 'horizontal';
    const turn = ({ width, height }: Size): FlowBox =>
      inRows ? { along: width, across: height } : { along: height, across: width };
    const gaps = turn({ width: this.spacingX, height: this.spacingY });
    const room = turn(this.room);
    if (this.resize === 'children') this.sizeItems(items, (room.along + gaps.along) / items.length - gaps.along);

    const { starts, extent } = flow(
      items.map((item) => turn(item.size)),
      {
        gapAlong: gaps.along,
        gapAcross: gaps.across,
        lineLength: grid && !this.columns ? room.along : ENDLESS,
        perLine: (grid && this.columns) || ENDLESS,
      },
    );
    if (this.resize === 'container') {
      if (!grid || this.columns) this.fit(inRows, extent.along);
      if (grid) this.fit(!inRows, extent.across);
    }
    for (const [index, item] of items.entries()) {
      const { along = 0, across = 0 } = starts[index] ?? {};
      if (grid || inRows) this.placeX(item, inRows ? along : across);
      if (grid || !inRows) this.placeY(item, inRows ? across : along);
    }
  }

  private get room(): Size {
    return {
      width: this.node.w - this.paddingLeft - this.paddingRight,
      height: this.node.h - this.paddingTop - this.paddingBottom,
    };
  }

  private sizeItems(items: readonly Node[], share: number): void {
    for (const item of items) {
      if (this.type === 'grid') item.size = this.cellSize;
      else item[this.type === 'horizontal' ? 'w' : 'h'] = Math.max(share, 0);
    }
  }

  private fit(horizontally: boolean, length: number): void {
    if (horizontally) this.node.w = this.paddingLeft + length + this.paddingRight;
    else this.node.h = this.paddingTop + length + this.paddingBottom;
  }

  private placeX(item: Node, distance: number): void {
    const { x, width } = this.node.bounds;
    const own = item.w;
    const inset =
      this.horizontalDirection === 'ltr' ? this.paddingLeft + distance : width - this.paddingRight - distance - own;
    item.x = x + inset + own * item.anchor_x;
  }

  private placeY(item: Node, distance: number): void {
    const { y, height } = this.node.bounds;
    const own = item.h;
    const inset =
      this.verticalDirection === 'up' ? this.paddingBottom + distance : height - this.paddingTop - distance - own;
    item.y = y + inset + own * item.anchor_y;
  }

  private invalidate(): void {
    this.stale = true;
    if (this.stage.running) director.requestLayout(this.job);
  }

  private adopt(child: Node): void {
    for (const name of CHILD_EVENTS) child.on(name, this.invalidate, this);
    this.invalidate();
  }

  private disown(child: Node): void {
    child.offOwner(this);
    this.invalidate();
  }
}
