/** What the posters are made of. */
import { Mask } from '@/engine';
import { hallPicture } from '../hall/hallArt';
import {
  badge,
  button,
  type Children,
  COLORS,
  dialog,
  footerY,
  group,
  LIP,
  label,
  type Placement,
  picture,
  rays,
  slab,
  type Tone,
  tapArea,
  use,
} from '../kit';

export const WINDOW = { w: 576, h: 350 };
const BELOW_HEADING = 80;

/** A coloured window in which light turns behind its children. */
export function litWindow<Name extends string, Inner extends Children>(
  name: Name,
  options: Placement & { tone: Tone; w: number; h: number },
  ...children: Inner
) {
  const { w, h } = options;
  const light = rays('Rays', { size: Math.max(w, h) * 1.3, color: COLORS.white, alpha: 0.45 });
  const face = group('Face', { y: LIP.card / 2, w, h: h - LIP.card, with: [use(Mask, { radius: 40 })] }, light);
  return slab(name, options, face, ...children);
}

/** Where the window's centre is in a panel of this height. */
export const windowY = (panelHeight: number): number => (panelHeight - WINDOW.h) / 2 - BELOW_HEADING;

/** The picture under a panel's heading, with a ribbon on its lower edge if it has `ribbon`. */
export function posterArt<Name extends string>(
  name: Name,
  { art, tone, ribbon, panelHeight }: { art: string; tone: Tone; ribbon?: string; panelHeight: number },
) {
  const ribbonLook = { tone: 'red', y: 4 - WINDOW.h / 2, w: 300, h: 56, type: { size: 30 } } as const;
  return litWindow(
    'Window',
    { ...WINDOW, tone, y: windowY(panelHeight) },
    picture(name, { src: hallPicture(`poster-${art}`), y: 14, motion: 'bob' }),
    ...(ribbon ? [badge('Ribbon', { text: ribbon, ...ribbonLook })] : []),
  );
}

/** Lines of ink, downward from `y`. */
export const posterLines = (y: number, ...keys: string[]) =>
  group(
    'Lines',
    { y },
    ...keys.map((text, index) =>
      label('Line', { text, y: -46 * index, w: WINDOW.w - 16, size: 28, color: COLORS.ink }),
    ),
  );

/** The pointer to the community's group. */
const groupLink = (y: number) =>
  group(
    'Group',
    { y },
    label('More', { text: 'translate_56', y: 50, w: WINDOW.w, size: 22, color: COLORS.softInk }),
    button('joinBtn', {
      tone: 'blue',
      glyph: 'friends',
      text: 'translate_57',
      caption: 'labelGroupTxt',
      w: 540,
      h: 60,
    }),
  );

interface Feature {
  title: string;
  art: string;
  tone: Tone;
  ribbon: string;
  lines: string[];
  /** The text of the button that leads to it. */
  call: string;
}

/** The poster for a new feature, with the community's link and its hidden gift. */
export function featurePoster<GoButton extends string>(name: string, goButton: GoButton, feature: Feature) {
  const { title, art, tone, ribbon, lines, call } = feature;
  const h = 920;
  return dialog(
    name,
    { h, title, close: 'closeBtn', footer: true },
    posterArt('Picture', { art, tone, ribbon, panelHeight: h }),
    posterLines(-28, ...lines),
    groupLink(-248),
    button(goButton, { text: call, y: footerY(h), w: 340, motion: 'pulse' }),
    tapArea('giftBtn', { src: hallPicture('entry-online'), x: 244, y: footerY(h), turns: 'self', active: false }),
  );
}
