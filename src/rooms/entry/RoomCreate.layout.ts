/*
 * Lays out the panel where a VIP table is set up: emblem and ribbon at the top, then the table
 * choice, the stake between its minus and plus buttons, and the confirm button. `RoomCreate`
 * reaches `priceTxt`, `subBtn`, `addBtn` and `confirmBtn` by these names.
 */
import { BlockInput } from '@/engine';
import { button, COLORS, fullScreen, group, iconButton, kitPicture, label, picture, use, well } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { emblem, RIBBON, RIBBON_TITLE } from '../look.layout';
import { commonPicture, ROOM_LOOKS } from '../roomArt';
import { CreateDialog } from './CreateDialog';
import { tableChoice } from './tableChoice.layout';

const { vip } = ROOM_LOOKS;
const PANEL = { w: 660, h: 840 };
/**
 * The panel's upper edge, 420 above its centre. The ribbon at `TOP - 8` sits across it at 412, and
 * the emblem stands clear above at 536.
 */
const TOP = PANEL.h / 2;
/**
 * `as const` keeps the tone as the literal 'blue'; it would otherwise widen to string. At 236 from
 * the middle, a button 88 wide reaches 280, ten past the edge of the 540 wide row.
 */
const STEP = { tone: 'blue', w: 88, h: 88 } as const;

const layout = fullScreen(
  'RoomCreate',
  picture(
    'panel',
    { src: commonPicture(vip.panel), fit: 'stretch', ...PANEL, y: -70, with: [use(BlockInput)] },
    group('title1Bg', { y: TOP + 116 }, emblem(vip, {})),
    picture(
      'titleBg',
      { src: commonPicture(vip.titleBg), ...RIBBON, y: TOP - 8 },
      label('Title', { text: vip.title, outline: vip.tone, ...RIBBON_TITLE }),
    ),
    ...tableChoice(TOP - 72, 'room_create_mode_selection'),
    well(
      'stakeRow',
      { w: 540, h: 76, y: -128, radius: 32, turns: 'children' },
      picture('Coin', { src: kitPicture('coin'), size: 54, x: -140 }),
      label('priceTxt', { x: 34, w: 270, size: 38, color: COLORS.gold }),
      iconButton('subBtn', 'minus', { ...STEP, x: -236 }),
      iconButton('addBtn', 'plus', { ...STEP, x: 236 }),
    ),
    label('Note', { text: 'room_you_need_vip', y: -214, w: 560, size: 24, color: COLORS.mist }),
    button('confirmBtn', { text: 'room_create_set_up', w: 380, h: 104, size: 42, y: -314 }),
    iconButton('closeBtn', 'close', { x: PANEL.w / 2 - 34, y: TOP - 14, turns: 'self' }),
  ),
);

export class RelatedRoomCreate extends bindingOf(layout, CreateDialog) {}
