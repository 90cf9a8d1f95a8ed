import type { EventName } from '@/framework/events/EventMessage';

const OTHERS = { DailyMatchClose: 'DAILY_MATCH_CLOSE' } as const;

/**
 * The names of the events on the app-wide bus, `veltro.message`. Each is declared in its owner's `payloads.ts`, with what it
 * carries, and all but `OTHERS` are their own values.
 */
export const GameEvent = new Proxy(OTHERS as typeof OTHERS & { readonly [Name in EventName]: Name }, {
  get: (others, name) => Reflect.get(others, name) ?? name,
});
