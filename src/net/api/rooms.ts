import { flag, id, list, maybe, number, partial, record, type Shaped, text } from '@/model/wire/shapes';
import { type Empty, get, type Id, post, type Stamped } from './common';
import { PlayerSummary } from './friends';

/** One seat of a room. A free one has no user id, or is left out. */
export const RoomPlayer = record({
  userId: id,
  nickname: text,
  avatar: text,
  presetAvatar: number,
  frameId: number,
  /** 1 when ready. */
  readyStatus: number,
  /** Owns the room. */
  isMaster: flag,
  /** 1 for a free seat that cannot be taken. */
  lockStatus: maybe(number),
});
export type RoomPlayer = Shaped<typeof RoomPlayer>;

export const RoomRecord = record({
  roomId: text,
  entranceId: text,
  playNo: text,
  /** 0 while the room waits, 1 during its match. */
  gameStatus: number,
  playerList: list(RoomPlayer),
  /** 1 for a placeholder of the lobby, which cannot be joined. */
  fakeRoom: maybe(number),
});
export type RoomRecord = Shaped<typeof RoomRecord>;

const SeatTaken = record({ roomId: text, entranceId: text });

export interface RoomSearch extends Stamped {
  entranceFees: number[];
  gameModes: number[];
  gameType: number;
  manualOperation: boolean | number;
}

/** Private and VIP rooms. */
export const roomsApi = {
  RoomClose: post('/game/room/close').changes<{ roomId: Id }>(),
  RoomInfo: get('/seat/room/info').takes<Partial<Stamped> & { roomId: Id }>().gives(RoomRecord),
  SeatLeave: post('/seat/leave').changes<{ userId: Id; roomId: Id }>(),
  CreateRoom: post('/game/room/create')
    .changes<{ entranceId: Id; gameMode: number; gameType: number; imGroupId: string }>()
    .gives(record({ roomId: text })),
  SeatJoin: post('/seat/join')
    .changes<Partial<Stamped> & { roomId: Id; joinType?: number; userId?: Id }>()
    .gives(SeatTaken),
  SeatReady: post('/seat/ready').changes<{ roomId: Id }>(),
  SeatCancelReady: post('/seat/cancel/ready').changes<{ roomId: Id }>(),
  SeatGameStart: post('/seat/game/start').changes<{ roomId: Id }>(),
  RandomJoin: post('/game/room/random').changes<Empty>().gives(SeatTaken),
  invitePlay: post('/game/room/invitePlay')
    .changes<Stamped & { invitedUserId: Id }>()
    .gives(record({ roomId: text })),
  VIPRoomSearch: post('/game/room/search').takes<RoomSearch>().gives(list(RoomRecord)),
  listRecUserInfo: post('/game/listRecUserInfo')
    .takes<Stamped>()
    .gives(partial({ recentPlayers: list(PlayerSummary), recPlayers: list(PlayerSummary) })),
  kickOut: post('/seat/kickOut').changes<{ kickUserId: Id; roomId: Id }>(),
};
