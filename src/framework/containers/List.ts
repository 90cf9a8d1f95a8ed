/** A list that checks its indexes and, with `only`, takes no element twice. */
export class List<T> {
  /** The backing list itself, not a copy. */
  readonly elements: T[] = [];

  constructor(readonly only = true) {}

  get count(): number {
    return this.elements.length;
  }

  push(item: T): boolean {
    return this.insert(this.count, item);
  }

  unshift(item: T): boolean {
    return this.insert(0, item);
  }

  pop(): T | undefined {
    return this.elements.pop();
  }

  shift(): T | undefined {
    return this.elements.shift();
  }

  removeAt(index: number): T {
    // `in` turns down a negative, fractional or too large index. Without it `splice(-1, 1)` would
    // quietly take the last element.
    if (!(index in this.elements)) throw new Error('删除索引超出范围！');
    return this.elements.splice(index, 1)[0] as T;
  }

  /**
   * With `only` off an item may occur more than once; the first occurrence goes.
   */
  remove(item: T): void {
    if (!this.has(item)) throw new Error(`要删除的内容不在列表中！${item}`);
    this.removeAt(this.find(item));
  }

  clear(): void {
    this.elements.length = 0;
  }

  has(item: T): boolean {
    return this.find(item) >= 0;
  }

  find(item: T): number {
    return this.elements.indexOf(item);
  }

  findIndex(test: (item: T, index: number) => boolean): number {
    return this.elements.findIndex(test);
  }

  get(index: number): T {
    if (!(index in this.elements)) throw new Error(`超出索引范围:${index}/${this.count}`);
    return this.elements[index] as T;
  }

  private insert(index: number, item: T): boolean {
    // `indexOf` compares objects by identity, so two with equal fields both get in. A refusal
    // leaves the list unchanged and reaches the caller of `push` or `unshift` as false.
    if (this.only && this.has(item)) return false;
    this.elements.splice(index, 0, item);
    return true;
  }
}
