import type { BodyOf, NoticeArgs, NoticeName } from '@/framework/mvc/Notification';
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

type Routes = { readonly [Id in ReplyId]?: (message: Replies[Id]) => unknown };

const { Game, Passes, Player, Race, Room } = Notices;

/** Passes a message on unchanged, as the body of a notice. */
function forward<N extends NoticeName>(name: N) {
  return (message: BodyOf<N>) => notify(name, ...([message] as NoticeArgs<N>));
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
  [MsgId.CardEventDataNotify]: forward(Game.APP_GAME_CARD_EVENT_DATA_NOTIFY_RESP),
  [MsgId.CardEventTriggerNotify]: forward(Game.APP_GAME_CARD_EVENT_TRIGGER_NOTIFY_RESP),
  [MsgId.ChessDataNotify]: forward(Game.APP_CHESS_DATA_NOTIFY_RESP),
  [MsgId.ExtraEarnNotify]: forward(Game.APP_GAME_EXTRA_EARN_NOTIFY_RESP),
  [MsgId.MoveableChessListNotify]: forward(Game.APP_MOVEABLE_CHESS_LIST_NOTIFY_RESP),
  [MsgId.MoveChessNotify]: forward(Game.APP_MOVE_CHESS_NOTIFY_RESP),
  [MsgId.MultiplierNotify]: forward(Game.APP_GAME_MULTIPLIER_NOTIFY_RESP),
  [MsgId.ObstaclesNotify]: forward(Game.APP_OBSTACLES_NOTIFY_RESP),
  [MsgId.PlayerRoundStatusNotify]: forward(Game.APP_PLAYER_ROUND_STATUS_NOTIFY_RESP),
  [MsgId.PlayerStatusNotify]: forward(Game.APP_PLAYER_STATUS_NOTIFY_RESP),
  [MsgId.PredictThrowDiceNotify]: forward(Game.APP_GAME_PREDICT_THROW_DICE_NOTIFY_RESP),
  [MsgId.SendGiftNotify]: onGift,
  [MsgId.ThrowDiceNotify]: forward(Game.APP_THROW_DICE_NOTIFY_RESP),
};

/** What each server message causes. One that is not here causes nothing. */
const ROUTES: Routes = {
  ...BALANCES,
  ...TALK,
  ...PLAY,

  [MsgId.GameConf]: forward(Game.APP_GAME_CONF_RESP),
  [MsgId.ReThrowDice]: forward(Game.APP_RE_THROW_DICE_RESP),
  [MsgId.GameRoomDataNotify]: forward(Game.APP_GAME_ROOM_DATA_NOTIFY_RESP),
  [MsgId.GameStatusNotify]: forward(Game.APP_GAME_STATUS_NOTIFY_RESP),
  [MsgId.GameResultNotify]: forward(Game.APP_GAME_RESULT_NOTIFY_RESP),
  [MsgId.GameRoomData]: forward(Game.APP_GAME_ROOM_DATA_RESP),
  [MsgId.MatchMsgNotify]: forward(Game.APP_GAME_MATCH_MSG_NOTIFY_RESP),
  [MsgId.PlayerImStatusNotify]: forward(Player.APP_PLAYER_VOICE_CHAT),
  [MsgId.GameReadyStatusNotify]: forward(Room.APP_ROOM_READY_STATUS_RESP),
  [MsgId.GameRoomPlayerDataNotify]: forward(Room.APP_ROOM_GAME_PLAYER_DATA_RESP),
  [MsgId.InGameCapitalNotify]: forward(Game.APP_GAME_IN_GAME_CAPITAL_NOTIFY_RESP),
  [MsgId.TourRoomDataNotify]: forward(Race.APP_RACE_RESP_ENTER_ROOM),
  [MsgId.TourRoomPlayerInNotify]: forward(Race.APP_RACE_PLAYER_ENTER_ROOM),
  [MsgId.TourRoomPlayerQuitNotify]: forward(Race.APP_RACE_PLAYER_LEAVE_ROOM),
  [MsgId.TourRoomTransferStatusNotify]: forward(Race.APP_RACE_ROOM_UPDATE_STATUS),
  [MsgId.TourRoomQuitGame]: forward(Race.APP_RACE_RESP_QUIT_ROOM),
  [MsgId.TourRoomGameStartNotify]: forward(Race.APP_RACE_ROOM_GAME_START_NOTIFY),
  [MsgId.TourRoomBracketInfoNotify]: forward(Race.APP_RACE_BRACKET_INFO_NOTIFY),
  [MsgId.TourRoomTrustedRoundsNotify]: forward(Game.APP_GAME_RACE_ROOM_TRUSTED_ROUNDS_NOTIFY_RESP),
  [MsgId.TourRoomBattleGameDataNotify]: forward(Race.APP_RACE_ROOM_BATTLE_GAME_DATA_NOTIFY),

  [MsgId.AnchorWishlistNotify]: (message) => veltro.message.dispatchEvent(GameEvent.AnchorWishListNotify, message),
  [MsgId.SettleLikeNotify]: (message) => veltro.message.dispatchEvent(GameEvent.SettlementLikeNotify, message),

  [MsgId.Login]: onLogin,
  [MsgId.EnterRoom]: onEnterRoom,
  [MsgId.KickedOutRoomNotify]: onKickedOut,
  [MsgId.RematchActionNotify]: onRematch,

  [MsgId.RewardReceivedMsgNotify]: onRewardReceived,
  [MsgId.LevelUpgradeNotify]: onLevelUp,
  [MsgId.EventCommonNotify]: onCommonEvent,
  [MsgId.BuyBattlePassMsgNotify]: () => notify(Passes.APP_Passes_UPDATE),

  [MsgId.DispatchOrderPushNotify]: onMatchOrder,
  [MsgId.InviteGameNotify]: (message) => invite(message, FriendInviteType.GAME_ASK),
  [MsgId.InviteTourNotify]: (message) => invite(message, FriendInviteType.GAME_RACE_ASK),
  [MsgId.AddFriendNotify]: onFriendRequest,
  [MsgId.FriendStatusNotify]: onFriendStatus,

  [MsgId.PopupMsgNotify]: onPopup,
  [MsgId.RedPointMsgNotify]: () => Apps.redProxy.redPoint(),
  [MsgId.MarqueeNotify]: (message) => netPorts.marquee?.updateLamp(message),
  [MsgId.CompleteConversionEventMsgNotify]: ({ eventName }) => eventName && netPorts.phone?.analytics(eventName),
};

/** Returns the handler's promise, where it goes on after a request. */
export function route<Id extends ReplyId>({ cmd, resp }: GameMessage<Id>): unknown {
  return ROUTES[cmd]?.(resp);
}
