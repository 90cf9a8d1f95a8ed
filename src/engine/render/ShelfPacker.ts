import type { Rect } from '../math';

/** Heights are rounded up to this, so that texts of nearly the same size share a shelf. */
const SHELF_STEP = 8;

/** Hands out areas of a page, row by row. */
export class ShelfPacker {
  private readonly shelves: Array<{ y: number; height: number; used: number }> = [];
  private usedHeight = 0;

  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {}

  /** A free area of the size, or nothing when the page has no room for it. */
  take(width: number, height: number): Rect | undefined {
    if (width > this.width) return undefined;
    const shelfHeight = Math.ceil(height / SHELF_STEP) * SHELF_STEP;
    let shelf = this.shelves.find((row) => row.height === shelfHeight && row.used + width <= this.width);
    if (!shelf) {
      if (this.usedHeight + height > this.height) return undefined;
      shelf = { y: this.usedHeight, height: Math.min(shelfHeight, this.height - this.usedHeight), used: 0 };
      this.shelves.push(shelf);
      this.usedHeight += shelf.height;
    }
    shelf.used += width;
    return { x: shelf.used - width, y: shelf.y, width, height };
  }
}
