/*
 * Sends a notice through the facade, its arguments typed by its name.
 */
import type { NoticeArgs, NoticeName } from '@/framework/mvc/Notification';
import { Apps } from '@/model/Apps';

export function notify<N extends NoticeName>(name: N, ...args: NoticeArgs<N>): void {
  Apps.facade.sendNotification(name, ...args);
}
