/** The three qualities of an item: each has more ornament and a finer metal than the one before. */
import { group, halo, type Markup, METALS, rays, type Shades, TONES } from '../lib';

export interface Grade {
  grade: number;
  cloth: Shades;
  metal: Shades;
  light: string;
}

export const GRADES: readonly Grade[] = [
  { grade: 1, cloth: { light: '#8FE06A', base: '#35A548', lip: '#17622F' }, metal: METALS.bronze, light: '#EEFFC2' },
  { grade: 2, cloth: TONES.blue, metal: METALS.silver, light: '#C9F4FF' },
  { grade: 3, cloth: { light: '#D67BFF', base: '#8A35E0', lip: '#45128F' }, metal: METALS.gold, light: '#FFE9A8' },
];

/** The light that an item stands in. */
export const radiance = ({ grade, light }: Grade, x: number, y: number, r: number): Markup => [
  grade > 1 && group({ opacity: 0.16 * grade }, rays(x, y, r * 1.5, light, grade * 5)),
  group({ opacity: 0.7 }, halo(x, y, r, light)),
];
