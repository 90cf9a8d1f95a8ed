import type { GoodsType, HallPageType } from '../EnumLocator';
import type { ConversationParams } from '../records/chatRecords';
import { named } from './named';

/** The hall's shell. */
export const hallNotices = named(
  'APP_HALL_LOGIN_RESP',
  'APP_HALL_FACEBOOK',
  'APP_HALL_FOOTING_CHANGE',
  'APP_HALL_ON_CHAT_MSG',
  'APP_HALL_ON_CHAT_MSG_UPDATE',
  'APP_HALL_ON_CHAT_MSG_UPDATE_LIST',
  'APP_HALL_UPDATE_REDPOINT',
  'APP_HALL_SHOP_FREETIP',
  'APP_HALL_GUIDEPLAYRECOMMEND',
  'APP_HALL_CHATMINI',
  'APP_HALL_ALMS_VERIFICATION',
);

export interface HallPageChange {
  pageEnum: HallPageType;
  page?: number;
  /** The shop's tab. */
  type?: GoodsType;
  /** The part of the friends page to open. */
  pageSub?: number;
  params?: ConversationParams;
}
