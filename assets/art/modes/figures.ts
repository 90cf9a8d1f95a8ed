/** Pieces and dice as the illustrations of the modes pose them. */
import { CAMP_LOOKS } from '../board/camps';
import { cube, DICE_SKINS } from '../board/diceSkins';
import { pawn } from '../board/pieceSkins';
import { group, type Markup, shadow } from '../lib';

/** A pawn of a camp, standing on (x, y). */
export function standingPawn(camp: number, x: number, y: number, scale: number, gilt = false): Markup {
  const look = CAMP_LOOKS[camp];
  return look && shadow(2, group({ x, y, scale }, pawn({ head: 'ball', gilt }, look)));
}

/** A die of a skin, about (x, y). */
export function thrownDie(skinId: number, x: number, y: number, scale: number, angle = 0): Markup {
  const skin = DICE_SKINS[skinId];
  return skin && shadow(3, group({ x, y, scale, angle }, cube(skin)));
}
