/*
 * Draws a wrapped gift between two mirrored party poppers, listed under its full path.
 */
import { type ArtTable, emoji, mirrored, shadow, svg } from '../lib';

export default {
  'ui/gui/reward/texture/present': svg(
    380,
    200,
    shadow(4, mirrored(190, emoji('party-popper', 312, 126, 110)), emoji('wrapped-gift', 190, 100, 180)),
  ),
} satisfies ArtTable;
