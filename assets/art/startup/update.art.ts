/*
 * Draws the pictures of the update notice, each a group of subjects with a common shadow before a
 * coloured halo.
 */
import { RED_DIE, thrownDie } from '../board/figures';
import { emoji, group, halo, type Markup, shadow, sparkle, svg, TONES, under } from '../lib';

/**
 * Subjects are placed from the centre of the 360 by 200 picture and painted in the order given.
 */
const scene = (light: string, ...subject: Markup[]) =>
  svg(360, 200, group({ x: 180, y: 100 }, halo(0, 0, 100, light), shadow(3, subject)));

export default under('ui/gui/update/texture', {
  launch: scene(
    TONES.yellow.light,
    thrownDie(RED_DIE, -108, 30, 0.62),
    emoji('wrapped-gift', 110, 30, 76),
    emoji('rocket', 0, -2, 156),
    [sparkle(-88, -52, 16, TONES.yellow.base), sparkle(122, -44, 12, TONES.pink.light)],
  ),
  outdated: scene(TONES.orange.light, emoji('mobile-phone', -22, 0, 160), emoji('warning', 66, 40, 88)),
});
