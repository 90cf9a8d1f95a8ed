import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { PanelSettlementDialogReflex } from './PanelSettlementDialogReflex';

/** Tells the panel of a new room, of the others' answers to a rematch, and of the balance. */
export class PanelSettementDialogMediator extends Mediator<PanelSettlementDialogReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Game.APP_GAME_MATCH_MSG_NOTIFY_RESP]: (message) => this.view.__rematchRoom(message),
    [Notices.Game.APP_GAME_REMATCH_NOTIFY_RESP]: (answer) => this.view.__onRematchClickHandler(answer),
    [Notices.Game.APP_GAME_RECAPITAL_NOTIFY_RESP]: () => this.view.reflashBtn(),
  };
}
