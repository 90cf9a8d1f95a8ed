/** Who is a friend, and who hears of it. */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import type { Id } from '@/net/api/common';
import type { BaseReflection } from '@/ui/view/BaseReflection';

export const isFriend = (userId: Id): boolean =>
  Apps.httpProxy.friends?.friends.some((friend) => String(friend.userId) === String(userId)) ?? false;

/** Has any view follow when a friend has been won or lost, and is named after it. */
export class CircleMediator extends Mediator<BaseReflection> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_LIST_UPDATE]: () => void this.view.reload(),
  };

  constructor(view: BaseReflection) {
    super(view, `${view.constructor.name.replace('Reflex', '')}Mediator`);
  }
}

export class FriendFbListMediator extends CircleMediator {}
