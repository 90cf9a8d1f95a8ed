import { input, type Node, type Prefab, type ScrollView, typeface, Widget } from '@/engine';
import { Apps } from '@/model/Apps';
import { type ChatMsg, ChatType, type MsgType } from '@/model/records/chatRecords';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import type { ListLayout } from '@/ui/lists/list-layout/ListLayout';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { isInFront } from '@/ui/view/isInFront';
import { ChatUtility } from '../ChatUtility';
import type { ChatHeader } from '../headers/ChatHeader';
import { type ChatRoomOfRows, type ChatRowData, isOwn, type SubChatItemBase } from '../items/SubChatItemBase';
import { BodyPool, type BodyPrefabs } from './BodyPool';
import type { ChatComposer } from './ChatComposer';
import { ChatItemComponent } from './ChatItemComponent';
import { ChatRoom2Mediator, ChatRoomMediator } from './ChatRoomMediator';
import { ChatTimeline } from './ChatTimeline';
import { Conversation } from './Conversation';
import { InviteRefresh } from './InviteRefresh';
import { PlaceholderHistory } from './PlaceholderHistory';

/** With this many entries below the laid-out rows, the way to the newest is a jump and not a scroll. */
const JUMP_FROM = 10;
const ROUNDING = 0.5;
const SETTLE_SECONDS = 0.5;
/** So often a chat looks whether it can be seen, and has been read. */
export const GLANCE_SECONDS = 0.5;

/** One channel of the chat: its messages, the other party above them and the input bar below. */
export class ChatRoom extends BaseReflection<undefined> implements ChatRoomOfRows {
  declare chatRoomUser: ChatHeader;
  declare chatRoomCrusher: ChatHeader;
  declare ScrollView: ScrollView;
  declare ScrollWidget: Widget;
  declare ListLayout: ListLayout;
  declare ChatItemPrefab: Prefab;
  declare bodyPrefabs: BodyPrefabs;
  declare NewMsg: Node;
  declare NoMsg: Node;
  declare EditTool: ChatComposer;

  /** Older lines for `InsertChatMsg`. Pulling the list down does not ask for them. */
  readonly history = new PlaceholderHistory();

  /** The room that each header takes from the top of the list. */
  protected readonly insets = { player: 138, host: 200 };
  protected readonly mediatorClass = ChatRoomMediator;
  protected readonly toHostEvent: string = 'chatViewOld_crush_send_message';

  declare private conversation: Conversation;
  declare private bodies: BodyPool;
  declare private invitations: InviteRefresh;
  private readonly timeline = new ChatTimeline();
  private areaHeight = 0;
  private header?: ChatHeader;
  private stopFollowingType?: () => void;

  get _chatChannelID(): string {
    return this.conversation.channelId;
  }

  /** A tab is named by its channel. */
  get _currentTabType(): string {
    return this._chatChannelID;
  }

  override initUI(): void {
    this.conversation = new Conversation(this.toHostEvent);
    this.bodies = new BodyPool(this.node, this.bodyPrefabs);
    this.invitations = new InviteRefresh(
      () => this.messagesOfRows(),
      () => this.isValid && this.NotifyChatMsgUpdateList(),
    );
    this.EditTool.outbox = this.conversation;
    if (this.conversation.chatType === ChatType.official) this.closeInput();
    void this.checkTargetInfo();
    this.ListLayout.Init(
      this.ChatItemPrefab,
      (row, index) => this.fillRow(row, index),
      (index) => this.entries[index]?.Data.ID,
    );
    this.SetTab(this._chatChannelID);
    this.register(this.mediatorClass);
    this.schedule(this.notifyUpdateRedPoint, GLANCE_SECONDS);
    // The letters of another script arrive when they are first needed, and change the size of their bubbles.
    this.stopFollowingType = typeface.onChange(() => this.scheduleOnce(this.measureAgain));
  }

  override initEvent(on: boolean): void {
    this.wireTap(on, this.NewMsg, this.goToNewest);
    this.wire(on, input, 'key-down', this.onKeyDown);
    this.wire(on, this.ScrollView.node, 'scrolling', this.onScrolling);
    this.wire(on, this.ScrollWidget.node, 'size-changed', this.onResize);
    for (const touch of ['capture:touch-start', 'capture:touch-move'] as const)
      this.wire(on, this.node, touch, () => this.invitations.reset());
  }

  override update(dt: number): void {
    this.invitations.update(dt);
  }

  /** The list goes by the height of the header, which therefore comes first. */
  override reload(isFirst = false): unknown {
    if (isFirst) return undefined;
    this.EditTool.recoverLost();
    return this.checkTargetInfo();
  }

  override destroying(): void {
    this.stopFollowingType?.();
  }

  /** No key means anything to the room; the box hears its own. */
  onKeyDown(): void {}

  GetMsgTypeNode(kind: MsgType): SubChatItemBase {
    return this.bodies.take(kind);
  }

  RecycleMsgTypeNode(kind: MsgType, body: SubChatItemBase): void {
    this.bodies.put(kind, body);
  }

  SetTab(channelId: string): void {
    this.conversation.channelId = channelId;
    this.timeline.open(channelId, ChatUtility.Instance.ChatDatas.get(channelId) ?? []);
    this.showNewest();
  }

  NotifyChatMsg(messages: readonly ChatMsg[]): void {
    for (const message of messages)
      if (message.ChatChannelID === this._chatChannelID && isOwn(message)) this.EditTool.hearOwn(message.Content);
    const added = this.growthBy(() => this.timeline.add(messages));
    if (added === 0) return;
    // No red-point notice follows the lines that were missed during a reconnection.
    this.notifyUpdateRedPoint();
    const list = this.ListLayout;
    const wasAtEnd = this.isAtEnd;
    list.AddDataCount(added);
    list.ReRender();
    if (!this.overflows) this.showNewest();
    else if (wasAtEnd) list.ScrollToIndex(this.entries.length - 1);
    else this.NewMsg.active = true;
  }

  /** Puts older messages, given newest first, above those that show. */
  InsertChatMsg(messages: readonly ChatMsg[]): void {
    const hadRoom = !this.overflows;
    this.ListLayout.InsertAtBeginning(this.growthBy(() => this.timeline.add(messages)));
    if (hadRoom) this.showNewest();
  }

  NotifyChatMsgUpdate(message: ChatMsg): void {
    if (message.ChatChannelID !== this._chatChannelID) return;
    this.timeline.replace(message);
    this.ListLayout.ReRender();
  }

  NotifyChatMsgUpdateList(): void {
    this.ListLayout.ReRender();
    this.header?.updateInfo(this.conversation.partner, this.conversation.chatType);
  }

  /** Beneath another screen nothing is read. */
  notifyUpdateRedPoint(): void {
    if (isInFront(this.node)) ChatUtility.Instance.clearRedPrivate(this._chatChannelID);
  }

  private get entries(): readonly ChatRowData[] {
    return this.timeline.entriesOf(this._chatChannelID);
  }

  /** The view of a short list is cut to its rows, so rounding must not count. */
  private get overflows(): boolean {
    return this.ListLayout.node.h > this.ScrollView.node.h + ROUNDING;
  }

  private get isAtEnd(): boolean {
    return this.ListLayout.IsScrollViewInBottom() || this.ListLayout.IsAutoScrollingToBottom();
  }

  /** Chooses the header. Whether the other party is a host may have to be asked first. */
  private async checkTargetInfo(): Promise<void> {
    const { chatType, partnerId } = this.conversation;
    const chat = ChatUtility.Instance;
    const known = chat.GetChatUserInfo(partnerId);
    chat.updateUserInfo();
    // The other party may not have been found at first.
    if (chatType === ChatType.PublicChat || this.header) return;
    if (chatType === ChatType.PrivateChat) FirebaseAnalysis.analytics('social_msg');
    if (chatType !== ChatType.CrushChat) return this.showHeader('player');
    if (!(partnerId > 0)) return;
    const profile = known ?? (await Apps.httpProxy.userDetail(partnerId).catch(() => undefined));
    if (!profile || !this.isValid) return;
    this.showHeader((profile.isCrush ?? 0) > 0 ? 'host' : 'player');
    if (this.created) this.ScrollView.scrollToBottom(SETTLE_SECONDS);
  }

  private showHeader(kind: keyof ChatRoom['insets']): void {
    this.header = kind === 'host' ? this.chatRoomCrusher : this.chatRoomUser;
    this.header.node.active = true;
    this.header.updateInfo(this.conversation.partner, this.conversation.chatType);
    this.ScrollWidget.top = this.insets[kind];
    this.ScrollWidget.updateAlignment();
  }

  /** The list takes the place of the bar. */
  private closeInput(): void {
    this.EditTool.node.active = false;
    this.ScrollWidget.bottom = this.EditTool.node.getComponent(Widget)?.bottom ?? 0;
  }

  private fillRow(row: Node, index: number): void {
    const entry = this.entries[index];
    if (entry) row.getComponent(ChatItemComponent)?.Init(this, entry);
  }

  private messagesOfRows(): ChatMsg[] {
    const rows = this.ListLayout.node.getComponentsInChildren(ChatItemComponent);
    return [...new Set(rows.flatMap(({ ChatData }) => ChatData?.Data ?? []))];
  }

  /** How many entries a change adds to the channel that shows. */
  private growthBy(change: () => void): number {
    const before = this.entries.length;
    change();
    return this.entries.length - before;
  }

  private showNewest(): void {
    const count = this.entries.length;
    this.NoMsg.active = count === 0;
    this.NewMsg.active = false;
    this.areaHeight = this.ScrollWidget.node.h;
    this.leaveBlank(0);
    this.ListLayout.Render(count, count - 1);
    this.leaveBlank(Math.max(this.ScrollView.node.h - this.ListLayout.node.h, 0));
  }

  /** A short list sits at the foot of its area, which stays in view above a phone's keyboard. */
  private leaveBlank(height: number): void {
    const widget = this.ScrollView.node.getOrAddComponent(Widget);
    widget.top = (widget.bottom ?? 0) + height;
    widget.updateAlignment();
    this.ScrollView.keepInRange();
  }

  private measureAgain(): void {
    if (this.isAtEnd) this.showNewest();
    else this.ListLayout.ReRender();
  }

  private get entriesBelowRows(): number {
    return this.entries.length - 1 - this.ListLayout.GetLastDataIndex();
  }

  private goToNewest(): void {
    this.NewMsg.active = false;
    if (this.entriesBelowRows >= JUMP_FROM) this.showNewest();
    else this.ListLayout.ScrollToIndex(this.entries.length - 1);
  }

  /** A list that loses height, as under the page's marquee, must not lose its newest line. */
  private onResize(): void {
    const lost = Math.max(this.areaHeight - this.ScrollWidget.node.h, 0);
    this.areaHeight = this.ScrollWidget.node.h;
    if (this.entries.length === 0 || this.ListLayout.IsScrollViewInBottom(lost + ROUNDING)) this.showNewest();
  }

  private onScrolling(): void {
    if (this.entriesBelowRows <= 0) this.NewMsg.active = false;
  }
}

/** The same room inside the pop-up over the hosts' screens. */
export class ChatRoom2 extends ChatRoom {
  protected override readonly insets = { player: 240, host: 240 };
  protected override readonly mediatorClass = ChatRoom2Mediator;
  protected override readonly toHostEvent = 'chatViewNew_crush_send_message';
}
