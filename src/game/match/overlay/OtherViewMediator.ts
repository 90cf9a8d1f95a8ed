/*
 * Turns two notices into calls on the overlay view, so their senders need no reference to it; the
 * view registers this mediator when it is set up.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { OtherViewReflex } from './OtherViewReflex';

/** Sets off the flashes over a match. */
export class OtherViewMediator extends Mediator<OtherViewReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Event.APP_OTHER_SURPRISED_TRICK_EVENT]: () => this.view.surprised(),
    [Notices.Event.APP_OTHER_GAME_START_TRICK_EVENT]: () => this.view.gameStart(),
  };
}
