/*
 * Shows one of two sets of conversations in the same list and switches between them. The door rows
 * send global events, which set `listType` here and redraw; `readRows` then asks the chat proxy
 * for the matching entries. The older list beside it is drawn from `olderEntries` by its own
 * render callback.
 */
import type { Node } from '@/engine';
import { Apps } from '@/model/Apps';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import type { MessageRow } from '../ChatProxy';
import { type MessageListParams, RelatedMessageList } from './MessageList.layout';
import { MessageListItem } from './MessageListItem2';
import { MessageListMediator } from './MessageListMediator';

const { MessageListItem: CONVERSATIONS, MessageCrushListItem: HOSTS } = VirtualViewListItemType;

/** The social page's Message tab: the player's conversations or, behind its second row, those with hosts. */
export class MessageListReflex extends RelatedMessageList {
  listType = CONVERSATIONS;
  /** What the older list shows. Nothing fills it. */
  readonly olderEntries: MessageRow[] = [];

  /**
   * Must equal the row's key in the prefab table, or the row cannot be loaded.
   */
  protected readonly rowPrefab = 'ui/listings/friends/items/MessageListItem2';

  override initUI(params: MessageListParams): Promise<void> {
    this.register(MessageListMediator);
    // Set before the base loads the prefab, so that the first rebuild reads the right set.
    this.listType = params?.listType ?? CONVERSATIONS;
    this.scrollView.getOrAddComponent(VirtualList).onItemRender = (node, index) => this.onListRender(node, index);
    return super.initUI(params);
  }

  override initEvent(on: boolean): void {
    this.wireEvents(on, {
      [GameEvent.ChatMessageListUpdate]: this.onChatMessageListUpdate,
      [GameEvent.ChatMessageCrushListUpdate]: this.onChatMessageCrushListUpdate,
    });
  }

  onChatMessageListUpdate(): void {
    this.switchTo(CONVERSATIONS);
  }

  onChatMessageCrushListUpdate(): void {
    this.switchTo(HOSTS);
  }

  onListRender(node: Node, index: number): void {
    const entry = this.olderEntries[index];
    // An index without an entry leaves its node untouched.
    if (entry) node.getComponent(MessageListItem)?.show(entry);
  }

  protected readRows(): MessageRow[] {
    const { chatProxy } = Apps;
    return this.listType === CONVERSATIONS ? chatProxy.getMessageListData() : chatProxy.getMessageCrushListData2();
  }

  private switchTo(listType: VirtualViewListItemType): void {
    this.listType = listType;
    // Before the prefab has come this redraws nothing, but the chosen type is kept for the first
    // rebuild.
    this.NotifyChatMsg();
  }
}
