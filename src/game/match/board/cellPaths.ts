/*
 * Turns a cell's number into the path of the folder that holds its node.
 */
import { SpecialGridIndex } from '../../rules/LudoDefine';
import { isNestGrid } from '../../rules/LudoHelper';

export const FINAL_SLOTS = [1, 2, 3, 4];

/** Where a cell's node lies inside its camp's node. */
export function folderOfCell(gid: number): string {
  if (isNestGrid(gid)) return '';
  if (gid === SpecialGridIndex.Final) return 'layout-gp/layout-pass/step-top/';
  // Nest and Final are tested first, since the ranges from here on would claim them.
  if (gid <= SpecialGridIndex.Zero) return 'layout-gp/layout-pass/';
  return gid <= SpecialGridIndex.StraightTeleport ? 'layout-gp/layout-gate/' : 'layout-yard/';
}
