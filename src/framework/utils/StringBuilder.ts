/** Collects pieces of text and joins them only when asked, once per change. */
export class StringBuilder {
  private pieces: string[] = [];
  private total = 0;
  private joined: string | undefined;

  get length(): number {
    return this.total;
  }

  append(...values: unknown[]): this {
    for (const piece of values.map(String)) {
      this.pieces.push(piece);
      this.total += piece.length;
    }
    this.joined = undefined;
    return this;
  }

  toString(): string {
    this.joined ??= this.pieces.join('');
    return this.joined;
  }

  clear(): void {
    this.pieces = [];
    this.total = 0;
    this.joined = undefined;
  }
}
