import type { Call, Id, Numeric, Stamped } from './common';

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

/** A kind of tournament. The other `…Type` fields are `Money` kinds. */
export interface TournamentConfigEntry {
  id: Id;
  isOpen: number;
  entranceFee: string;
  entranceFeeType: number;
  /** The number of players. */
  entranceNum: number;
  /** A JSON list of the prizes by place. */
  reward: string;
  rewardType: number;
  createReward: number;
  createRewardType: number;
  /** 1: only a VIP may create one. */
  creatorIdentity: number;
  ticketType: RaceTicketType;
  ticketNum: Numeric;
  /** A JSON list of room types: 1 private, 2 public. */
  mode: string;
  /** A JSON list of minutes. */
  recruitTime: string;
}

export interface TournamentJoinReply {
  /** The configuration's id. */
  tournamentId: Id;
  /** The code that players type. */
  tournamentRoomId: Id;
  /** The `battleId` of the room's socket messages. */
  tournamentPlayNo: Id;
}

export interface TournamentDetailUser {
  userId: Id;
  nickname?: string;
  avatar?: string;
  avatarEquip?: number;
  frameEquip?: number;
}

export interface TournamentRoomInfo extends TournamentJoinReply {
  tournamentRoomName: string;
  /** Milliseconds since 1970. */
  recruitEndTime: Numeric;
  winRewardType: number;
  winReward: number;
  entryAmountType: number;
  entryAmount: number;
  playerNum: number;
  playerLimit: number;
  creatorInfo: TournamentDetailUser;
}

export interface TournamentDetailGame {
  playNo?: Id;
  roomId?: Id;
  playerList?: { userId: Id; rank?: number; sitNo?: number }[];
}

export interface TournamentDetailReply extends Partial<TournamentJoinReply> {
  tournamentName?: string;
  recruitEndTime?: Numeric;
  startTime?: Numeric;
  tournamentUserList?: (TournamentDetailUser | null)[];
  preliminaryGroupList?: (TournamentDetailGame | null)[];
  finalsGroup?: TournamentDetailGame | null;
}

export interface TournamentQuery extends Stamped {
  tournamentStatus: RaceRoomStatus;
  /** From 1. */
  page: number;
}

export interface TournamentRooms {
  tournamentRoomList?: TournamentRoomInfo[];
}

/** Tournaments. */
export interface TournamentApi {
  '/support/bizCfg/getTournamentConfig': Call<Stamped, TournamentConfigEntry[]>;
  '/tournament/queryRoom': Call<TournamentQuery, TournamentRooms>;
  '/tournament/queryCreated': Call<TournamentQuery, TournamentRooms>;
  '/tournament/queryJoined': Call<TournamentQuery, TournamentRooms>;
  '/tournament/create': Call<
    Stamped & { recruitmentTime: number; tournamentId: Id; tournamentRoomName: string; type: number }
  >;
  '/tournament/queryTourDetail': Call<{ tournamentPlayNo: string }, TournamentDetailReply>;
  '/tournament/search': Call<Stamped & { tournamentRoomId: Id }, TournamentRooms>;
  '/tournament/join': Call<Stamped & { tournamentRoomId: Id; userId: Id }, TournamentJoinReply>;
  '/tournament/leave': Call<{ tournamentRoomId: Id; userId: Id }>;
}
