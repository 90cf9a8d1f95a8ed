import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { FriendsPageReflex } from './FriendsPageReflex';

/** By its name the rest of the game tells whether the social page is open. */
export class FriendsPageMediator extends Mediator<FriendsPageReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_PAGE_CHATPAGE]: ({ pageId, params }) => this.view.notifySwitchPage(pageId, params),
    [Notices.Hall.APP_HALL_UPDATE_REDPOINT]: () => this.view.notifyUpdateRedPoint(),
  };
}
