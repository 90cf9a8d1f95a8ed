/*
 * Checks the linked lists against a plain array under random edits, and the other containers and
 * helpers against fixed examples. The random test applies the same edits to both sides and
 * compares them after every step, so a failure shows at the first edit that parts them. Several
 * expectations call methods that change their data in place, so the order of calls within them
 * matters.
 */
import fc from 'fast-check';
import { expect, test } from 'vitest';
import { ArrayExt } from './ArrayExt';
import { Task } from './behaviourTree';
import { CircularLinkedList, DoublyCircularLinkedList, LinkedList } from './LinkedList';
import { List } from './List';
import { SciencenM } from './SciencenM';
import { TsUtils } from './TsUtils';

test.each([LinkedList, CircularLinkedList, DoublyCircularLinkedList])('%o does what a plain list does', (Type) => {
  // Indexes from -1 to 4 reach both ends and places outside the list. The value inserted is the
  // step's number, so no two elements are alike and a misplaced one shows.
  const edits = fc.array(fc.tuple(fc.boolean(), fc.integer({ min: -1, max: 4 })));
  fc.assert(
    fc.property(edits, (steps) => {
      const list: LinkedList<number> = new Type<number>();
      const plain: number[] = [];
      for (const [value, [inserts, index]] of steps.entries()) {
        // A negative index needs its own case, as `splice(-1, 1)` would remove the plain array's
        // last element. Past the end `splice` gives an empty array, hence undefined.
        if (!inserts) expect(list.removeAt(index)).toBe(index < 0 ? undefined : plain.splice(index, 1)[0]);
        else if (list.insertAt(index, value)) plain.splice(index, 0, value);
        expect(list.toArray()).toEqual(plain);
      }
      if (list instanceof CircularLinkedList) expect(list.isCircular()).toBe(plain.length > 0);
      if (list instanceof DoublyCircularLinkedList) {
        // The index is read before `pop` shortens the array: for [7, 8] this expects 1 with 8,
        // then 0 with 7. An array left empty shows that the walk skipped nothing.
        list.reverseForEach((value, index) => expect([index, value]).toEqual([plain.length - 1, plain.pop()]));
        expect(plain).toEqual([]);
      }
    }),
  );
});

test('a list of unique elements refuses doubles and bad indexes', () => {
  const list = new List<string>();
  expect([list.push('a'), list.unshift('a'), list.count]).toEqual([true, false, 1]);
  expect(() => list.get(5)).toThrow('超出索引范围:5/1');
  expect(() => list.remove('b')).toThrow('要删除的内容不在列表中！b');
});

test('list operations', () => {
  const odd = [1, 3, 5];
  expect([ArrayExt.binaryInsert(odd, 3, true), ArrayExt.binaryInsert(odd, 4), odd]).toEqual([1, 2, [1, 3, 4, 5]]);
  // The last element, 5, fills the gap, so the order is not kept.
  expect([ArrayExt.fastRemoveAt(odd, 0), odd]).toEqual([1, [5, 3, 4]]);
  expect(ArrayExt.remove([1, 1, 2, 1], 1)).toEqual([2]);
  expect(ArrayExt.binaryDistinct([1, 1, 1, 2, 3, 3])).toEqual([1, 2, 3]);
  expect(ArrayExt.groupBy(['b', 2, 'a', 1, 'b'], String).map(({ key }) => key)).toEqual(['1', '2', 'b', 'a']);
  expect(ArrayExt.orderByDesc(['b', 'aa', 'c'], ({ length }) => length, String)).toEqual(['aa', 'c', 'b']);
});

test('a deep copy keeps classes and cycles, and shares nothing', () => {
  const source = { list: new List<number>(), dates: new Map([[1, new Date(5)]]), self: {} };
  source.self = source;
  const copy = TsUtils.deepClone(source);
  expect(copy).toStrictEqual(source);
  // The copy is entered in `seen` before its fields are cloned, so the cycle ends at the copy and
  // not at the source.
  expect(copy.self).toBe(copy);
  expect(copy.dates.get(1)).not.toBe(source.dates.get(1));
});

test('arithmetic on digit texts', () => {
  const math = SciencenM.instance;
  expect([math.addition('1.9', '1.9'), math.addition('007', '1'), math.subtraction('5', '12')]).toEqual([
    '2',
    '008',
    '-7',
  ]);
  // 1.5 × 2 is worked out as 15 × 2 = 30, divided by 10. For 60 / 0.2 the points are dropped, 60 /
  // 2 = 30, and the one decimal of the divisor multiplies that by 10.
  expect([math.accMul('1.5', '2'), math.accDiv('60', '0.2'), math.accDiv('1', '0')]).toEqual(['3', '300', '0']);
  expect(['9999', '12345', '100000000'].map((text) => math.format(text))).toEqual(['9999', '1.2万', '1亿']);
  expect(() => math.addition('-1', '1')).toThrow();
});

test('a task of a behaviour tree reports upward through its parents', () => {
  const heard: string[] = [];
  const [root, branch, leaf] = [new Task(), new Task(), new Task()];
  Object.assign(root, { success: () => heard.push('success'), fail: () => heard.push('fail') });
  branch.parent = root;
  leaf.parent = branch;
  leaf.run({});
  leaf.fail();
  leaf.success();
  expect(heard).toEqual(['fail', 'success']);
});
