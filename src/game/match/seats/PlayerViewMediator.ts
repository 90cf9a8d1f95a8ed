import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { PlayerViewReflex } from './PlayerViewReflex';

const { Event, Game, RoundEvent } = Notices;

export class PlayerViewMediator extends Mediator<PlayerViewReflex> {
  static readonly NAME = 'PlayerViewMediator';

  protected readonly handlers: NoticeHandlers = {
    [Event.APP_PROMPT_GIVE_DICE_EVENT]: () => this.view.turn.promptGiveDice(),
    [Event.APP_PLAYER_RESET_TOUZI_ANIMATION_EVENT]: (seat) => this.view.seatAt(seat).die.resetTouziAnim(),
    [Game.APP_GAME_IN_GAME_CAPITAL_NOTIFY_RESP]: (pools) => this.view.money.updateAllPlayerCoins(pools),
    [Game.APP_GAME_RACE_ROOM_TRUSTED_ROUNDS_NOTIFY_RESP]: ({ userId, trustedRounds }) =>
      this.view.updateRaceUserTrustInfo(userId, trustedRounds),
    [RoundEvent.APP_ROUND_EVENT_TRIGGERED]: (trigger) => this.view.throwing.triggerRoundEvent(trigger),
  };
}
