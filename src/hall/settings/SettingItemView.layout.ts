/*
 * Declares one prefab that serves both kinds of settings row. It holds the parts of a switch and
 * those of a named row with a button, laid over each other, and the view that extends the class
 * activates the ones its config asks for.
 */
import { hallPicture } from '@/ui/hall/hallArt';
import { button, COLORS, glyph, iconButton, LIP, label, picture, plate, prefab, toggleSwitch } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import type { SettingItemConfig } from './settingRows';

/**
 * A line has to hold three switches and two gaps, so a switch is (576 - 2 * 12) / 3 = 184 wide.
 */
export const ROW = { w: 576, h: 84, gap: 12 };
/** The three switches share one line. */
export const SWITCH_ROW_WIDTH = (ROW.w - 2 * ROW.gap) / 3;

/**
 * One spot for all three buttons. In a gift code or contact row the special button is active
 * together with normalBtn, which has no action of its own there.
 */
const BUTTON = { x: 234, w: 84, h: 60, turns: 'self' } as const;

/**
 * The type parameter keeps each name as a literal; a plain string would leave the bound class
 * unable to type its icon fields.
 */
const switchIcon = <Name extends string>(name: Name, art: string) =>
  picture(name, { src: hallPicture(`setting-${art}`), x: -54, size: 54, turns: 'self' });

const layout = prefab(
  'SettingItemView',
  { w: ROW.w, h: ROW.h },
  plate('Row', { pin: 'fill' }),
  switchIcon('iconMusic', 'music'),
  switchIcon('iconSound', 'sound'),
  switchIcon('iconVibrate', 'vibrate'),
  toggleSwitch('normalTog', { x: 32, turns: 'self' }),
  picture('iconSpr', { x: -246, size: 54, turns: 'self' }),
  label('labelTxt', { x: -12, w: 384, size: 30, align: 'left', color: COLORS.ink, turns: 'self' }),
  button(
    'normalBtn',
    { ...BUTTON, tone: 'violet' },
    glyph('Forward', 'forward', { y: LIP.chip / 2, size: 35, turns: 'flip' }),
  ),
  iconButton('giftCodeBtn', 'plus', { ...BUTTON, tone: 'green' }),
  iconButton('contactUsBtn', 'chat', { ...BUTTON, tone: 'blue' }),
);

export class RelatedSettingItemView extends bindingOf(layout)<SettingItemConfig> {}
