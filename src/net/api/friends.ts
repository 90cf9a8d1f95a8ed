/*
 * Describes the calls for friends, profiles and gifts, with the numbers and record shapes they
 * use. `Region` and `Answer` type what goes out in request bodies, while `Friendship` and
 * `GiftMotion` serve to read plain numbers that come back. Sending a gift and sending or receiving
 * free coins are marked `Goods`; friend requests, likes and reports are marked `Change`. The
 * shared `playerFields` keep summaries and friend records alike.
 */
import { FriendApplyRecord, PlayerRank, playerFields } from '@/model/records/players';
import {
  anything,
  each,
  flag,
  id,
  list,
  maybe,
  needed,
  number,
  numeric,
  partial,
  record,
  type Shaped,
  text,
} from '@/model/wire/shapes';
import { type Empty, type Id, post, Reward, type Stamped } from './common';

/** How the signed-in player stands to another: a `friendShipStatus`. */
export enum Friendship {
  /**
   * Counting starts at 0, so this member is falsy and a truth test cannot tell it from a missing
   * status.
   */
  Oneself,
  /**
   * This is 1 and therefore truthy: `if (status)` also holds for a stranger. Compare with the
   * member instead.
   */
  None,
  Friends,
  /** The player has asked. */
  Asked,
}

/** The blocks of a profile card, by the numbers that ask for them. */
export enum Region {
  /**
   * Only this member has a written number; the others count up from it to 6. Inserting or
   * reordering members would ask for the wrong blocks. For example, `loadingRegions: [1, 3]` asks
   * for `userBaseInfo` and `userStatsInfo`.
   */
  Base = 1,
  Rank,
  Stats,
  /**
   * Its block, `userCollectionInfo`, is declared as `anything`, so its contents have no declared
   * fields.
   */
  Collection,
  Gifts,
  Likes,
}

/** What a player says to a friend request. */
export enum Answer {
  /**
   * Sent as the `status` of `FriendsUpdateApply`. `Refuse` follows as 2, and 0 is no answer at
   * all.
   */
  Accept = 1,
  Refuse,
}

export enum Gender {
  /**
   * This is 0, so test a gender against `undefined`, not for truth, or a change to this value
   * looks like no change.
   */
  Secret,
  Male,
  Female,
}

/** The bits of a gift's `aniType`. */
export enum GiftMotion {
  /**
   * Test with `&`, not `===`: an `aniType` of 3 has both bits set, and `3 & 1` is 1.
   */
  Spins = 1,
  /**
   * A further motion would need 4, since 3 already means both of these.
   */
  BurstsInCentre = 2,
}

/**
 * The spread comes last, so a `userId` within `playerFields` would replace the one declared here.
 */
export const PlayerSummary = record({ userId: needed(id), ...playerFields });
export type PlayerSummary = Shaped<typeof PlayerSummary>;

export const FriendRecord = record({
  userId: needed(id),
  ...playerFields,
  canSendFreeCoin: maybe(flag),
  vipType: maybe(number),
  /** How the friend signs in, such as "facebook". */
  accountType: maybe(text),
});
export type FriendRecord = Shaped<typeof FriendRecord>;

/**
 * An alias of the type only. There is no value of this name, so a call's `gives` needs
 * `PlayerSummary`.
 */
export type RecommendedUser = PlayerSummary;

export const FriendsListReply = record({
  friends: list(FriendRecord),
  friendsLimit: number,
});
export type FriendsListReply = Shaped<typeof FriendsListReply>;

export const UserBaseInfo = record({
  userId: needed(id),
  nickname: text,
  vipType: number,
  promoter: maybe(number),
  isFamilyLeader: maybe(number),
  isAnchor: maybe(number),
  anchorGiftRecordUrl: maybe(text),
  gender: number,
  countryCode: text,
  level: number,
  avatar: text,
  presetAvatar: number,
  frameId: number,
  /** A `Friendship`. */
  friendShipStatus: number,
  personSignatureList: maybe(list(text)),
});
export type UserBaseInfo = Shaped<typeof UserBaseInfo>;

/** The blocks of a profile, in the order of their `Region`s. Only those asked for are present. */
export const UserInfoCard = partial({
  userBaseInfo: UserBaseInfo,
  userRankInfo: record({
    totalGames: numeric,
    winRate: numeric,
    winStreak: numeric,
    recentWinsRate: numeric,
    seasonRank: PlayerRank,
    historyRank: PlayerRank,
  }),
  /** `defeatNum` counts the pieces captured. */
  userStatsInfo: record(each(['coin', 'playNum', 'winRate', 'winGold', 'winNum', 'defeatNum'], numeric)),
  userCollectionInfo: anything,
  userGiftInfo: partial({ giftStatsList: list(record({ giftId: id, totalCount: numeric })) }),
  userLikeInfo: record({ hasLiked: maybe(flag), likeTotalCount: numeric }),
});
export type UserInfoCard = Shaped<typeof UserInfoCard>;

export const ProfileChange = partial({
  nickname: text,
  gender: number,
  countryCode: text,
  personSignatureList: list(text),
  signature: text,
  avatar: text,
  userId: id,
  time: number,
});
export type ProfileChange = Shaped<typeof ProfileChange>;

/**
 * `giftWorth` is an amount in the currency that `worthType` names, so two worths compare only when
 * their `worthType` is equal.
 */
export const GiftConfigItem = record({
  id: needed(id),
  giftName: text,
  giftWorth: number,
  /** A `Money` kind. */
  worthType: number,
  aniType: number,
});
export type GiftConfigItem = Shaped<typeof GiftConfigItem>;

export interface GiftOrder {
  giftId: Id;
  /**
   * Receiver and sender are both `Id`, so swapping them still compiles.
   */
  receiverId: Id;
  senderId: Id;
  roomId?: Id;
  battleId?: string;
  giftNum: number;
  giftSource?: number;
}

/** Friends, profiles and gifts. */
export const friendsApi = {
  UserInfo: post('/user/profile/info').takes<Stamped>(),
  PlayerInfo: post('/user/profile/detail')
    .takes<Stamped & { userId: Id }>()
    .gives(partial({ isCrush: number, userExtraInfo: partial({ friendShipStatus: number, vipType: number }) })),
  getUserInfoCard: post('/user/profile/getUserInfoCard')
    .takes<Stamped & { viewedUserId: Id; loadingRegions: Region[] }>()
    .gives(UserInfoCard),
  likeUser: post('/like/likeUser').changes<Stamped & { targetUserId: Id }>(),
  Renew: post('/user/profile/renew').sets<ProfileChange>().gives(ProfileChange),
  GiftConfig: post('/gift/listGiftConfig')
    .takes<Stamped>()
    .gives(partial({ giftConfigs: list(GiftConfigItem) })),
  GiftSend: post('/gift/sendGift')
    .trades<GiftOrder>()
    .gives(record({ timestamp: needed(numeric), ...each(['coin', 'diamond'], maybe(numeric)) })),
  Invite: post('/invite').changes<Empty>(),
  Report: post('/user/profile/report').changes<{ respondent: Id; reportContent: string }>(),
  FriendsList: post('/friend/list').takes<Stamped>().gives(FriendsListReply),
  RecommendFriendsList: post('/friend/recommend').takes<Empty>().gives(list(PlayerSummary)),
  getAvailableFreeCoin: post('/friend/getAvailableFreeCoin').takes<Empty>().gives(number),
  receiveFreeCoin: post('/friend/receiveFreeCoin').trades<Empty>().gives(list(Reward)),
  sendFreeCoin: post('/friend/sendFreeCoin').trades<{ friendUserId: Id }>(),
  AddFriend: post('/friend/addFriend').changes<{ userId: Id }>(),
  DelFriend: post('/friend/remove').changes<{ userId: Id }>(),
  FriendsApply: post('/friend/listApply').takes<Stamped>().gives(list(FriendApplyRecord)),
  FriendsUpdateApply: post('/friend/updateApply').changes<{ applyId: Id; fromUserId: Id; status: Answer }>(),
};
