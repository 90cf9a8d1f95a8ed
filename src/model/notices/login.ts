import { named } from './named';

/** Sign-in. */
export const loginNotices = named(
  'APP_LOGIN_RESP',
  'APP_LOGIN_RECONNECTED',
  'APP_LOGIN_AROUSE',
  'APP_LOGIN_HTTP_LOGIN_NATIVE_BIND',
  'APP_LOGIN_HTTP_LOGIN_NATIVE',
);
