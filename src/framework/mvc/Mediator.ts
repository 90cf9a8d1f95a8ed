import type { BodyOf, NoticeName, Notification } from './Notification';
import { Notifier } from './Notifier';

export type NoticeHandlers = { readonly [N in NoticeName]?: (body: BodyOf<N>) => void };

/**
 * Turns notices into calls on one view. Its table of handlers is all that a mediator needs:
 *
 *     class ChestMediator extends Mediator<ChestReflex> {
 *       protected readonly handlers: NoticeHandlers = {
 *         [Notices.Event.CHANGE_LANGUAGE]: () => this.view.languageLayout(),
 *       };
 *     }
 */
export abstract class Mediator<View = unknown> extends Notifier {
  readonly mediatorName: string;
  protected abstract readonly handlers: NoticeHandlers;

  constructor(
    readonly view: View,
    name?: string,
  ) {
    super();
    this.mediatorName = name ?? new.target.NAME;
  }

  listNotificationInterests(): NoticeName[] {
    return Object.keys(this.handlers) as NoticeName[];
  }

  handleNotification<N extends NoticeName>(notice: Notification<N>): void {
    this.handlers[notice.name]?.(notice.body);
  }

  onRegister(): void {}

  onRemove(): void {}
}

/** Hears no notice. While it is registered, others can tell that its screen is open. */
export abstract class SilentMediator<View = unknown> extends Mediator<View> {
  protected readonly handlers: NoticeHandlers = {};
}
