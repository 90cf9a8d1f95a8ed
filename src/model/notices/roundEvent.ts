import { named } from './named';

/** The event cards on the board. */
export const roundEventNotices = named(
  'APP_ROUND_EVENT_CREATE',
  'APP_ROUND_EVENT_TRIGGERED',
  'APP_ROUND_EVENT_TRIGGERED_CHESS',
  'APP_ROUND_EVENT_REMOVE',
  'APP_ROUND_EVENT_REFRESH',
  'APP_ROUND_EVENT_SHOW',
);
