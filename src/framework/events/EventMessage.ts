/** The app's own state changes, as `Root` announces them on the event bus. */
export const EventMessage = {
  GAME_SHOW: 'GAME_ENTER',
  GAME_HIDE: 'GAME_EXIT',
  GAME_RESIZE: 'GAME_RESIZE',
  GAME_FULL_SCREEN: 'GAME_FULL_SCREEN',
  GAME_ORIENTATION: 'GAME_ORIENTATION',
} as const;

export type AppStateEvent = (typeof EventMessage)[keyof typeof EventMessage];

/**
 * Every event name with the tuple of values that it carries. The rooms that own events add them:
 * `declare module '@/framework/events/EventMessage' { interface EventPayloads { Paid: [amount: number] } }`.
 */
export interface EventPayloads extends Record<AppStateEvent, []> {}

export type EventName = keyof EventPayloads;

/** A listener gets the event's name first, so that one function can serve several events. */
export type BusListener<E extends EventName> = (event: E, ...payload: EventPayloads[E]) => void;
