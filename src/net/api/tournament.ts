import {
  id,
  list,
  maybe,
  needed,
  number,
  numeric,
  partial,
  record,
  type Shaped,
  slots,
  text,
} from '@/model/wire/shapes';
import { type Id, post, type Stamped } from './common';

/** The stages by which the lobby lists rooms. A room's own status is a `TournamentTransferStatusEnum`. */
export enum RaceRoomStatus {
  Dissolve = -1,
  Recruiting = 1,
  Running = 2,
  Completed = 3,
}

/** What creating a room is paid with. Not the numbers of `Money`. */
export enum RaceTicketType {
  Ticket = 1,
  Gold = 2,
  Diamond = 3,
}

/** The item that `RaceTicketType.Ticket` stands for. */
export const TOURNAMENT_TICKET = 101004;

export enum RaceRoomType {
  /** Joined by its code. */
  Private = 1,
  Public = 2,
}

/** The API's refusals about tournaments. */
export enum RaceHttpErrCodeDefine {
  INSUFFICIENT_TICKETS_TOURNAMENTS = 81000,
  INSUFFICIENT_COIN_TOURNAMENTS,
  INSUFFICIENT_DIAMOND_TOURNAMENTS,
  TOURNAMENT_PARAM_ERROR,
  INSUFFICIENT_COIN_JOIN_TOURNAMENTS,
  INSUFFICIENT_DIAMOND_JOIN_TOURNAMENTS,
  USER_NOT_IN_TOURNAMENT_ROOM,
  TOURNAMENT_ROOM_NOT_EXISTS,
  TOURNAMENT_ALREADY_STARTED,
  TOURNAMENT_PLEASE_WAIT,
  TOURNAMENT_DISMISSED,
  TOURNAMENT_ALREADY_ENDED,
}

/** A kind of tournament. The other `…Type` fields are `Money` kinds. */
export const TournamentConfigEntry = record({
  id: needed(id),
  isOpen: number,
  entranceFee: text,
  entranceFeeType: number,
  /** The number of players. */
  entranceNum: number,
  /** A JSON list of the prizes by place. */
  reward: text,
  rewardType: number,
  createReward: number,
  createRewardType: number,
  /** 1: only a VIP may create one. */
  creatorIdentity: number,
  /** A `RaceTicketType`. */
  ticketType: number,
  ticketNum: numeric,
  /** A JSON list of `RaceRoomType`s. */
  mode: text,
  /** A JSON list of minutes. */
  recruitTime: text,
});
export type TournamentConfigEntry = Shaped<typeof TournamentConfigEntry>;

const roomIds = {
  /** The configuration's id. */
  tournamentId: id,
  /** The code that players type. */
  tournamentRoomId: id,
  /** The `battleId` of the room's socket messages. */
  tournamentPlayNo: id,
};

export const TournamentJoinReply = record(roomIds);
export type TournamentJoinReply = Shaped<typeof TournamentJoinReply>;

export const TournamentDetailUser = record({
  userId: id,
  nickname: maybe(text),
  avatar: maybe(text),
  avatarEquip: maybe(number),
  frameEquip: maybe(number),
});
export type TournamentDetailUser = Shaped<typeof TournamentDetailUser>;

export const TournamentRoomInfo = record({
  ...roomIds,
  tournamentRoomName: text,
  /** Milliseconds since 1970. */
  recruitEndTime: numeric,
  winRewardType: number,
  winReward: number,
  entryAmountType: number,
  entryAmount: number,
  playerNum: number,
  playerLimit: number,
  creatorInfo: TournamentDetailUser,
});
export type TournamentRoomInfo = Shaped<typeof TournamentRoomInfo>;

export const TournamentDetailGame = partial({
  playNo: id,
  roomId: id,
  playerList: list(record({ userId: id, rank: maybe(number), sitNo: maybe(number) })),
});
export type TournamentDetailGame = Shaped<typeof TournamentDetailGame>;

export const TournamentDetailReply = partial({
  ...roomIds,
  tournamentName: text,
  recruitEndTime: numeric,
  startTime: numeric,
  tournamentUserList: slots(TournamentDetailUser),
  preliminaryGroupList: slots(TournamentDetailGame),
  finalsGroup: TournamentDetailGame,
});
export type TournamentDetailReply = Shaped<typeof TournamentDetailReply>;

export interface TournamentQuery extends Stamped {
  tournamentStatus: RaceRoomStatus;
  /** From 1. */
  page: number;
}

const TournamentRooms = partial({ tournamentRoomList: list(TournamentRoomInfo) });

/** Tournaments. */
export const tournamentApi = {
  getTournamentConfig: post('/support/bizCfg/getTournamentConfig').takes<Stamped>().gives(list(TournamentConfigEntry)),
  tournamentQueryRoom: post('/tournament/queryRoom').takes<TournamentQuery>().gives(TournamentRooms),
  tournamentQueryCreated: post('/tournament/queryCreated').takes<TournamentQuery>().gives(TournamentRooms),
  tournamentQueryJoined: post('/tournament/queryJoined').takes<TournamentQuery>().gives(TournamentRooms),
  tournamentCreate: post('/tournament/create').trades<
    Stamped & { recruitmentTime: number; tournamentId: Id; tournamentRoomName: string; type: number }
  >(),
  tournamentRoomDetailInfo: post('/tournament/queryTourDetail')
    .takes<{ tournamentPlayNo: string }>()
    .gives(TournamentDetailReply),
  tournamentSearch: post('/tournament/search').takes<Stamped & { tournamentRoomId: Id }>().gives(TournamentRooms),
  tournamentJoin: post('/tournament/join')
    .trades<Stamped & { tournamentRoomId: Id; userId: Id }>()
    .gives(TournamentJoinReply),
  tournamentLeave: post('/tournament/leave').trades<{ tournamentRoomId: Id; userId: Id }>(),
};
