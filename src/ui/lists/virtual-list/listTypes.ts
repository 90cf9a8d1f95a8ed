import type { Insets } from '@/engine';

export enum TemplateType {
  NODE = 1,
  PREFAB = 2,
}

export enum SlideType {
  NORMAL = 1,
  /** After a drag the list settles on the nearest item. */
  ADHERING = 2,
  /** Every item is a page, and a drag turns at most one. */
  PAGE = 3,
}

export enum SelectedType {
  NONE = 0,
  SINGLE = 1,
  MULT = 2,
}

export enum ItemSelectedType {
  NONE = 0,
  /** The flag shows only while the item is selected. */
  TOGGLE = 1,
  /** The flag switches between two pictures. */
  SWITCH = 2,
}

/** An item's edges, and the position of its node, in the content's coordinates. */
export interface ItemRect extends Insets {
  id: number;
  x: number;
  y: number;
}
