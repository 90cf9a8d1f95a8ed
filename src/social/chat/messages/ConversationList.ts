/*
 * Turns the chat entries that a subclass reads into rows of a virtual list. Loading the row prefab
 * comes first, then registering it with the callbacks, and after that each rebuild takes a new
 * snapshot of the entries. The list's callbacks look rows up in that snapshot by index, so it has
 * to be replaced before the list reloads. Chat notices are ignored until the prefab is there.
 */
import { instantiate, type Node, Prefab } from '@/engine';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { VirtualViewList } from '@/ui/lists/virtual-view-list/VirtualViewList';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { BaseReflection } from '@/ui/view/BaseReflection';
import type { MessageRow } from '../ChatProxy';
import { ChatUtility } from '../ChatUtility';
import { MessageListItem2 } from './MessageListItem2';

/** The two doors lie in no channel. */
const identityOf = (row: MessageRow | undefined) => row && `${row.data.itemType} ${row.data.chatChannelID}`;

/** A list of `MessageListItem2` rows that keeps in step with the chat proxy's entries. */
export abstract class ConversationList<Params = undefined> extends BaseReflection<Params> {
  /**
   * `declare` gives a type and sets no field, so the nodes bound by the layout are not overwritten
   * with undefined.
   */
  declare readonly verScrollView: Node;
  declare readonly noMessage: Node;

  /** The rows' prefab has come. */
  inited = false;

  protected abstract readonly rowPrefab: string;
  /**
   * Replaced as a whole in `rebuild`, and empty until the prefab has come.
   */
  private rows: readonly MessageRow[] = [];

  get messageNum(): number {
    return this.rows.length;
  }

  private get list(): VirtualViewList {
    return this.verScrollView.getOrAddComponent(VirtualViewList);
  }

  override async initUI(_params: Params): Promise<void> {
    const prefab = await ResCtrl.Ins.loadCustomAssetAsync(this.rowPrefab, Prefab);
    // The view may be destroyed during the load, hence the check after the await. Without a
    // prefab, `inited` stays false.
    if (prefab && this.isValid) this.setUp(prefab);
  }

  override reload(): void {
    this.updateMessageList();
  }

  NotifyChatMsg(): void {
    // Nothing is queued before the prefab comes, because a later rebuild reads the entries afresh.
    if (this.inited) this.updateMessageList();
  }

  /** This is the answer to a request for the partners, so asking again at once would never end. */
  NotifyChatMsgUpdateList(): void {
    if (!this.inited) return;
    this.rebuild();
    ChatUtility.Instance.wishUserInfo();
  }

  updateMessageList(): void {
    this.rebuild();
    ChatUtility.Instance.updateUserInfo();
  }

  ListInitItem(node: Node, index: number): void {
    // An index past the end of the snapshot gives no row, and the node is left as it is.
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

  /** What the list shows now. */
  protected abstract readRows(): MessageRow[];

  private setUp(prefab: Prefab): void {
    this.inited = true;
    this.list.RegisterTemplate(VirtualViewListItemType.MessageListItem, instantiate(prefab), true);
    this.list.SetCallbacks({
      // The callbacks read `this.rows` when called, so they see the newest snapshot. A
      // conversation that moves from index 3 to 2 keeps its identity.
      identityAt: (index) => identityOf(this.rows[index]),
      onItemInit: (node, index) => this.ListInitItem(node, index),
      onItemUpdate: (node, index) => this.ListUpdateItem(node, index),
      onScrolling: () => this.ListOnScrolling(),
      onLoadFinished: () => this.ListOnLoadFinished(),
    });
  }

  private rebuild(): void {
    if (this.inited) this.rows = this.readRows();
    // The list gets one type per row, which also tells it the number of rows.
    this.list.ReloadData(this.rows.map(({ type }) => type));
    this.noMessage.active = this.messageNum === 0;
  }
}
