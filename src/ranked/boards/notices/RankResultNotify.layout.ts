/*
 * Lays out the full-screen greeting for a finished period: a dimmed backdrop with streamers, and a
 * column with the place, the reward panel and the closing button. The reward has a picture and a
 * skeleton at the same spot, the skeleton hidden at first, so that an item can be drawn as either.
 * The names rankTxt, rewardNode, rewardSpr, rewardSpine and goodBtn are the fields that
 * RankResultNotify uses.
 */
import { ribbon } from '@/game/settlement/look/frame';
import type { LeaderboardResult } from '@/model/records/popupMessages';
import { button, COLORS, column, dimmer, fullScreen, group, label, notice, picture, rays, skeleton } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { BoardSpine, boardPicture } from '../boardArt';

const layout = fullScreen(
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
 * The string container has to match the name of the column in the layout above.
 */
export class RelatedRankResultNotify extends popUpOf(layout, 'container')<LeaderboardResult> {}
