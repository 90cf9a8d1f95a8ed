import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { RankMatchPageReflex } from './RankMatchPageReflex';

const { RankMatch, Game } = Notices;

/** Keeps the ranked page up with the search, and passes on what the results ask of it. */
export class RankMatchPageReflexMediator extends Mediator<RankMatchPageReflex> {
  protected readonly handlers: NoticeHandlers = {
    [RankMatch.APP_RankMatch_StartMatching]: () => this.view.startMatching(),
    [RankMatch.APP_RankMatch_CancelMatching]: () => this.view.showIdle(),
    [RankMatch.APP_RankMatch_OpenRankMatchChest]: () => this.view.openChests(),
    [RankMatch.APP_RankMatch_Test]: () => {},
    [Game.APP_GAME_MATCH_MSG_NOTIFY_RESP]: ({ respCode }) => {
      if (respCode?.errCode === 'SUCC') this.view.canClickCancel = false;
    },
  };
}
