/*
 * Defines the names under which the online match's notifications travel and ties each one to the
 * type of its payload. `named` turns the listed strings into an object whose keys equal their
 * values, so `gameNotices.APP_GAME_CONF_RESP` is the text 'APP_GAME_CONF_RESP', with that literal
 * as its type. The block at the end adds the same names to the shared `NoticePayloads` interface.
 * The message types are imported as types only, so they leave nothing in the running program.
 */
import type {
  CapitalChangeNotifyResp,
  CardEventDataNotifyResp,
  CardEventTriggerNotifyResp,
  ChessDataNotifyResp,
  EnterRoomResp,
  ExtraEarnNotifyResp,
  GameConfResp,
  GameResultNotifyResp,
  GameRoomChatNotifyResp,
  GameRoomDataNotifyResp,
  GameRoomDataResp,
  GameStatusNotifyResp,
  InGameCapitalNotifyResp,
  MatchMsgNotifyResp,
  MoveableChessListNotifyResp,
  MoveChessNotifyResp,
  MultiplierNotifyResp,
  ObstaclesNotifyResp,
  PlayerRoundStatusNotifyResp,
  PlayerStatusNotifyResp,
  PredictThrowDiceNotifyResp,
  RematchActionNotifyResp,
  ReThrowDiceResp,
  SettleLikeNotifyResp,
  ThrowDiceNotifyResp,
  TourRoomTrustedRoundsNotifyResp,
} from '@/net/proto/ludo';
import { named } from '../named';

/** The online match; most of these carry one server message. */
export const gameNotices = named(
  'APP_GAME_REQ_ENTER_ROOM',
  'APP_GAME_RESP_ENTER_ROOM',
  'APP_GAME_RECONNECT',
  'APP_GAME_ENTER_ROOM_RESP',
  'APP_GAME_CONF_RESP',
  'APP_GAME_STATUS_NOTIFY_RESP',
  'APP_GAME_ROOM_DATA_RESP',
  'APP_GAME_ROOM_DATA_NOTIFY_RESP',
  'APP_OBSTACLES_NOTIFY_RESP',
  'APP_PLAYER_ROUND_STATUS_NOTIFY_RESP',
  'APP_THROW_DICE_NOTIFY_RESP',
  'APP_RE_THROW_DICE_RESP',
  'APP_MOVEABLE_CHESS_LIST_NOTIFY_RESP',
  'APP_MOVE_CHESS_NOTIFY_RESP',
  'APP_CHESS_DATA_NOTIFY_RESP',
  'APP_PLAYER_STATUS_NOTIFY_RESP',
  'APP_GAME_RESULT_NOTIFY_RESP',
  'APP_GAME_MATCH_MSG_NOTIFY_RESP',
  'APP_GAME_CHAT_MESSAGE_RESP',
  'APP_GAME_REMATCH_NOTIFY_RESP',
  'APP_GAME_RECAPITAL_NOTIFY_RESP',
  'APP_GAME_EXTRA_EARN_NOTIFY_RESP',
  'APP_GAME_IN_GAME_CAPITAL_NOTIFY_RESP',
  'APP_GAME_MULTIPLIER_NOTIFY_RESP',
  'APP_GAME_PREDICT_THROW_DICE_NOTIFY_RESP',
  'APP_GAME_CARD_EVENT_DATA_NOTIFY_RESP',
  'APP_GAME_CARD_EVENT_TRIGGER_NOTIFY_RESP',
  'APP_GAME_RACE_ROOM_TRUSTED_ROUNDS_NOTIFY_RESP',
  'APP_GAME_SETTLE_LIKE_NOTIFY',
);

/**
 * Declaration merging adds these members to the interface that the other notice groups extend too.
 * A name declared twice with different types does not compile, so names must be unique across
 * groups. Nothing links this list to the `named` call above: a renamed notice has to be changed in
 * both.
 */
declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_GAME_REQ_ENTER_ROOM: { battleId: string; roomId: string };
    APP_GAME_RESP_ENTER_ROOM: EnterRoomResp;
    /**
     * `undefined` marks a notice that carries no data; the name alone is the message.
     */
    APP_GAME_RECONNECT: undefined;
    /**
     * Has the same payload type as `APP_GAME_RESP_ENTER_ROOM` but is a separate name, so the
     * compiler will not notice if the two are swapped.
     */
    APP_GAME_ENTER_ROOM_RESP: EnterRoomResp;
    APP_GAME_CONF_RESP: GameConfResp;
    APP_GAME_STATUS_NOTIFY_RESP: GameStatusNotifyResp;
    APP_GAME_ROOM_DATA_RESP: GameRoomDataResp;
    APP_GAME_ROOM_DATA_NOTIFY_RESP: GameRoomDataNotifyResp;
    APP_OBSTACLES_NOTIFY_RESP: ObstaclesNotifyResp;
    APP_PLAYER_ROUND_STATUS_NOTIFY_RESP: PlayerRoundStatusNotifyResp;
    APP_THROW_DICE_NOTIFY_RESP: ThrowDiceNotifyResp;
    APP_RE_THROW_DICE_RESP: ReThrowDiceResp;
    APP_MOVEABLE_CHESS_LIST_NOTIFY_RESP: MoveableChessListNotifyResp;
    APP_MOVE_CHESS_NOTIFY_RESP: MoveChessNotifyResp;
    APP_CHESS_DATA_NOTIFY_RESP: ChessDataNotifyResp;
    APP_PLAYER_STATUS_NOTIFY_RESP: PlayerStatusNotifyResp;
    APP_GAME_RESULT_NOTIFY_RESP: GameResultNotifyResp;
    APP_GAME_MATCH_MSG_NOTIFY_RESP: MatchMsgNotifyResp;
    APP_GAME_CHAT_MESSAGE_RESP: GameRoomChatNotifyResp;
    APP_GAME_REMATCH_NOTIFY_RESP: RematchActionNotifyResp;
    APP_GAME_RECAPITAL_NOTIFY_RESP: CapitalChangeNotifyResp;
    APP_GAME_EXTRA_EARN_NOTIFY_RESP: ExtraEarnNotifyResp;
    APP_GAME_IN_GAME_CAPITAL_NOTIFY_RESP: InGameCapitalNotifyResp;
    APP_GAME_MULTIPLIER_NOTIFY_RESP: MultiplierNotifyResp;
    APP_GAME_PREDICT_THROW_DICE_NOTIFY_RESP: PredictThrowDiceNotifyResp;
    APP_GAME_CARD_EVENT_DATA_NOTIFY_RESP: CardEventDataNotifyResp;
    APP_GAME_CARD_EVENT_TRIGGER_NOTIFY_RESP: CardEventTriggerNotifyResp;
    APP_GAME_RACE_ROOM_TRUSTED_ROUNDS_NOTIFY_RESP: TourRoomTrustedRoundsNotifyResp;
    APP_GAME_SETTLE_LIKE_NOTIFY: SettleLikeNotifyResp;
  }
}
