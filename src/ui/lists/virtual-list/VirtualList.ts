import { callHandler, clamp, type EventHandler, Layout, type Node, tween } from '@/engine';
import { indicesOf, isIndex } from '../ranges';
import { ListBody } from './ListBody';
import { SelectedType, SlideType } from './listTypes';
import { VirtualListItem } from './VirtualListItem';

const SCROLL_SECONDS = 0.5;
const ADHERE_SECONDS = 0.7;
/** A scroll counts as over this long after its time. */
const SETTLE_SECONDS = 0.1;
const PULSE = { scale: 1.05, seconds: 0.1 };
const CLOSE_UP_SECONDS = 0.2333;

const itemOn = (node: Node | null) => node?.getComponent(VirtualListItem) ?? null;

/**
 * The long list of most screens. It sits beside a `ScrollView` whose content has a `Layout`; the screen gives it
 * a render callback and sets `numItems` whenever its data changes. Only the items in view have nodes. A list that has never
 * been shown ignores `numItems`, so show it first.
 */
export class VirtualList extends ListBody {
  slideMode = SlideType.NORMAL;
  /** The share of the view that a drag must exceed to turn a page. */
  pageDistance = 0.3;
  /** Called with the new page. */
  pageChangeEvent: EventHandler | null = null;
  curPageNum = 0;

  selectedMode = SelectedType.NONE;
  /** Whether selecting the selected item reports again. */
  repeatEventSingle = false;
  /** Selections go to `selectedEvent` while true, and to `onItemClicked` while false. */
  entrustSelected = true;
  /** Called with the node, the id, the previous id and, when several may be selected, the new state. */
  selectedEvent: EventHandler | null = null;
  /** The node is null for an item that code selected out of view. */
  onItemClicked: ((item: Node | null, index: number) => void) | null = null;
  multSelected: number[] = [];

  /** The ids whose rows have played their entrance, and the last of the latest batch. */
  readonly itemShowedData = new Set<number>();
  itemShowedCurIndex = 0;

  private chosen = -1;
  private adhering = false;
  private _adheringBarrier = false;
  /** Where the view lay when the drag began. */
  private _beganPos: number | null = null;

  /** -1 for none. Setting it selects as a tap on that item would. */
  get selectedId(): number {
    return this.chosen;
  }
  set selectedId(id: number) {
    if (this.selectedMode === SelectedType.SINGLE) this.selectOnly(id);
    if (this.selectedMode === SelectedType.MULT) this.toggle(id);
  }

  /** The view's edges, in the content's coordinates. */
  get viewTop(): number {
    return this.frame?.view.top ?? 0;
  }
  get viewRight(): number {
    return this.frame?.view.right ?? 0;
  }
  get viewBottom(): number {
    return this.frame?.view.bottom ?? 0;
  }
  get viewLeft(): number {
    return this.frame?.view.left ?? 0;
  }

  /** How far the content is pulled beyond each end. */
  get elasticTop(): number {
    return this.frame?.elastic.top ?? 0;
  }
  get elasticRight(): number {
    return this.frame?.elastic.right ?? 0;
  }
  get elasticBottom(): number {
    return this.frame?.elastic.bottom ?? 0;
  }
  get elasticLeft(): number {
    return this.frame?.elastic.left ?? 0;
  }

  /** The item nearest to the view's leading edge. */
  get nearestListId(): number | null {
    const { frame, count } = this;
    const shown = this.virtual
      ? this.displayData
      : indicesOf({ start: 0, end: count }).flatMap((id) => this.getItemPos(id) ?? []);
    return frame?.geometry.nearestIn(frame.viewSpan, shown, count) ?? null;
  }

  override onEnable(): void {
    super.onEnable();
    this.node.on('scroll-began', this.onScrollBegan, this);
    if (this.slideMode !== SlideType.NORMAL) this.scrollView.inertia = false;
  }

  /** Without `add`, the ids replace the selection. */
  setMultSelected(ids: number | readonly number[], add?: boolean | null): void {
    if (!this.checkInited()) return;
    const given = [ids].flat();
    if (add == null) this.multSelected = given;
    else if (add) this.multSelected = [...new Set([...this.multSelected, ...given])];
    else this.multSelected = this.multSelected.filter((id) => !given.includes(id));
    this._forceUpdate = true;
    this.showItems();
  }

  /** Brings an item to the leading edge, or `offsetRatio` of the view behind it. */
  scrollTo(id: number, seconds: number | null = null, offsetRatio: number | null = null, highlight = false): void {
    const { frame } = this;
    if (!frame) return;
    this.scrollView.stopAutoScroll();
    if (!this.virtual) frame.content.getComponent(Layout)?.updateLayout();
    const target = Math.max(clamp(id, 0, this.count - 1), 0);
    const rect = this.getItemPos(target);
    const duration = Math.max(seconds ?? SCROLL_SECONDS, 0);
    const lead = offsetRatio === null ? frame.geometry.leadingGap : offsetRatio * frame.viewLength;
    if (!rect || !frame.scrollToItem(rect, lead, duration)) return;
    this.scheduleOnce(() => {
      if (!this._adheringBarrier) this.adhering = false;
      if (highlight) pulse(this.getItemByListId(target));
    }, duration + SETTLE_SECONDS);
    if (duration === 0) this.showItems();
  }

  /** Settles on the nearest item. */
  adhere(): void {
    if (!this.checkInited() || this.isStretched) return;
    this.adhering = true;
    const nearest = this.nearestListId;
    if (nearest !== null) this.scrollTo(nearest, ADHERE_SECONDS);
  }

  prePage(seconds = SCROLL_SECONDS): void {
    if (this.checkInited()) this.skipPage(this.curPageNum - 1, seconds);
  }

  nextPage(seconds = SCROLL_SECONDS): void {
    if (this.checkInited()) this.skipPage(this.curPageNum + 1, seconds);
  }

  skipPage(page: number, seconds: number): void {
    if (this.slideMode !== SlideType.PAGE) {
      console.error('This function is not allowed to be called, Must SlideMode = PAGE!');
      return;
    }
    if (!isIndex(page, this.count) || page === this.curPageNum) return;
    this.curPageNum = page;
    if (this.pageChangeEvent) callHandler(this.pageChangeEvent, this.node, page);
    this.scrollTo(page, seconds);
  }

  /**
   * Animates an item away and closes the gap. In the callback, drop the entry from the data and set `numItems`:
   * until then the moved nodes keep their old ids. Ignored, callback and all, during another deletion.
   */
  aniDelItem(id: number, callback: (id: number) => void, aniType = -1): void {
    if (!this.checkInited() || this._aniDelRuning || !this.virtual) return;
    const item = itemOn(this.getItemByListId(id));
    if (!item) {
      callback(id);
      return;
    }
    this._aniDelRuning = true;
    const lastShown = this.displayData.at(-1)?.id ?? id;
    const finish = () => {
      this._aniDelRuning = false;
      callback(id);
      if (this._forceUpdate) this.showItems();
    };
    item.showAni(aniType, () => this.closeGap(id, lastShown, finish), true);
  }

  protected onTemplate(template: Node, hasButton: boolean): void {
    if (!hasButton || !itemOn(template)) this.selectedMode = SelectedType.NONE;
    this.multSelected = [];
  }

  protected beforeRender(node: Node, id: number): void {
    const item = itemOn(node);
    if (!item) return;
    item.listId = id;
    item.list = this;
    item._registerEvent();
  }

  protected afterRender(node: Node, id: number): void {
    const item = itemOn(node);
    if (item?.adaptiveSize) this._onItemAdaptive2(node);
    if (!item || this.selectedMode === SelectedType.NONE) return;
    item.selected = this.selectedMode === SelectedType.SINGLE ? id === this.chosen : this.multSelected.includes(id);
  }

  protected onRefreshed(): void {
    if (this.slideMode === SlideType.PAGE) this.curPageNum = this.nearestListId ?? 0;
  }

  protected override onTouchUp(): void {
    super.onTouchUp();
    if (this.slideMode === SlideType.ADHERING) this._adheringBarrier ||= this.adhering;
    this.settle();
  }

  protected override onScrollEnded(): void {
    super.onScrollEnded();
    if (this.slideMode === SlideType.PAGE || !this.adhering) this.settle();
  }

  private get isStretched(): boolean {
    return Object.values(this.frame?.elastic ?? {}).some((amount) => amount > 0);
  }

  private onScrollBegan(): void {
    this._beganPos = this.frame?.viewSpan.start ?? null;
  }

  private settle(): void {
    const { frame, slideMode, _beganPos: began } = this;
    if (!frame || slideMode === SlideType.NORMAL || this.isStretched) return;
    const moved = slideMode === SlideType.PAGE && began !== null ? frame.viewSpan.start - began : 0;
    this._beganPos = null;
    if (Math.abs(moved) > frame.viewLength * this.pageDistance)
      this.skipPage(this.curPageNum + Math.sign(moved), SCROLL_SECONDS);
    else this.adhere();
  }

  private selectOnly(id: number): void {
    const former = this.chosen;
    if (id === former && !this.repeatEventSingle) return;
    this.chosen = id;
    this.mark(former, false);
    this.mark(id, true);
    this.reportSelection(id, former);
  }

  private toggle(id: number): void {
    const item = itemOn(this.getItemByListId(id));
    if (!item) return;
    const former = this.chosen;
    this.chosen = id;
    item.selected = !item.selected;
    this.multSelected = [...this.multSelected.filter((other) => other !== id), ...(item.selected ? [id] : [])];
    this.reportSelection(id, former, item.selected);
  }

  private mark(id: number, selected: boolean): void {
    const item = itemOn(this.getItemByListId(id));
    if (item) item.selected = selected;
  }

  private reportSelection(id: number, former: number, ...state: boolean[]): void {
    const node = this.getItemByListId(id);
    if (!this.entrustSelected) this.onItemClicked?.(node, id);
    else if (this.selectedEvent)
      callHandler(this.selectedEvent, this.node, node, id, former < 0 ? null : former, ...state);
  }

  private closeGap(id: number, lastShown: number, finish: () => void): void {
    const next = lastShown + 1;
    const refills = next < this.count - 1;
    if (refills) {
      this.fill(next);
      this.displayData.push(...[this.getItemPos(next) ?? []].flat());
    } else if (!this._forceUpdate) {
      // A count that the screen set meanwhile is its own word, and stands.
      this.count--;
    }
    this.forget(id);
    const followed = this.getItemByListId(id + 1) !== null;
    for (const later of indicesOf({ start: id + 1, end: next + 1 })) {
      const [node, slot] = [this.getItemByListId(later), this.getItemPos(later - 1)];
      if (node && slot) tween(node).to(CLOSE_UP_SECONDS, { x: slot.x, y: slot.y }).start();
    }
    if (followed) tween<object>(this).delay(CLOSE_UP_SECONDS).call(finish).start();
    else finish();
  }

  /** Renumbers what is known by id, after an item has gone. */
  private forget(gone: number): void {
    const renumber = (id: number) => (id > gone ? id - 1 : id);
    if (this.selectedMode === SelectedType.SINGLE) this.chosen = this.chosen === gone ? -1 : renumber(this.chosen);
    this.multSelected = this.multSelected.filter((id) => id !== gone).map(renumber);
    if (!this.customSize) return;
    const kept = [...this.customSize].filter(([id]) => id !== gone);
    this.customSize = new Map(kept.map(([id, size]) => [renumber(id), size]));
    this.frame?.geometry.setSizes(this.customSize);
  }
}

function pulse(node: Node | null): void {
  if (node) tween(node).to(PULSE.seconds, { scale: PULSE.scale }).to(PULSE.seconds, { scale: 1 }).start();
}
