/*
 * A bell is rung twice while its first listener changes the subscriptions and throws.
 */
import { expect, it } from 'vitest';
import { Emitter } from './Emitter';
import { takeFaults } from './testing/stage';

it('calls each pair of listener and owner once, and none that was removed or added during the event', () => {
  const bell = new Emitter<{ ring: [] }>();
  const heard: string[] = [];
  function note(this: { name: string }): void {
    heard.push(this.name);
  }
  const [twice, once, removed, added] = ['twice', 'once', 'removed', 'added'].map((name) => ({ name }));
  // Subscribed first, so that it runs before `removed` gets its turn.
  bell.on('ring', () => {
    bell.offOwner(removed);
    bell.on('ring', note, added);
    throw new Error('costs only this listener');
  });
  for (const owner of [twice, twice, removed]) bell.on('ring', note, owner);
  bell.once('ring', note, once);
  bell.emit('ring');
  bell.emit('ring');
  // The first ring reaches `twice` and `once`, the second `twice` and `added`; the throwing
  // listener leaves one fault per ring.
  expect([heard, takeFaults().length]).toEqual([['twice', 'once', 'twice', 'added'], 2]);
});
