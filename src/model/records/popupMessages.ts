import { id, list, needed, number, partial, record, type Shaped, text } from '../wire/shapes';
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
