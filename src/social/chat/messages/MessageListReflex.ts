import { type Node, Prefab } from '@/engine';
import { Apps } from '@/model/Apps';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { VirtualViewList } from '@/ui/lists/virtual-view-list/VirtualViewList';
import { ResCtrl } from '@/ui/res/ResCtrl';
import type { MessageRow } from '../ChatProxy';
import { ChatUtility } from '../ChatUtility';
import { ConversationList } from './ConversationList';
import { type MessageListParams, RelatedMessageList } from './MessageList.layout';
import { MessageListItem } from './MessageListItem';
import { MessageListMediator } from './MessageListMediator';

const { MessageListItem: CONVERSATIONS, MessageCrushListItem: HOSTS } = VirtualViewListItemType;
const ROW_PREFAB = 'ui/listings/friends/items/MessageListItem2';

/** The social page's Message tab: the player's conversations or, behind its second row, those with hosts. */
export class MessageListReflex extends RelatedMessageList {
  listType = CONVERSATIONS;
  messageListItem2Prefab: Prefab | null = null;
  /** What the older list shows. Nothing fills it. */
  readonly olderEntries: MessageRow[] = [];

  /** Absent until the rows' prefab has come. */
  private list?: ConversationList;

  get inited(): boolean {
    return this.list !== undefined;
  }

  override async initUI(params: MessageListParams): Promise<void> {
    this.register(MessageListMediator);
    this.listType = params?.listType ?? CONVERSATIONS;
    this.scrollView.getOrAddComponent(VirtualList).onItemRender = (node, index) => this.onListRender(node, index);
    const rowPrefab = await ResCtrl.Ins.loadCustomAssetAsync(ROW_PREFAB, Prefab);
    if (!this.isValid) return;
    this.messageListItem2Prefab = rowPrefab;
    Apps.chatProxy.getMessageCrushListData2();
    if (rowPrefab) this.list = new ConversationList(this.verScrollView.getOrAddComponent(VirtualViewList), rowPrefab);
    this.updateMessageList();
  }

  override initEvent(on: boolean): void {
    this.wireEvents(on, {
      [GameEvent.ChatMessageListUpdate]: this.onChatMessageListUpdate,
      [GameEvent.ChatMessageCrushListUpdate]: this.onChatMessageCrushListUpdate,
    });
  }

  override reload(): void {
    this.NotifyChatMsg();
  }

  NotifyChatMsg(): void {
    if (this.inited) this.updateMessageList();
  }

  /** This is the answer to a request for the partners, so asking again at once would never end. */
  NotifyChatMsgUpdateList(): void {
    if (!this.inited) return;
    this.rebuild();
    ChatUtility.Instance.wishUserInfo();
  }

  onChatMessageListUpdate(): void {
    this.switchTo(CONVERSATIONS);
  }

  onChatMessageCrushListUpdate(): void {
    this.switchTo(HOSTS);
  }

  updateMessageList(): void {
    this.rebuild();
    ChatUtility.Instance.updateUserInfo();
  }

  onListRender(node: Node, index: number): void {
    const entry = this.olderEntries[index];
    if (entry) node.getComponent(MessageListItem)?.show(entry);
  }

  private switchTo(listType: VirtualViewListItemType): void {
    if (!this.inited) return;
    this.listType = listType;
    this.updateMessageList();
  }

  private rebuild(): void {
    const { chatProxy } = Apps;
    this.list?.show(
      this.listType === CONVERSATIONS ? chatProxy.getMessageListData() : chatProxy.getMessageCrushListData2(),
    );
    this.noMessage.active = !this.list?.messageNum;
  }
}
