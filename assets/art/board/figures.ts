/** The game's own pieces and dice, as illustrations pose them. */
import { group, type Markup, shadow } from '../lib';
import { CAMP_LOOKS } from './camps';
import { cube, DICE_SKINS } from './diceSkins';
import { pawn } from './pieceSkins';

export const [RED, GREEN, YELLOW, BLUE] = [0, 1, 2, 3] as const;

export const [WHITE_DIE, RED_DIE, BLUE_DIE, GREEN_DIE, GOLD_DIE, STARRY_DIE] = [
  103000, 103001, 103002, 103003, 103004, 103005,
] as const;

function known<T>(thing: T | undefined): T {
  if (!thing) throw new Error('The board’s art has no such thing');
  return thing;
}

export const dieSkin = (skinId: number) => known(DICE_SKINS[skinId]);

/** About 110 units across, about (0, 0). */
export const plainDie = (skinId: number, yaw?: number, pitch?: number): Markup => cube(dieSkin(skinId), yaw, pitch);

/** 50 units high, standing on (0, 0). */
const plainPawn = (camp: number): Markup => pawn({ head: 'ball' }, known(CAMP_LOOKS[camp]));

/** Over its shadow, about (x, y). */
export const thrownDie = (skinId: number, x: number, y: number, scale: number, angle = 0): Markup =>
  shadow(3, group({ x, y, scale, angle }, plainDie(skinId)));

/** Standing on (x, y). */
export const posedPawn = (camp: number, x: number, y: number, scale = 1, angle = 0): Markup =>
  group({ x, y, scale, angle }, plainPawn(camp));

/** The same, over its shadow. */
export const standingPawn = (camp: number, x: number, y: number, scale: number): Markup =>
  shadow(2, posedPawn(camp, x, y, scale));
