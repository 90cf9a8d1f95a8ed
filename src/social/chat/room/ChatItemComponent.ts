/*
 * Fills a reused row from one list entry. The room calls `Init` again when the row gets another
 * entry, so whatever the last one showed must be set anew or hidden. The body is borrowed from the
 * room by message kind and handed back when the kind changes, while the sender is looked up in
 * `ChatUtility`.
 */
import { Component, type Label, type Layout, type Node, type Sprite } from '@/engine';
import { type ChatMsg, MsgType, PUBLIC_CHANNEL_ID } from '@/model/records/chatRecords';
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { ChatUtility } from '../ChatUtility';
import { type ChatRoomOfRows, type ChatRowData, isOwn, type SubChatItemBase } from '../items/SubChatItemBase';
import { nameOf, showDan, showName } from '../partnerLook';
import { PrefixInteger, timeMarker } from './timeMarker';

const WITHOUT_SENDER = [MsgType.System, MsgType.Play];
const WIDEST_NAME = 280;

/** A row of a chat room: perhaps a time, the sender, and a body from the room's pool. */
export class ChatItemComponent extends Component {
  declare Layout: Layout;
  declare SubParent: Node;
  declare SubParentLayout: Layout;
  declare TimeGoup: Node;
  declare Time: Label;
  declare UserInfoGroup: Node;
  declare UserInfoLayout: Layout;
  declare UserIconN: Node;
  declare UserIcon: Node;
  declare VipIcon: Node;
  declare RankIcon: Sprite;
  declare UserName: Label;

  readonly PrefixInteger = PrefixInteger;

  /** On the player's own side. */
  protected readonly places = { avatarX: 270, nameX: 200 };
  /**
   * Handed on with the avatar for messages of the public channel; in other channels the source is
   * undefined.
   */
  protected readonly publicSource: PlayerInfoSource | undefined = PlayerInfoSource.PublicChat;

  private entry?: ChatRowData;
  /**
   * The kind is kept beside the body because the pool files bodies by kind and must get each back
   * under the one it was taken for.
   */
  private body?: { kind: MsgType; item: SubChatItemBase };

  get ChatData(): ChatRowData | undefined {
    return this.entry;
  }

  Init(room: ChatRoomOfRows, entry: ChatRowData): void {
    this.entry = entry;
    const { MsgType: kind } = entry.Data;
    this.bodyFor(room, kind).Init(room, entry);
    this.SetTime(entry);
    this.UserInfoGroup.active = !WITHOUT_SENDER.includes(kind);
    if (this.UserInfoGroup.active) this.SetUserInfo(entry.Data);
    // The body's holder is laid out first, since the row's own height includes it.
    this.SubParentLayout.updateLayout();
    this.Layout.updateLayout();
  }

  SetUserInfo(message: ChatMsg): void {
    this.takeSide(isOwn(message));
    // The sender may be unknown. Then the placeholder picture shows, the name is empty and the
    // icons are hidden.
    const sender = ChatUtility.Instance.GetNormalChatUserInfo(message.ChatType, Number(message.Sender.userId));
    const source = message.ChatChannelID === PUBLIC_CHANNEL_ID ? this.publicSource : undefined;
    this.UserIconN.active = !sender;
    showName(this.UserName, sender ? nameOf(sender) : '', WIDEST_NAME);
    this.VipIcon.active = Boolean(sender?.vipType);
    this.RankIcon.node.active = Boolean(sender);
    if (sender) showDan(this.RankIcon, sender.rank);
    // Called without a sender too, or the reused row would keep its former avatar.
    showAvatar(this.UserIcon, sender ? { ...avatarOf(sender), interactive: true, source } : undefined);
  }

  SetTime({ Data, ShouldShowTime }: ChatRowData): void {
    this.TimeGoup.active = ShouldShowTime;
    if (ShouldShowTime) this.Time.string = timeMarker(Data.Time);
  }

  private bodyFor(room: ChatRoomOfRows, kind: MsgType): SubChatItemBase {
    // Text and emoji share a prefab but are different kinds, so a change between them still swaps
    // the body.
    if (this.body?.kind === kind) return this.body.item;
    if (this.body) room.RecycleMsgTypeNode(this.body.kind, this.body.item);
    this.body = { kind, item: room.GetMsgTypeNode(kind) };
    this.SubParent.addChild(this.body.item.node);
    return this.body.item;
  }

  /**
   * An own message in the page puts the avatar at 270 and the name line at 200, anchored at its
   * right end and running right to left, so that the icons follow the name inwards. Another's is
   * the mirror image, from -270 and -200.
   */
  private takeSide(own: boolean): void {
    const side = own ? 1 : -1;
    const { UserInfoLayout: line, places } = this;
    for (const holder of [this.UserIconN, this.UserIcon]) holder.x = side * places.avatarX;
    line.node.x = side * places.nameX;
    line.node.anchor_x = own ? 1 : 0;
    line.horizontalDirection = own ? 'rtl' : 'ltr';
  }
}

/** The same in the pop-up, which is narrower. */
export class ChatItemComponent2 extends ChatItemComponent {
  protected override readonly places = { avatarX: 200, nameX: 130 };
  protected override readonly publicSource = undefined;
}
