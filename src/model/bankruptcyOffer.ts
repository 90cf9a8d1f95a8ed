/** For a day after losing the last coin, a player gets a bonus on one gold pack. */
import { clock } from '@/engine';
import { ModelLocator } from './ModelLocator';

const OFFER_MS = 86_400_000;

/** The storage key of the time at which the player last saw the offer's notice. */
export const LAST_REMINDER = 'checkShopFreePop';

export const hasOffer = (): boolean => ModelLocator.shopFreeTime > 0;

export const offerEnd = (): number => ModelLocator.shopFreeTime + OFFER_MS;

export const offerSecondsLeft = (): number => Math.max(0, Math.floor((offerEnd() - clock.now()) / 1000));
