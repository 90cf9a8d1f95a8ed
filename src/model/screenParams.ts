import type { UIID } from './UIID';

/**
 * What each screen is opened with. Each feature adds its screens' entries in its `prefabs.ts`; a screen without one takes
 * nothing. A type that admits `undefined` makes the argument optional.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ScreenParams {}

export type ParamsOf<Id extends UIID> = Id extends keyof ScreenParams ? ScreenParams[Id] : undefined;

/** The arguments that follow a screen's id: its parameters, required or not, then `Rest`. */
export type ScreenArgs<Id extends UIID, Rest extends unknown[] = []> =
  undefined extends ParamsOf<Id> ? [params?: ParamsOf<Id> | null, ...Rest] : [params: ParamsOf<Id>, ...Rest];
