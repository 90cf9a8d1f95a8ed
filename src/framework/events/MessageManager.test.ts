/*
 * Pins the delivery rules of the bus and of `Listener`: changes made during a dispatch do not
 * affect that dispatch, and a removal from the bus takes one matching registration. Each test
 * builds its own bus or `Listener`, so nothing passes between them through the shared `Instance`.
 */
import { expect, test, vi } from 'vitest';
import { Listener } from './Listener';
import { MessageEventData } from './MessageEventData';
import { MessageManager } from './MessageManager';

const EVENT = 'LanguageEvent.CHANGE';

test('a dispatch works on the listeners that it began with', () => {
  const bus = new MessageManager();
  const [removed, added] = [vi.fn(), vi.fn()];
  bus.once(EVENT, () => {
    bus.off(EVENT, removed);
    bus.on(EVENT, added);
  });
  bus.on(EVENT, removed);
  bus.dispatchEvent(EVENT, 'fr');
  bus.dispatchEvent(EVENT, 'ar');
  // Taken off during the 'fr' dispatch, the listener still hears 'fr', because that dispatch walks
  // the list it began with.
  expect(removed.mock.calls).toEqual([[EVENT, 'fr']]);
  expect(added.mock.calls).toEqual([[EVENT, 'ar']]);
});

test('a double registration runs twice, on its target, and leaves one at a time', () => {
  const bus = new MessageManager();
  const [listener, target] = [vi.fn(), {}];
  bus.on(EVENT, listener, target);
  bus.on(EVENT, listener, target);
  // Targets are compared by identity, so this fresh object matches neither registration.
  bus.off(EVENT, listener, {});
  bus.dispatchEvent(EVENT, 'en');
  bus.off(EVENT, listener, target);
  bus.dispatchEvent(EVENT, 'en');
  expect(listener.mock.contexts).toEqual([target, target, target]);
});

test("clearing an owner's registrations leaves those of others", () => {
  const bus = new MessageManager();
  const owner = new MessageEventData(bus);
  const [own, other] = [vi.fn(), vi.fn()];
  owner.on(EVENT, own);
  bus.on(EVENT, other);
  owner.clear();
  owner.dispatchEvent(EVENT, 'en');
  expect([own.mock.calls.length, other.mock.calls.length]).toEqual([0, 1]);
});

test('a once handler added during a fire waits for the next, and for that alone', () => {
  const listener = new Listener<[number]>();
  const late = vi.fn();
  listener.once(() => listener.once(late));
  for (const round of [1, 2, 3]) listener.fire(round);
  // Round 1 runs the outer handler, which adds `late`; round 2 calls and drops it; round 3 finds
  // nothing.
  expect(late.mock.calls).toEqual([[2]]);
});
