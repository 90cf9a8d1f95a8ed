/*
 * Lays out a small notice pinned 20 from the top, with the board's name, the new place and a row
 * for the change. The row starts inactive until the size of the change is known. Both arrows are
 * the same down glyph: the green one is turned by 180 degrees to point up.
 */
import type { LeaderboardPlaceChange } from '@/model/records/popupMessages';
import { COLORS, fullScreen, glyph, group, label, notice, row, skeleton, TONES } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardSpine } from '../boardArt';

/** Nothing in it listens or blocks, so play goes on beneath it. */
const layout = fullScreen(
  'RankUpdateNotify',
  notice(
    'container',
    { w: 660, h: 156, pin: { top: 20 } },
    skeleton('Climb', { src: BoardSpine.climb, animation: 'animation', x: -246 }),
    label('Heading', { string: 'Your new place', x: 56, y: 48, w: 480, size: 24, color: COLORS.mist }),
    label('rankTypeTxt', { x: 56, y: 12, w: 480, size: 30, overflow: 'clamp' }),
    group(
      'Place',
      { x: 56, y: -38 },
      label('rankTxt', { size: 44, color: COLORS.gold }),
      row(
        'layout',
        { anchor_x: 0, gap: 0, active: false },
        glyph('arrowUp', 'down', { angle: 180, color: TONES.green.light }),
        glyph('arrowDown', 'down', { color: TONES.red.light }),
        label('lastRankTxt', { w: 84, size: 30, align: 'left' }),
      ),
    ),
  ),
);

/**
 * Fading and removal are left to the class that extends this binding.
 */
export class RelatedRankUpdateNotify extends bindingOf(layout)<LeaderboardPlaceChange> {}
