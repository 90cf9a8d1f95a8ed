/*
 * Passes the app's notices on to the hall view it is registered for and keeps no state of its own.
 * HallBase registers it in prepare, before the first page is built, so notices can arrive while
 * the hall is still opening.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Notices } from '@/model/Notices';
import type { HallBase } from './HallBase';

const { Hall, Game, Event } = Notices;

/** Serves either hall: page changes, the chat bubble, and the checks after a login or a match. */
export class HallViewMediator extends Mediator<HallBase> {
  /**
   * The handlers look up the view when a notice arrives, not when this table is created.
   */
  protected readonly handlers: NoticeHandlers = {
    [Hall.APP_HALL_LOGIN_RESP]: () => this.view.__reLogin(true),
    [Hall.APP_HALL_FOOTING_CHANGE]: (change) => this.view.__pageChange(change),
    [Hall.APP_HALL_UPDATE_REDPOINT]: () => this.view.notifyUpdateRedPoint(),
    [Hall.APP_HALL_SHOP_FREETIP]: () => this.view.updateHalltg(),
    [Game.APP_GAME_MATCH_MSG_NOTIFY_RESP]: () => {},
    [Event.CHANGE_LANGUAGE]: () => this.view.languageLayout(veltro.language.current),
    [Hall.APP_HALL_GUIDEPLAYRECOMMEND]: () => this.view.guidePlayRecommend(),
    [Hall.APP_HALL_CHATMINI]: (body) => this.view.notifyChatMini(body),
    [Hall.APP_HALL_ON_CHAT_MSG_UPDATE_LIST]: () => this.view.notifyUpdateChatData(),
    [Hall.APP_HALL_ALMS_VERIFICATION]: () => this.view.checkAlmsVerification(),
  };
}
