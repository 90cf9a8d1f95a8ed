/*
 * Takes nodes from one pool per template, shows them at their items' places and gives them back
 * when they are no longer needed. `AddOrUpdateItem` does this for one index: a new node is fitted,
 * placed and shown before the callbacks get it, while one on display is only updated. The map of
 * nodes by index is shared with `ItemEditor`, which renumbers it around an edit. Places and sizes
 * are read from the data manager, so the data must change before the nodes are brought into line
 * with it.
 */
import {
  instantiate,
  isValid,
  type Node,
  NodePool,
  setSubject,
  stopTweens,
  type Tween,
  tween,
  type Vec2,
} from '@/engine';
import { type IndexRange, indicesOf, inRange } from '../ranges';
import { findShown, type IdentityAt } from '../records';
import { type Templates, templateFor } from './templates';
import type { ViewListSettings } from './ViewListSettings';
import type { VirtualListDataManager } from './VirtualListDataManager';
import { DEFAULT_TEMPLATE, type ItemCallback, type TemplateItem, type TemplateSource } from './VirtualListTypes';
import { VirtualLog } from './VirtualLog';
import {
  contentAnchor,
  crossOffset,
  gridLines,
  isGrid,
  isReversed,
  leadingMargins,
  scrollsVertically,
} from './viewLayout';

/**
 * `ItemEditor` removes a shrinking item after just this time, so its node is folded by then.
 */
export const SCALE_SECONDS = 0.25;
/**
 * Shorter than the 0.35 seconds for which `ItemEditor` locks after an insert, so that the
 * neighbours are at rest before the next waiting edit starts.
 */
const MOVE_SECONDS = 0.3;
const EASE = { easing: 'cubicOut' } as const;
const FOLDED = 0.01;
const MAX_PRELOAD_PER_TEMPLATE = 20;
const MIN_KEPT_BY_TRIM = 5;
const SHARE_KEPT_BY_TRIM = 0.7;

/** The templates of one list with their pools, and its nodes on display. It is told which items to show. */
export class VirtualListNodeManager implements Templates {
  readonly templateItems = new Map<string, TemplateItem>();
  defaultTemplateType = DEFAULT_TEMPLATE;
  ItemInitFunc: ItemCallback | null = null;
  ItemUpdateFunc: ItemCallback | null = null;
  identityAt: IdentityAt | null = null;

  private readonly visible = new Map<number, Node>();
  /** The key that each node was taken for, which tells the pool that it returns to. */
  private readonly types = new WeakMap<Node, string>();
  /**
   * Nodes that have come out of a pool at least once; `AddOrUpdateItem` does not pass these to
   * `ItemInitFunc`.
   */
  private readonly reused = new WeakSet<Node>();
  /**
   * Kept apart from a node's other tweens, so that a move can be replaced while the node is still
   * scaling.
   */
  private readonly moves = new WeakMap<Node, Tween<Node>>();

  constructor(private readonly layout: ViewListSettings) {}

  RegisterTemplate(type: string, node: TemplateSource, isDefault = false): void {
    this.templateItems.get(type)?.pool.clear();
    this.templateItems.set(type, { type, node, pool: new NodePool() });
    if (isDefault) this.defaultTemplateType = type;
  }

  RegisterTemplates(templates: readonly Pick<TemplateItem, 'type' | 'node'>[], defaultType?: string): void {
    for (const { type, node } of templates) this.RegisterTemplate(type, node, type === defaultType);
    // The default may have been registered by an earlier call; a key without a template leaves the
    // present default in force.
    if (defaultType && this.HasTemplate(defaultType)) this.defaultTemplateType = defaultType;
  }

  ClearTemplates(): void {
    for (const { pool } of this.templateItems.values()) pool.clear();
    this.templateItems.clear();
    this.defaultTemplateType = DEFAULT_TEMPLATE;
  }

  GetTemplateItems(): ReadonlyMap<string, TemplateItem> {
    return this.templateItems;
  }

  HasTemplate(type: string): boolean {
    return this.templateItems.has(type);
  }

  GetDefaultTemplateType(): string {
    return this.defaultTemplateType;
  }

  /**
   * The live map, not a copy: copy its entries before changing it, as `ItemEditor` does.
   */
  GetVisibleItems(): ReadonlyMap<number, Node> {
    return this.visible;
  }

  GetItemNode(index: number): Node | null {
    return this.visible.get(index) ?? null;
  }

  /** Forgets the nodes on display without recycling them. */
  ClearVisibleItemsMap(): void {
    this.visible.clear();
  }

  /**
   * Replaces whatever stood at the index. When items shift, the map must be cleared first, or
   * writing node 3 as 4 would lose the old node 4.
   */
  SetVisibleItemsKeyValue(index: number, node: Node): void {
    this.visible.set(index, node);
  }

  InitItemNode(node: Node, index: number): void {
    this.ItemInitFunc?.(node, index);
  }

  UpdateItemNode(node: Node, index: number): void {
    // Set before the callback, so that an update that reads the node's subject finds the new
    // record and not that of its last use.
    setSubject(node, this.identityAt?.(index));
    this.ItemUpdateFunc?.(node, index);
  }

  GetTemplateNodeByType(type: string): Node | null {
    const template = templateFor(this, type);
    if (!template) {
      VirtualLog.Error(`GetTemplateNodeByType 未找到类型为 ${type} 的模板，且未设置默认模板`);
      return null;
    }
    const spare = template.pool.get();
    if (spare) {
      // `RecycleNode` stops tweens where they are, so a node that was shrinking out would come
      // back folded.
      settle(spare);
      this.reused.add(spare);
    }
    const node = spare ?? make(template);
    // The key that was asked for, even where the default template stands in: `RecycleNode` looks
    // up the pool by it, and `followRecords` compares it with the item's key.
    if (node) this.types.set(node, type);
    return node;
  }

  AddOrUpdateItem(index: number, content: Node, data: VirtualListDataManager): Node | null {
    const shown = this.visible.get(index);
    const node = shown ?? this.GetTemplateNodeByType(data.GetItemType(index));
    if (!node) return null;
    // A node already on display is neither moved nor resized here.
    if (!shown) {
      this.fit(node, index, data);
      this.show(node, index, content, this.CalculateItemPosition(index, data));
      if (!this.reused.has(node)) this.InitItemNode(node, index);
    }
    this.UpdateItemNode(node, index);
    return node;
  }

  /** Swaps a node on display for one of another template, at the same size and place. */
  UpdateItemType(old: Node, index: number, type: string): void {
    const node = this.GetTemplateNodeByType(type);
    if (!node) {
      VirtualLog.Error(`UpdateItemType 未找到类型为 ${type} 的模板`);
      return;
    }
    node.size = old.size;
    this.show(node, index, old.parent, old.position);
    // Comes after `show`, which still reads the old node's parent and position, and has already
    // put the new node in its place in the map.
    this.RecycleNode(old);
    this.InitItemNode(node, index);
    this.UpdateItemNode(node, index);
  }

  RecycleNode(node: Node | null): void {
    // The caller has to take the node out of `visible` itself; null and destroyed nodes are
    // ignored.
    if (!isValid(node)) return;
    stopTweens(node);
    templateFor(this, this.types.get(node) ?? this.defaultTemplateType)?.pool.put(node);
  }

  ClearVisibleItems(): void {
    this.RecycleInvisibleItems({ start: 0, end: 0 });
  }

  /** After a change of the data: nodes whose records are still there follow these, and the others are recycled. */
  followRecords(data: VirtualListDataManager): void {
    // If B is removed from A, B, C, the node of C moves from index 2 to 1 and that of B is
    // recycled. Without `identityAt` nothing can be matched and every node is recycled. Items
    // without a node are left for the caller to place.
    const shown = [...this.visible.values()];
    const { identityAt } = this;
    const identities = identityAt ? indicesOf({ start: 0, end: data.GetItemCount() }).map(identityAt) : [];
    const kept = new Map<number, Node>();
    // A record whose template has changed needs another node, so its old one is not kept.
    for (const [index, node] of findShown(shown, (node) => node, identities).entries())
      if (node && this.types.get(node) === data.GetItemType(index)) kept.set(index, node);
    const keptNodes = new Set(kept.values());
    this.visible.clear();
    for (const node of shown) if (!keptNodes.has(node)) this.RecycleNode(node);
    // The map is complete before any row is updated, so a callback that looks up another index
    // gets the right node.
    for (const [index, node] of kept) this.visible.set(index, node);
    for (const [index, node] of kept) {
      settle(node);
      this.fit(node, index, data);
      this.UpdateNodePosition(node, index, data);
      this.UpdateItemNode(node, index);
    }
  }

  /** Answers how many nodes lay outside the range. */
  RecycleInvisibleItems(range: IndexRange): number {
    const before = this.visible.size;
    for (const [index, node] of this.visible) {
      if (inRange(index, range)) continue;
      this.visible.delete(index);
      this.RecycleNode(node);
    }
    return before - this.visible.size;
  }

  /** The item's centre, from the content's anchor. */
  CalculateItemPosition(index: number, data: VirtualListDataManager): Vec2 {
    const { layout } = this;
    const margin = leadingMargins(layout);
    const grid = isGrid(layout) ? gridLines(layout, data.GetCellSize()) : null;
    // Half the item's size leads to its centre. In a vertical list with sizes 100 and 60, a
    // spacing of 10 and a margin of 20, item 1 lies at 110 + 30 + 20, so y is -160, or 160 if the
    // list is reversed.
    const along = data.GetOffsetForIndex(index) + (grid?.size ?? data.GetItemSize(index)) / 2;
    const { x, y } = scrollsVertically(layout)
      ? { x: grid ? crossOffset(grid, index) + margin.x : 0, y: -along - margin.y }
      : { x: along + margin.x, y: grid ? margin.y - crossOffset(grid, index) : 0 };
    return isReversed(layout) ? { x: -x, y: -y } : { x, y };
  }

  UpdateNodePosition(node: Node, index: number, data: VirtualListDataManager, animate = false): void {
    const position = this.CalculateItemPosition(index, data);
    this.moves.get(node)?.stop();
    if (animate) this.moves.set(node, tween(node).to(MOVE_SECONDS, { position }, EASE).start());
    else node.position = position;
  }

  SetContentAnchor(content: Node | null): void {
    const { x, y } = contentAnchor(this.layout);
    if (isValid(content)) content.setAnchor(x, y);
  }

  ExecuteInsertAnimation(node: Node, done?: () => void): void {
    this.scale(node, FOLDED, 1, done);
  }

  /**
   * The node stays on display, folded, until the caller recycles it. `done` is not called if the
   * tween is stopped before its end.
   */
  ExecuteRemoveAnimation(node: Node, done?: () => void): void {
    this.scale(node, 1, FOLDED, done);
  }

  PreloadItems(count = 10): void {
    if (this.templateItems.size === 0) {
      VirtualLog.Error('PreloadItems 未设置模板节点，无法预加载');
      return;
    }
    const before = this.GetTotalPoolSize();
    // The count is shared out and rounded up: 10 nodes for 3 templates make 4 each. Spare nodes
    // already in a pool count towards its share.
    const target = Math.min(Math.max(1, Math.ceil(count / this.templateItems.size)), MAX_PRELOAD_PER_TEMPLATE);
    for (const template of this.templateItems.values()) {
      for (let missing = target - template.pool.size; missing > 0; missing--) {
        const node = make(template);
        if (node) template.pool.put(Object.assign(node, { active: false }));
      }
    }
    const made = this.GetTotalPoolSize() - before;
    if (made > 0) VirtualLog.Info(`PreloadItems 已预加载 ${made} 个节点到对象池`);
  }

  SmartGarbageCollection(maxPoolSize: number): void {
    const before = this.GetTotalPoolSize();
    // A limit of 20 trims a fuller pool to 14, so it can grow again before the next trim; a limit
    // of 3 still leaves 5.
    const kept = Math.max(MIN_KEPT_BY_TRIM, Math.floor(maxPoolSize * SHARE_KEPT_BY_TRIM));
    for (const { type, pool } of this.templateItems.values()) {
      if (pool.size <= maxPoolSize) continue;
      VirtualLog.Debug(`SmartGC: 清理了 ${pool.size - kept} 个 ${type} 类型节点`);
      while (pool.size > kept) pool.get()?.destroy();
    }
    const destroyed = before - this.GetTotalPoolSize();
    if (destroyed > 0) VirtualLog.Info(`SmartGarbageCollection 总共清理了 ${destroyed} 个节点`);
  }

  GetTotalPoolSize(): number {
    return [...this.templateItems.values()].reduce((total, { pool }) => total + pool.size, 0);
  }

  private fit(node: Node, index: number, data: VirtualListDataManager): void {
    // A list sets only the extent along its axis and leaves the other as the template has it.
    if (isGrid(this.layout)) node.size = data.GetCellSize();
    else node[scrollsVertically(this.layout) ? 'h' : 'w'] = data.GetItemSize(index);
  }

  private show(node: Node, index: number, parent: Node | null, position: Vec2): void {
    // Assigned in this order, so the node has its place before it joins the parent.
    Object.assign(node, { position, active: true, parent });
    this.visible.set(index, node);
  }

  /** Along the list's axis; in a grid, along both. */
  private scale(node: Node, from: number, to: number, done?: () => void): void {
    const [grid, vertical] = [isGrid(this.layout), scrollsVertically(this.layout)];
    const scaled = (scale: number) => ({
      scale_x: grid || !vertical ? scale : 1,
      scale_y: grid || vertical ? scale : 1,
    });
    // Set at once, because the tween starts from the scale that the node has.
    Object.assign(node, scaled(from));
    tween(node)
      .to(SCALE_SECONDS, scaled(to), EASE)
      .call(() => done?.())
      .start();
  }
}

/** Ends an animation in or out. */
function settle(node: Node): void {
  // Ends a running move as well, so the caller must set the position afterwards.
  stopTweens(node);
  Object.assign(node, { scale: 1, angle: 0 });
}

function make({ node }: TemplateItem): Node | null {
  // A function builds a new node itself; any other template is cloned, so the original never
  // becomes a row.
  return typeof node === 'function' ? node() : instantiate(node);
}
