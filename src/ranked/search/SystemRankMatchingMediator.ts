import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import { OVERLAY_MEDIATOR } from './rankedSearch';
import type { SystemRankMatching } from './SystemRankMatching';

/** While it is registered, a found match is left to the overlay, which hears of it by the event that follows. */
export class SystemRankMatchingMediator extends Mediator<SystemRankMatching> {
  static readonly NAME = OVERLAY_MEDIATOR;

  protected readonly handlers: NoticeHandlers = {
    [Notices.Game.APP_GAME_MATCH_MSG_NOTIFY_RESP]: () => {},
  };
}
