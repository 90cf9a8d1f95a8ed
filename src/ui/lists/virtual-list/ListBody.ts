import {
  Button,
  Component,
  callHandler,
  type EventHandler,
  guard,
  instantiate,
  Layout,
  type Node,
  NodePool,
  ScrollView,
  setSubject,
  type Touch,
} from '@/engine';
import { assetsOfItem, type ItemPrefab } from '../itemSource';
import { type IndexRange, indicesOf, inRange, isIndex } from '../ranges';
import { findShown, type IdentityAt } from '../records';
import { ListFrame } from './ListFrame';
import { rectOf } from './ListGeometry';
import { type ItemRect, TemplateType } from './listTypes';

const MAX_UPDATE_RATE = 6;
/** Items that size themselves change what is in view; a few rounds settle that. */
const MAX_ROUNDS = 8;

/** The half of a `VirtualList` that decides which items have nodes, and fills and places them. */
export abstract class ListBody extends Component {
  static assetsOf({ tmpPrefab }: Partial<ListBody>): string[] {
    return assetsOfItem(tmpPrefab);
  }

  /** After widgets, before screens: a screen may set `numItems` as it loads. */
  override readonly executionOrder: number = -50;

  templateType = TemplateType.NODE;
  /** It may lie in the content. */
  tmpNode: Node | null = null;
  tmpPrefab: ItemPrefab | null = null;
  /** Centres items that do not fill the view. Not for grids. */
  lackCenter = false;
  /** Items rendered in each frame; 0 for all at once. */
  frameByFrameRenderNum = 0;
  /** Renders go to `renderEvent` while true, and to `onItemRender` while false. */
  entrustRender = true;
  renderEvent: EventHandler | null = null;
  onItemRender: ((item: Node, index: number) => void) | null = null;
  identityAt: IdentityAt | null = null;

  /** The items that overlap the view, ascending. */
  displayData: ItemRect[] = [];
  /** Sizes along the list's axis, for items that differ from the template. Read when `numItems` is set. */
  customSize: Map<number, number> | null = null;

  /** Null until the list is initialised. */
  protected frame: ListFrame | null = null;
  protected count = 0;
  /** While true, the nodes are left as they are. */
  protected _aniDelRuning = false;
  /** The next pass renders every item again. */
  protected _forceUpdate = false;

  private template: Node | null = null;
  /** The prefab that the template was made from, if any: items built from it are whole before they load. */
  private source: ItemPrefab | null = null;
  private isVirtual = true;
  private rate = 2;
  private frameCount = 2;
  private readonly pool = new NodePool();
  private readonly listIds = new WeakMap<Node, number>();
  /** The ids that wait for a render, in order. */
  private pending: number[] = [];
  private passing = false;
  private passAgain = false;
  /** The item under the finger, which keeps its node until the touch ends. */
  private _scrollItem: Node | null = null;

  get scrollView(): ScrollView {
    return this.node.getOrAddComponent(ScrollView);
  }

  get content(): Node | null {
    return this.scrollView.content;
  }

  /** Setting it, even to the same value, renders every shown item again. */
  get numItems(): number {
    return this.count;
  }
  set numItems(count: number) {
    if (!this.checkInited(false)) return;
    if (count == null || !(count >= 0)) {
      console.error('numItems set the wrong::', count);
      return;
    }
    this.count = count;
    this._forceUpdate = true;
    this.resizeContent();
    this.showItems();
    if (this.pending.length === 0) this.onRefreshed();
  }

  /** False gives every item a node, placed by the content's layout. */
  get virtual(): boolean {
    return this.isVirtual;
  }
  set virtual(virtual: boolean) {
    this.isVirtual = virtual;
    if (this.count > 0) this.updateAll();
  }

  /** How many scrolling events may pass unheeded while the shown items still cover the view. */
  get updateRate(): number {
    return this.rate;
  }
  set updateRate(rate: number) {
    if (isIndex(rate, MAX_UPDATE_RATE + 1)) this.rate = rate;
  }

  get displayItemNum(): number {
    return this.isVirtual ? this.displayData.length : (this.content?.children.length ?? 0);
  }

  get firstListId(): number {
    return this.displayData[0]?.id ?? 0;
  }

  override onLoad(): void {
    this.initialise();
  }

  override onEnable(): void {
    this.node.on('capture:touch-start', this.onTouchStart, this);
    this.node.on('scrolling', this.onScrolling, this);
    this.node.on('touch-up', this.onTouchUp, this);
    this.node.on('scroll-ended', this.onScrollEnded, this);
    this.scrollView.view.on('size-changed', this.onResized, this);
    this.initialise();
  }

  override onDisable(): void {
    this.node.offOwner(this);
    this.scrollView.view.offOwner(this);
  }

  override onDestroy(): void {
    this.template?.destroy();
    this.pool.clear();
  }

  override update(): void {
    if (this.pending.length === 0 || this._aniDelRuning) return;
    this.showItems(this.frameByFrameRenderNum);
    if (this.pending.length === 0) this.onRefreshed();
  }

  checkInited(log = true): boolean {
    if (!this.frame && log) console.error('List initialization not completed!');
    return this.frame !== null;
  }

  setTemplateItem(template: Node | null): void {
    const { content } = this;
    if (!template || !content) return;
    this.template = template;
    this.source = null;
    this.frame = new ListFrame(this.scrollView, content, template);
    this.onTemplate(template, template.getComponent(Button) !== null);
  }

  getItemByListId(id: number): Node | null {
    return this.content?.children.findLast((child) => this.listIds.get(child) === id) ?? null;
  }

  getItemPos(id: number): ItemRect | null {
    if (this.isVirtual || this.frameByFrameRenderNum > 0) return this.frame?.geometry.rectOf(id) ?? null;
    const node = this.getItemByListId(id);
    return node && rectOf(id, node);
  }

  /** Renders those of the items that have a node now. */
  updateItem(ids: number | readonly number[]): void {
    for (const id of [ids].flat()) {
      const node = this.getItemByListId(id);
      if (node) this.render(node, id);
    }
  }

  updateAll(): void {
    this.numItems = this.count;
  }

  /** Renders every item once on a spare node, and keeps the sizes that differ from the template's. */
  calcCustomSize(count: number): Map<number, number> | null {
    const { frame, template } = this;
    if (!this.checkInited() || !frame) return null;
    if (!template || !(this.entrustRender ? this.renderEvent : this.onItemRender)) {
      console.error(template ? 'Unset Render-Event!' : 'Unset template item!');
      return null;
    }
    const { geometry, content } = frame;
    const probe = Object.assign(instantiate(this.source ?? template), { active: true, parent: content });
    const sizes = new Map<number, number>();
    for (let id = 0; id < count; id++) {
      probe.setSize(geometry.item.w, geometry.item.h);
      this.render(probe, id);
      if (geometry.along(probe) !== geometry.itemSize) sizes.set(id, geometry.along(probe));
    }
    probe.destroy();
    this.customSize = sizes.size > 0 ? sizes : null;
    return this.customSize;
  }

  /** An item tells that it has given itself another size. */
  _onItemAdaptive2(node: Node): void {
    const id = this.listIds.get(node);
    const geometry = this.frame?.geometry;
    if (id === undefined || !geometry || geometry.along(node) === geometry.along(geometry.sizeOf(id))) return;
    this.customSize = (this.customSize ?? new Map()).set(id, geometry.along(node));
    this.resizeContent();
    this.showItems();
  }

  _delSingleItem(node: Node): void {
    const id = this.listIds.get(node);
    this.displayData = this.displayData.filter((entry) => entry.id !== id);
    node.destroy();
  }

  protected abstract onTemplate(template: Node, hasButton: boolean): void;
  /** The node is about to be rendered for this item. */
  protected abstract beforeRender(node: Node, id: number): void;
  protected abstract afterRender(node: Node, id: number): void;
  /** Every item that waited is rendered. */
  protected abstract onRefreshed(): void;

  protected onTouchUp(): void {
    this._scrollItem = null;
  }

  protected onScrollEnded(): void {
    this.showItems();
  }

  /** The display pass: gives nodes to the items in view, and to no others. */
  protected showItems(budget = this.immediateBudget): void {
    if (this._aniDelRuning || !this.frame) return;
    this.passAgain = true;
    if (this.passing) return;
    this.passing = true;
    this.frameCount = this.rate;
    let left = budget;
    for (let round = 0; this.passAgain && round < MAX_ROUNDS; round++) {
      this.passAgain = false;
      this.chooseItems(this.frame);
      for (const id of this.pending.splice(0, left)) {
        if (id < this.count) this.fill(id);
        left--;
      }
    }
    this.passing = false;
  }

  /** Gives an item a node, if it has none, and renders it. */
  protected fill(id: number): void {
    const { frame, template } = this;
    if (!frame || !template) return;
    const node =
      this.getItemByListId(id) ?? ((this.isVirtual && this.pool.get()) || instantiate(this.source ?? template));
    this.listIds.set(node, id);
    if (this.isVirtual) frame.fit(node, id);
    Object.assign(node, { active: true, parent: frame.content });
    this.beforeRender(node, id);
    this.render(node, id);
    this.afterRender(node, id);
    if (this.isVirtual) frame.fit(node, id);
  }

  protected resizeContent(): void {
    const layout = this.content?.getComponent(Layout);
    if (layout) layout.enabled = !this.isVirtual;
    if (this.isVirtual) this.frame?.resize(this.count, this.customSize, this.lackCenter);
  }

  /** Spread over frames, a virtual list renders nothing at once, and any other list its first batch. */
  private get immediateBudget(): number {
    if (this.frameByFrameRenderNum === 0) return Number.POSITIVE_INFINITY;
    return !this.isVirtual && this._forceUpdate ? this.frameByFrameRenderNum : 0;
  }

  private initialise(): void {
    if (this.frame) return;
    const { content } = this;
    if (!content) {
      console.error(`The scroll view of "${this.node.name}" has no content`);
      return;
    }
    const source = this.templateType === TemplateType.PREFAB ? this.tmpPrefab : null;
    this.setTemplateItem(source ? instantiate(source) : this.tmpNode);
    this.source = source;
    this.resizeContent();
    for (const child of content.children) {
      if (child === this.template) child.removeFromParent();
      else child.destroy();
    }
  }

  private chooseItems(frame: ListFrame): void {
    const forced = this._forceUpdate;
    this._forceUpdate = false;
    const range = this.isVirtual ? frame.rangeInView(this.count) : { start: 0, end: this.count };
    const ids = indicesOf(range);
    if (forced && this.isVirtual) this.followRecords(frame, range);
    this.displayData = this.isVirtual ? ids.map((id) => frame.geometry.rectOf(id)) : [];

    const fresh = new Set<number>();
    for (const node of frame.content.children) {
      const id = this.listIds.get(node);
      if (id === undefined) continue;
      const kept = inRange(id, range) || (node === this._scrollItem && !forced);
      if (!kept) this.release(node);
      else if (!forced) fresh.add(id);
      if (kept && this.isVirtual && frame.reshaped) frame.fit(node, id);
    }
    frame.reshaped = false;
    for (const id of this.pending) fresh.delete(id);
    this.pending = ids.filter((id) => !fresh.has(id));
  }

  /** Before a refill. What stood where a record lies by now makes way. */
  private followRecords({ content }: ListFrame, range: IndexRange): void {
    const { identityAt, listIds } = this;
    if (!identityAt) return;
    const nodes = content.children.filter((node) => listIds.has(node));
    const found = findShown(nodes, (node) => node, indicesOf(range).map(identityAt));
    for (const node of nodes) if (found[(listIds.get(node) ?? 0) - range.start]) listIds.set(node, -1);
    for (const [place, node] of found.entries()) if (node) listIds.set(node, range.start + place);
  }

  private release(node: Node): void {
    if (this.isVirtual) this.pool.put(node);
    else node.destroy();
  }

  private render(node: Node, id: number): void {
    setSubject(node, this.identityAt?.(id));
    if (!this.entrustRender) guard(() => this.onItemRender?.(node, id));
    else if (this.renderEvent) callHandler(this.renderEvent, this.node, node, id);
  }

  private onScrolling(): void {
    if (!this.isVirtual || this.frame?.resizing) return;
    const covered = this.frame?.isCovered(this.displayData, this.count);
    if (this.frameCount > 0 && covered) this.frameCount--;
    else this.showItems();
  }

  private onResized(): void {
    this.resizeContent();
    this.showItems();
  }

  private onTouchStart({ target, simulated }: Touch): void {
    if (simulated) return;
    this._scrollItem = this.content?.children.find((item) => target.isWithin(item)) ?? null;
  }
}
