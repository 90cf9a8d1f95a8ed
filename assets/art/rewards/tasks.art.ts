/** The daily tasks: a green page, its heading's figures, the strip of days, and the pages of the small banner. */
import { RED, standingPawn, thrownDie, WHITE_DIE } from '../board/figures';
import { coin } from '../catalog/heaps';
import {
  cast,
  centred,
  circle,
  each,
  emoji,
  emojiIcon,
  gloss,
  glyph,
  group,
  METALS,
  path,
  pulse,
  rays,
  rect,
  shadow,
  skeleton,
  sliced,
  sparkle,
  spin,
  star,
  svg,
  TONES,
  tiltedEmoji,
  under,
} from '../lib';
import { pageSky } from './pageSky';

/** The chosen day's tab, with the radii of its left and its right end. */
const tab = (left: number, right: number) =>
  svg(
    100,
    96,
    path(
      `M${2 + left},2H${98 - right}q${right},0 ${right},${right}V${94 - right}q0,${right} -${right},${right}H${2 + left}q-${left},0 -${left},-${left}V${2 + left}q0,-${left} ${left},-${left}z`,
      cast(TONES.yellow, 4),
    ),
    gloss(12, 8, 76, 30, 12),
  );

/**
 * The tabs differ in their corners: the end ones have a radius of 30 on the outer side and 10 on
 * the inner, while the middle one has 10 on both. The card can stretch, because its margins of 32
 * exceed the corner radius of 28, and the margin of 40 adds the 8-unit lip below. The medal
 * borrows the midnight tones but takes gold's lip, so its inner disc blends with the rim. In
 * `done`, twelve shallow points with an inner ratio of 0.86 make a scalloped seal. The light of
 * `finish` pulses and turns together over two seconds.
 */
export default under('ui/gui/task', {
  sky: pageSky('#14A594', '#0A3A52', '#B8FFE0', 170),
  list: centred(190, shadow(3, tiltedEmoji('clipboard', 0, -6, 150, -10)), coin(52, 56, 54), sparkle(-70, -62, 13)),
  goal: centred(
    190,
    shadow(3, emoji('bullseye', 8, -22, 120)),
    standingPawn(RED, -40, 72, 1.7),
    thrownDie(WHITE_DIE, 40, 52, 0.46, 14),
  ),
  ...each(Object.entries({ left: tab(30, 10), middle: tab(10, 10), right: tab(10, 30) }), ([end, shape]) => [
    `tab-${end}`,
    shape,
  ]),
  card: sliced(svg(96, 96, rect(0, 8, 96, 88, 28, '#8FC9B8'), rect(0, 0, 96, 88, 28, '#FFFDF7')), 32, 32, 32, 40),
  medal: centred(
    112,
    shadow(2, circle(0, 0, 50, cast(METALS.gold, 3))),
    circle(0, 0, 42, cast({ ...METALS.midnight, lip: METALS.gold.lip })),
  ),
  done: centred(
    104,
    shadow(2, star(0, 0, 47, cast(TONES.green, 4), 12, 0.86)),
    circle(0, 0, 33, { stroke: '#fff', width: 2.5 }),
    glyph('check-fill', 0, 0, 50),
  ),
  star: centred(56, shadow(1.5, star(0, 0, 23, cast(METALS.gold, 3)))),
  'level-packs': emojiIcon('rocket', 120),
  'rank-packs': emojiIcon('trophy', 120),
  finish: skeleton({
    parts: { light: { picture: centred(170, group({ opacity: 0.9 }, rays(0, 0, 85, '#FFE066'))) } },
    animations: { default: [2, { light: { ...pulse(1.15), ...spin(-30) } }] },
  }),
});
