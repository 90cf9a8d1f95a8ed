import { named } from './named';

/** Chat. */
export const chatNotices = named('APP_CHAT_NOTIFY');
