import {
  anything,
  dictionary,
  id,
  list,
  maybe,
  needed,
  number,
  partial,
  record,
  type Shape,
  type Shaped,
  text,
} from '../wire/shapes';
import type { ChatMsg } from './chatRecords';
import { rankFields } from './players';

/** What the server asks for with a pop-up message. */
export enum PopupType {
  /** Raised by the client, for an arriving chat message. */
  Chat = -1,
  Toast = 1,
  RankChange = 3,
  RankResult = 4,
  FriendAdded = 5,
  SeasonSettlement = 6,
  RankMatchRefresh = 7,
  TaskProgress = 8,
}

export enum PopupMode {
  Server = 1,
  Chat = 2,
}

export const FriendAdded = partial({ toUserId: id, nickname: text, avatar: text, presetAvatar: number });
export const TaskProgress = partial({ taskName: text, currentValue: number, targetValue: number });

/** The rank on which the player finished a season, and what it has paid. */
export const SeasonResult = record({
  ...rankFields,
  rewards: list(record({ rewardType: needed(number), subId: number, reward: number })),
});
export type SeasonResult = Shaped<typeof SeasonResult>;

const LAST_PLACE = 9_999_999;

/** A place on a leaderboard. A negative number stands for none. */
const place: Shape<number> = {
  read(value) {
    const read = number.read(value) ?? -1;
    return Number.isInteger(read) && read >= 0 && read <= LAST_PLACE ? read : undefined;
  },
  blank: () => undefined,
};

/** `rankName` is the board's name as the server words it. */
export const LeaderboardPlaceChange = record({ rankName: text, rankNo: place, lastRankNo: maybe(place) });
export type LeaderboardPlaceChange = Shaped<typeof LeaderboardPlaceChange>;

/** The place on which the player finished a period. The keys of `rewardProps` are item ids. */
export const LeaderboardResult = record({ rank: place, rewardProps: maybe(dictionary(anything)) });
export type LeaderboardResult = Shaped<typeof LeaderboardResult>;

export interface FriendAddedPopup {
  popupMode: PopupMode.Server;
  popupType: PopupType.FriendAdded;
  content: Shaped<typeof FriendAdded>;
}

export interface TaskProgressPopup {
  popupMode: PopupMode.Server;
  popupType: PopupType.TaskProgress;
  content: Shaped<typeof TaskProgress>;
}

export interface ChatPopup {
  popupMode: PopupMode.Chat;
  popupType: PopupType.Chat;
  content: ChatMsg;
}

/** What the banner at the top of the screen is opened with. */
export type PopupMessage = FriendAddedPopup | TaskProgressPopup | ChatPopup;
