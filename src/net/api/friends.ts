import type { Reward } from '../proto/ludo';
import type { PlayerRank } from './account';
import type { Call, Empty, Id, Numeric, Stamped } from './common';

export interface PlayerSummary {
  userId: Id;
  nickname: string;
  avatar: string;
  presetAvatar: number;
  frameId: number;
  /** 1 in the hall, 2 in a match, 3 offline. */
  onlineStatus: number;
}

/** A friend request that awaits the player's answer. */
export interface FriendApplyRecord extends Omit<PlayerSummary, 'userId'> {
  applyId: string;
  fromUserId: string;
}

export interface FriendRecord extends PlayerSummary {
  canSendFreeCoin?: boolean;
  vipType?: number;
  /** How the friend signs in, such as "facebook". */
  accountType?: string;
}

export type RecommendedUser = PlayerSummary;

export interface FriendsListReply {
  friends: FriendRecord[];
  friendsLimit: number;
}

export interface PlayerDetail {
  isCrush?: number;
  userExtraInfo?: { friendShipStatus?: number; vipType?: number };
}

export interface UserBaseInfo {
  userId: Id;
  nickname: string;
  vipType: number;
  promoter?: number;
  isFamilyLeader?: number;
  isAnchor?: number;
  anchorGiftRecordUrl?: string;
  gender: number;
  countryCode: string;
  level: number;
  avatar: string;
  presetAvatar: number;
  frameId: number;
  /** 1 not friends, 2 friends, 3 request pending. */
  friendShipStatus: number;
  personSignatureList?: string[];
}

export interface UserStatsInfo {
  coin: Numeric;
  playNum: Numeric;
  winRate: Numeric;
  winGold: Numeric;
  winNum: Numeric;
  /** Pieces captured. */
  defeatNum: Numeric;
}

/** The blocks of a profile, in the order of their region numbers from 1. Only those asked for are present. */
export interface UserInfoCard {
  userBaseInfo?: UserBaseInfo;
  userRankInfo?: {
    totalGames: Numeric;
    winRate: Numeric;
    winStreak: Numeric;
    recentWinsRate: Numeric;
    seasonRank: PlayerRank;
    historyRank: PlayerRank;
  };
  userStatsInfo?: UserStatsInfo;
  userCollectionInfo?: unknown;
  userGiftInfo?: { giftStatsList?: { giftId: Id; totalCount: Numeric }[] };
  userLikeInfo?: { hasLiked: boolean; likeTotalCount: Numeric };
}

export interface ProfileChange {
  nickname?: string;
  gender?: number;
  countryCode?: string;
  personSignatureList?: string[];
  signature?: string;
  avatar?: string;
  userId?: Id;
  time?: number;
}

export interface GiftConfigItem {
  id: Id;
  giftName: string;
  giftWorth: number;
  /** A `Money` kind. */
  worthType: number;
  aniType: number;
}

export interface GiftOrder {
  giftId: Id;
  receiverId: Id;
  senderId: Id;
  roomId?: Id;
  battleId?: string;
  giftNum: number;
  giftSource?: number;
}

/** Friends, profiles and gifts. */
export interface FriendsApi {
  '/user/profile/info': Call<Stamped>;
  '/user/profile/detail': Call<Stamped & { userId: Id }, PlayerDetail>;
  '/user/profile/getUserInfoCard': Call<Stamped & { viewedUserId: Id; loadingRegions: number[] }, UserInfoCard>;
  '/like/likeUser': Call<Stamped & { targetUserId: Id }>;
  '/user/profile/renew': Call<ProfileChange, ProfileChange>;
  '/gift/listGiftConfig': Call<Stamped, { giftConfigs?: GiftConfigItem[] }>;
  '/gift/sendGift': Call<GiftOrder, { timestamp: Numeric; coin: Numeric; diamond: Numeric }>;
  '/invite': Call<Empty>;
  '/user/profile/report': Call<{ respondent: Id; reportContent: string }>;
  '/friend/list': Call<Stamped, FriendsListReply>;
  '/friend/recommend': Call<Empty, RecommendedUser[]>;
  '/friend/getAvailableFreeCoin': Call<Empty, number>;
  '/friend/receiveFreeCoin': Call<Empty, Reward[]>;
  '/friend/sendFreeCoin': Call<{ friendUserId: Id }>;
  '/friend/addFriend': Call<{ userId: Id }>;
  '/friend/remove': Call<{ userId: Id }>;
  '/friend/listApply': Call<Stamped, FriendApplyRecord[]>;
  '/friend/updateApply': Call<{ applyId: Id; fromUserId: Id; status: number }>;
}
