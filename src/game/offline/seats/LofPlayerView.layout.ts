/*
 * Places four seat items at the corners of a rectangle about the centre, 280 to either side and
 * 458 up or down, and exports the class bound to that layout.
 */
import { embed, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { LudoPlayerItemReflex } from './LudoPlayerItemReflex';

const [X, Y] = [280, 458];

/** Clockwise from the bottom left, each beside its yard. */
const layout = prefab(
  'LofPlayerView',
  {},
  embed('seatPlayer0', LudoPlayerItemReflex, { x: -X, y: -Y }),
  embed('seatPlayer1', LudoPlayerItemReflex, { x: -X, y: Y }),
  embed('seatPlayer2', LudoPlayerItemReflex, { x: X, y: Y }),
  embed('seatPlayer3', LudoPlayerItemReflex, { x: X, y: -Y }),
);

export class RelatedLofPlayerView extends bindingOf(layout) {}
