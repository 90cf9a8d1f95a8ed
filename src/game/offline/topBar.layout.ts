import { DESIGN_SIZE } from '@/engine';
import { type Children, column, group } from '@/ui/kit';

const w = DESIGN_SIZE.width;

/** A bar along the top edge, under the spacer `fringe` that clears a notch. */
export const topBar = <Inner extends Children>(h: number, ...children: Inner) =>
  column(
    'TopBar',
    { pin: { top: 0 }, anchor_y: 1, gap: 0, w },
    group('fringe', { w, h: 1 }),
    group('Bar', { w, h, turns: 'children' }, ...children),
  );
