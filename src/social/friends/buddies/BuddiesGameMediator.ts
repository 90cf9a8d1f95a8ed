import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { BuddiesGameReflex } from './BuddiesGameReflex';

export class BuddiesGameMediator extends Mediator<BuddiesGameReflex> {
  static readonly NAME = 'BuddiesGameMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_LIST_UPDATE]: (force) => void this.view.__friendsListUpdate(force),
  };
}
