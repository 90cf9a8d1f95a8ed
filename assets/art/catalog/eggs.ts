/** The eggs of the lucky bags: 160 by 206 units, about (0, 0). */
import { clip, ellipse, fade, group, type Markup, path, type Shades, sphere } from '../lib';

export const EGG = 'M0,-104C46,-104 80,-28 80,22C80,74 44,102 0,102C-44,102 -80,74 -80,22C-80,-28 -46,-104 0,-104z';

/**
 * The band runs from -90 to 90, wider than the egg's 80 to either side, and the clip trims it to
 * the outline. It sags by 20 in the middle, from y 34 to 54.
 */
export const egg = ({ light, base, lip }: Shades, band: string): Markup => [
  path(EGG, { fill: sphere('#fff', [0.25, light], [0.85, base]), stroke: lip, width: 5 }),
  clip(path(EGG, '#fff'), path('M-90,34q90,40 180,0', { stroke: band, width: 22 })),
  group({ x: -30, y: -52, angle: 24 }, ellipse(0, 0, 12, 26, fade('#fff', 0.6))),
];
