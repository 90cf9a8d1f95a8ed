import type { Call, Empty, Id, Numeric, Stamped } from './common';

/** A chat partner's profile. */
export interface ChatUserInfo {
  userId: Id;
  nickname: string;
  avatar: string;
  presetAvatar: Numeric;
  frameId: Numeric;
  onlineStatus?: number;
  vipType?: number;
  /** The dan; 0 or less for none. */
  rank?: number;
  /** Above 0 for a host of paid matches. */
  isCrush?: number;
  isAnchor?: number;
  accountType?: string;
  gender?: number;
  level?: number;
}

/** A host of paid matches. */
export interface CrushAnchor {
  userId: string;
  nickname: string;
  level?: number;
  likeNum?: number;
  gender?: number;
  /** 1 online, 2 in a match, 3 offline. */
  onlineStatus?: number;
  /** Shown in place of `avatar` unless empty. */
  presetAvatar?: string;
  avatar?: string;
  countryCode?: string;
}

export interface InvitedRooms {
  roomList?: { roomId: Id; playerList?: { userId: Id }[] }[];
  tournamentRoomList?: { tournamentRoomId: Id; tournamentId: Id; playerNum: number; playerLimit: number }[];
}

/** Conversations and hosts. */
export interface ChatApi {
  '/game/handleDispatchOrder': Call<{ action: number; dispatchId?: Id; userId: Id }>;
  '/game/acceptMatch': Call<{ dispatchId?: Id; entranceId?: Id; fromUserId?: Id }>;
  '/crush/queryAnchorList': Call<{ pageNum: number; pageSize: number }, { crushAnchorList?: CrushAnchor[] }>;
  '/crush/getCrushAnchor': Call<{ crushAnchorId: Id }, CrushAnchor>;
  '/crush/getCrushVoice': Call<{ crushAnchorId: Id }, { voiceUrl?: string }>;
  '/crush/inviteAnchor': Call<{ anchorId: Id }>;
  '/crush/queryAnchorNum': Call<Empty>;
  '/game/batchQueryRooms': Call<Stamped & { roomIdList: Id[] }>;
  '/game/v2/batchQueryRooms': Call<Stamped & { roomIdList: Id[]; tournamentRoomIdList: Id[] }, InvitedRooms>;
  '/friend/listByUserIds': Call<Stamped & { userIds: Id[] }, { userInfos?: ChatUserInfo[] }>;
}
