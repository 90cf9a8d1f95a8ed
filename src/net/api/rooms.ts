import type { Call, Empty, Id, Stamped } from './common';
import type { PlayerSummary } from './friends';

export interface RoomRecord {
  roomId: string;
  entranceId: string;
  playNo: string;
  gameStatus: number;
  playerList: { userId: Id }[];
}

export interface RoomSearch extends Stamped {
  entranceFees: number[];
  gameModes: number[];
  gameType: number;
  manualOperation: boolean | number;
}

/** Private and VIP rooms. */
export interface RoomsApi {
  '/game/room/close': Call<{ roomId: Id }>;
  '/seat/room/info': Call<Stamped & { roomId: Id }, RoomRecord>;
  '/seat/leave': Call<{ userId: Id; roomId: Id }>;
  '/game/room/create': Call<{ entranceId: Id; gameMode: number; gameType: number; imGroupId: string }>;
  '/seat/join': Call<Stamped & { roomId: Id; joinType: number }, { roomId: string; entranceId: string }>;
  '/seat/ready': Call<{ roomId: Id }>;
  '/seat/cancel/ready': Call<{ roomId: Id }>;
  '/seat/game/start': Call<{ roomId: Id }>;
  '/game/room/random': Call<Empty>;
  '/game/room/invitePlay': Call<Stamped & { invitedUserId: Id }, { roomId: string }>;
  '/game/room/search': Call<RoomSearch>;
  '/game/listRecUserInfo': Call<Stamped, { recentPlayers?: PlayerSummary[]; recPlayers?: PlayerSummary[] }>;
  '/seat/kickOut': Call<{ kickUserId: Id; roomId: Id }>;
}
