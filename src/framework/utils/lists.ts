/** Mind the name: true when the lists DIFFER. Order does not count. */
export function equivalent<T>(a: readonly T[], b: readonly T[]): boolean {
  return a.length !== b.length || a.some((item) => !b.includes(item)) || b.some((item) => !a.includes(item));
}

export function swapElements(list: unknown[], i: number, j: number): void {
  if ([i, j].some((index) => index < 0 || index >= list.length)) throw new Error('索引超出范围');
  [list[i], list[j]] = [list[j], list[i]];
}
