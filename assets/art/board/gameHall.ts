/** The hall in which the basic board lies: a window onto the night above it, and a bare carpet below, since what stands there would look playable. */
import {
  COLORS,
  cast,
  circle,
  clip,
  ellipse,
  fade,
  group,
  halo,
  type Markup,
  METALS,
  mirrored,
  path,
  polygon,
  radial,
  rect,
  shadow,
  TONES,
  times,
  vertical,
} from '../lib';
import { pennant, pillar, stars } from '../ranked/stonework';
import { CAMP_LOOKS } from './camps';

/**
 * Composes the hall as one 720 by 1680 picture, a list of shapes in which later entries cover
 * earlier ones: wall, windows, glow, floor, floor lines, pillars, bunting, carpet. The helpers
 * work in the hall's own coordinates, so a window and the sights behind it must be moved together.
 */
const [WIDTH, HEIGHT] = [720, 1680];
const MIDDLE = WIDTH / 2;
/** Where the wall meets the floor, behind the board. */
const FLOOR = 1130;
const STONE = { light: '#7D5FE0', base: '#45289F', lip: '#26115F' };
const { gold } = METALS;

/**
 * An outline with straight sides and a half circle on top, so h must be at least w / 2. For (212,
 * 40, 296, 430) the sides rise from y 470 to 188, and an arc of radius 148 joins them.
 */
const arch = (x: number, y: number, w: number, h: number) =>
  `M${x},${y + h}V${y + w / 2}a${w / 2},${w / 2} 0 0 1 ${w},0V${y + h}z`;

/**
 * The sights are clipped to the pane, so they may overrun it. The stone arch is 14 larger at the
 * left, right and top but ends at the same foot, which keeps the frame evenly wide round the
 * curve. Bars, gold edge and sill come last to lie over the view.
 */
function nightWindow(x: number, y: number, w: number, h: number, ...sights: Markup[]): Markup {
  const pane = arch(x, y, w, h);
  const bar = { stroke: STONE.lip, width: 6 };
  return [
    path(arch(x - 14, y - 14, w + 28, h + 14), { fill: STONE.light, stroke: STONE.lip, width: 4 }),
    clip(path(pane, '#fff'), path(pane, vertical('#101A66', '#3350C9', '#A77BE8')), sights),
    path(`M${x + w / 2},${y}V${y + h}M${x},${y + w / 2}h${w}`, { ...bar, opacity: 0.55 }),
    path(pane, { stroke: gold.base, width: 4 }),
    rect(x - 24, y + h - 4, w + 48, 18, 8, cast(STONE, 3)),
  ];
}

const castle = (x: number, y: number, scale: number) =>
  group(
    { x, y, scale },
    path('M-70,60V-4h10v8h10v-8h10v14h14V-40l16,-26l16,26V10h14V-4h10v8h10v-8h10V60z', vertical('#2A2B86', '#4B3FA8')),
    times(3, (index) => rect(index * 22 - 25, 22, 6, 12, 3, '#FFD77A')),
  );

/**
 * The hill spans x 200 to 520 and reaches down to 520, past a pane of 212 to 508 that ends at 470,
 * so it needs the window's clipping.
 */
const moonlitCastle: Markup = [
  group({ x: 212, y: 40 }, stars(26, 300, 300)),
  halo(420, 170, 90, '#CFE0FF'),
  circle(420, 170, 34, radial('#FFFBE0', '#FFE9A8')),
  path('M200,470Q280,400 360,430T520,410V520H200z', '#39308F'),
  castle(340, 390, 1.25),
];

/** Flags in the four colours, along a line that sags between two points of the wall. */
function bunting(fromX: number, toX: number, y: number, sag: number): Markup {
  const count = 8;
  // The same parabola as the quadratic curve of the cord, whose control point hangs at twice the
  // sag. With y 196 and sag 34 both pass through 230 in the middle, so the flags stay on the line.
  const at = (share: number) => [fromX + (toX - fromX) * share, y + 4 * sag * share * (1 - share)] as const;
  const flags = times(count, (index) => {
    const [x, top] = at((index + 0.5) / count);
    const { light, base } = CAMP_LOOKS[index % 4] ?? TONES.red;
    return polygon(
      [
        [x - 17, top - 1],
        [x + 17, top - 1],
        [x, top + 38],
      ],
      vertical(light, base),
    );
  });
  const [middle, low] = [(fromX + toX) / 2, y + 2 * sag];
  return [shadow(2, flags), path(`M${fromX},${y}Q${middle},${low} ${toX},${y}`, { stroke: '#FFE9A8', width: 4 })];
}

const carpet: Markup = [
  ellipse(MIDDLE, 1396, 352, 150, fade(COLORS.well, 0.5)),
  ellipse(MIDDLE, 1386, 350, 148, { fill: vertical('#7D2E9E', '#4C1A7A'), stroke: gold.lip, width: 7 }),
  ellipse(MIDDLE, 1386, 316, 128, { stroke: fade(gold.light, 0.45), width: 3, dash: '2 14' }),
  ellipse(MIDDLE, 1386, 250, 98, { fill: fade('#C79BFF', 0.14), stroke: fade(gold.light, 0.3), width: 3 }),
];

/**
 * The floor lines start 90 apart at the wall and end 230 apart at the bottom edge, and the gaps
 * between the cross lines widen too, which gives the floor its depth.
 */
export const gameHall: Markup = [
  rect(0, 0, WIDTH, HEIGHT, 0, vertical('#1E1055', [0.2, '#4527A6'], [0.5, '#6B45D6'], '#2A1468')),
  nightWindow(212, 40, 296, 430, moonlitCastle),
  mirrored(MIDDLE, nightWindow(62, 120, 96, 330, group({ x: 62, y: 120 }, stars(9, 96, 200)))),
  halo(MIDDLE, 840, 520, '#8F6BFF'),
  rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, 0, vertical('#4A2AA8', [0.4, '#33197F'], '#1A0B4A')),
  times(9, (index) =>
    path(`M${MIDDLE + (index - 4) * 90},${FLOOR}L${MIDDLE + (index - 4) * 230},${HEIGHT}`, {
      stroke: fade('#B79BFF', 0.16),
      width: 3,
    }),
  ),
  [1215, 1330, 1490].map((y) => rect(0, y, WIDTH, 3, 0, fade('#B79BFF', 0.13))),
  mirrored(MIDDLE, pillar(14, 0, FLOOR, STONE), pennant(186, 214, 130, TONES.red)),
  bunting(0, MIDDLE, 196, 34),
  bunting(MIDDLE, WIDTH, 196, 34),
  carpet,
];
