import { onTestFinished, vi } from 'vitest';
import type { EventName } from '@/framework/events/EventMessage';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import type { UIID } from '@/model/UIID';

/** Every notice sent from now to the end of the test, as its name and body. */
export function hearNotices(): unknown[][] {
  const spy = vi.spyOn(Apps.facade, 'sendNotification');
  onTestFinished(() => spy.mockRestore());
  return spy.mock.calls;
}

/** The names of these bus events, in the order in which they come. */
export function hearEvents(...names: EventName[]): EventName[] {
  const heard: EventName[] = [];
  const listener = (name: EventName, ..._payload: unknown[]) => void heard.push(name);
  for (const name of names) veltro.message.on(name, listener);
  onTestFinished(() => {
    for (const name of names) veltro.message.off(name, listener);
  });
  return heard;
}

/** Gives all that the console has been told since this call. */
export function hearConsole(): () => string {
  const spies = (['log', 'info', 'warn', 'error'] as const).map((level) => vi.spyOn(console, level));
  onTestFinished(() => {
    for (const spy of spies) spy.mockRestore();
  });
  return () => JSON.stringify(spies.flatMap((spy) => spy.mock.calls));
}

/** Notes which screens are asked for and counts them as open, without building them. */
export function pretendScreens() {
  const shown = new Set<number>();
  const open = vi.spyOn(veltro.gui, 'open').mockImplementation((id) => void shown.add(id));
  vi.spyOn(veltro.gui, 'request').mockImplementation((id) => void shown.add(id));
  vi.spyOn(veltro.gui, 'remove').mockImplementation((id) => void shown.delete(id));
  vi.spyOn(veltro.gui, 'has').mockImplementation((id) => shown.has(id));
  const placeOf = (id: number) => veltro.gui.configs[id as UIID]?.place;
  vi.spyOn(veltro.gui, 'isAt').mockImplementation((...places) =>
    [...shown].some((id) => places.some((place) => place === placeOf(id))),
  );
  return { shown, opened: open.mock.calls };
}
