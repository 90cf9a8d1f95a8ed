import { named } from './named';

/** The shop. */
export const shopNotices = named('APP_UPDATE_SHOP_FREETIP', 'APP_UPDATE_SHOP_EGGINFOACTIVE');
