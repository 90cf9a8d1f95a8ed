/** What the server says of a player, as far as the model keeps it. */
import { needed, number, record, type Shaped, text } from '../wire/shapes';

export const rankFields = {
  rankCode: number,
  subRank: number,
  currentPoints: number,
};

export const PlayerRank = record(rankFields);
export type PlayerRank = Shaped<typeof PlayerRank>;

/** Where a player is. */
export enum OnlineStatus {
  InHall = 1,
  InMatch,
  Offline,
}

export const playerFields = {
  nickname: text,
  avatar: text,
  presetAvatar: number,
  frameId: number,
  /** An `OnlineStatus`. */
  onlineStatus: number,
};

/** A friend request that awaits the player's answer. */
export const FriendApplyRecord = record({
  ...playerFields,
  applyId: needed(text),
  fromUserId: needed(text),
});
export type FriendApplyRecord = Shaped<typeof FriendApplyRecord>;
