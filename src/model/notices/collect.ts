import { named } from './named';

/** The collection. */
export const collectNotices = {
  ...named('APP_Collect_SendGiftStart', 'APP_Collect_SendGiftSuc', 'APP_Collect_WornChanged'),
  APP_Collect_PropChangeNotify: 'APP_COLLECT_PROP_CHANGE_RESP',
} as const;
