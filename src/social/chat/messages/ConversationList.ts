import { instantiate, type Node, type Prefab } from '@/engine';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import type { VirtualViewList } from '@/ui/lists/virtual-view-list/VirtualViewList';
import type { MessageRow } from '../ChatProxy';
import { MessageListItem2 } from './MessageListItem2';

/** Keeps a list of `MessageListItem2` rows in step with the chat proxy's entries. */
export class ConversationList {
  private rows: readonly MessageRow[] = [];

  constructor(
    private readonly list: VirtualViewList,
    rowPrefab: Prefab,
  ) {
    list.RegisterTemplate(VirtualViewListItemType.MessageListItem, instantiate(rowPrefab), true);
    list.SetCallbacks({
      onItemInit: (node, index) => this.ListInitItem(node, index),
      onItemUpdate: (node, index) => this.ListUpdateItem(node, index),
      onScrolling: () => this.ListOnScrolling(),
      onLoadFinished: () => this.ListOnLoadFinished(),
    });
  }

  get messageNum(): number {
    return this.rows.length;
  }

  /** As many entries as before are drawn in place, so that the list does not blink. */
  show(rows: readonly MessageRow[]): void {
    const isSameLength = rows.length === this.messageNum;
    this.rows = rows;
    if (!isSameLength) this.list.ReloadData(rows.map(({ type }) => type));
    else for (const index of rows.keys()) if (this.list.GetItemNode(index)) this.list.UpdateItemAt(index);
  }

  ListInitItem(node: Node, index: number): void {
    const row = this.rows[index];
    if (row) node.getComponent(MessageListItem2)?.Init(row.data, index);
  }

  ListUpdateItem(node: Node, index: number): void {
    const row = this.rows[index];
    if (row) node.getComponent(MessageListItem2)?.Refresh(row.data, index);
  }

  ListOnScrolling(): void {}

  ListOnLoadFinished(): void {
    console.log(`The list of ${this.messageNum} conversations is loaded`);
  }
}
