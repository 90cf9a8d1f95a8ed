import { circle, type Markup, polygon, rect, type Shades, star, TONES } from '../lib';

export interface CampLook extends Shades {
  camp: number;
  name: string;
  /** The end of a piece's animation names. */
  letter: string;
  /** A shape of its own about (0, 0), for players who cannot tell the colours apart. */
  mark(r: number, color: string): Markup;
}

const rounded = (color: string, r: number) => ({ fill: color, stroke: color, width: r * 0.35 });

const MARKS: Record<'red' | 'green' | 'yellow' | 'blue', CampLook['mark']> = {
  red: (r, color) => circle(0, 0, r * 0.9, color),
  // biome-ignore format: corners
  green: (r, color) => polygon([[0, -r * 0.85], [r * 0.9, r * 0.65], [-r * 0.9, r * 0.65]], rounded(color, r)),
  yellow: (r, color) => star(0, 0, r, rounded(color, r), 2, 0.85),
  blue: (r, color) => rect(-r * 0.8, -r * 0.8, r * 1.6, r * 1.6, r * 0.25, color),
};

export const CAMP_LOOKS: readonly CampLook[] = (['red', 'green', 'yellow', 'blue'] as const).map((name, camp) => ({
  ...TONES[name],
  camp,
  name,
  letter: name.charAt(0),
  mark: MARKS[name],
}));

/** The side of a cell. */
export const CELL = 45.5;
