/*
 * Draws a room invitation as a card and turns taps on it into attempts to join. InitInfo() paints
 * the entrance, the validity and the seats from the message. A tap goes through join(), and
 * learn() decides whether a failure ends the invitation or only changes its seats.
 * updateSeatInfo() then writes the news into the message before it repaints. A body is reused for
 * other messages, so code that waits for a reply holds on to the message that was tapped.
 */
import type { Button, Label, Layout, Node, Sprite } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import type { ChatMsg } from '@/model/records/chatRecords';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { InviteSeatData } from '@/model/wire/ludo';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { ChatUtility } from '../ChatUtility';
import { expire, isExpired, keepChange, seatsOf } from '../invitations';
import { type JoinFailure, joinInvitedRoom } from '../playNow';
import { isOwn, SizedChatItem } from './SubChatItemBase';

type Players = Parameters<typeof seatsOf>[0];

/** `picture` is a place in the card's list of pictures. */
const ROOM_TYPES: Partial<Record<number, { picture: number; text: string; outline: string }>> = {
  [GameMatchingType.VIP]: { picture: 0, text: 'vip_room', outline: '#7D0B01' },
  [GameMatchingType.Privacy]: { picture: 1, text: 'room_private_room', outline: '#0B3900' },
};
const GAME_MODES: Partial<Record<number, { picture: number; text: string }>> = {
  [GameMatchingMode.CLASSIC]: { picture: 0, text: 'word_classic' },
  [GameMatchingMode.QUICK]: { picture: 1, text: 'word_blitz' },
};
/**
 * A room type without an entry above gets this picture, which is the same one that private rooms
 * use.
 */
const PLAIN_CARD = 1;
const ICON_GAP = 20;
const SEAT_SPACING = { four: 10, two: 70 };

/** The server's reasons for refusing a seat. */
const ROOM_IS_GONE: unknown[] = [40004, 40005];
/**
 * The room is still open after this refusal, so the card takes over the players from the look-up
 * instead of expiring.
 */
const SEATS_HAVE_CHANGED = 40011;

const wordsOf = (key: string | undefined) => (key ? LanguageData.getLangByID(key) : '');

/** The card of a room: what is played there, who sits in it, and a way in. */
export class InviteMsgChatItem extends SizedChatItem {
  declare ChatBg: Node;
  declare ChatBgSpr: Sprite;
  declare GameModeIcon: Sprite;
  declare RoomTypeTxt: Label;
  declare GameModeTxt: Label;
  declare FeeTxt: Label;
  declare LayoutSeat: Layout;
  declare JoinBtn: Button;
  declare InvalidNode: Node;
  /**
   * The layout fills this in seat order, so an index here is also an index into inviteSeatData.
   */
  SeatBtnAry: Button[] = [];
  RoomTypeSprites: string[] = [];
  GameModeSprites: string[] = [];

  /** Where the card lies on the player's own side. */
  protected readonly cardX: number = 12;

  override InitUI(): void {
    this.onTap(this.JoinBtn, this.onClickJoinBtn);
  }

  override InitInfo(): void {
    const { message } = this;
    // Subtracting from 0 instead of negating keeps the pop-up's cardX of 0 from turning into -0.
    this.ChatBg.x = isOwn(message) ? this.cardX : 0 - this.cardX;
    this.showEntrance();
    this.showValidity();
    this.showSeats(message.Data?.inviteSeatData ?? []);
  }

  async onClickJoinBtn(): Promise<void> {
    const { message } = this;
    const failure = await this.join();
    if (failure) this.learn(message, failure);
  }

  /**
   * A seat leads to the same join as the button, and its index is not passed on. A refusal that
   * comes with a room is only logged, while a failed look-up goes to learn().
   */
  async onClickSeatBtn(index: number): Promise<void> {
    const { message } = this;
    const seat = this.SeatBtnAry[index];
    if (!seat) return;
    seat.interactable = false;
    const failure = await this.join();
    if (failure?.room) console.log(`Seat ${index} was refused: ${failure.code}`);
    else if (failure) this.learn(message, failure);
    // The current message is read here, not the tapped one: the button now belongs to whatever the
    // card shows.
    if (this.isValid) seat.interactable = !this.message.Data?.inviteSeatData?.[index];
  }

  /** By the time that a reply comes the card may show another invitation, so the reply names its own. */
  updateSeatInfo(invalid: boolean, playerList: Players = [], message = this.message): void {
    const seats = seatsOf(playerList);
    if (invalid) {
      expire(message);
    } else if (message.Data && seats.length > 0) {
      // The new players take the first places and older entries beyond them stay. With A, B and C
      // stored and A and D in the reply, the message then holds A, D and C.
      message.Data.inviteSeatData = [...seats, ...(message.Data.inviteSeatData ?? []).slice(seats.length)];
      keepChange(message);
    }
    // The message has been kept by this point, so a card that is gone or shows another invitation
    // needs no repaint.
    if (!this.isValid || this.message !== message) return;
    this.showValidity();
    // An empty list counts as no news and leaves the seats as they are drawn.
    if (!invalid && playerList.length > 0) this.showSeats(seats);
  }

  /** Nothing when the card leads nowhere. */
  private get joinableRoomId(): string | undefined {
    // An entrance without a number of seats is unknown to the tables and leads nowhere. An empty
    // room id is passed on and counts as nowhere too, because the callers test for truth.
    const { roomId, entranceId } = this.message.Data ?? {};
    return !isExpired(this.message) && entranceOf(entranceId).entranceNum ? roomId : undefined;
  }

  private async join(): Promise<JoinFailure | undefined> {
    const roomId = this.joinableRoomId;
    return roomId ? joinInvitedRoom(this.node, roomId, this.message.Data?.entranceId ?? '') : undefined;
  }

  /** A look-up that nobody answered says nothing about the room. */
  private learn(message: ChatMsg, { room, code }: JoinFailure): void {
    // Having a room means that the look-up worked and the seat was refused, so only the two listed
    // codes end the invitation. Without a room the look-up itself failed, and any code ends it. A
    // 409 therefore expires the card at the look-up but leaves it open at the join.
    if (room ? ROOM_IS_GONE.includes(code) : code !== undefined) this.updateSeatInfo(true, [], message);
    else if (room && code === SEATS_HAVE_CHANGED) this.updateSeatInfo(false, room.playerList, message);
  }

  private showEntrance(): void {
    const { gameType = -1, gameMode = -1, entranceNum, entranceFee } = entranceOf(this.message.Data?.entranceId);
    const [type, mode] = [ROOM_TYPES[gameType], GAME_MODES[gameMode]];
    this.ChatBgSpr.picture = this.RoomTypeSprites[type?.picture ?? PLAIN_CARD] ?? '';
    this.RoomTypeTxt.string = wordsOf(type?.text);
    // An outline left over from the message before does no harm, as the label is empty when there
    // is no type.
    if (type) this.RoomTypeTxt.outlineColor = type.outline;
    this.GameModeTxt.string = wordsOf(mode?.text);
    this.GameModeIcon.picture = (mode && this.GameModeSprites[mode.picture]) ?? '';
    const { node, block } = this.RoomTypeTxt;
    // The words must be set before this, since their measured width places the icon. A width of
    // 200 at a scale of 0.8 reaches 80 to the left of the middle, so the icon lies 100 to the
    // left.
    this.GameModeIcon.node.x = node.x - (block.width * block.scale) / 2 - ICON_GAP;
    this.FeeTxt.string = Utils.Tool.indent(entranceFee ?? '');

    const seatsFour = entranceNum === 4;
    // The third and fourth seats are switched both ways, because the same body may show a room for
    // two after a room for four.
    for (const seat of this.SeatBtnAry.slice(2)) seat.node.active = seatsFour;
    this.LayoutSeat.spacingX = seatsFour ? SEAT_SPACING.four : SEAT_SPACING.two;
  }

  private showValidity(): void {
    this.InvalidNode.active = isExpired(this.message);
    this.LayoutSeat.node.active = !this.InvalidNode.active;
    this.JoinBtn.grey = !this.joinableRoomId;
  }

  private showSeats(seats: readonly InviteSeatData[]): void {
    const chat = ChatUtility.Instance;
    for (const [index, seat] of this.SeatBtnAry.entries()) {
      // No id, or an id of 0, means a free seat. A player whom the chat does not know gets the
      // default looks but keeps their own id.
      const userId = seats[index]?.userId;
      const player = userId ? (chat.GetChatUserInfo(userId) ?? chat.GetDefaultUserInfo()) : undefined;
      seat.interactable = !player;
      const holder = seat.node.child('Occupant');
      // Free seats are passed on as well, since the holder may still show the sitter of an earlier
      // message.
      if (holder) showAvatar(holder, player && { ...avatarOf(player), userId });
    }
  }
}

export class InviteMsgChatItem2 extends InviteMsgChatItem {
  protected override readonly cardX = 0;
}
