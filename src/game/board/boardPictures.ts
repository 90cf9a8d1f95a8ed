import { type CampIndex, SpecialGridIndex } from '../rules/LudoDefine';
import { isNestGrid } from '../rules/LudoHelper';

/** The name of a cell's picture within a board skin. Nests have none. */
export function ResOfGrid(gid: number, camp: CampIndex): string | undefined {
  if (isNestGrid(gid)) return undefined;
  if (gid === SpecialGridIndex.Final) return `sp-end-${camp}`;
  if (gid === SpecialGridIndex.Zero) return `sp-arrow-${camp}`;
  if (gid === SpecialGridIndex.Start) return `sp-exit-${camp}`;
  if (gid === SpecialGridIndex.Safe) return 'sp-grid-safe';
  return `sp-mini-grid-${gid < 0 ? camp : 4}`;
}
