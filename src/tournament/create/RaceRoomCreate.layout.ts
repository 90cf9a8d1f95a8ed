/*
 * Describes the creation form as a tree of nodes, from which `bindingOf` derives the base class of
 * the form's logic. The offer, the stepper, the name, the two choices and the create button stand
 * one below the other in a gilded frame. The drop-down lists are separate nodes beside their
 * fields, hidden until the logic opens them. Parts that depend on the kind of tournament, such as
 * costs and the VIP lock, start inactive.
 */
import { Button, type ViewClass } from '@/engine';
import { TOURNAMENT_TICKET } from '@/net/api/tournament';
import {
  button,
  type Children,
  COLORS,
  column,
  embed,
  fullScreen,
  glyph,
  group,
  iconButton,
  inputField,
  kitPicture,
  label,
  link,
  picture,
  plate,
  rays,
  row,
  slab,
  tapArea,
  tappable,
  use,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZone } from '@/ui/widgets/balances.layout';
import { arena, closeButton, coinOrDiamond, gilded, heading, hollow, TOP_BAR, WIDE } from '../look/arena.layout';
import { racePicture, WINE } from '../look/raceArt';
import { FIELD, RaceTimeDropDownItem, RaceTypeDropDownItem, typeIcons } from './dropDownItems';
import { RaceDropDownList } from './RaceDropDownList';

const TICKET = `ui/gui/common/texture/props/icon-prop-${TOURNAMENT_TICKET}`;
const INNER = 608;
const LONGEST_NAME = 24;
const NAME_Y = -96;
/**
 * Centres that put the type field flush left and the time field flush right within `INNER`. A
 * field 300 wide would get (300 - 608) / 2 = -154 and so span -304 to -4. The fields and their
 * lists share these numbers, which keeps each list under its field.
 */
const CHOICES = { y: -228, typeX: (FIELD.type - INNER) / 2, timeX: (INNER - FIELD.time) / 2 };
const CREATE = { w: 460, h: 108 };

/**
 * The type parameter keeps the literal name, so that the logic can reach the label as a typed
 * member, as it does with `playerTxt`.
 */
const fact = <Name extends string>(name: Name, x: number, text?: string) =>
  label(name, { text, x, y: -104, w: 270, size: 28, color: WINE.text });

/** The kind on show: what it pays, and to how many. */
const offer = hollow(
  'Offer',
  { y: 272, w: INNER, h: 280, radius: 32 },
  rays('Rays', { x: -180, y: 30, size: 240, color: COLORS.gold }),
  picture('Cup', { src: racePicture('cup'), x: -180, y: 30, size: 180, motion: 'pulse' }),
  row(
    'Prize',
    { x: 104, y: 72, gap: 8 },
    ...coinOrDiamond('winRewardTypeGold', 'winRewardTypeDia', { size: 64 }),
    label('winnerRewardTxt', { size: 56, color: COLORS.gold, outline: 'night' }),
  ),
  group(
    'layoutAfterMatch',
    { x: 104, y: -18, active: false },
    label('Label', { text: 'translate_466', y: 20, w: 340, size: 24, color: WINE.text }),
    row(
      'Amount',
      { y: -20, gap: 6 },
      ...coinOrDiamond('afterMatchGold', 'afterMatchDia', { size: 38 }),
      label('afterMatchTxt', { size: 32 }),
    ),
  ),
  fact('modeTxt', -150, 'race_mode_blitz'),
  fact('playerTxt', 104),
  slab(
    'locked',
    { tone: 'yellow', x: -180, y: 4, w: 220, h: 72, active: false, with: tappable({}) },
    picture('Lock', { src: racePicture('locked'), x: -76, y: 6, size: 48 }),
    label('Label', { text: 'translate_467', x: 24, y: 4, w: 144, outline: 'yellow' }),
  ),
);

/**
 * The buttons end flush with the frame: 256 + 96 / 2 = 304, half of `INNER`. Their inner edges lie
 * at 208 and the text reaches 190, which leaves 18 on either side.
 */
const stepper = hollow(
  'Stepper',
  { y: 62, w: INNER, h: 88, radius: 32 },
  iconButton('removeBtn', 'minus', { tone: 'orange', x: -256, w: 96, h: 92 }),
  label('entryTxt', { w: 380, size: 38 }),
  iconButton('addBtn', 'plus', { tone: 'orange', x: 256, w: 96, h: 92 }),
);

/**
 * The text is 12 narrower than its field and centred on it, so it starts 6 inside the field's left
 * edge: for `INNER` at -298 instead of -304.
 */
const caption = (text: string, w: number) =>
  label('Label', { text, y: 62, w: w - 12, size: 26, align: 'left', color: WINE.text });

/**
 * The name goes to the tap area and not to the group around it, because the logic wires its taps
 * by that name. The value's nodes come after the plate, so that they are drawn over it.
 */
const choice = <Name extends string, Inner extends Children>(
  name: Name,
  x: number,
  w: number,
  text: string,
  ...value: Inner
) =>
  group(
    'Choice',
    { x, y: CHOICES.y },
    caption(text, w),
    tapArea(
      name,
      { w, h: FIELD.h, zoomScale: 0.98 },
      plate('Box', { w, h: FIELD.h }),
      glyph('Arrow', 'down', { x: w / 2 - 28, size: 36, color: WINE.light }),
      ...value,
    ),
  );

/** The template lies beside the list, which empties itself. */
const dropDown = <Name extends string>(name: Name, x: number, w: number, item: ViewClass) =>
  group(
    'DropDown',
    { x, y: CHOICES.y - FIELD.h / 2 - 6 },
    embed('Template', item, { active: false }),
    column(name, {
      w,
      anchor_y: 1,
      gap: 0,
      active: false,
      with: [use(RaceDropDownList, { itemPrefab: link('Template') })],
    }),
  );

/**
 * Hidden at first. `showCost` turns on the one that fits the kind's ticket type, and none while
 * the kind is locked.
 */
const cost = <Name extends string>(name: Name, src: string) => picture(name, { src, size: 58, active: false });

/**
 * The slate slab only covers the button's colour when the player cannot create. The button below
 * it still takes the tap, which a locked kind needs in order to lead to the VIP screen.
 */
const createButton = button(
  'createBtn',
  { ...CREATE, y: -372 },
  slab('createBtnOff', { ...CREATE, tone: 'slate', active: false }),
  // Its own button stays off, so that a tap on the words reaches the slab.
  row(
    'layoutCreateBtn',
    { y: 4, gap: 10, with: [use(Button, { enabled: false })] },
    label('createTxt', { size: 38, outline: 'night' }),
    cost('layoutTicket', TICKET),
    cost('layoutGold', kitPicture('coin')),
    cost('layoutDiamond', kitPicture('diamond')),
    label('createNumTxt', { size: 38, outline: 'night' }),
  ),
);

/**
 * Order matters here: the drop-downs follow the create button because they hang down towards it
 * and have to lie on top when open. In the name row the input spans -304 to 216 and the pencil 228
 * to 304, so the two fill `INNER` with a gap of 12.
 */
const layout = fullScreen(
  'RaceRoomCreate',
  arena({ hasBalances: true }),
  gilded(
    { w: WIDE, h: 980, y: -56 },
    offer,
    stepper,
    group(
      'rectName',
      { y: NAME_Y },
      caption('translate_460', INNER),
      inputField('nameIpt', { placeholder: 'race_name_hint', maxLength: LONGEST_NAME, x: -44, w: INNER - 88 }),
      button('nameIptBtn', { tone: 'blue', icon: racePicture('pencil'), x: INNER / 2 - 38, w: 76, h: 78 }),
    ),
    choice(
      'rectTypeBtn',
      CHOICES.typeX,
      FIELD.type,
      'translate_461',
      ...typeIcons('typeLocked', 'typeUnlock'),
      label('typeTxt', { x: 10, w: 280, size: 26, align: 'left', color: COLORS.ink }),
    ),
    choice(
      'rectTimeBtn',
      CHOICES.timeX,
      FIELD.time,
      'translate_462',
      label('timeTxt', { x: -16, w: 132, color: COLORS.ink }),
    ),
    createButton,
    heading({ text: 'race_create_title', pin: { top: -48 } }),
    dropDown('dropDownType', CHOICES.typeX, FIELD.type, RaceTypeDropDownItem),
    dropDown('dropDownTime', CHOICES.timeX, FIELD.time, RaceTimeDropDownItem),
  ),
  group(
    'currencyMenu',
    { x: -110, h: 62, pin: TOP_BAR },
    balanceZone('diamond', kitPicture('diamond'), 'MONEY.str_diamond', { x: -118 }),
    balanceZone('raceTicket', TICKET, 'MONEY.str_race_open_ticket', { x: 118 }),
  ),
  closeButton(),
);

/**
 * Node names are the contract with the logic and the tests: renaming `createBtn` or `dropDownTime`
 * here breaks the members and tap paths that use them.
 */
export class RelatedRaceRoomCreate extends bindingOf(layout)<undefined> {}
