/*
 * Pairs each refusal code of the tournaments with the text shown for it, and refuses a request
 * with both.
 */
import { RaceHttpErrCodeDefine as Code } from '@/net/api/tournament';
import { refuse } from '../core/Refusal';

/**
 * The satisfies clause makes a code without a text a compile error.
 */
export const REFUSALS = {
  [Code.INSUFFICIENT_TICKETS_TOURNAMENTS]: 'Not enough tickets.',
  [Code.INSUFFICIENT_COIN_TOURNAMENTS]: 'Not enough gold.',
  [Code.INSUFFICIENT_DIAMOND_TOURNAMENTS]: 'Not enough diamonds.',
  [Code.TOURNAMENT_PARAM_ERROR]: 'Invalid tournament settings.',
  [Code.INSUFFICIENT_COIN_JOIN_TOURNAMENTS]: 'Not enough gold.',
  [Code.INSUFFICIENT_DIAMOND_JOIN_TOURNAMENTS]: 'Not enough diamonds.',
  [Code.USER_NOT_IN_TOURNAMENT_ROOM]: 'You are not in this tournament.',
  [Code.TOURNAMENT_ROOM_NOT_EXISTS]: 'There is no such tournament.',
  [Code.TOURNAMENT_ALREADY_STARTED]: 'The tournament has already started.',
  [Code.TOURNAMENT_PLEASE_WAIT]: 'The tournament is full and about to start.',
  [Code.TOURNAMENT_DISMISSED]: 'The tournament has been disbanded.',
  [Code.TOURNAMENT_ALREADY_ENDED]: 'This kind of tournament is closed.',
} satisfies Record<Code, string>;

/**
 * Returning never lets callers write `value ?? refuseWith(code)` and keep the type of the value
 * alone.
 */
export function refuseWith(code: Code): never {
  return refuse(REFUSALS[code], code);
}
