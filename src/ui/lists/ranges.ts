/** The arithmetic that the list families share. Distances run from the edge of the content where item 0 lies. */

/** The indices from `start` up to, but not including, `end`. */
export interface IndexRange {
  start: number;
  end: number;
}

export const isIndex = (index: number, count: number): boolean =>
  Number.isInteger(index) && index >= 0 && index < count;

export const inRange = (index: number, { start, end }: IndexRange): boolean => index >= start && index < end;

export const sameRange = (a: IndexRange, b: IndexRange): boolean => a.start === b.start && a.end === b.end;

export function indicesOf({ start, end }: IndexRange): number[] {
  return Array.from({ length: Math.max(0, end - start) }, (_, i) => start + i);
}

/** The length of `count` equal things with a gap between neighbours. */
export function runLength(count: number, size: number, gap: number): number {
  return count > 0 ? count * size + (count - 1) * gap : 0;
}

/** How many equal things fit into a length: at least one, however tight it is. */
export function countThatFits(length: number, size: number, gap: number): number {
  return size + gap > 0 ? Math.max(1, Math.floor((length + gap) / (size + gap))) : 1;
}

/** By bisection, the first index that passes a test which, once passed, stays passed; `count` when none does. */
export function firstWhere(count: number, passes: (index: number) => boolean): number {
  let low = 0;
  let high = count;
  while (low < high) {
    const middle = (low + high) >>> 1;
    if (passes(middle)) high = middle;
    else low = middle + 1;
  }
  return low;
}
