import { type ArtTable, apart, emoji, glint, mirrored, shadow, skeleton, svg, twinkle } from '../lib';

export default {
  'ui/gui/reward/texture/present': svg(
    380,
    200,
    shadow(4, mirrored(190, emoji('party-popper', 312, 126, 110)), emoji('wrapped-gift', 190, 100, 180)),
  ),
  // Every reward's cell shows this, and only one pop-up the present.
  ...apart('glint', {
    'ui/gui/reward/spine/glint': skeleton({
      parts: { high: { picture: glint(), x: 36, y: 40 }, low: { picture: glint(), x: -38, y: -8 } },
      animations: { default: [2.4, { high: twinkle(), low: twinkle(0.5) }] },
    }),
  }),
} satisfies ArtTable;
