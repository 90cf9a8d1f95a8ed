/** A level's badge, and what surrounds it in the level-up pop-up and on the page of all levels. */
import { BLUE, RED, standingPawn, YELLOW } from '../board/figures';
import { coin, gem } from '../catalog/heaps';
import {
  cast,
  centred,
  crown,
  gloss,
  group,
  METALS,
  path,
  polar,
  polygon,
  rect,
  type Shades,
  shadow,
  sparkle,
  star,
  svg,
  TONES,
  times,
  under,
  wings,
} from '../lib';
import { pageSky } from './pageSky';

/**
 * Six corners, 60 degrees apart, about (0, 0).
 */
const hexagon = (radius: number) => times(6, (corner) => polar(0, 0, radius, corner * 60));

/**
 * The gold hexagon reaches 12 units further at its corners than the toned one, which leaves the
 * rim. The pale stroke is a highlight along the upper edges.
 */
const badge = (tone: Shades) => [
  polygon(hexagon(66), cast(METALS.gold, 6)),
  polygon(hexagon(54), cast(tone, 4)),
  path('M-38,-22L0,-44L38,-22', { stroke: '#ffffff88', width: 5 }),
];

/**
 * `x` is the middle of the step and `height` is measured from the picture's foot at 220. The block
 * runs 20 units past that foot, so its rounded lower corners are cut off and it seems to stand on
 * the ground.
 */
const step = (x: number, height: number, tone: Shades) => [
  rect(x - 62, 220 - height, 124, height + 20, 14, cast(tone, 3)),
  gloss(x - 54, 226 - height, 108, 16, 8),
];

/**
 * On the stairs each pawn's y must equal 220 minus its step's height: 44, 78 and 112 give 176, 142
 * and 108. Steps are 124 wide with centres 124 apart, so they touch. In `winged` the badge comes
 * after the wings and crown to cover their inner ends.
 */
export default under('ui/gui/levelReward', {
  sky: pageSky('#2F6FE0', '#1E1055', '#BFE6FF', 190),
  badge: centred(150, shadow(3, badge(TONES.blue))),
  winged: svg(
    440,
    280,
    group(
      { x: 220, y: 164, scale: 1.45 },
      shadow(
        2,
        wings(46, 4, 96, 4, METALS.gold),
        crown(-54, 70, METALS.gold, TONES.red),
        badge(TONES.red),
        star(0, 0, 34, cast(METALS.gold, 3)),
      ),
    ),
  ),
  arrow: centred(72, shadow(2, path('M-26,-11H0V-26L28,0L0,26V11H-26z', cast(TONES.green, 4)))),
  stairs: svg(
    520,
    220,
    [step(136, 44, TONES.green), step(260, 78, TONES.orange), step(384, 112, TONES.pink)],
    [standingPawn(BLUE, 136, 176, 1.5), standingPawn(RED, 260, 142, 1.7), standingPawn(YELLOW, 384, 108, 1.9)],
    [
      coin(44, 150, 50),
      gem(480, 120, 50),
      star(196, 50, 18, cast(METALS.gold)),
      sparkle(70, 70, 13),
      sparkle(470, 40, 12),
    ],
  ),
});
