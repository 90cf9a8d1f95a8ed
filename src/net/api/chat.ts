import type { Call, Empty, Id, Stamped } from './common';
import type { PlayerSummary } from './friends';

export interface InvitedRooms {
  roomList?: { roomId: Id; playerList?: { userId: Id }[] }[];
  tournamentRoomList?: { tournamentRoomId: Id; tournamentId: Id; playerNum: number; playerLimit: number }[];
}

/** Conversations and hosts. */
export interface ChatApi {
  '/game/handleDispatchOrder': Call<{ action: number; dispatchId?: Id; userId: Id }>;
  '/game/acceptMatch': Call<{ dispatchId?: Id; entranceId?: Id; fromUserId?: Id }>;
  '/crush/queryAnchorList': Call<{ pageNum: number; pageSize: number }, { crushAnchorList?: unknown[] }>;
  '/crush/getCrushAnchor': Call<{ crushAnchorId: Id }>;
  '/crush/getCrushVoice': Call<{ crushAnchorId: Id }, { voiceUrl?: string }>;
  '/crush/inviteAnchor': Call<{ anchorId: Id }>;
  '/crush/queryAnchorNum': Call<Empty>;
  '/game/batchQueryRooms': Call<Stamped & { roomIdList: Id[] }>;
  '/game/v2/batchQueryRooms': Call<Stamped & { roomIdList: Id[]; tournamentRoomIdList: Id[] }, InvitedRooms>;
  '/friend/listByUserIds': Call<Stamped & { userIds: Id[] }, { userInfos?: PlayerSummary[] }>;
}
