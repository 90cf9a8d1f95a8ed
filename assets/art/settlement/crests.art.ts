/** What tops a result: the winner's cup, the loser's cloud, and the ribbon beneath either. */
import { SettleSpine, settlePicture } from '@/game/settlement/look/settlementArt';
import {
  type ArtTable,
  CUP,
  cast,
  centred,
  darken,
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
  svg,
  TONES,
  times,
  twinkle,
  vertical,
} from '../lib';
import { GLOOM } from './gloom';

const { gold } = METALS;

/**
 * Places one leaf on the wreath's circle. `degrees` is its place on the stem, `lean` its tilt away
 * from the stem's direction.
 */
function leaf(degrees: number, lean: number, scale: number) {
  const [x, y] = polar(0, 0, 168, degrees);
  // The blade grows from (0, 0) to a tip 52 units above, so turning and scaling keep its foot on
  // the stem.
  const blade = path('M0,0C-17,-14 -14,-38 0,-52C14,-38 17,-14 0,0z', cast(TONES.green, 2.5));
  // Subtracting 90 lays the blade along the circle: at 90 degrees, the far right, it points
  // straight up. A lean of 38 or -38 then spreads a pair to either side of the stem.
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
/**
 * Anchors count from the bottom left, so 170 of 290 units up is 120 from the top, the centre of
 * the wreath's circle. With x at 0, flipping this half makes the left one, and both turn about the
 * same point. `as const` keeps the anchor a pair instead of a plain list of numbers.
 */
const WREATH = { picture: LAUREL, anchor: [0, 170 / 290], y: 16 } as const;

/**
 * One picture serves all three glints.
 */
const GLINT = glint(54);

/**
 * Both edges are the same curve 76 units apart, so the band keeps its height: at the ends it runs
 * from -30 to 46, in the middle from -46 to 30.
 */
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

/**
 * The wreath's halves turn by opposite angles, so they open and close symmetrically. The cup is
 * anchored at its foot and therefore swells upwards instead of sinking. The glints start a third
 * of the cycle apart, which keeps them from flashing together. The cloud's skeleton takes its
 * parts and motions whole from `GLOOM`, whose names must match each other.
 */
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
  [SettleSpine.cloud]: skeleton({ parts: GLOOM.parts, animations: { animation: [1.8, GLOOM.motions] } }),
} satisfies ArtTable;
