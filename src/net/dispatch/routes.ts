/*
 * Decides what each incoming game message sets off: `route` looks up the message's id in one table
 * and calls the handler found there with the reply. That table is put together from handlers
 * imported from the neighbouring files and from two lists that pair an id with a notice, which
 * `forward` turns into handlers. The same lists yield the types of the notices' payloads, so a new
 * pair brings both its route and its type. The tables for balances, talk and play are exported as
 * well, while remaining part of the whole.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { Notices } from '@/model/Notices';
import { MsgId, type Replies } from '@/model/wire/ludo';
import { netPorts } from '../netPorts';
import type { ReplyId } from '../proto/messages';
import type { GameMessage } from '../socket/NetNodeGame';
import { onChat, onHallMessages, onOfflineMessages } from './chatMessages';
import { onEnterRoom, onGift, onKickedOut, onLogin, onRematch, onRoomChat } from './matchMessages';
import { notify } from './notify';
import { onCapitalChange, onCommonEvent, onLevelUp, onPropChange, onRewardReceived } from './rewardMessages';
import { onPopup } from './serverPopups';
import { invite, onFriendRequest, onFriendStatus, onMatchOrder } from './socialMessages';

/**
 * Mapped over the reply ids, so that a handler is checked against the reply of its own id. The
 * result is unknown because some handlers return a promise and others nothing.
 */
type Routes = { readonly [Id in ReplyId]?: (message: Replies[Id]) => unknown };

const { Game, Passes, Player, Race, Room } = Notices;

/** The steps of a match that go on unchanged, each as the body of a notice. This also declares what the notice carries. */
const STEPS = {
  [MsgId.CardEventDataNotify]: Game.APP_GAME_CARD_EVENT_DATA_NOTIFY_RESP,
  [MsgId.CardEventTriggerNotify]: Game.APP_GAME_CARD_EVENT_TRIGGER_NOTIFY_RESP,
  [MsgId.ChessDataNotify]: Game.APP_CHESS_DATA_NOTIFY_RESP,
  [MsgId.ExtraEarnNotify]: Game.APP_GAME_EXTRA_EARN_NOTIFY_RESP,
  [MsgId.MoveableChessListNotify]: Game.APP_MOVEABLE_CHESS_LIST_NOTIFY_RESP,
  [MsgId.MoveChessNotify]: Game.APP_MOVE_CHESS_NOTIFY_RESP,
  [MsgId.MultiplierNotify]: Game.APP_GAME_MULTIPLIER_NOTIFY_RESP,
  [MsgId.ObstaclesNotify]: Game.APP_OBSTACLES_NOTIFY_RESP,
  [MsgId.PlayerRoundStatusNotify]: Game.APP_PLAYER_ROUND_STATUS_NOTIFY_RESP,
  [MsgId.PlayerStatusNotify]: Game.APP_PLAYER_STATUS_NOTIFY_RESP,
  [MsgId.PredictThrowDiceNotify]: Game.APP_GAME_PREDICT_THROW_DICE_NOTIFY_RESP,
  [MsgId.ThrowDiceNotify]: Game.APP_THROW_DICE_NOTIFY_RESP,
} as const;

/** Whatever else goes on like that. */
const NEWS = {
  [MsgId.GameConf]: Game.APP_GAME_CONF_RESP,
  [MsgId.ReThrowDice]: Game.APP_RE_THROW_DICE_RESP,
  [MsgId.GameRoomDataNotify]: Game.APP_GAME_ROOM_DATA_NOTIFY_RESP,
  [MsgId.GameStatusNotify]: Game.APP_GAME_STATUS_NOTIFY_RESP,
  [MsgId.GameResultNotify]: Game.APP_GAME_RESULT_NOTIFY_RESP,
  [MsgId.GameRoomData]: Game.APP_GAME_ROOM_DATA_RESP,
  [MsgId.MatchMsgNotify]: Game.APP_GAME_MATCH_MSG_NOTIFY_RESP,
  [MsgId.PlayerImStatusNotify]: Player.APP_PLAYER_VOICE_CHAT,
  [MsgId.GameReadyStatusNotify]: Room.APP_ROOM_READY_STATUS_RESP,
  [MsgId.GameRoomPlayerDataNotify]: Room.APP_ROOM_GAME_PLAYER_DATA_RESP,
  [MsgId.InGameCapitalNotify]: Game.APP_GAME_IN_GAME_CAPITAL_NOTIFY_RESP,
  [MsgId.TourRoomDataNotify]: Race.APP_RACE_RESP_ENTER_ROOM,
  [MsgId.TourRoomPlayerInNotify]: Race.APP_RACE_PLAYER_ENTER_ROOM,
  [MsgId.TourRoomPlayerQuitNotify]: Race.APP_RACE_PLAYER_LEAVE_ROOM,
  [MsgId.TourRoomTransferStatusNotify]: Race.APP_RACE_ROOM_UPDATE_STATUS,
  [MsgId.TourRoomQuitGame]: Race.APP_RACE_RESP_QUIT_ROOM,
  [MsgId.TourRoomGameStartNotify]: Race.APP_RACE_ROOM_GAME_START_NOTIFY,
  [MsgId.TourRoomBracketInfoNotify]: Race.APP_RACE_BRACKET_INFO_NOTIFY,
  [MsgId.TourRoomTrustedRoundsNotify]: Game.APP_GAME_RACE_ROOM_TRUSTED_ROUNDS_NOTIFY_RESP,
  [MsgId.TourRoomBattleGameDataNotify]: Race.APP_RACE_ROOM_BATTLE_GAME_DATA_NOTIFY,
} as const;

/**
 * Types only; the two lists are joined at run time by the spreads in `PLAY` and `ROUTES`.
 */
type Forwarded = typeof STEPS & typeof NEWS;
/**
 * Turns the pairs round: the key is the notice, the value the reply that it carries.
 * `APP_THROW_DICE_NOTIFY_RESP`, for example, gets `Replies[MsgId.ThrowDiceNotify]`. A notice
 * paired with two messages would get the union of both replies, and its listeners could no longer
 * tell which one came.
 */
type Bodies = { [Id in keyof Forwarded as Forwarded[Id]]: Replies[Id] };

/**
 * Declaration merging adds the pairs to the framework's own interface. A notice that is declared
 * there with an incompatible type fails to compile.
 */
declare module '@/framework/mvc/Notification' {
  interface NoticePayloads extends Bodies {}
}

/**
 * Makes one handler for each pair, which passes the body on untouched. `Object.entries` gives the
 * ids as strings, yet the lookup by `cmd` still finds them, since such object keys are strings in
 * any case.
 */
function forward(notices: { readonly [Id in ReplyId]?: keyof Bodies }): Routes {
  const entries = Object.entries(notices);
  return Object.fromEntries(entries.map(([id, name]) => [id, (message: Bodies[typeof name]) => notify(name, message)]));
}

/** Only numbers change, so these need no frame of their own. */
export const BALANCES: Routes = {
  [MsgId.CapitalChangeNotify]: onCapitalChange,
  [MsgId.PropChangeNotify]: onPropChange,
};

/** Anyone can send any number of these. */
export const TALK: Routes = {
  [MsgId.ChatNotify]: onChat,
  [MsgId.GameRoomChatNotify]: onRoomChat,
  [MsgId.GetHallRecentMessagesNotify]: onHallMessages,
  [MsgId.PullOfflineMessagesNotify]: onOfflineMessages,
};

/** The steps of a match. Whoever enters it anew is told what they have led to. */
export const PLAY: Routes = {
  ...forward(STEPS),
  [MsgId.SendGiftNotify]: onGift,
};

/** What each server message causes. One that is not here causes nothing. */
const ROUTES: Routes = {
  ...BALANCES,
  ...TALK,
  ...PLAY,
  ...forward(NEWS),

  // Goes out as an event on the message bus instead of a notice. The entries from here on follow
  // the spreads, so one of them would replace a spread entry with the same id.
  [MsgId.AnchorWishlistNotify]: (message) => veltro.message.dispatchEvent(GameEvent.AnchorWishListNotify, message),
  [MsgId.SettleLikeNotify]: (message) => veltro.message.dispatchEvent(GameEvent.SettlementLikeNotify, message),

  [MsgId.Login]: onLogin,
  [MsgId.EnterRoom]: onEnterRoom,
  [MsgId.KickedOutRoomNotify]: onKickedOut,
  [MsgId.RematchActionNotify]: onRematch,

  [MsgId.RewardReceivedMsgNotify]: onRewardReceived,
  [MsgId.LevelUpgradeNotify]: onLevelUp,
  [MsgId.EventCommonNotify]: onCommonEvent,
  // The body is dropped; the notice goes out without a payload.
  [MsgId.BuyBattlePassMsgNotify]: () => notify(Passes.APP_Passes_UPDATE),

  [MsgId.DispatchOrderPushNotify]: onMatchOrder,
  // This invitation and the next differ only in the type on their card; `invite` gives both the
  // same lifetime.
  [MsgId.InviteGameNotify]: (message) => invite(message, FriendInviteType.GAME_ASK),
  [MsgId.InviteTourNotify]: (message) => invite(message, FriendInviteType.GAME_RACE_ASK),
  [MsgId.AddFriendNotify]: onFriendRequest,
  [MsgId.FriendStatusNotify]: onFriendStatus,

  [MsgId.PopupMsgNotify]: onPopup,
  // The same refresh that `reloadRequests` starts; the body is not used.
  [MsgId.RedPointMsgNotify]: () => Apps.redProxy.redPoint(),
  // The port is read when a message comes, not when the table is built, so a marquee that is
  // registered later is still reached.
  [MsgId.MarqueeNotify]: (message) => netPorts.marquee?.updateLamp(message),
  // An absent or empty name is not reported.
  [MsgId.CompleteConversionEventMsgNotify]: ({ eventName }) => eventName && netPorts.phone?.analytics(eventName),
};

/** Returns the handler's promise, where it goes on after a request. */
export function route<Id extends ReplyId>({ cmd, resp }: GameMessage<Id>): unknown {
  // An id without an entry gives undefined. Nothing is caught here, so an error thrown by a
  // handler, or the rejection of its promise, is left to the caller.
  return ROUTES[cmd]?.(resp);
}
