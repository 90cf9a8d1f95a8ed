import { getRandomElement } from '../utils/chance';

type Visitor<T, Result> = (item: T, index: number, list: readonly T[]) => Result;
type Key = number | string;
type KeyOf<T> = (item: T) => Key;

const itself = <T>(item: T) => item as Key;
const compare = (a: Key, b: Key) => (a < b ? -1 : a > b ? 1 : 0);

const matcher = <T>(what: T | Visitor<T, boolean>): Visitor<T, boolean> =>
  typeof what === 'function' ? (what as Visitor<T, boolean>) : (item) => item === what;

function extreme<T>(sign: number, list: readonly T[], valueFor: Visitor<T, Key>): Key | undefined {
  if (list.length === 0) return undefined;
  return list.map(valueFor).reduce((best, value) => (compare(value, best) === sign ? value : best));
}

function sorted<T>(sign: number, list: readonly T[], keys: KeyOf<T>[]): T[] {
  return list.toSorted((a, b) => sign * keys.reduce((order, key) => order || compare(key(a), key(b)), 0));
}

/** Where a key is in a sorted list, or else where it belongs. */
function locate<T>(list: readonly T[], key: Key, keyOf: KeyOf<T>): { index: number; found: boolean } {
  let low = 0;
  let high = list.length - 1;
  while (low <= high) {
    const index = Math.floor((low + high) / 2);
    const order = compare(keyOf(list[index] as T), key);
    if (order === 0) return { index, found: true };
    if (order < 0) low = index + 1;
    else high = index - 1;
  }
  return { index: low, found: false };
}

/** More operations on lists. Each takes the list first; no prototype is touched. */
export class ArrayExt {
  static readonly random = getRandomElement;

  /** Removes, in place, every element that is the value or meets the test. */
  static remove<T>(list: T[], what: T | Visitor<T, boolean>): T[] {
    for (const index of ArrayExt.filterIndex(list, matcher(what)).reverse()) list.splice(index, 1);
    return list;
  }

  static removeOne<T>(list: T[], what: T | Visitor<T, boolean>): T[] {
    const index = list.findIndex(matcher(what));
    if (index >= 0) list.splice(index, 1);
    return list;
  }

  /** Fills the gap with the last element, so the order is lost. */
  static fastRemoveAt<T>(list: T[], index: number): T | undefined {
    if (index < 0 || index >= list.length) return undefined;
    const removed = list[index];
    list.copyWithin(index, -1).pop();
    return removed;
  }

  static fastRemove<T>(list: T[], value: T): boolean {
    const index = list.indexOf(value);
    ArrayExt.fastRemoveAt(list, index);
    return index >= 0;
  }

  static first<T>(list: readonly T[]): T | undefined {
    return list[0];
  }

  static last<T>(list: readonly T[]): T | undefined {
    return list.at(-1);
  }

  /** The largest value, not the element that has it. */
  static max<T>(list: readonly T[], valueFor: Visitor<T, Key> = itself): Key | undefined {
    return extreme(1, list, valueFor);
  }

  static min<T>(list: readonly T[], valueFor: Visitor<T, Key> = itself): Key | undefined {
    return extreme(-1, list, valueFor);
  }

  static distinct<T>(list: readonly T[]): T[] {
    return [...new Set(list)];
  }

  static filterIndex<T>(list: readonly T[], test: Visitor<T, boolean>): number[] {
    return list.flatMap((item, index) => (test(item, index, list) ? [index] : []));
  }

  static count<T>(list: readonly T[], test: Visitor<T, boolean>): number {
    return list.filter(test).length;
  }

  static sum<T>(list: readonly T[], valueFor: Visitor<T, number> = Number): number {
    return list.map(valueFor).reduce((sum, value) => sum + value, 0);
  }

  static average<T>(list: readonly T[], valueFor?: Visitor<T, number>): number {
    return ArrayExt.sum(list, valueFor) / list.length;
  }

  /** A sorted copy; later keys break the ties of earlier ones. */
  static orderBy<T>(list: readonly T[], ...keys: KeyOf<T>[]): T[] {
    return sorted(1, list, keys);
  }

  static orderByDesc<T>(list: readonly T[], ...keys: KeyOf<T>[]): T[] {
    return sorted(-1, list, keys);
  }

  static binarySearch<T>(list: readonly T[], key: Key, keyOf: KeyOf<T> = itself): number {
    const { index, found } = locate(list, key, keyOf);
    return found ? index : -1;
  }

  /** Keeps a sorted list sorted, and answers with the place. With `unique`, an equal key blocks the insertion. */
  static binaryInsert<T>(list: T[], value: T, keyOrUnique?: KeyOf<T> | boolean, unique = keyOrUnique === true): number {
    const keyOf = typeof keyOrUnique === 'function' ? keyOrUnique : itself;
    const { index, found } = locate(list, keyOf(value), keyOf);
    if (!(found && unique)) list.splice(index, 0, value);
    return index;
  }

  /** One element of each run of equal keys in a sorted list. */
  static binaryDistinct<T>(list: readonly T[], keyOf: KeyOf<T> = itself): T[] {
    return list.filter((item, index) => locate(list, keyOf(item), keyOf).index === index);
  }

  static findLast<T>(list: readonly T[], test: Visitor<T, boolean>): T | undefined {
    return list.findLast(test);
  }

  static findLastIndex<T>(list: readonly T[], test: Visitor<T, boolean>): number {
    return list.findLastIndex(test);
  }

  /** Groups with whole-number keys come first, ascending; the others in the order of their appearance. */
  static groupBy<T>(list: readonly T[], keyOf: KeyOf<T>): (T[] & { key: string })[] {
    const groups: Record<string, T[]> = Object.create(null);
    for (const item of list) {
      const key = keyOf(item);
      groups[key] ??= [];
      groups[key].push(item);
    }
    return Object.entries(groups).map(([key, group]) => Object.assign(group, { key }));
  }
}
