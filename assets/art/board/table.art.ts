/** What lies on and around every board, whatever its skin. */
import { BOARD_SIZE, BoardPicture } from '@/game/board/boardArt';
import { colorOfCamp } from '@/game/rules/LudoHelper';
import {
  type ArtTable,
  blur,
  COLORS,
  centred,
  circle,
  darken,
  each,
  fade,
  glow,
  path,
  rect,
  shadow,
  sliced,
  soft,
  svg,
  TONES,
  vertical,
} from '../lib';
import { CAMP_LOOKS, type CampLook } from './camps';
import { flatDie } from './diceSkins';
import { dieSkin, posedPawn, WHITE_DIE } from './figures';

/**
 * Builds a table from picture path to art for the board's surroundings: shadow, highlights,
 * bubble, dice and the pieces that depend on a camp. Fixed pictures are listed one by one, while
 * die faces and camp pictures are generated from their values or from `CAMP_LOOKS`. The paths come
 * largely from `BoardPicture`, which the game shares.
 */
const half = BOARD_SIZE / 2;

/**
 * The darker circle lies 2 units lower, so it shows as a thin lip under the coloured ring.
 */
const seatFrame = ({ light, base, lip }: CampLook) =>
  centred(
    112,
    circle(0, 2, 50, { stroke: lip, width: 8 }),
    circle(0, 0, 50, { stroke: vertical(light, base), width: 8 }),
  );

const dieBackground = ({ light, base }: CampLook) =>
  centred(
    104,
    rect(-49, -49, 98, 98, 24, { fill: vertical(darken(base, 0.7), darken(base, 0.4)), stroke: light, width: 3 }),
  );

/**
 * The board's shadow is the board's own square moved down by 16 and blurred. The bubble's slices
 * are 28 wide, more than its corner radius of 22, so the round corners keep their shape when it
 * stretches; of its 72 units, the middle 16 are left to stretch. The tail is white like the
 * bubble's border.
 */
export default {
  [BoardPicture.shadow]: soft(
    centred(780, blur(9, rect(-half, 16 - half, BOARD_SIZE, BOARD_SIZE, 30, fade('#08031f', 0.6)))),
    0.25,
  ),
  [BoardPicture.nestLight]: soft(
    centred(230, glow('#fff', 8, rect(-88, -88, 176, 176, 38, { stroke: fade('#fff', 0.7), width: 5 }))),
    0.75,
  ),
  [BoardPicture.pointer]: centred(
    64,
    shadow(
      2,
      path('M-10,-22H10V-2H21L0,22L-21,-2H-10z', {
        fill: vertical(TONES.yellow.light, TONES.orange.base),
        stroke: '#fff',
        width: 4,
      }),
    ),
  ),
  [BoardPicture.bubble]: sliced(
    svg(
      72,
      72,
      rect(1, 5, 70, 66, 22, TONES.violet.lip),
      rect(2, 2, 68, 64, 21, { fill: TONES.violet.base, stroke: COLORS.white, width: 3 }),
    ),
    28,
  ),
  [BoardPicture.bubbleTail]: svg(
    32,
    20,
    path('M3,2H29L16,17z', { fill: COLORS.white, stroke: COLORS.white, width: 3 }),
  ),
  [BoardPicture.countdownRing]: centred(128, circle(0, 0, 59, { stroke: '#fff', width: 8 })),
  ...each([1, 2, 3, 4, 5, 6], (value) => [
    BoardPicture.dieFace(value),
    centred(80, flatDie(dieSkin(WHITE_DIE), value)),
  ]),
  ...each(CAMP_LOOKS, (look) => [BoardPicture.dieBackground(look.camp), dieBackground(look)]),
  ...each(CAMP_LOOKS, (look) => [BoardPicture.pawn(look.camp), svg(96, 120, posedPawn(look.camp, 48, 102, 1.95))]),
  ...each(CAMP_LOOKS, (look) => [
    `ui/gui/ludo/texture/panel/start/sp_avatar_${colorOfCamp(look.camp)}`,
    seatFrame(look),
  ]),
} satisfies ArtTable;
