/*
 * Stateless helpers for bounds, interpolation, copying and batching, usable without a list.
 */
import { clamp } from '@/engine';
import { isIndex } from '../ranges';

/** General helpers that come with the list family. */
export class VirtualListUtils {
  static readonly Clamp = clamp;
  static readonly IsValidIndex = isIndex;

  static SafeArrayAccess<T>(array: readonly T[], index: number, fallback: T): T {
    return isIndex(index, array.length) ? (array[index] as T) : fallback;
  }

  static Lerp(a: number, b: number, t: number): number {
    return a + (b - a) * clamp(t, 0, 1);
  }

  /**
   * Copies dates, arrays and an object's own enumerable fields at every depth. An object comes
   * back plain, without its prototype.
   */
  static DeepClone<T>(value: T): T {
    if (value === null || typeof value !== 'object') return value;
    if (value instanceof Date) return new Date(value.getTime()) as T;
    if (Array.isArray(value)) return value.map(VirtualListUtils.DeepClone) as T;
    const entries = Object.entries(value).map(([key, field]) => [key, VirtualListUtils.DeepClone(field)]);
    return Object.fromEntries(entries);
  }

  /**
   * Numbers and booleans count as filled, even 0 and false.
   */
  static IsEmpty(value: unknown): boolean {
    if (value == null) return true;
    if (typeof value === 'string' || Array.isArray(value)) return value.length === 0;
    return typeof value === 'object' && Object.keys(value).length === 0;
  }

  static Batch<T>(array: readonly T[], size: number, action: (slice: T[]) => void): void {
    // A size below 1 becomes 1, since a step of 0 would never end the loop.
    const step = Math.max(1, size);
    for (let start = 0; start < array.length; start += step) action(array.slice(start, start + step));
  }
}
