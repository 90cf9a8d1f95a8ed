import { named } from './named';

/** The start of the app. */
export const mainNotices = named('APP_MAIN_INIT');

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_MAIN_INIT: undefined;
  }
}
