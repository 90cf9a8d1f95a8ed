/*
 * Checks that `StorageManager` with encryption on hides, restores and separates its entries, and
 * what it answers for values it cannot read or store. Each test builds its own `LocalStore`; two
 * managers over one store stand for two runs of the game. The last test leaves the manager out and
 * drives `LocalStore` over a device that throws.
 */
import { expect, test } from 'vitest';
import { type DeviceStore, LocalStore } from '@/engine/localStore';
import { StorageManager } from './StorageManager';

function keyed(store = new LocalStore(), seed = 'seed') {
  const storage = new StorageManager(store, true);
  storage.init(seed, 'vector');
  return storage;
}

test('values survive a restart, and neither keys nor values lie in the clear', () => {
  const store = new LocalStore();
  keyed(store).set('language', { code: 'français 🎲' });
  expect(keyed(store).getJson('language')).toEqual({ code: 'français 🎲' });
  expect(
    store
      .keys()
      .flatMap((key) => [key, store.getItem(key)])
      .join(),
  ).not.toMatch(/language|français/);
});

test('an entry that does not decrypt or parse reads as absent', () => {
  const store = new LocalStore();
  keyed(store).set('token', 'not JSON');
  expect(keyed(store).getJson('token', 'none')).toBe('none');
  // Entry names are hashed without the seed, so this manager finds the entry but fails to decrypt
  // it.
  expect(keyed(store, 'another seed').get('token', 'none')).toBe('none');
  // Not valid base64, so decoding already throws inside `aesDecrypt`, which turns that into null.
  for (const key of store.keys()) store.setItem(key, '%%%');
  expect(keyed(store).get('token', 'none')).toBe('none');
});

test('zeros, empty texts and what cannot be stored', () => {
  const storage = keyed();
  const read = (value: unknown) => {
    storage.set('key', value);
    return [storage.get('key', 'none'), storage.getNumber('key', 7), storage.getBoolean('key')];
  };
  expect(read(0)).toEqual(['0', 0, false]);
  // `Number('0.0')` is 0 and so falsy; only the exact text '0' is let through as zero.
  expect(read('0.0')).toEqual(['0.0', 7, false]);
  expect(read('')).toEqual(['', 7, false]);
  expect(read('TRUE')).toEqual(['TRUE', 7, true]);
  // A function is refused before anything is written, so the 'TRUE' of the line above is still
  // there.
  expect(read(() => 1)).toEqual(['TRUE', 7, true]);
  expect(read(null)).toEqual(['none', 7, false]);
});

test('users do not share entries', () => {
  const storage = keyed();
  storage.set('key', 'device');
  storage.setUser('7');
  expect(storage.get('key')).toBe('');
});

test('a full or blocked device keeps changes in memory', () => {
  const refuse = () => {
    throw new Error('refused');
  };
  const device: DeviceStore = {
    getItem: () => 'old',
    setItem: refuse,
    removeItem: refuse,
    clear: refuse,
    key: refuse,
    length: 1,
  };
  const store = new LocalStore(device);
  store.setItem('a', 'new');
  store.removeItem('b');
  // 'a' and 'b' answer from memory, where the removal of 'b' hides the device's 'old'; 'c' was
  // never touched and falls through to the device.
  expect(['a', 'b', 'c'].map((key) => store.getItem(key))).toEqual(['new', null, 'old']);
  expect(store.keys()).toEqual(['a']);
});
