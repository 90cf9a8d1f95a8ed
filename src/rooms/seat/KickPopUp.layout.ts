/*
 * Lays out the dialog that asks whether to remove a player: a dimmed screen, a panel with the
 * question around the player's name, and the buttons. It starts in the private room's look, and
 * KickPopUp swaps the pictures and fills in the texts when it opens.
 */
import { BlockInput } from '@/engine';
import { button, COLORS, dimmer, fullScreen, group, iconButton, label, picture, use } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { RIBBON, RIBBON_TITLE } from '../look.layout';
import type { KickParams } from '../prefabs';
import { commonPicture, ROOM_LOOKS } from '../roomArt';

const PANEL = { w: 620, h: 460 };
/**
 * Measured from the panel's centre, so 460 / 2 = 230 is the upper edge. The icon at TOP + 120 =
 * 350 stands above the panel.
 */
const TOP = PANEL.h / 2;
const LINE = { w: 520, size: 32 };
const look = ROOM_LOOKS.private;

const layout = fullScreen(
  'KickPopUp',
  dimmer(),
  group(
    'panel',
    { ...PANEL, with: [use(BlockInput)] },
    picture('typeBgSpr', { src: commonPicture(look.panel), fit: 'stretch', ...PANEL }),
    picture('typeRoomSpr', { src: commonPicture(look.icon), y: TOP + 120, motion: 'bob' }),
    picture(
      'typeTitleSpr',
      { src: commonPicture(look.titleBg), ...RIBBON, y: TOP - 8 },
      label('titleTxt', { outline: 'night', ...RIBBON_TITLE }),
    ),
    label('Before', { text: 'room_kick_ask', ...LINE, y: 112 }),
    label('kickTxt', { ...LINE, size: 42, y: 52, color: COLORS.gold, outline: 'night' }),
    label('After', { text: 'room_kick_out', ...LINE, y: -8 }),
    button('cancelBtn', { text: 'room_kick_cancel', tone: 'blue', x: -140, y: -128 }),
    button('confirmBtn', { text: 'translate_69', tone: 'red', x: 140, y: -128 }),
    iconButton('closeBtn', 'close', { x: PANEL.w / 2 - 26, y: TOP - 14, turns: 'self' }),
  ),
);

export class RelatedKickPopUp extends popUpOf(layout)<KickParams> {}
