/** Coins and gems, loose and piled up. */
import { cast, ellipse, emoji, group, horizontal, type Markup, METALS, path, shadow, times } from '../lib';
import { CHESTS, chestBox, openLid } from './chests';

/** Coins lying on one another, the lowest at (x, y). */
export const stack = (x: number, y: number, count: number) =>
  times(count, (level) =>
    group(
      { x: x + ((level * 5) % 3) - 1, y: y - level * 10 },
      path('M-25,0v8a25,11 0 0 0 50,0v-8z', {
        fill: horizontal('#E8920F', [0.3, '#FFD23E'], '#D98200'),
        stroke: METALS.gold.lip,
        width: 1.5,
      }),
      ellipse(0, 0, 25, 11, { ...cast(METALS.gold, 1.5), stroke: '#D98A0B' }),
      ellipse(0, 0, 16, 6, { stroke: '#E8A014', width: 2 }),
    ),
  );

/** A pyramid whose bottom row lies at y. */
export const heap = (name: string, rows: number, y: number, size: number) =>
  times(rows, (row) =>
    times(row + 1, (place) =>
      group(
        {
          x: (place - row / 2) * size * 0.68,
          y: y - (rows - 1 - row) * size * 0.46,
          angle: ((place * 7 + row * 3) % 5) * 9 - 18,
        },
        shadow(1.5, emoji(name, 0, 0, size)),
      ),
    ),
  );

/**
 * Grades count from 1 and the table from 0. A grade outside the table gives undefined, which is
 * returned in place of a drawing.
 */
export function brimming(grade: number, name: string): Markup {
  const chest = CHESTS[grade - 1];
  // The order makes the depth: the lid stands at the back, the heap before it, and the box in
  // front hides the heap's foot. Four rows make ten pieces, and with a size of 52 their centres
  // rise from y -8 to about -80.
  return chest && group({ y: 6, scale: 0.74 }, openLid(chest), heap(name, 4, -8, 52), chestBox(chest));
}

export const coin = (x: number, y: number, size = 52) => shadow(2, emoji('coin', x, y, size));
export const gem = (x: number, y: number, size = 52) => shadow(2, emoji('gem-stone', x, y, size));
