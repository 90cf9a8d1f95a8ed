/*
 * Routes notices to two parts of the board view: those about seats and turns go to `choice`, those
 * about event cards to `markers`.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ChessboardViewReflex } from './ChessboardViewReflex';

const { Event, Game, RoundEvent } = Notices;

/** What the seats and the keeper of the cards tell the board. */
export class ChessViewMediator extends Mediator<ChessboardViewReflex> {
  /**
   * The arrows read `view.choice` and `view.markers` when a notice comes, not when the table is
   * built, so those parts need not exist before then.
   */
  protected readonly handlers: NoticeHandlers = {
    [Event.APP_CLOSE_BREATHING_ANIMATION_EVENT]: (seat) => this.view.choice.closeBreathingAnimation(seat),
    [Event.APP_HIDE_PIECE_LIGHT_ANIMATION_EVENT]: (seat) => this.view.choice.hidePieceLightAnim(seat),
    [Event.APP_CLOSE_CHOOSE_EVENT]: (idlePieces) => this.view.choice.clickBtnCloseChoose(idlePieces),
    [Game.APP_PLAYER_ROUND_STATUS_NOTIFY_RESP]: (status) => this.view.choice.serverPlayerRoundStatusNotify(status),
    [RoundEvent.APP_ROUND_EVENT_TRIGGERED_CHESS]: (card) => this.view.markers.handleRoundEventTriggered(card),
    [RoundEvent.APP_ROUND_EVENT_REMOVE]: (card) => this.view.markers.handleRoundEventRemove(card),
    [RoundEvent.APP_ROUND_EVENT_CREATE]: (card) => this.view.markers.handleRoundEventCreate(card),
    // Clears every marker, so cards that should still lie on the board must be created after it.
    [RoundEvent.APP_ROUND_EVENT_REFRESH]: () => this.view.markers.handleRoundEventRefresh(),
  };
}
