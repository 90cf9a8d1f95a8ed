/** Medals for the places of a match or a leaderboard, and what each leaderboard counts. */

import {
  cast,
  centred,
  each,
  emojiIcon,
  METALS,
  mirrored,
  path,
  type Shades,
  shadow,
  TONES,
  text,
  under,
} from '../lib';
import { medalFace } from './signs';

/**
 * One tail of the ribbon is drawn and mirrored. The face comes after it and hides the upper ends,
 * and the number shares the face's centre at y -7.
 */
const medal = (metal: Shades, ribbon: Shades, place: number) =>
  centred(
    88,
    shadow(
      2,
      mirrored(0, path('M2,14L20,8L29,36L18,32L12,40z', cast(ribbon))),
      medalFace(-7, 33, metal),
      text(String(place), 0, -7, 36, { fill: '#fff', stroke: metal.lip, width: 6 }),
    ),
  );

/**
 * Keep these in order of place: the addresses below are numbered by index, so the medal that reads
 * 1 must come first to become rank-1 and rank-rule-top1.
 */
const MEDALS = [
  medal(METALS.gold, TONES.red, 1),
  medal(METALS.silver, TONES.blue, 2),
  medal(METALS.bronze, TONES.green, 3),
  medal(TONES.violet, TONES.slate, 4),
];

export default {
  ...each(MEDALS, (picture, index) => [`ui/gui/roomView/texture/rank-${index + 1}`, picture]),
  ...under('ui/gui/rank/texture', {
    ...each(MEDALS, (picture, index) => [`rank-rule-top${index + 1}`, picture]),
    'rank-icon-rich': emojiIcon('coin', 56),
    'rank-icon-charm': emojiIcon('sparkling-heart', 56),
    'rank-icon-rookie': emojiIcon('star', 56),
    'rank-icon-rank': emojiIcon('trophy', 56),
  }),
};
