/*
 * Lays out the profile editor: avatar and banner on top, three rows for name, gender and country,
 * a grid for the label chips, and Cancel and Confirm in the footer. The rows share one builder,
 * which also names each row's edit button, and the editor's code wires its taps by those names.
 */
import { answerAt, button, type Children, COLORS, dialog, grid, inputField, label, picture, plate } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { avatarHolder, infoIcon, infoPicture } from '../card/infoArt';

/**
 * The editor also writes to this object while it is open, so it holds the current picks and not
 * just the opening values.
 */
export interface PlayerInfoEditParams {
  userId: string;
  avatar: string;
  presetAvatar: number;
  frameId: number;
  nickName: string;
  gender: number;
  countryCode: string;
  /** The keys of the labels that the player carries. */
  curSignList?: string[];
}

const HEIGHT = 1000;
/**
 * Shared by the rows and the chip grid, so that their edges line up.
 */
const WIDTH = 584;
/** More than any name that the server takes, so that it is the server that explains the limit. */
const LONGEST_INPUT = 40;

/**
 * `as const` keeps 'left' a literal type, which a plain object would widen to string.
 */
const CAPTION = { size: 24, align: 'left', color: COLORS.softInk } as const;
/**
 * Centred on 74 and 256 wide, a value spans -54 to 202. That clears the icon on its left, which
 * ends at -92 + 27 = -65, and the edit button on its right, which starts at 248 - 31 = 217.
 */
const VALUE = { x: 74, w: 256, h: 76, size: 30, align: 'left', color: COLORS.ink } as const;
const ICON_X = -92;

/**
 * The button's name is built from `name`, so 'nick' gives `nickEditBtn`. Renaming a row therefore
 * means renaming its key in the editor's `wireTaps` too.
 */
const field = <Name extends string, Inner extends Children>(name: Name, caption: string, y: number, ...value: Inner) =>
  plate(
    'Field',
    { y, w: WIDTH, h: 88, turns: 'children' },
    label('Caption', { ...CAPTION, text: caption, x: -202, w: 140, h: 76 }),
    button(`${name}EditBtn`, { tone: 'blue', icon: infoIcon('edit'), x: 248, w: 62, h: 62 }),
    ...value,
  );

/**
 * `nickTxt` and `nickIpt` lie in the same place, and the box starts hidden because the editor
 * shows one of them at a time.
 */
const layout = dialog(
  'PlayerInfoEdit',
  { veil: 'stacked', y: -32, h: HEIGHT, footer: true },
  picture('Banner', { src: infoPicture('banner-low'), y: 409, turns: 'flip' }),
  avatarHolder({ y: 448, scale: 1.6 }),
  picture('vipSpr', { src: infoIcon('vip'), x: 84, y: 384, size: 64, turns: 'self' }),
  button('backBtn', {
    tone: 'violet',
    glyph: 'back',
    text: 'translate_391',
    x: -214,
    y: 442,
    w: 164,
    h: 62,
    turns: 'self',
  }),
  field(
    'nick',
    'translate_385',
    274,
    label('nickTxt', { ...VALUE, x: 42, w: 320 }),
    inputField('nickIpt', {
      x: 40,
      w: 340,
      h: 68,
      size: 26,
      placeholder: 'profile_enter_nickname',
      maxLength: LONGEST_INPUT,
      active: false,
      color: COLORS.white,
    }),
  ),
  field('gender', 'translate_386', 176, picture('genderSpr', { x: ICON_X, size: 54 }), label('genderTxt', VALUE)),
  field('country', 'translate_387', 78, picture('countrySpr', { x: ICON_X, w: 52, h: 39 }), label('countryTxt', VALUE)),
  label('Labels', { ...CAPTION, text: 'translate_388', y: -4, w: WIDTH - 40, turns: 'self' }),
  grid('layoutSign', { y: -36, anchor_y: 1, w: WIDTH, gap: 14, turns: 'self' }),
  button('cancelBtn', { tone: 'blue', text: 'translate_389', ...answerAt(-1, HEIGHT) }),
  button('confirmBtn', {
    text: 'translate_390',
    caption: 'confirmTxt',
    greyWhenDisabled: true,
    ...answerAt(1, HEIGHT),
  }),
);

export class RelatedPlayerInfoEdit extends popUpOf(layout)<PlayerInfoEditParams> {}
