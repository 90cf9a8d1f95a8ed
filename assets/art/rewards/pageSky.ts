import { group, halo, type Markup, rays, rect, soft, svg, vertical } from '../lib';

/** The backdrop of a whole page, with a burst of light `y` units from its top. */
export const pageSky = (top: string, bottom: string, light: string, y: number, ...scenery: Markup[]) =>
  soft(
    svg(
      720,
      1280,
      rect(0, 0, 720, 1280, 0, vertical(top, bottom)),
      group({ opacity: 0.28 }, rays(360, y, 760, light, 14)),
      group({ opacity: 0.6 }, halo(360, y, 380, light)),
      scenery,
    ),
  );
