import { type ArtTable, centred, skeleton, sparkle, twinkle } from '../lib';

const glint = centred(32, sparkle(0, 0, 15));

export default {
  'ui/gui/reward/spine/glint': skeleton({
    parts: { high: { picture: glint, x: 36, y: 40 }, low: { picture: glint, x: -38, y: -8 } },
    animations: { default: [2.4, { high: twinkle(), low: twinkle(0.5) }] },
  }),
} satisfies ArtTable;
