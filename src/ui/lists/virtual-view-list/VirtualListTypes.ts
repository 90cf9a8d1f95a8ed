import type { Node, NodePool } from '@/engine';
import type { IdentityAt } from '../records';

export enum ViewLayoutType {
  VERTICAL = 0,
  HORIZONTAL = 1,
  GRID = 2,
}

export enum VerticalRenderDirection {
  TOP_TO_BOTTOM = 0,
  BOTTOM_TO_TOP = 1,
}

export enum HorizontalRenderDirection {
  LEFT_TO_RIGHT = 2,
  RIGHT_TO_LEFT = 3,
}

/** The axis along which a grid scrolls. */
export enum ScrollDirection {
  VERTICAL = 0,
  HORIZONTAL = 1,
}

export enum TouchDirection {
  NONE = 0,
  VERTICAL = 1,
  HORIZONTAL = 2,
}

export enum ANIM_ATION {
  INSERT = 0,
  REMOVE = 1,
}

export const DEFAULT_TEMPLATE = 'default';

/** A node that is cloned for every item, or a function that makes one. */
export type TemplateSource = Node | (() => Node | null);

export interface TemplateItem {
  type: string;
  node: TemplateSource;
  pool: NodePool;
}

export type ItemCallback = (node: Node, index: number) => void;

export interface VirtualListCallbacks {
  identityAt: IdentityAt;
  /** A node was made for this item just now. Nodes from a pool skip it. */
  onItemInit?: ItemCallback;
  /** The node shows, or again shows, this item. */
  onItemUpdate?: ItemCallback;
  /** From 0 at the start of the content to 1 at its end. */
  onScrolling?: (progress: number) => void;
  onLoadFinished?: () => void;
}

export interface LoadParameters {
  /** Items, or lines of a grid, kept on each side of the view. */
  bufferCount: number;
  /** Items made in each frame after a reload. */
  batchSize: number;
}

export interface MemoryUsage {
  lastGCTime: number;
  timeUntilNextGC: number;
  maxPoolSize: number;
}

export interface RenderStats {
  frameTime: number;
  visibleCount: number;
  recycleCount: number;
  frameDrops: number;
  isLowPerformanceMode: boolean;
}

export interface VirtualListStatus {
  itemCount: number;
  visibleCount: number;
  poolSize: number;
  isLowPerformanceMode: boolean;
  memoryUsage: MemoryUsage;
}

export type AnimationRequest =
  { anim: ANIM_ATION.INSERT; index: number; type: string } | { anim: ANIM_ATION.REMOVE; index: number };
