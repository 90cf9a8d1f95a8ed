/*
 * Describes the calls that look up chat partners, paid hosts and the rooms of invitations, and
 * those that answer or send match requests. Lookups are marked as reads and answers to matches as
 * changes, but `getCrushVoice` counts as `Goods` although its reply holds just a URL. Calls
 * without `gives`, such as `queryAnchorNum`, leave their reply's type unknown, so callers must
 * narrow it themselves.
 */
import { id, list, maybe, needed, number, numeric, partial, record, type Shaped, text } from '@/model/wire/shapes';
import { type Empty, type Id, post, type Stamped } from './common';

/** A chat partner's profile. */
export const ChatUserInfo = record({
  userId: needed(id),
  nickname: text,
  avatar: text,
  presetAvatar: numeric,
  frameId: numeric,
  onlineStatus: maybe(number),
  vipType: maybe(number),
  /** The dan; 0 or less for none. */
  rank: maybe(number),
  /** Above 0 for a host of paid matches. */
  isCrush: maybe(number),
  isAnchor: maybe(number),
  accountType: maybe(text),
  gender: maybe(number),
  level: maybe(number),
});
/**
 * `presetAvatar` is numeric here but text in `CrushAnchor`, and the user ids differ in shape too.
 * Code that handles both kinds of profile must not assume one type, and should compare ids as
 * text.
 */
export type ChatUserInfo = Shaped<typeof ChatUserInfo>;

/** A host of paid matches. */
export const CrushAnchor = record({
  userId: needed(text),
  nickname: text,
  level: maybe(number),
  likeNum: maybe(number),
  gender: maybe(number),
  /** 1 online, 2 in a match, 3 offline. */
  onlineStatus: maybe(number),
  /** Shown in place of `avatar` unless empty. */
  presetAvatar: maybe(text),
  avatar: maybe(text),
  countryCode: maybe(text),
});
/**
 * One shape serves both the paged list and the single lookup, so a field added for one is declared
 * for the other as well.
 */
export type CrushAnchor = Shaped<typeof CrushAnchor>;

/**
 * `batchQueryRoomsV2` takes two id lists and answers with two room lists. Ordinary rooms name
 * their players by id, whereas tournament rooms give just `playerNum` and `playerLimit`, so the
 * two need separate handling.
 */
export const InvitedRooms = partial({
  roomList: list(record({ roomId: id, playerList: maybe(list(record({ userId: id }))) })),
  tournamentRoomList: list(record({ tournamentRoomId: id, tournamentId: id, playerNum: number, playerLimit: number })),
});
export type InvitedRooms = Shaped<typeof InvitedRooms>;

/** Conversations and hosts. */
export const chatApi = {
  DispatchOrder: post('/game/handleDispatchOrder').changes<{ action: number; dispatchId?: Id; userId: Id }>(),
  acceptMatch: post('/game/acceptMatch').changes<{ dispatchId?: Id; entranceId?: Id; fromUserId?: Id }>(),
  queryAnchorList: post('/crush/queryAnchorList')
    .takes<{ pageNum: number; pageSize: number }>()
    .gives(partial({ crushAnchorList: list(CrushAnchor) })),
  getCrushAnchor: post('/crush/getCrushAnchor').takes<{ crushAnchorId: Id }>().gives(CrushAnchor),
  getCrushVoice: post('/crush/getCrushVoice')
    .trades<{ crushAnchorId: Id }>()
    .gives(partial({ voiceUrl: text })),
  inviteAnchor: post('/crush/inviteAnchor').changes<{ anchorId: Id }>(),
  queryAnchorNum: post('/crush/queryAnchorNum').takes<Empty>(),
  batchQueryRooms: post('/game/batchQueryRooms').takes<Stamped & { roomIdList: Id[] }>(),
  batchQueryRoomsV2: post('/game/v2/batchQueryRooms')
    .takes<Stamped & { roomIdList: Id[]; tournamentRoomIdList: Id[] }>()
    .gives(InvitedRooms),
  listByUsersId: post('/friend/listByUserIds')
    .takes<Stamped & { userIds: Id[] }>()
    .gives(partial({ userInfos: list(ChatUserInfo) })),
};
