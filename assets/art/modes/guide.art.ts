/** Quilla, who gives the guides; her pointing hand; and the frames round a guide's holes. */

import { guidePicture, guideSpine } from '@/ui/guides/guideArt';
import { TAPPING_HAND } from '../catalog/signs';
import {
  COLORS,
  cast,
  centred,
  circle,
  ellipse,
  emoji,
  fade,
  glint,
  glow,
  line,
  METALS,
  mirrored,
  path,
  rect,
  shadow,
  skeleton,
  sliced,
  sphere,
  svg,
  TONES,
  twinkle,
} from '../lib';

const PINK = TONES.pink;
const EDGE = { stroke: PINK.lip, width: 4 };
const GILT = { stroke: COLORS.gold, width: 5 };

const body = centred(
  150,
  shadow(3, ellipse(0, 48, 62, 18, cast(METALS.gold, 3))),
  path('M-20,-60C-22,-20 -54,-6 -54,36C-54,60 54,60 54,36C54,-6 22,-20 20,-60z', {
    fill: sphere('#FFC2DF', PINK.light, PINK.base),
    ...EDGE,
  }),
  path('M-36,22Q-32,2 -20,-10', { stroke: fade('#fff', 0.6), width: 6 }),
  mirrored(0, path('M0,-30L28,-44V-14z', cast(TONES.blue, 3))),
  circle(0, -30, 8, cast(METALS.gold, 2)),
);

/**
 * The face looks a little to the right: the cheeks mirror about x = 4, the mouth is centred there
 * and the skeleton puts the eyes at x 4 too, so move the three together.
 */
const head = centred(
  140,
  circle(0, 0, 60, { fill: sphere('#FFE3F0', [0.4, '#FFA8D2'], PINK.base), ...EDGE }),
  ellipse(-24, -38, 16, 8, fade('#fff', 0.7)),
  mirrored(4, ellipse(40, 20, 11, 7, fade(TONES.red.base, 0.4))),
  path('M-10,22Q4,25 18,22Q16,42 4,42Q-8,42 -10,22z', { fill: '#8F1248', stroke: PINK.lip, width: 2 }),
  ellipse(4, 37, 7, 4, TONES.red.light),
);

const eyes = centred(
  90,
  [-22, 22].map((x) => [
    ellipse(x, 0, 11, 15, COLORS.ink),
    circle(x + 3, -6, 5, '#fff'),
    circle(x - 4, 6, 2.5, '#fff'),
  ]),
  mirrored(0, line(30, -9, 38, -15, COLORS.ink, 3)),
);

/**
 * The light line over the wider dark one leaves an outline of 3.5 on each side. The arm's end is
 * at y 68, and an anchor 0.1 up a height of 76 falls at y 68.4, so both arms turn about the
 * shoulder.
 */
const arm = svg(
  44,
  76,
  line(22, 68, 22, 28, PINK.lip, 17),
  line(22, 68, 22, 28, PINK.light, 10),
  circle(22, 20, 15, { fill: '#fff', ...EDGE, width: 3 }),
);

/**
 * A corner ends at 12 + radius, which is 34 for the rounder frame. That lies inside the 38 held
 * fixed by the slicing, so a stretched frame keeps its corners.
 */
const frame = (radius: number) => sliced(svg(96, 96, glow(COLORS.gold, 4, rect(12, 12, 72, 72, radius, GILT))), 38);

/**
 * Parts whose parent is the head are placed from it and follow its nod. The eyes are a part of
 * their own so that idle can squash them into a blink, keyed by fractions of the loop: shut at
 * 0.73, open again by 0.77.
 */
export default {
  [guideSpine('quilla')]: skeleton({
    parts: {
      restingArm: { picture: arm, anchor: [0.5, 0.1], x: -22, y: -22, angle: 125 },
      arm: { picture: arm, anchor: [0.5, 0.1], x: 26, y: -30, angle: -60 },
      body: { picture: body, y: -46 },
      head: { picture: head, y: 44 },
      eyes: { picture: eyes, parent: 'head', x: 4, y: 2 },
      quill: { picture: centred(84, emoji('feather', 0, 0, 80)), anchor: [0.8, 0.15], parent: 'head', x: -18, y: 38 },
      crown: { picture: centred(60, emoji('crown', 0, 0, 56)), parent: 'head', x: 6, y: 70, angle: -10 },
      glint: { picture: glint(32, COLORS.gold), x: 68, y: 104 },
    },
    animations: {
      idle: [
        2.8,
        {
          head: { y: [44, 49, 44, 49, 44], angle: [3, -3, 3] },
          eyes: { scaleY: { 0: 1, 0.7: 1, 0.73: 0.1, 0.77: 1 } },
          arm: { angle: [-72, -44, -72, -44, -72, -66, -72] },
          quill: { angle: [-6, 8, -6] },
          glint: twinkle(),
        },
      ],
    },
  }),
  [guideSpine('hand')]: TAPPING_HAND,
  [guidePicture('frame-square')]: frame(5),
  [guidePicture('frame-round')]: frame(22),
  [guidePicture('frame-circle')]: centred(128, glow(COLORS.gold, 3, circle(0, 0, 55, { ...GILT, width: 7 }))),
};
