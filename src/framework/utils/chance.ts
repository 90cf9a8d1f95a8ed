import { clock } from '@/engine/clock';
import { swapElements } from './lists';

const CHINESE_CHARACTERS = { first: 0x4e00, last: 0x9fa6 };

/** A whole number from `min` to `max`, both included. */
export function Range(min: number, max: number): number {
  return Math.floor(min + clock.random() * (max + 1 - min));
}

export function RangeFloat(min: number, max: number): number {
  return clock.random() * (max - min + Number.EPSILON) + min;
}

/** `count` different numbers below `n`, in random order; those of `lastOnes` come only after all others. */
export function randList(n: number, count: number, lastOnes: readonly number[] = []): number[] {
  return Array.from({ length: n }, (_, value) => ({ value, key: clock.random() + (lastOnes.includes(value) ? 1 : 0) }))
    .sort((a, b) => a.key - b.key)
    .slice(0, count)
    .map(({ value }) => value);
}

export function getRandomElement<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(clock.random() * list.length)];
}

/** `count` elements of a list, none twice. */
export function getRandomElements<T>(list: readonly T[], count: number): T[] {
  if (count > list.length) throw new Error('Count cannot be greater than the array length.');
  const shuffled = [...list];
  for (let index = shuffled.length - 1; index > 0; index--) swapElements(shuffled, index, Range(0, index));
  return shuffled.slice(0, count);
}

/** The `n`th Chinese character, or a random one for 0. */
export function chineseWords(n = 0): string {
  const { first, last } = CHINESE_CHARACTERS;
  return String.fromCharCode(n === 0 ? Range(first, last) : first + n);
}
