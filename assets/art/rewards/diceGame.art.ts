/** "Lucky 7": its lit sign, the three options, and the result of a bet. */
import { plainDie, RED_DIE, thrownDie, WHITE_DIE } from '../board/figures';
import { stack } from '../catalog/heaps';
import {
  blur,
  burst,
  cast,
  centred,
  circle,
  each,
  emoji,
  fade,
  glint,
  glow,
  group,
  METALS,
  type Motion,
  popIn,
  rays,
  rect,
  type Shades,
  shadow,
  skeleton,
  sliced,
  soft,
  spin,
  svg,
  TONES,
  text,
  times,
  twinkle,
  under,
  vertical,
} from '../lib';
import { pips } from './diceFaces';
import { pageSky } from './pageSky';

const { gold } = METALS;

const lettering = (words: string, x: number, y: number, size: number, { lip }: Shades, fill = '#fff') =>
  text(words, x, y, size, { fill, stroke: lip, width: size / 7 });

const option = (words: string, size: number, tone: Shades) =>
  svg(190, 140, shadow(3, lettering(words, 95, 70, size, tone)));

const flatDie = (value: number, x: number, angle: number) =>
  group({ x, y: 50, angle, scale: 0.7 }, rect(-50, -50, 100, 100, 20, vertical('#fff', '#E6DEF5')), pips(value));

const example = (a: number, b: number) => svg(176, 104, shadow(2, flatDie(a, 48, -8), flatDie(b, 128, 8)));

/** Every other bulb round the sign's board. */
const bulbs = (odd: number) => {
  const rim = [
    ...times(11, (index) => [40 + index * 38, 17]),
    [443, 70],
    ...times(11, (index) => [420 - index * 38, 123]),
    [17, 70],
  ];
  return svg(
    460,
    140,
    rim.map(([x = 0, y = 0], index) => index % 2 === odd && glow('#FFF3B0', 3, circle(x, y, 6.5, '#fff'))),
  );
};

const board = svg(
  460,
  140,
  rect(2, 2, 456, 136, 44, cast(gold, 4)),
  rect(30, 30, 400, 80, 22, { fill: vertical('#7A1020', TONES.red.lip), stroke: gold.lip, width: 3 }),
);

const seven = svg(
  440,
  290,
  group({ x: 220, y: 240, scale: 1.25 }, stack(-130, 10, 5), stack(-84, 22, 3), stack(130, 10, 6), stack(84, 22, 2)),
  shadow(
    5,
    text('7', 220, 156, 350, { fill: gold.light, stroke: gold.lip, width: 30 }),
    text('7', 220, 156, 350, { fill: vertical('#FF8A7A', '#C4182A'), stroke: gold.light, width: 16 }),
  ),
);

const sign = skeleton({
  parts: {
    seven: { picture: seven, y: -90 },
    white: { picture: centred(170, thrownDie(WHITE_DIE, 0, 0, 1.15, -14)), x: -160, y: -50 },
    red: { picture: centred(170, thrownDie(RED_DIE, 0, 0, 1.05, 18)), x: 160, y: -60 },
    board: { picture: board, y: 136 },
    even: { picture: bulbs(0), y: 136 },
    odd: { picture: bulbs(1), y: 136 },
    glint: { picture: glint(48), x: 56, y: 10 },
  },
  animations: {
    default: [
      2.4,
      {
        white: { y: [-50, -36, -50], angle: [0, 6, 0] },
        red: { y: [-60, -46, -60], angle: [0, -6, 0], shift: 0.5 },
        even: { alpha: [1, 0.2, 1, 0.2, 1] },
        odd: { alpha: [0.2, 1, 0.2, 1, 0.2] },
        glint: twinkle(),
      },
    ],
  },
});

const plaque = (tone: Shades, rim: Shades) =>
  svg(500, 140, shadow(3, rect(8, 6, 484, 120, 44, cast(rim, 4))), rect(20, 18, 460, 96, 34, cast(tone, 3)));

const COINS = times(12, (index) => `coin${index}` as const);
const coinPicture = centred(64, emoji('coin', 0, 0, 60));
const HIDDEN: Motion = { alpha: 0 };

const result = skeleton<string>({
  parts: {
    light: { picture: soft(centred(760, rays(0, 0, 380, '#FFE066')), 0.4), y: 80 },
    ...each(COINS, (name) => [name, { picture: coinPicture, alpha: 0 }]),
    prize: { picture: centred(260, shadow(4, emoji('money-bag', 0, 0, 240))), y: 170 },
    pity: {
      picture: centred(
        260,
        shadow(
          4,
          group({ x: -44, y: 50, angle: -20, scale: 1.2 }, plainDie(WHITE_DIE)),
          emoji('cloud-with-rain', 30, -30, 180),
        ),
      ),
      y: 180,
    },
    banner: plaque(TONES.red, gold),
  },
  animations: {
    'you-win': [
      2.2,
      {
        light: { ...spin(-50), scale: { 0: 0, 0.15: 1 } },
        ...each(COINS, (name, index) => [
          name,
          burst(index * 30 + 15, 300 + (index % 3) * 50, [0.06 + (index % 4) * 0.05, 0.7 + (index % 4) * 0.08]),
        ]),
        prize: { ...popIn(0.04, 0.22) },
        pity: HIDDEN,
        banner: popIn(0, 0.15),
      },
    ],
    'you-loss': [
      1.7,
      {
        light: HIDDEN,
        prize: HIDDEN,
        pity: { alpha: { 0: 0, 0.2: 1 }, angle: [0, 5, -5, 3, 0] },
        banner: { picture: plaque(TONES.slate, METALS.silver), y: { 0: 120, 0.3: [0, 'bounceOut'] } },
      },
    ],
  },
});

export default under('ui/gui/diceGame', {
  sky: pageSky('#8C1646', '#24082E', '#FFB85C', 420),
  sign,
  result,
  small: option('2-6', 96, TONES.blue),
  seven: option('7', 150, TONES.orange),
  big: option('8-12', 86, TONES.green),
  'small-example': example(1, 3),
  'seven-example': example(3, 4),
  'big-example': example(6, 4),
  glow: sliced(
    soft(
      centred(
        160,
        blur(7, rect(-62, -62, 124, 124, 44, fade('#FFE066', 0.95))),
        rect(-59, -59, 118, 118, 40, '#FFF6C9'),
      ),
      1,
    ),
    64,
  ),
});
