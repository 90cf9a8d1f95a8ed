import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { SettlementOrdinaryPageReflex } from './SettlementOrdinaryPageReflex';

/** Tells the page of a new room, of the others' answers to a rematch, and of the balance. */
export class SettlementOrdinaryMediator extends Mediator<SettlementOrdinaryPageReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Game.APP_GAME_MATCH_MSG_NOTIFY_RESP]: (body) => this.view.notifyRematchRoom(body),
    [Notices.Game.APP_GAME_REMATCH_NOTIFY_RESP]: (body) => this.view.notifyHandleRematch(body),
    [Notices.Game.APP_GAME_RECAPITAL_NOTIFY_RESP]: () => this.view.notifyReflash(),
  };
}
