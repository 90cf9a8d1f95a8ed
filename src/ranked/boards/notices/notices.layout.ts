/*
 * Holds the layouts of both leaderboard notices and the bindings made from them. The result is a
 * dimmed full-screen pop-up that waits for its button, while the change of place is a narrow strip
 * pinned near the top. Node names become fields of the bindings, so renaming a node here also
 * renames what the notice classes use.
 */
import { ribbon } from '@/game/settlement/look/frame';
import type { LeaderboardPlaceChange, LeaderboardResult } from '@/model/records/popupMessages';
import {
  button,
  COLORS,
  column,
  dimmer,
  fullScreen,
  glyph,
  group,
  label,
  notice,
  picture,
  rays,
  row,
  skeleton,
  TONES,
} from '@/ui/kit';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { BoardSpine, boardPicture } from '../boardArt';

/**
 * The reward panel holds both a picture and a skeleton at y -26, so either can show the item in
 * the same spot. The skeleton starts inactive. The whole panel sits under rewardNode, which lets a
 * result without a reward hide caption and item in one step.
 */
const result = fullScreen(
  'RankResultNotify',
  dimmer('Dimmer', 0.92),
  skeleton('Ribbons', { src: BoardSpine.streamers, animation: 'animation' }),
  column(
    'container',
    { w: 720, gap: 28 },
    group(
      'Place',
      { w: 720, h: 600 },
      rays('Rays', { y: -40, size: 720, alpha: 0.55 }),
      ribbon('Ribbon', 'win', { y: 236 }),
      label('Title', { string: 'Congratulations', y: 248, w: 410, size: 50, outline: 'orange' }),
      label('Praise', { string: 'Well done last week!', y: 148, w: 640, size: 32, outline: 'night' }),
      picture('Cup', { src: boardPicture('cup'), y: -40, motion: 'bob' }),
      label('rankTxt', { y: -242, w: 560, size: 84, color: COLORS.gold, outline: 'night' }),
    ),
    notice(
      'rewardNode',
      { w: 440, h: 276 },
      label('Caption', { string: 'Your reward', y: 100, w: 400, size: 30, color: COLORS.gold }),
      picture('rewardSpr', { y: -26, size: 182 }),
      skeleton('rewardSpine', { y: -26, scale: 1.3, active: false }),
    ),
    button('goodBtn', { string: 'Good!', w: 320, h: 100 }),
  ),
);

/**
 * The name container picks out the column, which leaves the dimmer and the streamers outside it.
 */
export class RelatedRankResultNotify extends popUpOf(result, 'container')<LeaderboardResult> {}

/** Nothing in it listens or blocks, so play goes on beneath it. */
const change = fullScreen(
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
 * The type argument is the message that initUI receives: the board's name, the new place and
 * perhaps the last one.
 */
export class RelatedRankUpdateNotify extends bindingOf(change)<LeaderboardPlaceChange> {}
