import { named } from '../named';

/** The shop. */
export const shopNotices = named('APP_UPDATE_SHOP_FREETIP', 'APP_UPDATE_SHOP_EGGINFOACTIVE');

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_UPDATE_SHOP_FREETIP: undefined;
    /** The cost type of the lucky bag whose bubble opened. */
    APP_UPDATE_SHOP_EGGINFOACTIVE: number;
  }
}
