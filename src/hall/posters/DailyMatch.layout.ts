/*
 * Lays out the daily task's pop-up: a lit window with motto, chest and progress line, the claim
 * button, and a row of three ways to find company. The view reaches these nodes and wires their
 * taps by the names given here, so renaming one means changing the view as well.
 */
import type { DailyMatchParams } from '@/ui/hall/dailyRewards';
import { hallPicture } from '@/ui/hall/hallArt';
import {
  button,
  COLORS,
  dialogPanel,
  dimmer,
  fullScreen,
  label,
  picture,
  row,
  skeleton,
  type Tone,
  well,
} from '@/ui/kit';
import { litWindow, WINDOW } from '@/ui/posters/poster.layout';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';

const HEIGHT = 850;

/**
 * The tone colours both the button and the outline of its text. The art's name gets a prefix, so
 * public becomes play-public.
 */
const wayToPlay = <Name extends string>(name: Name, tone: Tone, art: string, text: string) =>
  button(
    name,
    { tone, w: 184, h: 170 },
    picture('Art', { src: hallPicture(`play-${art}`), y: 26 }),
    label('Name', { text, y: -44, w: 164, size: 24, outline: tone }),
  );

/**
 * Skin 4 is the chest that stays when the task names no grade from 1 to 6.
 */
const layout = fullScreen(
  'DailyMatch',
  dimmer('SpriteSplash'),
  dialogPanel(
    'sliceBgDialog',
    { h: HEIGHT, title: 'translate_587', close: 'closeBtn' },
    litWindow(
      'Window',
      { tone: 'violet', y: 130, w: WINDOW.w, h: 430 },
      label('Motto', { text: 'translate_588', y: 166, w: 500, size: 38, color: COLORS.gold, outline: 'violet' }),
      skeleton('chest', { src: 'ui/gui/rankMatch/spine/chest', skin: '4', y: 26, scale: 1.15 }),
      well('Progress', { y: -130, w: 480, h: 56 }, label('tip', { w: 448, size: 28 })),
    ),
    button('btnClaim', { text: 'translate_594', y: -82, w: 260, h: 84, motion: 'pulse' }),
    label('Divider', { text: 'translate_590', y: -166, w: WINDOW.w, size: 26, color: COLORS.softInk }),
    row(
      'ways',
      { y: -286, turns: 'self' },
      wayToPlay('btnPublic', 'orange', 'public', 'translate_591'),
      wayToPlay('btnGameBuddies', 'pink', 'buddies', 'translate_592'),
      wayToPlay('btnPrivateRoom', 'blue', 'private', 'translate_593'),
    ),
  ),
);

export class RelatedDailyMatchPopup extends popUpOf(layout, 'sliceBgDialog')<DailyMatchParams> {}

/** The layout's earlier binding, which no view extends. */
export class RelatedDailyMatch extends bindingOf(layout) {}
