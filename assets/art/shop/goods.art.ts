/** The cards of the goods, and the small pictures around paying. */

import { crossMark, redRosette } from '../catalog/signs';
import {
  centred,
  circle,
  clip,
  emoji,
  emojiIcon,
  fade,
  group,
  halo,
  rays,
  rect,
  shadow,
  svg,
  under,
  vertical,
} from '../lib';

/**
 * The edge runs to y 264 while the face ends at 255, so nine units of darker colour show below it
 * as the card's thickness.
 */
function card(top: string, bottom: string, edge: string) {
  // One outline serves both the fill and the clip, so rays and halo stop at the rounded corners;
  // change its numbers here and both follow.
  const face = (style: Parameters<typeof rect>[5]) => rect(2, 2, 200, 253, 26, style);
  return svg(
    204,
    264,
    rect(1, 8, 202, 256, 27, edge),
    face({ fill: vertical(top, [0.6, bottom]), stroke: edge, width: 3 }),
    clip(face('#fff'), rays(102, 84, 130, '#fff', 14), halo(102, 84, 78, '#fff')),
  );
}

/**
 * Both goods cards share one drawing and differ only in their three colours.
 */
export default under('ui/gui/shop/texture', {
  'goods-bg-orange': card('#FFCB6B', '#FFF4D6', '#E5A23E'),
  'goods-bg-purple': card('#C3A8FF', '#F3ECFF', '#9A7BE8'),
  'value-burst': centred(
    140,
    shadow(3, redRosette(0, 0, 60)),
    circle(0, 0, 44, { stroke: fade('#fff', 0.4), width: 2, dash: '2 7' }),
  ),
  'bank-card': emojiIcon('credit-card', 80),
  'payment-failed': centred(
    200,
    circle(0, 0, 90, '#FFE9E6'),
    shadow(4, group({ angle: -12 }, emoji('credit-card', -4, -10, 164))),
    crossMark(54, 46, 32),
  ),
});
