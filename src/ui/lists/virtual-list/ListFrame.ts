import { clamp, type Insets, Layout, type Node, type ScrollView, screen } from '@/engine';
import { type IndexRange, runLength } from '../ranges';
import { ListGeometry, rectOf, type Span } from './ListGeometry';
import type { ItemRect } from './listTypes';

/** A short list's content is this much smaller than its view. */
const SHORT_BY = 0.1;
/** Closer than this to a place counts as there. */
const NEAR = 0.5;

/** A list's geometry tied to its scroll view: what is in view, how long the content is, and where to scroll. */
export class ListFrame {
  readonly geometry: ListGeometry;
  /** Items may have moved since the nodes were last placed. */
  reshaped = false;
  /** The content is being moved back into its range, which is no scroll. */
  resizing = false;

  /** Takes the content's layout as it is now, and puts the content at the edge where item 0 lies. */
  constructor(
    private readonly scrollView: ScrollView,
    readonly content: Node,
    template: Node,
  ) {
    const layout =
      content.getComponent(Layout) ?? content.addComponent(Layout, { type: 'vertical', resize: 'container' });
    const { width: w, height: h } =
      layout.resize === 'children' && layout.type === 'grid' ? layout.cellSize : template.size;
    const { x, y, anchor_x, anchor_y } = template;
    this.geometry = new ListGeometry(layout, { x, y, w, h, anchor_x, anchor_y }, content);

    const { vertical, sign } = this.geometry;
    if (layout.type === 'grid' && layout.columns > 0 && layout.resize === 'container') this.fitAcross(layout);
    const edge = sign > 0 ? 0 : 1;
    const view = scrollView.view.bounds;
    if (vertical) Object.assign(content, { anchor_y: edge, y: view.y + edge * view.height });
    else Object.assign(content, { anchor_x: edge, x: view.x + edge * view.width });
  }

  /** The view's edges in the content's coordinates. */
  get view(): Insets {
    const { w, h, anchor_x, anchor_y } = this.scrollView.view;
    return rectOf(-1, { x: -this.content.x, y: -this.content.y, w, h, anchor_x, anchor_y });
  }

  get viewSpan(): Span {
    return this.geometry.spanOfRect(this.view);
  }

  get viewLength(): number {
    return this.geometry.along(this.scrollView.view);
  }

  /** How far the content is pulled beyond each of its ends. */
  get elastic(): Insets {
    const { x, y } = this.scrollView.overscroll;
    return { top: Math.max(-y, 0), bottom: Math.max(y, 0), left: Math.max(x, 0), right: Math.max(-x, 0) };
  }

  resize(count: number, sizes: ReadonlyMap<number, number> | null, centred: boolean): void {
    const { geometry, content } = this;
    geometry.setSizes(sizes);
    const items = geometry.lengthOf(count);
    const total = geometry.leadingGap + items + geometry.trailingGap;
    const length = total < this.viewLength ? Math.max(this.viewLength - SHORT_BY, 0) : total;
    geometry.shift = centred && !geometry.grid ? (length - items) / 2 : 0;
    content[geometry.vertical ? 'h' : 'w'] = length;
    this.reshaped = true;
    this.resizing = true;
    this.scrollView.keepInRange();
    this.resizing = false;
  }

  /** A list that ends at the foot of the frame shows on behind a phone's home indicator. */
  rangeInView(count: number): IndexRange {
    const { view } = this;
    const seen = { ...view, bottom: view.bottom - screen.beyond.bottom };
    return this.geometry.rangeIn(this.geometry.spanOfRect(seen), count);
  }

  /** Whether the shown items leave no blank band in the view. */
  isCovered(shown: readonly ItemRect[], count: number): boolean {
    const { start, end } = this.rangeInView(count);
    return (shown[0]?.id ?? count) <= start && (shown.at(-1)?.id ?? -1) >= end - 1;
  }

  /** Gives a node the place and size of an item. */
  fit(node: Node, id: number): void {
    const { x, y } = this.geometry.rectOf(id);
    const { w, h } = this.geometry.sizeOf(id);
    node.setPosition(x, y);
    node.setSize(w, h);
  }

  /** Scrolls until the item begins `lead` behind the view's leading edge. False when it is there already. */
  scrollToItem(item: ItemRect, lead: number, seconds: number): boolean {
    const { geometry, scrollView } = this;
    const axis = geometry.vertical ? 'y' : 'x';
    const distance = geometry.spanOfRect(item).start - lead;
    // Offsets count from the top left, so lists that run up or to the left count backward.
    const backward = geometry.vertical === geometry.sign > 0;
    const range = scrollView.maxOffset[axis];
    const offset = clamp(backward ? range - distance : distance, 0, range);
    if (Math.abs(offset - scrollView.offset[axis]) <= NEAR) return false;
    scrollView.scrollToOffset({ [axis]: offset }, seconds);
    return true;
  }

  /** The layout is switched off, so the list itself makes a grid as wide as its fixed columns. */
  private fitAcross(layout: Layout): void {
    const { vertical, perLine, item } = this.geometry;
    if (vertical)
      this.content.w = layout.paddingLeft + runLength(perLine, item.w, layout.spacingX) + layout.paddingRight;
    else this.content.h = layout.paddingTop + runLength(perLine, item.h, layout.spacingY) + layout.paddingBottom;
  }
}
