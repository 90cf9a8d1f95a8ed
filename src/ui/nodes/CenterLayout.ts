/*
 * Lets the base layout place the children, then splits them into rows by their y and shifts each
 * row by half its unused width. The two one-sided directions keep the base placement.
 */
import { Layout, type Node } from '@/engine';

export enum CenterHorizontalDirection {
  LEFT_TO_RIGHT,
  RIGHT_TO_LEFT,
  CENTER_TO_SIDE,
}

/** Children whose heights differ by no more than this share a row. */
const ROW_TOLERANCE = 1;

function rowsOf(items: readonly Node[]): Node[][] {
  const rows: Node[][] = [];
  for (const item of items) {
    const row = rows.at(-1);
    if (row?.[0] && Math.abs(row[0].y - item.y) <= ROW_TOLERANCE) row.push(item);
    else rows.push([item]);
  }
  return rows;
}

/** A layout that centres each of its rows. */
export class CenterLayout extends Layout {
  centerHorizontalDirection = CenterHorizontalDirection.CENTER_TO_SIDE;

  protected override arrange(items: readonly Node[]): void {
    super.arrange(items);
    if (this.centerHorizontalDirection !== CenterHorizontalDirection.CENTER_TO_SIDE) return;
    const towardsEnd = this.horizontalDirection === 'ltr' ? 1 : -1;
    for (const row of rowsOf(items)) {
      // The sum starts one gap below zero, since n items have n - 1 gaps: three of 100 with gaps
      // of 10 make 320.
      const length = row.reduce((sum, item) => sum + item.w + this.spacingX, -this.spacingX);
      const spare = this.node.w - this.paddingLeft - this.paddingRight - length;
      for (const item of row) item.x += (towardsEnd * spare) / 2;
    }
  }
}
