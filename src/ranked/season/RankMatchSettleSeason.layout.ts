/*
 * Builds the node tree of the full-screen season result and derives from it a base class that
 * takes a SeasonResult when it opens. Inside the panel the ribbon and praise stand above the
 * emblem, and the rewards and the button below it. Node names such as danTxt matter, because a
 * screen built on this tree reaches its nodes by them.
 */
import { confetti, ribbon, ribbonText } from '@/game/settlement/look/frame';
import type { SeasonResult } from '@/model/records/popupMessages';
import {
  button,
  COLORS,
  dimmer,
  fullScreen,
  group,
  iconButton,
  label,
  MARGIN,
  notice,
  picture,
  rays,
  row,
  scrollArea,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';

/**
 * Heights of the number within the emblem picture. The picture is 350 high, so 186 lies just past
 * its upper edge, 175 from the centre.
 */
export const NUMBER_Y = { dan: -80, legend: 186 };

const layout = fullScreen(
  'RankMatchSettleSeason',
  dimmer('Dimmer', 0.94),
  confetti('Cheers'),
  group(
    'panel',
    {},
    rays('Rays', { y: 130, size: 820, alpha: 0.55 }),
    ribbon('Ribbon', 'win', { y: 480 }),
    ribbonText('Title', 'win', 'translate_20', { y: 492 }),
    label('Praise', { text: 'translate_21', y: 392, w: 640, size: 32, outline: 'night' }),
    picture('danSpr', { y: 126, size: 350 }, label('danTxt', { outline: 'night', size: 68, y: NUMBER_Y.dan, w: 240 })),
    label('danNameTxt', { y: -66, w: 480, size: 44, color: COLORS.gold, outline: 'night' }),
    notice(
      'rewards',
      { y: -258, w: 648, h: 276 },
      label('Caption', { text: 'translate_22', y: 98, w: 560, size: 30, color: COLORS.gold }),
      row('contentSingle', { y: -24, gap: 20, turns: 'self' }),
      scrollArea('scroller', {
        y: -28,
        w: 572,
        h: 188,
        columns: 4,
        gap: 20,
        content: 'contentMost',
        turns: 'children',
      }),
    ),
    button('goodBtn', { text: 'translate_23', y: -486, w: 320, h: 100 }),
  ),
  iconButton('closeBtn', 'close', { pin: { top: MARGIN, right: MARGIN }, turns: 'self' }),
);

export class RelatedRankMatchSettleSeason extends popUpOf(layout)<{ data: SeasonResult }> {}
