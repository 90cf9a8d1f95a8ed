/*
 * Forwards notices to the parts of the player view that deal with them, such as money, social,
 * turn and throwing. The handlers keep no state and make no decisions, so checks belong in the
 * methods they call. The view registers this mediator in its `initUI`.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { PlayerViewReflex } from './PlayerViewReflex';

const { Event, Game, Player, Room, RoundEvent } = Notices;

/** What reaches the seats without passing the game view: money, gifts, voice, chat and cards. */
export class PlayerViewMediator extends Mediator<PlayerViewReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Event.APP_PROMPT_GIVE_DICE_EVENT]: () => this.view.turn.promptGiveDice(),
    // The number is taken as a client seat, not the server's, and `seatAt` throws a RangeError if
    // there is no such seat.
    [Event.APP_PLAYER_RESET_TOUZI_ANIMATION_EVENT]: (seat) => this.view.seatAt(seat).die.resetTouziAnim(),
    [Game.APP_GAME_IN_GAME_CAPITAL_NOTIFY_RESP]: (pools) => this.view.money.updateAllPlayerCoins(pools),
    // Passed on for any match; the view itself ignores it outside a tournament.
    [Game.APP_GAME_RACE_ROOM_TRUSTED_ROUNDS_NOTIFY_RESP]: ({ userId, trustedRounds }) =>
      this.view.updateRaceUserTrustInfo(userId, trustedRounds),
    [Game.APP_GAME_CHAT_MESSAGE_RESP]: (message) => this.view.social.serverChatNotify(message),
    [Player.APP_PLAYER_PLAY_GIFT]: (gift) => this.view.social.__playingGift(gift),
    [Player.APP_PLAYER_GIFT_ICON]: (gift) => this.view.social.__updateGiftIcon(gift),
    [Player.APP_PLAYER_VOICE_CHAT]: (voice) => this.view.social.__voiceChat(voice),
    [Room.APP_ROOM_VOICE_USING]: () => this.view.social.__voiceUsing(),
    [RoundEvent.APP_ROUND_EVENT_TRIGGERED]: (trigger) => this.view.throwing.triggerRoundEvent(trigger),
  };
}
