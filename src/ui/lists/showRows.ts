import type { Component, ComponentType } from '@/engine';
import type { VirtualList } from './virtual-list/VirtualList';

/** Gives a list a row for each entry. A row that comes into view has its component `type` written by `write`. */
export function showRows<Entry extends object, Row extends Component>(
  list: VirtualList,
  entries: readonly Entry[],
  type: ComponentType<Row>,
  write: (row: Row, entry: Entry) => void,
): void {
  list.onItemRender = (node, index) => {
    const [row, entry] = [node.getComponent(type), entries[index]];
    if (row && entry) write(row, entry);
  };
  list.numItems = entries.length;
}
