/*
 * Chooses by its type number what a pop-up message from the server does. `parsed` wraps a handler
 * so that it runs only with a record of the expected shape. The handlers then open a window at
 * once, hand one to the queue of pop-ups, or send a notice, and news of a friend also reloads the
 * friends and the requests.
 */
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import {
  FriendAdded,
  type FriendAddedPopup,
  LeaderboardPlaceChange,
  LeaderboardResult,
  PopupMode,
  PopupType,
  SeasonResult,
  TaskProgress,
  type TaskProgressPopup,
} from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { parseJson } from '@/model/wire/json';
import type { PopupMsgNotifyResp } from '@/model/wire/ludo';
import type { Shape } from '@/model/wire/shapes';
import { netPorts } from '../netPorts';
import { toastIfAny } from '../toastIfAny';
import { notify } from './notify';
import { reloadFriends, reloadRequests } from './socialMessages';

/**
 * Takes the raw content, because a toast is passed on as it came while other entries parse JSON.
 */
type Show = (content: string | undefined) => void;

/**
 * Content that the shape does not accept is reported to the console and dropped, so a handler
 * never sees half a record.
 */
function parsed<T>(shape: Shape<T>, show: (record: T) => void): Show {
  return (content) => {
    const record = shape.read(parseJson(content));
    if (record) show(record);
    else console.error('The content of a server pop-up is not the record that its type calls for');
  };
}

const POPUPS: Partial<Record<number, Show>> = {
  [PopupType.Toast]: toastIfAny,
  [PopupType.RankChange]: parsed(LeaderboardPlaceChange, showRankChange),
  [PopupType.RankResult]: parsed(LeaderboardResult, (result) => notify(Notices.Rank.APP_Rank_ResultNotify, result)),
  [PopupType.FriendAdded]: parsed(FriendAdded, showFriendAdded),
  [PopupType.SeasonSettlement]: parsed(SeasonResult, showSeasonResult),
  // Reads no content, so broken content cannot stop the refresh.
  [PopupType.RankMatchRefresh]: () => notify(Notices.RankMatch.APP_RankMatch_RefreshInfo),
  [PopupType.TaskProgress]: parsed(TaskProgress, showTaskProgress),
};

/**
 * A missing type is looked up as 0; a number without an entry is passed over silently.
 */
export function onPopup({ popupType = 0, content }: PopupMsgNotifyResp): void {
  POPUPS[popupType]?.(content);
}

/** This one does not wait in the queue. */
function showRankChange(change: LeaderboardPlaceChange): void {
  veltro.gui.open(UIID.RankUpdateNotify, change, { unasked: true });
}

/** The server tells of it at every sign-in until the player has seen it. */
function showSeasonResult(data: SeasonResult): void {
  const { popups } = netPorts;
  // Keeps this to one window: a waiting one gets the newer data, an open one is left alone, and
  // only otherwise is one queued.
  const waiting = popups?.argsOfWaiting(UIID.RankMatchSettleSeason);
  if (waiting) waiting.data = data;
  else if (!veltro.gui.has(UIID.RankMatchSettleSeason)) popups?.open(UIID.RankMatchSettleSeason, { data });
}

function showFriendAdded(content: FriendAddedPopup['content']): void {
  void reloadFriends();
  // Either may have asked the other.
  void reloadRequests();
  netPorts.popups?.open(UIID.PopupMsgNotify, {
    popupMode: PopupMode.Server,
    popupType: PopupType.FriendAdded,
    content,
  });
}

function showTaskProgress(content: TaskProgressPopup['content']): void {
  const popup: TaskProgressPopup = { popupMode: PopupMode.Server, popupType: PopupType.TaskProgress, content };
  // `newPlayerGaming` holds back the window only; the notice below still goes out.
  if (!ModelLocator.newPlayerGaming) netPorts.popups?.open(UIID.PopupMsgNotify, popup);
  // At 3 of 3 the notice is sent, at 2 of 3 it is not.
  if (content.currentValue === content.targetValue) notify(Notices.Home.APP_HOME_REFRESHTASKMINI, popup);
}
