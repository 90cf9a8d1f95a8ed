/*
 * Hands each pop-up notice to the open banner host, whose updatePopupMsg decides whether it is
 * stacked there.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { PopupMsgNotify } from './PopupMsgNotify';

export class PopupMsgNotifyMediator extends Mediator<PopupMsgNotify> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Home.APP_HOME_POPUPMSGNOTIFY]: (popup) => this.view.updatePopupMsg(popup),
  };
}
