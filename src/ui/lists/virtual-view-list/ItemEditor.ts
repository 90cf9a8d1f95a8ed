import type { Node } from '@/engine';
import { type IndexRange, indicesOf, isIndex } from '../ranges';
import type { ViewListSettings } from './ViewListSettings';
import type { VirtualListDataManager } from './VirtualListDataManager';
import { SCALE_SECONDS, type VirtualListNodeManager } from './VirtualListNodeManager';
import { ANIM_ATION, type AnimationRequest } from './VirtualListTypes';
import { VirtualLog } from './VirtualLog';

const INSERT_LOCK_SECONDS = 0.35;

/** What the editor needs of its list. */
interface EditedList extends ViewListSettings {
  readonly data: VirtualListDataManager;
  readonly nodes: VirtualListNodeManager;
  /** The range for which nodes were last placed; (-1, -1) for none. */
  readonly mLastVisibleIndices: IndexRange;
  place(index: number): Node | null;
  /** Fits the content to the data and shows what is in view now. */
  relayout(): void;
}

/** Inserts and removes single items of a `VirtualViewList`. Animated requests wait for one another. */
export class ItemEditor {
  private mIsAnimating = false;
  private mAnimationQueue: AnimationRequest[] = [];
  /** The item that is shrinking out. Edits without animation may move it meanwhile, or remove it first. */
  private leaving: number | null = null;

  constructor(private readonly list: EditedList) {}

  get isAnimating(): boolean {
    return this.mIsAnimating;
  }

  /** The data was replaced, so the indices of waiting requests mean nothing any more. */
  reset(): void {
    this.mAnimationQueue = [];
    this.leaving = null;
    this.setAnimating(false);
  }

  insert(index: number, type: string, animate: boolean): void {
    const { list } = this;
    if (!isIndex(index, list.data.GetItemCount() + 1)) VirtualLog.Error(`InsertItemAt 插入位置 ${index} 超出有效范围`);
    else if (animate && this.mIsAnimating) this.mAnimationQueue.push({ anim: ANIM_ATION.INSERT, index, type });
    else this.insertNow(index, type, animate);
  }

  remove(index: number, animate: boolean): void {
    const node = this.list.nodes.GetItemNode(index);
    if (!isIndex(index, this.list.data.GetItemCount())) VirtualLog.Error(`RemoveItemAt 移除位置 ${index} 超出有效范围`);
    else if (animate && this.mIsAnimating) this.mAnimationQueue.push({ anim: ANIM_ATION.REMOVE, index });
    else if (animate && node) this.shrinkOut(node, index);
    else this.removeNow(index);
  }

  private insertNow(index: number, type: string, animate: boolean): void {
    const { list } = this;
    const { start, end } = list.mLastVisibleIndices;
    const inView = index >= start && index <= end;
    const animated = animate && inView;
    list.data.InsertData(index, type);
    if (this.leaving !== null && index <= this.leaving) this.leaving++;
    this.shiftNodes(index, 1, animated);
    const node = inView ? list.place(index) : null;
    if (animated) {
      this.setAnimating(true);
      if (node) list.nodes.ExecuteInsertAnimation(node);
      list.scheduleOnce(() => this.endAnimation(), INSERT_LOCK_SECONDS);
    }
    list.relayout();
  }

  /** The list keeps the time itself: a refresh that recycles the node must not leave it locked for good. */
  private shrinkOut(node: Node, index: number): void {
    this.setAnimating(true);
    this.leaving = index;
    this.list.nodes.ExecuteRemoveAnimation(node);
    this.list.scheduleOnce(() => {
      if (this.leaving !== null) this.removeNow(this.leaving);
      this.endAnimation();
    }, SCALE_SECONDS);
  }

  private removeNow(index: number): void {
    const { list } = this;
    const { start, end } = list.mLastVisibleIndices;
    list.data.RemoveData(index);
    if (this.leaving !== null && index <= this.leaving) this.leaving = index < this.leaving ? this.leaving - 1 : null;
    list.nodes.RecycleNode(list.nodes.GetItemNode(index));
    this.shiftNodes(index, -1, false);
    for (const gap of indicesOf({ start, end: Math.min(list.data.GetItemCount(), end - 1) })) {
      if (!list.nodes.GetItemNode(gap)) list.place(gap);
    }
    list.relayout();
  }

  /** Gives the nodes behind an inserted or removed item their new indices. */
  private shiftNodes(edited: number, by: 1 | -1, animate: boolean): void {
    const { nodes, data } = this.list;
    const shown = [...nodes.GetVisibleItems()].filter(([index]) => by > 0 || index !== edited);
    nodes.ClearVisibleItemsMap();
    for (const [index, node] of shown) {
      const moves = index >= edited;
      nodes.SetVisibleItemsKeyValue(moves ? index + by : index, node);
      if (!moves) continue;
      nodes.UpdateNodePosition(node, index + by, data, animate);
      nodes.UpdateItemNode(node, index + by);
    }
  }

  private endAnimation(): void {
    this.setAnimating(false);
    while (!this.mIsAnimating) {
      const request = this.mAnimationQueue.shift();
      if (!request) return;
      if (request.anim === ANIM_ATION.INSERT) this.insert(request.index, request.type, true);
      else this.remove(request.index, true);
    }
  }

  private setAnimating(animating: boolean): void {
    this.mIsAnimating = animating;
    if (this.list.scrollView) this.list.scrollView.enabled = !animating;
  }
}
