/** "Lucky 7": its lit sign, and the three options. */
import { RED_DIE, thrownDie, WHITE_DIE } from '../board/figures';
import { stack } from '../catalog/heaps';
import {
  blur,
  cast,
  centred,
  circle,
  fade,
  glint,
  glow,
  group,
  METALS,
  rect,
  type Shades,
  shadow,
  skeleton,
  sliced,
  soft,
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

/**
 * The outline is a seventh of the size, so small and large words look equally bold: about 21 at
 * 150 and 12 at 86.
 */
const lettering = (words: string, x: number, y: number, size: number, { lip }: Shades, fill = '#fff') =>
  text(words, x, y, size, { fill, stroke: lip, width: size / 7 });

const option = (words: string, size: number, tone: Shades) =>
  svg(190, 140, shadow(3, lettering(words, 95, 70, size, tone)));

/**
 * The rectangle and the pips both use a face of 100 units about (0, 0), so the group can turn and
 * scale them as one, to 70 across.
 */
const flatDie = (value: number, x: number, angle: number) =>
  group({ x, y: 50, angle, scale: 0.7 }, rect(-50, -50, 100, 100, 20, vertical('#fff', '#E6DEF5')), pips(value));

const example = (a: number, b: number) => svg(176, 104, shadow(2, flatDie(a, 48, -8), flatDie(b, 128, 8)));

/** Every other bulb round the sign's board. */
const bulbs = (odd: number) => {
  // Clockwise from the top left: 11 along the top, one on the right, 11 back along the bottom, one
  // on the left. The total of 24 is even, so the alternation also holds where the ring closes,
  // from index 23 to 0.
  const rim = [
    ...times(11, (index) => [40 + index * 38, 17]),
    [443, 70],
    ...times(11, (index) => [420 - index * 38, 123]),
    [17, 70],
  ];
  // The same size as the board, so that both sets of bulbs fit its rim when the skeleton puts the
  // three at one place.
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

/**
 * The stacks go behind the digit. The 7 is drawn twice: the stroke of 30 shows 7 beyond the stroke
 * of 16 on each side, which gives a double outline.
 */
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

/**
 * The two sets of bulbs have opposite alpha lists, so one brightens as the other dims. The red die
 * is half a loop behind the white one.
 */
const sign = skeleton({
  parts: {
    seven: { picture: soft(seven, 1.2), y: -90 },
    white: { picture: centred(170, thrownDie(WHITE_DIE, 0, 0, 1.15, -14)), x: -160, y: -50 },
    red: { picture: centred(170, thrownDie(RED_DIE, 0, 0, 1.05, 18)), x: 160, y: -60 },
    board: { picture: board, y: 136 },
    even: { picture: soft(bulbs(0), 1), y: 136 },
    odd: { picture: soft(bulbs(1), 1), y: 136 },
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

/**
 * The examples add up to 4, 7 and 10, one for each option's range. In the glow the larger corner
 * ends at 18 + 44 = 62, inside the 64 that slicing holds fixed.
 */
export default under('ui/gui/diceGame', {
  sky: pageSky('#8C1646', '#24082E', '#FFB85C', 420),
  sign,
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
