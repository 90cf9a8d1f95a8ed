/**
 * Stores values in linked nodes, as a plain list, a ring or a ring with backward links. Insertion
 * and removal find the neighbours by index, link them through join, adjust the length and then
 * call closeEnds. The subclasses change only those two steps: a ring ties its tail to its head
 * after each change, and the doubly linked ring also sets prev in each join. In a ring next never
 * ends in null, so walks are bounded by the length.
 */
export interface ListNode<T> {
  value: T;
  next: ListNode<T> | null;
  /** Only in a doubly linked list. */
  prev?: ListNode<T> | null;
}

/** A singly linked list. An index out of range gives nothing, false or -1; nothing throws. */
export class LinkedList<T> {
  protected head: ListNode<T> | null = null;
  protected tail: ListNode<T> | null = null;
  private length = 0;

  get size(): number {
    return this.length;
  }

  append(value: T): void {
    this.insertAt(this.length, value);
  }

  prepend(value: T): void {
    this.insertAt(0, value);
  }

  insertAt(index: number, value: T): boolean {
    // An index equal to the length is allowed and appends.
    if (index < 0 || index > this.length) return false;
    const node: ListNode<T> = { value, next: null };
    // Both neighbours must be found before any link changes. In an empty list both are null, so
    // the two joins make the new node head and tail.
    const before = this.nodeAt(index - 1);
    const after = this.nodeAt(index);
    this.join(before, node);
    this.join(node, after);
    this.length++;
    this.closeEnds();
    return true;
  }

  removeAt(index: number): T | undefined {
    const node = this.nodeAt(index);
    if (!node) return undefined;
    // Removing the only node joins null to null, which empties both ends.
    this.join(this.nodeAt(index - 1), this.nodeAt(index + 1));
    this.length--;
    this.closeEnds();
    return node.value;
  }

  getNode(value: T): ListNode<T> | null {
    return this.nodeAt(this.indexOf(value));
  }

  getAt(index: number): T | undefined {
    return this.nodeAt(index)?.value;
  }

  indexOf(value: T): number {
    // Compares strictly and finds the first match; NaN is never found.
    return this.toArray().indexOf(value);
  }

  contains(value: T): boolean {
    return this.indexOf(value) >= 0;
  }

  forEach(visit: (value: T, index: number) => void): void {
    // The count ends the walk in a ring, where next leads from the tail back to the head.
    for (let node = this.head, index = 0; node && index < this.length; node = node.next) visit(node.value, index++);
  }

  toArray(): T[] {
    const values: T[] = [];
    this.forEach((value) => void values.push(value));
    return values;
  }

  fromArray(values: readonly T[]): void {
    this.clear();
    for (const value of values) this.append(value);
  }

  clear(): void {
    this.join(null, null);
    this.length = 0;
  }

  /** Makes two nodes neighbours. Null stands for an end of the list. */
  protected join(before: ListNode<T> | null, after: ListNode<T> | null): void {
    if (before) before.next = after;
    else this.head = after;
    if (!after) this.tail = before;
  }

  /** Runs after every change, for the lists that are rings. */
  protected closeEnds(): void {}

  private nodeAt(index: number): ListNode<T> | null {
    if (index < 0 || index >= this.length) return null;
    // Spares append the walk through the list.
    if (index === this.length - 1) return this.tail;
    let node = this.head;
    for (let steps = 0; node && steps < index; steps++) node = node.next;
    return node;
  }
}

/** A linked list whose tail leads back to its head. */
export class CircularLinkedList<T> extends LinkedList<T> {
  isCircular(): boolean {
    // An empty ring answers false.
    return this.tail !== null && this.tail.next === this.head;
  }

  protected override closeEnds(): void {
    // Since the head is not null here, join leaves the tail where it is and only sets the link.
    this.join(this.tail, this.head);
  }
}

/** A ring that can be walked both ways. */
export class DoublyCircularLinkedList<T> extends CircularLinkedList<T> {
  reverseForEach(visit: (value: T, index: number) => void): void {
    // The head's prev is the tail, so the index has to stop this walk.
    for (let node = this.tail, index = this.size - 1; node && index >= 0; node = node.prev ?? null) {
      visit(node.value, index--);
    }
  }

  protected override join(before: ListNode<T> | null, after: ListNode<T> | null): void {
    super.join(before, after);
    // A new head briefly gets null here; closeEnds then points it at the tail.
    if (after) after.prev = before;
  }
}
