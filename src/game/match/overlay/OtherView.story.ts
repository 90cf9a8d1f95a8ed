/*
 * Shows both flashes at once and at rest, one above the other, by setting their state directly
 * instead of playing their animation.
 */
import type { Stories } from '@tools/gallery/story';
import { OPAQUE } from '@/engine';
import { OtherViewReflex } from './OtherViewReflex';

export default {
  async bothFlashes(stage) {
    const view = await stage.node.addReflex(OtherViewReflex);
    if (!view) return;
    Object.assign(view.gameStartMc, { active: true, opacity: OPAQUE, y: 220 });
    Object.assign(view.surprisedMc, { active: true, opacity: OPAQUE, y: -300 });
  },
} satisfies Stories;
