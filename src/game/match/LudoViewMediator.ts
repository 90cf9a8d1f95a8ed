import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { LudoViewReflex } from './LudoViewReflex';

/** What the match screen itself hears: the microphone, quitting, the first throw, who is bankrupt, and the end. */
export class LudoViewMediator extends Mediator<LudoViewReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Ludo.APP_LUDO_VOICE_STATUS]: (status) => this.view.voice.__updateVoiceStatus(status, true),
    [Notices.Ludo.APP_LUDO_QUIT_ROOM]: () => this.view.exit.quitRoom(),
    [Notices.Ludo.APP_LUDO_FIRST_THROW_DICE]: () => this.view.prizes.toggle(),
    [Notices.Room.APP_ROOM_GAME_PLAYER_DATA_RESP]: ({ roomPlayerGameData }) =>
      this.view.game?.player.bankruptcy.update(roomPlayerGameData?.playerGameData),
  };
}
