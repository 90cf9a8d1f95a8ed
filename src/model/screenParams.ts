import type { UIID } from './UIID';

/**
 * What each screen is opened with. A screen adds its entry in its own `prefabs.ts`.
 * A type that admits `undefined` makes the argument optional.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ScreenParams {}

export type ParamsOf<Id extends UIID> = Id extends keyof ScreenParams ? ScreenParams[Id] : unknown;

/** The arguments that follow a screen's id: its parameters, required or not, then `Rest`. */
export type ScreenArgs<Id extends UIID, Rest extends unknown[] = []> =
  undefined extends ParamsOf<Id> ? [params?: ParamsOf<Id> | null, ...Rest] : [params: ParamsOf<Id>, ...Rest];
