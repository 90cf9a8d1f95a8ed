/** The page of a rank pack: a white cloth that the page dyes for its dan, under a golden trim. */
import {
  cast,
  circle,
  clip,
  fade,
  group,
  halo,
  METALS,
  rays,
  rect,
  type Style,
  shadow,
  soft,
  sparkle,
  svg,
  under,
  vertical,
  wings,
} from '../lib';

const { gold, midnight } = METALS;
const SIZE = 640;

const face = (style: Style) => rect(10, 96, 620, 528, 44, style);

const trim = svg(
  SIZE,
  SIZE,
  clip(face('#fff'), group({ opacity: 0.3 }, rays(320, 80, 640, '#fff', 18), halo(320, 380, 300, '#fff'))),
  rect(24, 234, 592, 290, 30, fade('#000', 0.25)),
  face({ stroke: vertical(gold.light, gold.base), width: 7 }),
  group(
    { x: 320, y: 76 },
    shadow(3, wings(56, -4, 130, 4, gold, -8), circle(0, 0, 70, { ...cast(midnight, 6), stroke: gold.base })),
  ),
  sparkle(60, 566, 11),
  sparkle(584, 580, 14),
  sparkle(116, 596, 7),
);

export default under('ui/gui/shop/texture/giftDan', {
  cloth: soft(svg(SIZE, SIZE, rect(7, 110, 626, 528, 46, '#999'), face('#fff'))),
  trim: soft(trim, 1.25),
});
