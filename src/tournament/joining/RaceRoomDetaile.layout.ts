/*
 * Draws the room's detail as one pop-up: a podium, five lines of label and value, two buttons at
 * the foot, and a share panel that starts hidden. The small helpers keep the lines on one grid,
 * and the names given to the parts become the typed members that the screen's class fills in and
 * wires.
 */
import { BlockInput } from '@/engine';
import {
  button,
  type Children,
  COLORS,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  plate,
  row,
  stackedPopUp,
  use,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { coinOrDiamond, cornerClose, FRAME_HEADING, gilded, heading, hollow, podium } from '../look/arena.layout';
import { WINE } from '../look/raceArt';
import { shareChoices } from '../share/shareChoices.layout';

/**
 * Lines are 80 high and 90 apart, which leaves gaps of 10: the centres run 120, 30, -60, -150,
 * -240.
 */
const LINE = { w: 576, h: 80, firstY: 120, step: 90 };
/** Where a line's value ends, and where it does before a button. */
const [END, BEFORE_BUTTON] = [264, 200];
/**
 * A button 62 wide ends at 248 + 31 = 279, within the line's half width of 288. The host's row is
 * anchored at that same edge.
 */
const BUTTON_X = 248;
const FOOT_Y = -358;

/**
 * The type parameters keep the literal names of the line and its parts, which the binding needs.
 */
const line = <Name extends string, Inner extends Children>(name: Name, index: number, text: string, ...value: Inner) =>
  hollow(
    name,
    { w: LINE.w, h: LINE.h, y: LINE.firstY - index * LINE.step },
    label('Label', { text, x: -END, anchor_x: 0, w: 210, size: 26, align: 'left', color: WINE.text }),
    ...value,
  );

const value = <Name extends string>(name: Name, end: number, w: number) =>
  label(name, { x: end, anchor_x: 1, w, size: 32, align: 'right' });

/**
 * Comes after the lines and buttons, so it is drawn over them, and `BlockInput` keeps touches from
 * reaching what it covers. The tail shares its x of -204 with `shareBtn`, to which it points.
 */
const sharePanel = group(
  'sharePanel',
  { y: -150, w: 600, h: 276, active: false, with: [use(BlockInput)] },
  plate(
    'img_bg_1',
    { w: 600, h: 276, radius: 32, color: COLORS.paper },
    picture('Tail', { src: kitPicture('plate-8'), x: -204, y: -134, size: 36, angle: 45, color: COLORS.paper }),
  ),
  label('Title', { text: 'translate_482', y: 100, w: 520, size: 32, color: WINE.lip }),
  shareChoices(-28, 'sharePublicBtn', 'shareBuddyBtn', 'shareFriendBtn'),
);

const layout = stackedPopUp(
  'RaceRoomDetaile',
  gilded(
    { h: 900 },
    podium({ y: 298, scale: 0.76 }),
    label('players2Txt', { y: 188, w: 400, size: 30, color: COLORS.gold, outline: 'night' }),
    line('rectStartTime', 0, 'translate_454', value('startTimeTxt', END, 300)),
    line(
      'rectEntry',
      1,
      'translate_455',
      row(
        'layoutEntryAmt',
        { x: END, anchor_x: 1, gap: 8 },
        ...coinOrDiamond('entryGold', 'entryDia', { size: 46 }),
        label('entryTxt', { size: 34, color: COLORS.gold }),
      ),
    ),
    line(
      'rectHost',
      2,
      'translate_456',
      row(
        'hostArea',
        { x: BUTTON_X + 31, anchor_x: 1, gap: 14 },
        group('Portrait', { w: 64, h: 64 }, group('hostAvatarNode', { scale: 0.56 })),
        label('hostTxt', { size: 28 }),
        iconButton('addFriendBtn', 'friend-add', { tone: 'green', w: 62, h: 62 }),
      ),
    ),
    line('rectPlayers', 3, 'translate_457', value('playersTxt', END, 300)),
    line(
      'Code',
      4,
      'translate_458',
      value('codeTxt', BEFORE_BUTTON, 240),
      iconButton('copyBtn', 'copy', { tone: 'blue', x: BUTTON_X, w: 62, h: 62 }),
    ),
    button('shareBtn', { tone: 'blue', glyph: 'share', x: -204, y: FOOT_Y, w: 168 }),
    button('joinBtn', { text: 'translate_459', x: 94, y: FOOT_Y, w: 388 }),
    sharePanel,
    heading({ caption: 'roomNameTxt', ...FRAME_HEADING }),
    cornerClose(),
  ),
);

/**
 * Screens extend this class to reach the parts by name; `undefined` says that it opens without
 * parameters.
 */
export class RelatedRaceRoomDetaile extends popUpOf(layout, 'container')<undefined> {}
