/*
 * Checks the forgiving reading of the wire shapes on one record that uses most kinds of field. A
 * table pins single cases, a list with bad entries shows what a missing id costs, and generated
 * JSON checks the types that come out.
 */
import fc from 'fast-check';
import { expect, test } from 'vitest';
import { dictionary, flag, id, ifSent, list, maybe, needed, number, record, slots, text } from './shapes';

const Player = record({
  userId: needed(id),
  name: text,
  level: number,
  rank: record({ points: number }),
  vip: maybe(flag),
  avatar: ifSent(text),
  items: dictionary(list(number)),
});
/**
 * Has no `vip` or `avatar` key, since `toStrictEqual` tells an absent key from one set to
 * undefined.
 */
const BLANK = { userId: 7, name: '', level: 0, rank: { points: 0 }, items: {} };

test.each<[string, object, object]>([
  ['missing fields are blank, optional ones absent', {}, {}],
  ['null is no value', { name: null, level: null, rank: null, vip: null, items: null }, {}],
  ['nor is another type', { name: {}, level: 'high', rank: [], items: [] }, {}],
  ['numbers and texts pass for each other', { name: 5, level: '12', vip: 1 }, { name: '5', level: 12, vip: true }],
  ['an empty field that is sent clears', { avatar: null }, { avatar: '' }],
  ['bad entries cost only themselves', { items: { a: [0, null, {}, 2], b: 7 } }, { items: { a: [0, 2] } }],
  ['unknown fields pass', { later: [null] }, { later: [null] }],
])('%s', (_, sent, read) => {
  expect(Player.read({ userId: 7, ...sent })).toStrictEqual({ ...BLANK, ...read });
});

test('a record without a needed field leaves its list, but keeps its slot', () => {
  // The first four fail in turn for a missing id, an empty one, one of another type, and no record
  // at all.
  const sent = [{}, { userId: '' }, { userId: [] }, null, { userId: 7 }];
  expect(list(Player).read(sent)).toEqual([BLANK]);
  expect(slots(Player).read(sent)).toEqual([null, null, null, null, BLANK]);
});

test('whatever JSON a field holds, what is read has the declared type', () => {
  fc.assert(
    fc.property(fc.jsonValue(), (any) => {
      // `userId` stays valid, or the whole record would be nothing.
      const read = Player.read({ userId: 7, name: any, level: any, rank: any, items: { a: any } });
      expect(read?.name).toBeTypeOf('string');
      expect([read?.level, read?.rank.points, ...(read?.items.a ?? [])].every(Number.isFinite)).toBe(true);
    }),
  );
});
