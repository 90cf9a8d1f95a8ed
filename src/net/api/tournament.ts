import type { Call, Id, Stamped } from './common';

export interface TournamentQuery extends Stamped {
  tournamentStatus: number;
  page: number;
}

/** Tournaments. */
export interface TournamentApi {
  '/support/bizCfg/getTournamentConfig': Call<Stamped>;
  '/tournament/queryRoom': Call<TournamentQuery>;
  '/tournament/queryCreated': Call<TournamentQuery>;
  '/tournament/queryJoined': Call<TournamentQuery>;
  '/tournament/create': Call<
    Stamped & { recruitmentTime: number; tournamentId: Id; tournamentRoomName: string; type: number }
  >;
  '/tournament/queryTourDetail': Call<{ tournamentPlayNo: string }>;
  '/tournament/search': Call<Stamped & { tournamentRoomId: Id }>;
  '/tournament/join': Call<Stamped & { tournamentRoomId: Id; userId: Id }>;
  '/tournament/leave': Call<{ tournamentRoomId: Id; userId: Id }>;
}
