/*
 * Builds the two code dialogs from one panel, so that `CodeDialog` finds `codeIpt` and
 * `confirmBtn` under the same names in both. They differ in look and texts, and the private one
 * has a background to tap as well.
 */
import { button, COLORS, iconButton, inputField, label, stackedPopUp, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { emblem, roomPanel } from '../look.layout';
import { ROOM_LOOKS, type RoomLook } from '../roomArt';
import { CodeDialog } from './CodeDialog';

const PANEL = { w: 620, h: 440 };
/**
 * 220, the panel's upper edge seen from its centre. The emblem stands above it at 348, the close
 * button just inside at 206.
 */
const TOP = PANEL.h / 2;
/** More than any code has, so that a pasted one of the other kind is not cut to fit. */
const LONGEST_INPUT = 8;

const codePanel = (look: RoomLook, title: string, hint: string, placeholder: string) =>
  roomPanel(
    'panel',
    look,
    { ...PANEL, title },
    emblem(look, { y: TOP + 128 }),
    label('Hint', { text: hint, y: 112, w: 520, color: COLORS.cream, outline: 'night' }),
    inputField('codeIpt', {
      y: 24,
      w: 500,
      h: 92,
      size: 40,
      placeholder,
      inputMode: 'numeric',
      maxLength: LONGEST_INPUT,
      turns: 'children',
    }),
    button('confirmBtn', { text: 'btn_join', w: 340, h: 100, size: 40, y: -116, greyWhenDisabled: true }),
    iconButton('closeBtn', 'close', { x: PANEL.w / 2 - 26, y: TOP - 14, turns: 'self' }),
  );

/**
 * `bgBtn` fills the screen, and `PrivacyJoin` closes the dialog on its tap. It neither zooms nor
 * gives feedback, as it is no visible button.
 */
const privacyJoin = stackedPopUp(
  'PrivacyJoin',
  tapArea('bgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  codePanel(ROOM_LOOKS.private, 'enter_table_code', 'room_ask_for_code', 'enter_code_here'),
);

const roomJoin = stackedPopUp(
  'RoomJoin',
  codePanel(ROOM_LOOKS.vip, ROOM_LOOKS.vip.title, 'vip_enter_vip_room_code', 'vip_enter_code_here'),
);

/**
 * Abstract, because `codeLength` and `onClickJoin` are still left to the subclass.
 */
export abstract class RelatedPrivacyJoin extends bindingOf(privacyJoin, CodeDialog) {}
export abstract class RelatedRoomJoin extends bindingOf(roomJoin, CodeDialog) {}
