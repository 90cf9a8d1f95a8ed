/** One small scene for each rule. */

import { RULE_SCENE, type RuleScene, rulePicture } from '@/game/match/help/rulesArt';
import { arrowPicture, OBSTACLE, STRAIGHT_ARROW } from '../board/boardSkins';
import { BLUE, GREEN, posedPawn, RED } from '../board/figures';
import { crossMark } from '../catalog/signs';
import {
  COLORS,
  each,
  emoji,
  glyph,
  group,
  type Markup,
  path,
  place,
  radial,
  rect,
  star,
  svg,
  TONES,
  times,
} from '../lib';
import { cell, die, goal, hop, track } from './props';

/**
 * Draws a small scene for each rule and sets it on the same violet background. The scenes are made
 * of shared props laid about 0,0, mostly on one row of cells, and the export moves them to the
 * picture's middle. Colours and heights come from a few constants, so that cells, pieces and
 * trails agree from scene to scene.
 */
const { red, violet, yellow } = TONES;
/**
 * PLAIN is undefined on purpose: cell then falls back to its default paper colour, and a track can
 * still list the cell.
 */
const [OWN, PLAIN, TRAIL] = [red.light, undefined, yellow.light];
/** The line on which a row of cells lies, and where a piece stands on it. */
const [ROW, FOOT] = [28, 36];

/**
 * The arrow is 18 long, centred in a cell of the default side 38.
 */
const startCell = (x: number) => [
  cell(x, ROW, red.base),
  path(`M${x - 9},${ROW}h18m-7,-7l7,7l-7,7`, { stroke: '#fff', width: 4 }),
];

/**
 * The Record type demands a scene for every rule name. Cells lie 40 apart, so a track of four has
 * its centres at -60, -20, 20 and 60, and pieces and loose cells are set by these numbers. In
 * exact, the pawn at -22 has one cell and then the goal before it, which matches the 2 on the die.
 * In turnArrow the rows are 32 and -8, again 40 apart, and the same path is drawn twice: white at
 * 11, then red at 6, leaving a white edge of 2.5 on both sides.
 */
const SCENES: Record<RuleScene, Markup> = {
  six: [
    rect(-84, -6, 58, 54, 14, { fill: red.base, stroke: '#fff', width: 2.5 }),
    startCell(22),
    cell(62, ROW),
    posedPawn(RED, -55, 32, 0.9),
    hop(-36, -16, 16, 0, 34, TRAIL),
    die(6, 60, -26, 0.58, 12),
  ],
  allHome: [goal(0, 14, 36), [-63, -21, 21, 63].map((x) => posedPawn(RED, x, 44, 0.85)), emoji('crown', 0, -30, 50)],
  capture: [
    track(ROW, [PLAIN, PLAIN, PLAIN, PLAIN]),
    hop(-60, 4, -6, -20, 34, TRAIL),
    emoji('collision', 40, 0, 54),
    posedPawn(GREEN, 58, 0, 0.85, 35),
    posedPawn(RED, 18, FOOT, 0.95),
  ],
  safe: [
    startCell(-60),
    cell(-20, ROW),
    cell(20, ROW),
    star(20, ROW, 14, violet.light),
    cell(60, ROW),
    posedPawn(BLUE, -22, FOOT, 0.85),
    emoji('shield', 22, -22, 56),
    emoji('shield', -62, -12, 36),
  ],
  threeSixes: [times(3, (index) => die(6, index * 56 - 56, 2, 0.66, index * 8 - 8)), crossMark(70, -26, 17)],
  exact: [
    [-62, -22, 18].map((x) => cell(x, ROW, OWN)),
    goal(62, ROW - 2, 22),
    posedPawn(RED, -22, FOOT, 0.85),
    hop(0, -2, 58, -2, 30, TRAIL),
    die(2, -64, -28, 0.48, -10),
  ],
  headStart: [
    track(ROW, [PLAIN, red.base, PLAIN, PLAIN]),
    posedPawn(RED, -20, FOOT, 1.15),
    emoji('high-voltage', 42, -22, 56),
  ],
  oneHome: [goal(-34, 12, 36), posedPawn(RED, -34, 28, 1.1), emoji('trophy', 48, 0, 70)],
  barrier: [
    track(ROW, [PLAIN, PLAIN, OWN, OWN]),
    place(OBSTACLE, 20, ROW - 8, 58),
    posedPawn(RED, -58, FOOT, 0.95),
    emoji('crossed-swords', -4, -30, 40),
    emoji('key', 56, -26, 40),
  ],
  straightArrow: [
    track(ROW, [PLAIN, PLAIN, PLAIN, PLAIN]),
    group({ x: 14, y: ROW, angle: 90 }, place(arrowPicture(STRAIGHT_ARROW, red.base), 0, 0)),
    posedPawn(RED, -24, FOOT - 8, 0.9),
    hop(0, -18, 56, 0, 30, TRAIL),
  ],
  turnArrow: [
    track(ROW + 4, [PLAIN, PLAIN, PLAIN, PLAIN]),
    [20, 60].map((x) => cell(x, -8, OWN)),
    posedPawn(RED, -60, FOOT + 4, 0.9),
    path('M-26,32Q-26,-8 18,-8m-10,-10l10,10l-10,10', { stroke: '#fff', width: 11 }),
    path('M-26,32Q-26,-8 18,-8m-10,-10l10,10l-10,10', { stroke: red.base, width: 6 }),
  ],
  throwAgain: [glyph('refresh-2-fill', 44, 0, 72, TRAIL), die(4, -38, 0, 0.86, -10)],
};

const { w, h } = RULE_SCENE;

/**
 * Object.keys gives plain strings, so the cast is needed to look up SCENES and to name the
 * pictures.
 */
export default each(Object.keys(SCENES) as RuleScene[], (name) => [
  rulePicture(name),
  svg(w, h, rect(0, 0, w, h, 18, radial(violet.base, COLORS.ink)), group({ x: w / 2, y: h / 2 }, SCENES[name])),
]);
