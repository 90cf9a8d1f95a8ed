import type { Component, ComponentType, Node } from '@/engine';
import { RecycleScroll } from './recycle-scroll/RecycleScroll';
import type { VirtualList } from './virtual-list/VirtualList';

/**
 * Gives a list a row for each entry. A row that comes into view has its component `type` written by `write`.
 * `identityOf` tells an entry from the others, also when it has been read again: by its id, never by its place.
 */
export function showRows<Entry extends object, Row extends Component>(
  list: VirtualList | RecycleScroll,
  entries: readonly Entry[],
  identityOf: (entry: Entry) => unknown,
  type: ComponentType<Row>,
  write: (row: Row, entry: Entry, index: number) => void,
): void {
  const render = (node: Node, index: number) => {
    const [row, entry] = [node.getComponent(type), entries[index]];
    if (row && entry) write(row, entry, index);
  };
  list.identityAt = (index) => entries[index] && identityOf(entries[index]);
  if (list instanceof RecycleScroll) list.onItemRender = (index, node) => render(node, index);
  else list.onItemRender = render;
  list.numItems = entries.length;
}
