/*
 * Turns each match notice into one call on the view or on the board, seats or cards it holds. A
 * notice first passes the check in handleNotification, and only then does the base class pick its
 * handler from the table. The mediator keeps no match state itself.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import type { NoticeName, Notification } from '@/framework/mvc/Notification';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { GameViewReflex } from './GameViewReflex';
import { isPossibleMessage } from './possibleMessages';

const { Game } = Notices;

/** Routes the server's messages about the match to the board and the seats. */
export class GameViewMediator extends Mediator<GameViewReflex> {
  /**
   * The arrows read the view when a notice arrives, not when this table is built.
   */
  protected readonly handlers: NoticeHandlers = {
    [Game.APP_GAME_RECONNECT]: () => this.view.reconnect(),
    // A success here sets the flag that lets the next full room data clear the matching
    // placeholders.
    [Game.APP_GAME_ENTER_ROOM_RESP]: (reply) => this.view.enterRoomResp(reply),
    [Game.APP_GAME_CONF_RESP]: (config) => this.view.gameConfResp(config),
    [Game.APP_GAME_STATUS_NOTIFY_RESP]: (status) => this.view.gameStatusNotify(status),
    [Game.APP_GAME_ROOM_DATA_NOTIFY_RESP]: (room) => this.view.gameRoomDataNotify(room),
    [Game.APP_MOVE_CHESS_NOTIFY_RESP]: (move) => this.view.moveChessNotify(move),
    [Game.APP_GAME_MULTIPLIER_NOTIFY_RESP]: (rates) => this.view.multiplierNotify(rates),
    [Game.APP_GAME_RESULT_NOTIFY_RESP]: (result) => this.view.gameResultNotify(result),
    // Without card data this passes undefined on, and the call still goes through to replace the
    // list.
    [Game.APP_GAME_CARD_EVENT_DATA_NOTIFY_RESP]: ({ cardData }) => this.view.serverRoundEventListNotify(cardData?.card),
    [Game.APP_GAME_CARD_EVENT_TRIGGER_NOTIFY_RESP]: (trigger) => this.view.roundEventMgr.triggerRoundEvent(trigger),
    // Only stored, so a newer prediction replaces an unused one. Entering the room again clears
    // it.
    [Game.APP_GAME_PREDICT_THROW_DICE_NOTIFY_RESP]: (prediction) => {
      this.view.predictThrowDiceData = prediction;
    },

    // Redraws the pieces alone, unlike the room data notice above, which also renews seats, cards
    // and chat counts.
    [Game.APP_GAME_ROOM_DATA_RESP]: ({ chessData }) => this.view.chessboard.renderChessPiece(chessData?.chess),
    [Game.APP_CHESS_DATA_NOTIFY_RESP]: ({ chessData }) => this.view.chessboard.checkBoard(chessData?.chess),
    [Game.APP_OBSTACLES_NOTIFY_RESP]: (obstacles) => this.view.chessboard.dealObstacleInfo(obstacles),
    // While the model is silent the list is dropped, not queued.
    [Game.APP_MOVEABLE_CHESS_LIST_NOTIFY_RESP]: (list) => {
      if (!ModelLocator.isSilent) this.view.chessboard.choice.serverMoveableChessListNotify(list);
    },

    [Game.APP_PLAYER_ROUND_STATUS_NOTIFY_RESP]: (status) => this.view.player.turn.serverPlayerRoundStatusNotify(status),
    [Game.APP_THROW_DICE_NOTIFY_RESP]: (thrown) => {
      if (!ModelLocator.isSilent) this.view.player.throwing.serverThrowDiceNotify(thrown);
    },
    // Success needs no action here. A reply without a code also counts as a failure and allows
    // another rethrow.
    [Game.APP_RE_THROW_DICE_RESP]: ({ respCode }) => {
      if (respCode?.errCode !== 'SUCC') this.view.player.throwing.allowRethrow();
    },
    [Game.APP_PLAYER_STATUS_NOTIFY_RESP]: (status) => this.view.player.serverPlayerStatusNotify(status),
    [Game.APP_GAME_EXTRA_EARN_NOTIFY_RESP]: (earnings) => this.view.player.money.handleExtraEarn(earnings),
  };

  /** Half a message would leave half a board, so one that cannot be drawn is dropped whole. */
  override handleNotification<N extends NoticeName>(notice: Notification<N>): void {
    // The check runs before the base class does, so a rejected notice leaves the view untouched
    // and only logs a warning.
    if (isPossibleMessage(notice)) super.handleNotification(notice);
    else console.warn(`${notice.name} names a piece, a cell or a die that does not exist`);
  }
}
