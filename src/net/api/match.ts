import type { LevelProgress } from './account';
import type { Call, Empty, Id } from './common';

export interface MatchRequest {
  directAnchorId?: Id;
  userId: Id;
  gameId: string;
  entranceId: Id;
  gameType?: number;
  /** The entrance's game mode. */
  matchType?: number;
}

/** Where the server still has the player seated. */
export interface UserRoomInfo {
  roomId?: string;
  /** The battle id. */
  playNo?: string;
  /** 0 nowhere, -1 in a room that has not started, above 0 in a match. */
  gameStatus?: number;
  entranceId?: string;
  tournamentRoom?: boolean;
  tournamentPlayNo?: string;
  tournamentRoomId?: string;
  tournamentId?: number;
}

/** Finding, leaving and returning to a match. */
export interface MatchApi {
  '/game/match': Call<MatchRequest>;
  '/game/cancelMatch': Call<MatchRequest, boolean>;
  '/game/checkMatch': Call<Empty>;
  '/seat/userRoomInfo': Call<{ appId: Id; gameId: string; force?: boolean }, UserRoomInfo>;
  '/game/room/leave': Call<{ roomId?: Id }>;
  '/game/handleRematch': Call<{ action: number; roomId: Id; playNo: string; entranceId: Id; time?: number }>;
  '/user/profile/computeLevel': Call<{ currentExp: number }, LevelProgress>;
}
