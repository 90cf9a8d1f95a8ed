import type { Node, Prefab } from '@/engine';
import { bindFields, type Fields } from '../../view/bindingOf';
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
export function itemOf<Names extends string>(layout: Prefab<Names>): ItemBinding<Names> {
  class Row extends VirtualListItem {
    static readonly layout = layout;

    override attach(node: Node): void {
      super.attach(node);
      bindFields(this, node);
    }

    /** A copy of a row has its children only by now. */
    override onLoad(): void {
      bindFields(this, this.node);
      super.onLoad();
    }
  }
  return Row as unknown as ItemBinding<Names>;
}
