import { flag, number, partial, type Shaped, text } from '@/model/wire/shapes';
import { LevelProgress } from './account';
import { type Empty, type Id, post, type Stamped } from './common';

export interface MatchRequest extends Partial<Stamped> {
  directAnchorId?: Id;
  userId: Id;
  gameId: string;
  entranceId: Id;
  gameType?: number;
  /** The entrance's game mode. */
  matchType?: number;
}

/** Where the server still has the player seated. */
export const UserRoomInfo = partial({
  roomId: text,
  /** The battle id. */
  playNo: text,
  /** 0 nowhere, -1 in a room that has not started, above 0 in a match. */
  gameStatus: number,
  entranceId: text,
  tournamentRoom: flag,
  tournamentPlayNo: text,
  tournamentRoomId: text,
  tournamentId: number,
});
export type UserRoomInfo = Shaped<typeof UserRoomInfo>;

/** Finding, leaving and returning to a match. */
export const matchApi = {
  Matching: post('/game/match').changes<MatchRequest>(),
  CancelMatch: post('/game/cancelMatch').changes<MatchRequest>().gives(flag),
  CheckMatch: post('/game/checkMatch').takes<Empty>(),
  RoomRounds: post('/seat/userRoomInfo')
    .takes<Partial<Stamped> & { appId: Id; gameId: string; force?: boolean }>()
    .gives(UserRoomInfo),
  /** Leaves it. */
  LevelRoom: post('/game/room/leave').changes<Partial<Stamped> & { roomId?: Id }>(),
  handleRematch: post('/game/handleRematch').changes<{
    action: number;
    roomId: Id;
    playNo: string;
    entranceId: Id;
    time?: number;
  }>(),
  computeLevel: post('/user/profile/computeLevel').takes<{ currentExp: number }>().gives(LevelProgress),
};
