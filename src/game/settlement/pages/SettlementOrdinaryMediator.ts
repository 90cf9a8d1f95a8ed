import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Notices } from '@/model/Notices';
import type { SettlementOrdinaryPageReflex } from './SettlementOrdinaryPageReflex';

/** The page offers no rematch, so what the server says of one is only logged. */
export class SettlementOrdinaryMediator extends Mediator<SettlementOrdinaryPageReflex> {
  static readonly NAME = 'SettlementOrdinaryMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Game.APP_GAME_MATCH_MSG_NOTIFY_RESP]: (body) => veltro.log.logView(body, 'notifyRematchRoom'),
    [Notices.Game.APP_GAME_REMATCH_NOTIFY_RESP]: (body) => veltro.log.logView(body, 'notifyHandleRematch'),
    [Notices.Game.APP_GAME_RECAPITAL_NOTIFY_RESP]: (body) => veltro.log.logView(body, 'notifyReflash'),
  };
}
