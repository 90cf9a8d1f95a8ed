/** What tops a result: the winner's cup, the loser's cloud, and the ribbon beneath either. */
import { SettleSpine, settlePicture } from '@/game/settlement/look/settlementArt';
import { crowd } from '../board/sparks';
import {
  type ArtTable,
  CUP,
  cast,
  centred,
  circle,
  darken,
  ellipse,
  fade,
  glint,
  group,
  halo,
  METALS,
  mirrored,
  path,
  polar,
  pulse,
  rect,
  type Shades,
  shadow,
  skeleton,
  soft,
  sphere,
  svg,
  TONES,
  times,
  twinkle,
  vertical,
} from '../lib';

const { gold } = METALS;

function leaf(degrees: number, lean: number, scale: number) {
  const [x, y] = polar(0, 0, 168, degrees);
  const blade = path('M0,0C-17,-14 -14,-38 0,-52C14,-38 17,-14 0,0z', cast(TONES.green, 2.5));
  return group({ x, y, angle: degrees - 90 + lean, scale }, blade);
}

/** The right half of a wreath about (0, 0). */
const LAUREL = svg(
  230,
  290,
  group(
    { y: 120 },
    path(`M${polar(0, 0, 168, 152)}A168,168 0 0 0 ${polar(0, 0, 168, 70)}`, { stroke: TONES.green.lip, width: 5 }),
    leaf(70, 0, 0.8),
    times(6, (index) => [-38, 38].map((lean) => leaf(78 + index * 14, lean, 0.78 + index * 0.04))),
  ),
);
const WREATH = { picture: LAUREL, anchor: [0, 170 / 290], y: 16 } as const;

const GLINT = glint(54);

const PUFFS = (style: Parameters<typeof circle>[3]) => [
  circle(-52, 8, 32, style),
  circle(-12, -12, 44, style),
  circle(36, -2, 34, style),
  circle(66, 16, 24, style),
  rect(-52, 8, 118, 32, 0, style),
];
const CLOUD = centred(
  210,
  shadow(
    3,
    PUFFS({ fill: '#6F7FB8', stroke: '#6F7FB8', width: 7 }),
    PUFFS('#DCE6FF'),
    ellipse(-24, -32, 18, 9, '#fff'),
  ),
);

const DROP = centred(28, path('M0,-12C8,0 9,10 0,11C-9,10 -8,0 0,-12z', vertical('#BFE6FF', TONES.blue.light)));

const FACE = { stroke: '#1B1464', width: 4 };
const GLUM_PAWN = centred(
  200,
  shadow(
    3,
    path('M-18,-6C-20,26 -56,40 -56,72C-56,96 56,96 56,72C56,40 20,26 18,-6z', {
      ...cast(TONES.blue),
      stroke: '#fff',
      width: 6,
    }),
    circle(0, -40, 47, { fill: sphere(TONES.blue.light, [0.75, TONES.blue.base]), stroke: '#fff', width: 6 }),
    mirrored(
      0,
      ellipse(17, -40, 10, 12, '#fff'),
      circle(16, -44, 6, FACE.stroke),
      circle(14, -46, 2, '#fff'),
      path('M9,-62Q19,-62 27,-55', FACE),
      ellipse(30, -24, 7, 4, fade(TONES.pink.light, 0.7)),
    ),
    path('M-9,-13Q0,-21 9,-13', FACE),
  ),
);

const rain = crowd('drop', [DROP], 6, (index) => ({
  x: [-70, 78, -46, 56, -88, 96][index] ?? 0,
  y: [70, -110],
  alpha: { 0: 0, 0.15: 1, 0.8: 1, 1: 0 },
  ease: 'linear',
  shift: index / 6,
}));

const BAND = 'M-232,-30Q0,-62 232,-30V46Q0,14 -232,46z';
const ribbon = ({ light, base, lip }: Shades) =>
  svg(
    620,
    150,
    group(
      { x: 310, y: 70 },
      shadow(
        3,
        mirrored(
          0,
          path('M190,-12L298,0L272,34L292,70L190,60z', { fill: vertical(base, lip), stroke: lip, width: 3 }),
          path('M190,60L232,46L190,36z', darken(lip, 0.4)),
        ),
        path(BAND, { fill: vertical(light, base), stroke: lip, width: 3 }),
        path('M-222,-22Q0,-53 222,-22', { stroke: fade('#fff', 0.55), width: 3 }),
        path('M-222,36Q0,5 222,36', { stroke: fade(lip, 0.45), width: 3 }),
      ),
    ),
  );

export default {
  [settlePicture('ribbon-win')]: ribbon(TONES.orange),
  [settlePicture('ribbon-lose')]: ribbon(TONES.blue),
  [settlePicture('confetti')]: centred(24, rect(-10, -5, 20, 10, 2, '#fff')),
  [settlePicture('raindrop')]: svg(4, 56, rect(0, 0, 4, 56, 2, vertical(fade('#fff', 0), fade('#fff', 0.3)))),
  [SettleSpine.trophy]: skeleton({
    parts: {
      glow: { picture: soft(centred(460, halo(0, 0, 230, gold.light))), additive: true, alpha: 0.6 },
      right: WREATH,
      left: { ...WREATH, scaleX: -1 },
      cup: { picture: centred(280, shadow(4, CUP)), anchor: [0.5, 0], y: -140 },
      glintA: { picture: GLINT, x: -74, y: 112 },
      glintB: { picture: GLINT, x: 96, y: 50 },
      glintC: { picture: GLINT, x: 30, y: -20 },
    },
    animations: {
      animation: [
        2.4,
        {
          glow: pulse(1.15),
          right: { angle: [0, -3, 0] },
          left: { angle: [0, 3, 0] },
          cup: pulse(1.04),
          glintA: twinkle(),
          glintB: twinkle(0.33),
          glintC: twinkle(0.66),
        },
      ],
    },
  }),
  [SettleSpine.cloud]: skeleton({
    parts: {
      pawn: { picture: GLUM_PAWN, anchor: [0.5, 0], y: -146 },
      ...rain.parts,
      cloud: { picture: CLOUD, y: 100 },
    },
    animations: {
      animation: [
        1.8,
        { pawn: { scaleY: [1, 0.97, 1], angle: [-2, 2, -2] }, cloud: { x: [-6, 6, -6] }, ...rain.motions },
      ],
    },
  }),
} satisfies ArtTable;
