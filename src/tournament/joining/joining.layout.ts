/** The search by code, and the confirmation of joining what it found. */
import { button, COLORS, embed, group, inputField, label, picture, rays, row, stackedPopUp } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { coinOrDiamond, cornerClose, FRAME_HEADING, gilded, heading, hollow } from '../look/arena.layout';
import { racePicture, WINE } from '../look/raceArt';
import { RaceRoomSearchItem } from '../rows/listRows';

/** Fewer digits than a number holds exactly. */
const LONGEST_CODE = 12;

/**
 * The field spans -308 to 112 and the button 128 to 308, together as wide as the 616 of the slot
 * below. `searchArea` starts hidden, so the swaying glass fills the slot until a room is found;
 * the row is then drawn over it.
 */
const search = stackedPopUp(
  'RaceRoomSearch',
  gilded(
    { w: 672, h: 440, y: 80 },
    inputField('inputIpt', {
      placeholder: 'translate_448',
      inputMode: 'numeric',
      maxLength: LONGEST_CODE,
      x: -98,
      y: 92,
      w: 420,
      h: 80,
    }),
    button('searchBtn', { text: 'translate_449', tone: 'blue', x: 218, y: 90, w: 180, h: 84 }),
    hollow(
      'Slot',
      { y: -76, w: 616, h: 196 },
      picture('Glass', { src: racePicture('search'), size: 96, alpha: 0.45, motion: 'sway' }),
      group('searchArea', { active: false }, embed('raceRoomSearchItem', RaceRoomSearchItem, { scale: 0.89 })),
    ),
    heading({ text: 'translate_447', ...FRAME_HEADING }),
    cornerClose(),
  ),
);

/**
 * Holds both currency icons beside the amount; the screen shows the one that fits the room's fee.
 * The row closes up around whichever is shown.
 */
const joinTip = stackedPopUp(
  'RaceJoinTip',
  gilded(
    { h: 660 },
    rays('Rays', { y: 150, size: 300, color: COLORS.gold }),
    picture('Cup', { src: racePicture('cup'), y: 160, size: 180, motion: 'pulse' }),
    hollow(
      'Fee',
      { y: -2, w: 560, h: 128 },
      row(
        'Amount',
        { y: 22, gap: 8 },
        ...coinOrDiamond('goldImg', 'diaImg', { size: 58 }),
        label('numTxt', { size: 50, color: COLORS.gold }),
      ),
      label('Purpose', { text: 'translate_451', y: -34, w: 520 }),
    ),
    label('Note', { text: 'translate_453', y: -124, w: 560, h: 80, size: 26, color: WINE.text }),
    button('joinBtn', { text: 'translate_452', y: -236, w: 300 }),
    heading({ text: 'translate_450', ...FRAME_HEADING }),
    cornerClose(),
  ),
);

/**
 * `container` names the node that holds the pop-up's content, as in the path
 * `RaceRoomDetaile/container/joinBtn` of the detail.
 */
export class RelatedRaceRoomSearch extends popUpOf(search, 'container')<undefined> {}
/**
 * Opens without parameters: the room comes by way of the proxy.
 */
export class RelatedRaceJoinTip extends popUpOf(joinTip, 'container')<undefined> {}
