import type { NoticeName, Notification } from './Notification';
import { Notifier } from './Notifier';

/** Work bound to a notice name. A new command is made for every notice. */
export abstract class Command<N extends NoticeName = NoticeName> extends Notifier {
  abstract execute(notice: Notification<N>): void;
}

export type CommandClass<N extends NoticeName = NoticeName> = new () => Command<N>;
