import type { Prefab } from '@/engine';
import { type Fields, withNodes } from '../../view/bindingOf';
import { VirtualListItem } from './VirtualListItem';

export interface ItemBinding<Names extends string> {
  new (): VirtualListItem & Omit<Fields<Names>, keyof VirtualListItem>;
  readonly layout: Prefab<Names>;
}

/**
 * The base class of a list row, with its layout's typed fields. Unlike a view, a row outlives leaving its parent,
 * so a pool can keep it; wire its buttons once, in `start`.
 *
 *     export class FriendRow extends itemOf(layout) {}
 */
export const itemOf = <Names extends string>(layout: Prefab<Names>): ItemBinding<Names> =>
  withNodes(layout, VirtualListItem) as unknown as ItemBinding<Names>;
