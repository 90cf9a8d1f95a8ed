/*
 * Builds the tree of the room screen and turns it into the class that the screen's parts bind to.
 * Much starts inactive, because the tree holds both kinds of room, both countdowns and both button
 * colours, and running code switches between them. ActionButton, Readiness and RoomSharing reach
 * the nodes as fields under the names given here, so a name changed here has to change there.
 * Places are offsets from the parent's centre, with y pointing up.
 */
import { BlockInput } from '@/engine';
import { ROOM_SIZE } from '@/game/board/boardArt';
import { menuFact, menuTile } from '@/game/board/menu.layout';
import { foldMenu } from '@/game/match/foldMenu.layout';
import { talkControls } from '@/game/match/talkControls.layout';
import { CollectType } from '@/model/EnumLocator';
import { PROPS } from '@/model/tables/shipped';
import {
  button,
  type Children,
  COLORS,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  plate,
  row,
  slab,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZones } from '@/ui/widgets/balances.layout';
import { emblem, roomPanel, topBar } from '../look.layout';
import type { RoomViewParams } from '../prefabs';
import { ROOM_LOOKS, type RoomLook } from '../roomArt';

const PANEL = { w: 620, h: 420 };
/** The line of its stake makes a VIP room's panel higher, and lifts `tableMc`. */
export const STAKE_HEIGHT = 56;
const SEAT_X = 248;
const ACTION = { w: 380, h: 100 };
const SHARE = { w: 320, h: 188 };
/** It stands beside the line that names the table. */
const HINT = { w: 208, h: 92 };
const SHARE_CHOICE = { w: 288, h: 72, size: 28 };
const MENU = { h: 360, margin: 12 };

/** No board's picture is loaded until it is shown. */
const boards = Object.entries(PROPS)
  .filter(([, { propType }]) => propType === CollectType.Board)
  .map(([id]) => group(`board-${id}`, { active: false }, picture(`bg-${id}`, { ...ROOM_SIZE, fit: 'cover' })));

/**
 * The BlockInput keeps taps on the bare background from going through to a screen below.
 */
const background = group(
  'Background',
  { pin: 'fill', with: [use(BlockInput)] },
  picture('plainBg', { src: kitPicture('night'), fit: 'stretch', pin: 'glass' }),
  group('background', {}, ...boards),
);

/** Clockwise from the bottom left, as the camps lie on the board. */
const seats = group(
  'seatMc',
  {},
  group('seat_0', { x: -SEAT_X, y: -372 }),
  group('seat_1', { x: -SEAT_X, y: 412 }),
  group('seat_2', { x: SEAT_X, y: 412 }),
  group('seat_3', { x: SEAT_X, y: -372 }),
);

/**
 * The height added for the stake grows upwards only. With 56 more the panel is 476 high and moves
 * up by 28, so its lower edge stays at 28 - 238 = -210, the same as for 420. Both kinds start
 * inactive.
 */
const kindOfRoom = <Name extends string, Inner extends Children>(
  name: Name,
  look: RoomLook,
  extra: number,
  ...lines: Inner
) =>
  group(
    name,
    { y: extra / 2, active: false },
    emblem(look, { y: (PANEL.h + extra) / 2 + 124 }),
    roomPanel('Panel', look, { w: PANEL.w, h: PANEL.h + extra }, ...lines),
  );

const code = well(
  'copyCodeNode',
  { w: 440, h: 96, x: -52, y: 44, turns: 'both' },
  label('codeWord', { text: 'room_code', x: -48, y: 28, w: 300, size: 22, color: COLORS.mist }),
  label('codeTxt', { x: -48, y: -14, w: 300, size: 52, color: COLORS.gold }),
  iconButton('codeBtn', 'copy', { tone: 'blue', w: 76, h: 76, x: 170 }),
);

/**
 * The halo comes first and so lies behind the slabs; being 560 by 200 against their 380 by 100, it
 * shows around them. The button cannot be pressed until ActionButton.setEnabled allows it.
 */
const action = tapArea(
  'actionBtn',
  { ...ACTION, y: -128, interactable: false },
  picture('highlight', { src: kitPicture('halo'), fit: 'stretch', w: 560, h: 200, color: COLORS.gold, active: false }),
  slab('greenBtnBg', { ...ACTION, tone: 'green' }),
  slab('redBtnBg', { ...ACTION, tone: 'red', active: false }),
  label('actionTxt', { text: 'room_ready', y: 4, w: ACTION.w - 40, size: 38, outline: 'night' }),
);

/**
 * The waiting line and both countdowns share this height, so no two of them may be shown at once.
 */
const COUNTDOWN = { y: -42, gap: 8, active: false, turns: 'self' } as const;
const SECONDS = { w: 76, size: 40, color: COLORS.gold, outline: 'night' } as const;

/**
 * Within vipPanel, itself 28 up, this lies at -42 + 28 = -14, which makes 14 in panelMc: one
 * STAKE_HEIGHT of 56 above the countdown's line at -42.
 */
const stake = row(
  'stake',
  { y: COUNTDOWN.y + STAKE_HEIGHT / 2, gap: 10, turns: 'self' },
  label('Words', { text: 'vip_entry_fee', size: 26, color: COLORS.lilac }),
  picture('Coin', { src: kitPicture('coin'), size: 44 }),
  label('stakeTxt', { size: 36, color: COLORS.gold, outline: 'night' }),
);

const startCountdown = row(
  'rest',
  COUNTDOWN,
  label('Words', { text: 'room_game_starts_in', size: 28, outline: 'night' }),
  label('restTimeTxt', SECONDS),
);

const removalCountdown = row(
  'ready',
  { ...COUNTDOWN, gap: 0 },
  label('Words', { text: 'room_get_ready', size: 26, outline: 'night' }),
  label('readyTimeTxt', { ...SECONDS, w: 64, size: 32, string: '0s' }),
  label('Bracket', { text: 'room_get_ready_end', size: 26, outline: 'night' }),
);

/**
 * The tail's 100 to the right undoes the 100 by which shareNode stands to the left, so it points
 * at the middle of shareBtn.
 */
const sharePlate = <Name extends string>(name: Name, color: string) =>
  plate(
    name,
    { ...SHARE, color, active: false, turns: 'flip' },
    picture('Tail', { src: kitPicture('pointer'), color, x: 100, y: -SHARE.h / 2 - 8 }),
  );

/**
 * Neither plate is active at first: RoomSharing.setUp picks one. The two choices are 72 high at 41
 * and -41, which leaves 10 between them and 17 to the upper and lower edges of the 188.
 */
const sharing = group(
  'sharing',
  { x: 228, y: 44, turns: 'both' },
  iconButton('shareBtn', 'share', { tone: 'orange', w: 88, h: 92 }),
  tapArea(
    'shareQipaoBtn',
    { ...HINT, y: 144, active: false, motion: 'bob' },
    plate('Bubble', { ...HINT, color: COLORS.paper }),
    picture('Tail', { src: kitPicture('pointer'), color: COLORS.paper, y: -HINT.h / 2 - 8 }),
    label('Words', { text: 'room_share_hint', w: HINT.w - 20, h: HINT.h - 8, size: 22, color: COLORS.ink }),
  ),
  group(
    'shareNode',
    { ...SHARE, x: -100, y: 158, active: false, with: [use(BlockInput)] },
    sharePlate('shareBgChat', '#FFE3F1'),
    sharePlate('shareBgPri', '#DFFBEF'),
    button('sharePublicBtn', {
      text: 'translate_114',
      glyph: 'chat',
      tone: 'blue',
      ...SHARE_CHOICE,
      y: 41,
      greyWhenDisabled: true,
    }),
    button('shareFriendBtn', { text: 'translate_115', glyph: 'friends', ...SHARE_CHOICE, y: -41 }),
  ),
);

/**
 * Starts transparent and at nine tenths of its size, so it cannot be seen until the screen brings
 * both up.
 */
const panel = group(
  'panelMc',
  { y: -36, opacity: 0, scale: 0.9 },
  kindOfRoom('vipPanel', ROOM_LOOKS.vip, STAKE_HEIGHT, stake),
  kindOfRoom('privacyPanel', ROOM_LOOKS.private, 0),
  group(
    'tableMc',
    {},
    label('infoTxt', { y: 122, w: 540, size: 30, color: COLORS.cream, outline: 'night' }),
    code,
    sharing,
  ),
  label('waitingTip', { text: 'room_waiting', y: COUNTDOWN.y, w: 540, size: 26, color: COLORS.lilac }),
  startCountdown,
  removalCountdown,
  action,
);

const menu = foldMenu(
  MENU,
  well(
    'facts',
    { w: 368, h: 56, y: 130, turns: 'children' },
    ...menuFact('varNameTxt', 'lable_variation', 'variationTxt'),
  ),
  menuTile('rulesBtn', 'btn_rules', kitPicture('glyph-book'), 'blue', { x: -96, y: 32 }),
  menuTile('settingBtn', 'title_settings', kitPicture('glyph-settings'), 'blue', { x: 96, y: 32 }),
  menuTile('quitBtn', 'match_quit', kitPicture('glyph-exit'), 'red', { x: -96, y: -92 }),
  iconButton('warnBtn', 'close', { x: 250, y: 146 }),
);

/**
 * Later children lie above earlier ones, so the menu, being last, unfolds over the seats and the
 * top bar.
 */
const layout = fullScreen(
  'RoomView',
  background,
  panel,
  seats,
  ...talkControls,
  button('testBtn', { string: 'Test', tone: 'slate', w: 110, h: 66, pin: { right: 24, bottom: 14 }, active: false }),
  topBar(
    iconButton('foldBtn', 'menu', { x: -303, turns: 'self' }),
    group('balances', { x: 114, turns: 'self' }, ...balanceZones()),
  ),
  menu,
);

export class RelatedRoomView extends bindingOf(layout)<RoomViewParams> {}
