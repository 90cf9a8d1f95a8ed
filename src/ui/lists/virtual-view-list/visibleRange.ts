/*
 * Turns a scroll distance into the range of item indices to keep, its end excluded. A list asks
 * the data manager which items lie at both ends of the view; a grid counts in lines of equal pitch
 * and multiplies by the cells per line.
 */
import type { IndexRange } from '../ranges';
import type { ViewListSettings } from './ViewListSettings';
import type { VirtualListDataManager } from './VirtualListDataManager';
import { gridLines, isGrid } from './viewLayout';

/** The items to keep for a view that begins `distance` from item 0, with `buffer` items or lines around it. */
export function visibleRange(
  layout: ViewListSettings,
  data: VirtualListDataManager,
  distance: number,
  viewLength: number,
  buffer: number,
): IndexRange {
  const count = data.GetItemCount();
  if (!isGrid(layout)) {
    return {
      start: Math.max(0, data.FindIndexByOffset(distance) - buffer),
      end: Math.min(count, data.FindIndexByOffset(distance + viewLength) + buffer + 1),
    };
  }
  const { perLine, size, gap } = gridLines(layout, data.GetCellSize());
  // At least 1, because cells with neither size nor gap would otherwise divide by zero.
  const pitch = Math.max(size + gap, 1);
  const firstLine = Math.max(0, Math.floor(distance / pitch) - buffer);
  const endLine = firstLine + Math.ceil(viewLength / pitch) + 1 + buffer;
  return { start: Math.min(count, firstLine * perLine), end: Math.min(count, endLine * perLine) };
}
