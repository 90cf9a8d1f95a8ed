/** For a day after losing the last coin, a player gets a bonus on one gold pack. */
import { Apps } from './Apps';

const OFFER_SECONDS = 86_400;

/** The storage key of the time at which the player last saw the offer's notice. */
export const LAST_REMINDER = 'checkShopFreePop';

/** Of an offer that began at this time, in milliseconds. The server ends it, so its clock counts. */
export const offerSecondsLeft = (start: number): number =>
  start > 0 ? Math.max(0, Math.floor(start / 1000 + OFFER_SECONDS - Apps.httpProxy.serverTime)) : 0;
