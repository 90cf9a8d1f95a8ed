/*
 * Collects the sent texts and shows them as rows whose bubbles come from a pool. A tap on send
 * stores the text, adds a copy of the template row to the third scroll view, and passes this
 * screen to the row as its lender; the row then borrows and returns bubbles by itself as it
 * scrolls. The overlay shows the same texts in a view built at each opening.
 */
import { instantiate, Layout, type Node, NodePool, ScrollView } from '@/engine';
import type { ItemPrefab } from '../itemSource';
import { VirtualList } from '../virtual-list/VirtualList';
import { RelatedChatTest } from './ChatTest.layout';
import { ChatTestView } from './ChatTestView';
import { type BubbleLender, ChatTestItem, ChatTestItem2, ChatTestItem3 } from './chatRows';

/**
 * Longer than the 0.1 seconds after which a row becomes visible, so the scroll normally comes
 * after that.
 */
const FOLLOW_SECONDS = 0.15;

/** A developer's screen that tries three ways of showing chat bubbles. Sending feeds only the third. */
export class ChatTest extends RelatedChatTest implements BubbleLender {
  ChatViewPrefab: ItemPrefab = ChatTestView;

  /**
   * Holds only returned bubbles. Those on loan are children of their rows.
   */
  private readonly bubbles = new NodePool();
  private readonly chatDataList: string[] = [];

  override initUI(): void {
    this.titleTxt.string = 'Chat Test';
    this.chatIpt.placeholder = 'Enter text here...';
    const list = this.scrollView.getOrAddComponent(VirtualList);
    list.onItemRender = (item, index) => this.onListRender(item, index);
    list.numItems = this.chatDataList.length;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      sendBtn: this.onClickSendBtn,
      openChatBtn: this.openChat,
      closeChatBtn: this.closeChat,
    });
  }

  override destroying(): void {
    this.bubbles.clear();
  }

  getItemChild(): Node {
    return this.bubbles.get() ?? instantiate(this.itemChild);
  }

  putItemChild(bubble: Node): void {
    // This must also take the bubble out of its row, since the row does not detach it.
    this.bubbles.put(bubble);
  }

  onListRender(item: Node, index: number): void {
    item.getComponent(ChatTestItem)?.setText(this.chatDataList[index] ?? '');
  }

  onListRender2(item: Node, index: number): void {
    item.getComponent(ChatTestItem2)?.setText(this.chatDataList[index] ?? '');
  }

  private onClickSendBtn(): void {
    const text = this.chatIpt.string;
    // An empty field sends nothing. The field is not emptied after sending, so another tap sends
    // the same text again.
    if (!text) return;
    this.chatDataList.push(text);
    const row = Object.assign(instantiate(this.chatTestItem3), { active: true, parent: this.content3 });
    row.getComponent(ChatTestItem3)?.setText(text, this);
    this.scheduleOnce(() => this.follow(row), FOLLOW_SECONDS);
  }

  /** After one slow frame, no layout has run since the row was added. */
  private follow(row: Node): void {
    // The row comes first, because the height of the content depends on it.
    for (const node of [row, this.content3]) node.getComponent(Layout)?.updateLayout();
    const scroll = this.scrollView3.getOrAddComponent(ScrollView);
    // While the rows still fit into the view there is nothing to scroll, and they stay where they
    // are.
    if (scroll.maxOffset.y > 0) scroll.scrollToBottom();
  }

  private openChat(): void {
    const chat = instantiate(this.ChatViewPrefab);
    this.chatNode.active = true;
    this.chatRoomNode.addChild(chat);
    // The view renders as many rows as there are texts now. Later ones appear after it is closed
    // and opened again.
    chat.getComponent(ChatTestView)?.show(this.chatDataList);
  }

  private closeChat(): void {
    this.chatRoomNode.destroyAllChildren();
    this.chatNode.active = false;
  }
}
