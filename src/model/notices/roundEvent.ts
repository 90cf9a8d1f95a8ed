import type { Card, CardEventTriggerNotifyResp } from '@/net/proto/ludo';
import { named } from '../named';

/** The event cards on the board. */
export const roundEventNotices = named(
  'APP_ROUND_EVENT_CREATE',
  'APP_ROUND_EVENT_TRIGGERED',
  'APP_ROUND_EVENT_TRIGGERED_CHESS',
  'APP_ROUND_EVENT_REMOVE',
  'APP_ROUND_EVENT_REFRESH',
  'APP_ROUND_EVENT_SHOW',
);

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_ROUND_EVENT_CREATE: Card;
    APP_ROUND_EVENT_TRIGGERED: CardEventTriggerNotifyResp;
    APP_ROUND_EVENT_TRIGGERED_CHESS: Card;
    APP_ROUND_EVENT_REMOVE: Card;
    APP_ROUND_EVENT_REFRESH: undefined;
    APP_ROUND_EVENT_SHOW: undefined;
  }
}
