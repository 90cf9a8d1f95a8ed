import type { Size, Vec2 } from '@/engine';
import { runLength } from '../ranges';
import type { ViewListSettings } from './ViewListSettings';
import {
  HorizontalRenderDirection,
  ScrollDirection,
  VerticalRenderDirection,
  ViewLayoutType,
} from './VirtualListTypes';

export const isGrid = (layout: ViewListSettings): boolean => layout.layoutType === ViewLayoutType.GRID;

export function scrollsVertically(layout: ViewListSettings): boolean {
  return isGrid(layout)
    ? layout.scrollDirection === ScrollDirection.VERTICAL
    : layout.layoutType === ViewLayoutType.VERTICAL;
}

const runsUp = (layout: ViewListSettings) => layout.verticalRenderDirection === VerticalRenderDirection.BOTTOM_TO_TOP;
const runsLeft = (layout: ViewListSettings) =>
  layout.horizontalRenderDirection === HorizontalRenderDirection.RIGHT_TO_LEFT;

export const isReversed = (layout: ViewListSettings): boolean => runsUp(layout) || runsLeft(layout);

/** The margins on the sides where the items start. */
export function leadingMargins(layout: ViewListSettings): Vec2 {
  return {
    x: runsLeft(layout) ? layout.paddingRight : layout.paddingLeft,
    y: runsUp(layout) ? layout.paddingBottom : layout.paddingTop,
  };
}

export function contentAnchor(layout: ViewListSettings): Vec2 {
  return scrollsVertically(layout) ? { x: 0.5, y: runsUp(layout) ? 0 : 1 } : { x: runsLeft(layout) ? 1 : 0, y: 0.5 };
}

/** A grid told in lines: its rows when it scrolls vertically, its columns otherwise. */
export interface GridLines {
  perLine: number;
  /** A cell's extent, and the gap between lines, along the scrolling axis. */
  size: number;
  gap: number;
  /** A cell's extent, and the gap between cells, within a line. */
  crossSize: number;
  crossGap: number;
}

export function gridLines(layout: ViewListSettings, cell: Size): GridLines {
  return scrollsVertically(layout)
    ? {
        perLine: Math.max(1, layout.cols),
        size: cell.height,
        gap: layout.girdVertRowsSpacing,
        crossSize: cell.width,
        crossGap: layout.girdVertColsSpacing,
      }
    : {
        perLine: Math.max(1, layout.rows),
        size: cell.width,
        gap: layout.girdHoriColsSpacing,
        crossSize: cell.height,
        crossGap: layout.girdHoriRowsSpacing,
      };
}

/** How far the centre of a grid's item lies from the middle of its line. */
export function crossOffset({ perLine, crossSize, crossGap }: GridLines, index: number): number {
  return (index % perLine) * (crossSize + crossGap) + (crossSize - runLength(perLine, crossSize, crossGap)) / 2;
}
