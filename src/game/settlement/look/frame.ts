/** The pieces from which every result screen is put together. */
import { type Color, ParticleSystem } from '@/engine';
import {
  ACROSS,
  type ButtonOptions,
  button,
  type Children,
  COLORS,
  column,
  dialogPanel,
  group,
  iconButton,
  kitPicture,
  label,
  MARGIN,
  type Placement,
  picture,
  plate,
  rays,
  row,
  skeleton,
  TONES,
  use,
} from '@/ui/kit';
import { abovePrice } from '@/ui/widgets/price';
import { SettleSpine, settlePicture } from './settlementArt';

export const PAGE = { w: 720, h: 1280 };
export const ROW = { w: 612, h: 116 };
const ROW_GAP = 12;
/** The paper begins beneath the ribbon and ends above the buttons. */
export const HEAD = 84;
const FOOT = 178;
const FRAME_WIDTH = 672;
/** Leaves the crest its room. */
const FRAME_Y = -124;
const CREST_Y = 168;

/** The height of a frame round so many rows, with `more` above them. */
export const frameHeight = (rows: number, more = 0) =>
  HEAD + more + Math.max(rows, 1) * (ROW.h + ROW_GAP) - ROW_GAP + FOOT;

/** Whatever it holds follows its height, which the view sets. */
export const frame = <Name extends string, Inner extends Children>(name: Name, h: number, ...children: Inner) =>
  group(name, { w: FRAME_WIDTH, h, y: FRAME_Y }, ...children);

export const paper = <Inner extends Children>(...children: Inner) =>
  dialogPanel('panel', { w: FRAME_WIDTH, h: 0, band: true, footer: true, pin: 'fill' }, ...children);

/** Rows that hang `top` units under the paper's upper edge. */
export const rowList = <Name extends string, Inner extends Children>(name: Name, top: number, ...rows: Inner) =>
  column(name, { w: ROW.w, gap: ROW_GAP, anchor_y: 1, pin: { top } }, ...rows);

export const closeButton = () =>
  iconButton('closeBtn', 'close', { pin: { top: MARGIN, right: MARGIN }, turns: 'self' });

const ON_TOP: Placement = { pin: { top: 0 } };
/** For the row of buttons under the paper. */
export const FOOTER = { h: 92, gap: 20, pin: { bottom: 36 } };

export const winCrest = <Name extends string>(name: Name) =>
  group(
    name,
    ON_TOP,
    rays('Rays', { y: CREST_Y, size: 900, alpha: 0.6 }),
    skeleton('Trophy', { src: SettleSpine.trophy, animation: 'animation', y: CREST_Y }),
  );

export const loseCrest = <Name extends string>(name: Name) =>
  group(
    name,
    { ...ON_TOP, active: false },
    picture('Halo', { src: kitPicture('halo'), size: 520, y: CREST_Y, color: TONES.blue.light, alpha: 0.45 }),
    skeleton('Cloud', { src: SettleSpine.cloud, animation: 'animation', y: CREST_Y }),
  );

export const ribbon = <Name extends string>(name: Name, side: 'win' | 'lose', placement: Placement = {}) =>
  picture(name, { src: settlePicture(`ribbon-${side}`), y: -10, ...placement });

export const ribbonText = <Name extends string>(
  name: Name,
  side: 'win' | 'lose',
  text: string,
  placement: Placement = {},
) => label(name, { text, size: 50, outline: side === 'win' ? 'orange' : 'blue', w: 410, y: 2, ...placement });

/** A ribbon with its words, hidden until the outcome is known. */
export const title = <Name extends string>(name: Name, side: 'win' | 'lose', text: string, words = 'Words') =>
  group(name, { active: false }, ribbon('Ribbon', side), ribbonText(words, side, text));

export const heading = <Name extends string, Inner extends Children>(name: Name, ...children: Inner) =>
  group(name, ON_TOP, ...children);

/** A page of the result dialog: crest, ribbon and paper, for a win and for a loss. */
export const pageFrame = <Inner extends Children>(h: number, ...children: Inner) =>
  frame(
    'frame',
    h,
    winCrest('panelWin'),
    loseCrest('panelLose'),
    paper(...children),
    heading(
      'title',
      group('win', {}, ribbon('titleWin', 'win'), ribbonText('winTxt', 'win', 'translate_398')),
      group('lose', { active: false }, ribbon('titleLose', 'lose'), ribbonText('loseTxt', 'lose', 'translate_397')),
    ),
  );

const CONFETTI = {
  picture: settlePicture('confetti'),
  colors: (['yellow', 'pink', 'green', 'blue', 'red', 'orange'] as const).map((tone) => TONES[tone].light),
  spin: [-420, 420],
} as const;

const popper = (x: number, aim: number) =>
  group('Popper', {
    x,
    y: -160,
    with: [
      use(ParticleSystem, {
        ...CONFETTI,
        burst: 60,
        direction: [aim - 18, aim + 18],
        speed: [600, 1400],
        gravity: -1100,
        life: [1.6, 2.6],
      }),
    ],
  });

/** Two poppers, then a slow fall for a while. It starts when it is shown. */
export const confetti = <Name extends string>(name: Name, placement: Placement = {}) =>
  group(
    name,
    { pin: 'fill', ...placement },
    popper(-370, 66),
    popper(370, 114),
    group('Fall', {
      pin: { ...ACROSS, top: -20 },
      with: [
        use(ParticleSystem, {
          ...CONFETTI,
          rate: 16,
          duration: 6,
          direction: [250, 290],
          speed: [120, 260],
          life: [2, 3],
        }),
      ],
    }),
  );

export const drizzle = <Name extends string>(name: Name, placement: Placement = {}) =>
  group(name, {
    pin: 'fill',
    with: [
      use(ParticleSystem, {
        picture: settlePicture('raindrop'),
        rate: 40,
        direction: [270, 270],
        speed: [500, 800],
        life: [0.4, 0.8],
      }),
    ],
    ...placement,
  });

interface TimedButtonOptions<Word extends string, Count extends string> extends Omit<ButtonOptions<never>, 'caption'> {
  word: Word;
  count: Count;
}

/** A button whose word is followed by the seconds after which it presses itself. Its price may stand beneath. */
export function timedButton<
  Name extends string,
  Word extends string,
  Count extends string,
  Beneath extends Children = [],
>(name: Name, { word, count, text, string, ...options }: TimedButtonOptions<Word, Count>, ...beneath: Beneath) {
  const { tone: outline = 'green' } = options;
  return button(
    name,
    options,
    abovePrice(
      row(
        'Layout',
        { h: 44, gap: 6, turns: 'self' },
        label(word, { text, size: 32, outline }),
        label(count, { string, size: 28, color: COLORS.cream, outline, w: 68 }),
      ),
      ...beneath,
    ),
  );
}

/** What a player says over their row. */
const speech =
  (text: string, color: Color) =>
  <Name extends string>(name: Name) =>
    plate(
      name,
      { x: -20, y: 66, w: 320, h: 34, radius: 16, color, active: false, turns: 'children' },
      picture('Tail', { src: kitPicture('plate-8'), size: 24, angle: 45, x: -140, y: -15, color }),
      label('Words', { text, size: 22, w: 296 }),
    );

export const rematchWish = speech('translate_101', TONES.green.base);
export const rematchRefusal = speech('translate_102', TONES.slate.base);

/** The rate at which a Gold Rush ended. */
export const RATE_HEIGHT = 68;
export const rateStrip = <Name extends string, Rate extends string>(name: Name, rate: Rate) =>
  row(
    name,
    { h: RATE_HEIGHT, gap: 8, pin: { top: HEAD - 10 } },
    picture('Sack', { src: settlePicture('sack'), size: 60 }),
    label(rate, { font: 'ludoyellow', size: 48 }),
  );
