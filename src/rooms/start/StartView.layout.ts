/*
 * Lays out the start view: four seats in two columns, a countdown strip that starts hidden, and
 * two rows of buttons, one for the owner and one for visitors. Neither row is hidden here;
 * StartViewReflex picks one when it opens. Node names are a contract: the bound class takes its
 * fields from them, and drawSeat finds the parts of a seat by path.
 */
import { Mask } from '@/engine';
import {
  backdrop,
  button,
  fullScreen,
  glyph,
  grid,
  group,
  label,
  picture,
  richText,
  row,
  type Tone,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { emblem, roomPanel } from '../look.layout';
import { ROOM_LOOKS, roomPicture } from '../roomArt';

/**
 * Side of the avatar before the mask's scale: 100 × 1.28 shows as 128. drawSeat resets the
 * portrait to this size.
 */
export const PORTRAIT = 100;

/**
 * The index is also the seat's place in the room's player list, from 0 to 3.
 */
const seat = (index: number) =>
  group(
    `node-seat-${index}`,
    { w: 240, h: 220 },
    picture('Chair', { src: roomPicture(`seat-${index}`), y: 20 }),
    group(
      'mask',
      { w: PORTRAIT, h: PORTRAIT, y: 21, scale: 1.28, with: [use(Mask, { shape: 'ellipse' })] },
      picture('sp-avatar', { size: PORTRAIT, fit: 'stretch' }),
    ),
    glyph('sp-lock', 'lock', { size: 64, y: 20, active: false }),
    picture('sp-ready', { size: 56, x: 64, y: -32, active: false }),
    label('lab-nickname', { y: -90, w: 220 }),
  );

/**
 * The type parameter keeps each name as a literal; a plain string parameter would widen it.
 */
const action = <Name extends string>(name: Name, text: string, tone: Tone) =>
  button(name, { text, tone, greyWhenDisabled: true });

const layout = fullScreen(
  'StartView',
  backdrop(),
  emblem(ROOM_LOOKS.private, { y: 500 }),
  roomPanel(
    'Panel',
    ROOM_LOOKS.private,
    { w: 620, h: 600, y: 80 },
    grid('seatMc', { columns: 2, y: -16 }, ...[0, 1, 2, 3].map(seat)),
  ),
  well(
    'countdownMc',
    { w: 620, h: 72, y: -280, active: false },
    richText('timeRtx', { maxWidth: 590, align: 'center' }),
  ),
  group(
    'layer-operate',
    { y: -400 },
    row(
      'masterOperate',
      { gap: 24 },
      action('masterJoinBtn', 'btn_join2', 'blue'),
      action('masterQuitBtn', 'btn_quit', 'red'),
      action('masterStartBtn', 'room_start_game', 'green'),
    ),
    row(
      'visitorOperate',
      { gap: 24 },
      action('visitorJoinBtn', 'btn_join2', 'blue'),
      action('visitorQuitBtn', 'btn_quit', 'red'),
      action('visitorReadyBtn', 'room_ready', 'green'),
      action('visitorCancelBtn', 'room_cancel', 'red'),
    ),
  ),
);

export class RelatedStartView extends bindingOf(layout) {}
