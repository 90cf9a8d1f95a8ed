import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { RankView } from './RankView';

/** The only listener to a finished period's result, which therefore shows over an open board alone. */
export class RankViewMediator extends Mediator<RankView> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Rank.APP_Rank_ResultNotify]: (result) => this.view.rankResultNotify(result),
  };
}
