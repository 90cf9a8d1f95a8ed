/*
 * Lays out the screen for a private table: backdrop and friends, the panel with the table choice,
 * price and start button, a row for those who have a code, and the top bar. The node names are a
 * contract with the screen's code, which wires `confirmBtn`, `joinBtn` and `closeBtn` and writes
 * to `priceTxt`, so a rename has to be made on both sides.
 */
import {
  button,
  COLORS,
  counter,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  scene,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZones } from '@/ui/widgets/balances.layout';
import { roomPanel, topBar } from '../look.layout';
import { ROOM_LOOKS, roomPicture } from '../roomArt';
import { CreateDialog } from './CreateDialog';
import { tableChoice } from './tableChoice.layout';

/**
 * Positions count from the centre. The panel, 690 high at -128, ends at -473, and the code row,
 * 108 high at -554, begins at -500, which leaves 27 between them.
 */
const layout = fullScreen(
  'PrivacyCreate',
  scene('Backdrop', roomPicture('private-bg')),
  group('avatarCont', { y: 384 }, picture('Friends', { src: roomPicture('private-hero'), motion: 'bob' })),
  roomPanel(
    'panel',
    ROOM_LOOKS.private,
    { w: 660, h: 690, y: -128, title: 'room_create_play_friends' },
    ...tableChoice(272, 'room_create_mode_selection2'),
    iconButton('questionBtn', 'help', { tone: 'blue', w: 48, h: 48, x: 254, y: 98, turns: 'self' }),
    counter('Price', { icon: kitPicture('coin'), caption: 'priceTxt', w: 160, h: 44, y: -162 }),
    button('confirmBtn', { text: 'room_create_start', w: 380, h: 104, size: 42, y: -256, motion: 'pulse' }),
  ),
  well(
    'codeRow',
    { w: 660, h: 108, y: -554, radius: 32, alpha: 0.5, turns: 'children' },
    label('Question', {
      text: 'or_have_private_table_code',
      x: -96,
      w: 420,
      h: 84,
      align: 'left',
      color: COLORS.cream,
    }),
    button('joinBtn', { text: 'btn_join2', tone: 'blue', w: 180, h: 80, x: 224 }),
  ),
  topBar(
    group('balances', { x: -110, turns: 'self' }, ...balanceZones()),
    iconButton('closeBtn', 'close', { x: 303, turns: 'self' }),
  ),
);

export class RelatedPrivacyCreate extends bindingOf(layout, CreateDialog) {}
