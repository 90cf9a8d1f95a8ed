/*
 * Describes the match board as blueprints: one fixed tree with the camps, arrows, obstacles, Gold
 * Rush display and dice bubble, plus a picture and a topping built per board id to lie under and
 * over the camps. Places come from the basic board's geometry, whatever the id; a skin later fills
 * in much of the art. Node names tie it all together, since the drawing code looks up cells,
 * slots, yards and toys by name or path, and a renamed or moved node is no longer found.
 */
import type { Blueprint } from '@/engine';
import { COLORS, group, iconButton, kitPicture, label, picture, prefab, skeleton, well } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { type ArrowPlace, straightArrowPlace, turnArrowPlace } from '../../board/arrowPlaces';
import { BOARD_SIZE, BoardPicture, BoardSpine, decorationSpine, ROOM_SIZE } from '../../board/boardArt';
import { diceBubble } from '../../board/diceBubble.layout';
import { BASIC_BOARD, yardPlace } from '../../board/LudoSkin';
import { NestQuadrant, type Point, positionOf, RotationOfGrid, turnedFor } from '../../rules/geometry';
import { CAMPS, type CampIndex, SpecialGridIndex } from '../../rules/LudoDefine';
import { GRID_IDS, isNestGrid } from '../../rules/LudoHelper';
import { folderOfCell } from './cellPaths';

const { Final, Zero, Nest1 } = SpecialGridIndex;
const NEST_SPREAD = 37;
/** Red's final slots; the other camps' are these, turned. */
// biome-ignore format: one row
const RED_SLOTS: readonly Point[] = [[0, -36], [-30, -57], [30, -57], [0, -60]];

const at = ([x, y]: Point) => ({ x, y });

/**
 * Serves the yards of all board ids, so a yard in a picture and its camp's `Camp` group share one
 * place.
 */
const placeOfYard = (corner: CampIndex) => yardPlace(BASIC_BOARD, corner);

function cell(camp: CampIndex, gid: number): Blueprint {
  const place = at(positionOf(BASIC_BOARD, camp, gid));
  // A nest has no picture of its own: its spot is drawn in the yard below, and furnishYard moves
  // this empty group onto that spot.
  if (isNestGrid(gid)) return group(`step-${gid}`, place);
  // Once the board is turned, this angle lasts only on Final and Zero, because ChessCamp.rotate
  // overwrites it on the other cells. Only Zero gets an arrow child; setSkin then puts the cell's
  // usual picture on the arrow and a plain one beneath.
  return picture(
    `step-${gid}`,
    { ...place, fit: 'natural', angle: RotationOfGrid(camp, gid) },
    ...(gid === Zero ? [picture('sp-arrow', { fit: 'natural' })] : []),
    skeleton('spine-step', { src: BoardSpine.floorLight, active: false }),
  );
}

function campNode<Name extends string>(name: Name, camp: CampIndex) {
  // Takes one cell as a sample and gives all cells in the same folder, so the groups below need
  // one sample each. Their nesting must agree with folderOfCell, whose path ChessCamp uses to find
  // each step.
  const beside = (gid: number) =>
    GRID_IDS.filter((other) => folderOfCell(other) === folderOfCell(gid)).map((other) => cell(camp, other));
  const pass = group('layout-pass', {}, ...beside(Zero), group('step-top', {}, ...beside(Final)));
  return group(
    name,
    {},
    group('layout-gp', {}, pass, group('layout-gate', {}, ...beside(SpecialGridIndex.Start))),
    group('layout-yard', {}, ...beside(SpecialGridIndex.Safe)),
    group('Camp', placeOfYard(camp), picture('sp-nest-light', { src: BoardPicture.nestLight, active: false })),
    ...beside(Nest1),
    ...RED_SLOTS.map((slot, index) => group(`end-${index + 1}`, at(turnedFor(camp, slot)))),
  );
}

/**
 * Written out rather than mapped over CAMPS, so that each name keeps its own literal type in the
 * tuple.
 */
const campNodes = [campNode('camp_0', 0), campNode('camp_1', 1), campNode('camp_2', 2), campNode('camp_3', 3)] as const;

/**
 * The number in the name means a colour on boards that turn as a whole, and a client seat on those
 * that stay upright; BoardScenery picks the yard accordingly.
 */
function yard(corner: CampIndex): Blueprint {
  // Directions become offsets from the yard's middle, with y flipped: a direction of [1, 1] gives
  // x 37, y -37. The first is named after Nest1 and the rest count up, so the order of
  // NestQuadrant decides which nest is which.
  const nests = NestQuadrant.map(([x, y], index) =>
    picture(`step-${Nest1 + index}`, { x: x * NEST_SPREAD, y: -y * NEST_SPREAD, fit: 'natural' }),
  );
  return group(
    `camp-${corner}`,
    placeOfYard(corner),
    picture('Skin', { fit: 'natural' }),
    group('Area', { w: 170, h: 170 }),
    ...nests,
  );
}

const DECORATIONS: Record<number, Parameters<typeof decorationSpine>[0]> = {
  104001: 'sp-cat',
  104002: 'sp-camel',
  104005: 'sp-turntable',
};

/** What lies under the cells of one board: its room, its plate, its yards and what there is to poke. */
export function boardPicture(id: number): Blueprint {
  const name = DECORATIONS[id];
  // A board without an entry has no toy, but `Interact` is still built below, because
  // wakeDecorations looks it up on every board.
  const toys = name ? [group('Toy', { y: 490, w: 96, h: 96 }, skeleton(name, { src: decorationSpine(name) }))] : [];
  return group(
    `board-${id}`,
    {},
    picture(`bg-${id}`, { ...ROOM_SIZE, fit: 'cover' }),
    picture('Shadow', { src: BoardPicture.shadow }),
    picture('skin-bg', { size: BOARD_SIZE }),
    ...CAMPS.map(yard),
    group('Interact', {}, ...toys),
  );
}

/** What lies over them. */
export const boardTopping = (id: number): Blueprint =>
  group(
    `board-${id}`,
    {},
    picture('Centre', { fit: 'natural' }),
    group('Celebrate', {}, skeleton('sp-fireworks', { src: decorationSpine('sp-fireworks'), active: false })),
  );

const arrow = (name: string, place: ArrowPlace, src: string) =>
  picture(name, { ...place, fit: 'natural' }, skeleton('animation', { src, opacity: 0 }));

/**
 * BoardScenery tells the two kinds apart by the word `turn` in the name, and loads the matching
 * teleport picture.
 */
const arrows = CAMPS.flatMap((seat): Blueprint[] => [
  arrow(`game-arrow-${seat}`, straightArrowPlace(BASIC_BOARD, seat), BoardSpine.straightTeleport),
  arrow(`game-arrow-turn-${seat}`, turnArrowPlace(BASIC_BOARD, seat), BoardSpine.turnTeleport),
]);

/**
 * Has no place here: ChessCamp.mapCoord sets it on the camp's TurnTeleportEnd cell. It stays
 * hidden until ChessObstacle displays it.
 */
const obstacle = (camp: CampIndex): Blueprint =>
  group(`obstacle_${camp}`, { active: false }, skeleton('Skin', { src: BoardSpine.obstacle }));

const quiet = { size: 21, color: COLORS.mist };

/**
 * `compoundSharedRate` is switched off separately from the whole, so both must be active before
 * the rate shows.
 */
const goldRushHud = group(
  'compound',
  { active: false },
  well(
    'compoundBets',
    { y: 548, w: 184, h: 72, anchor_y: 1, turns: 'children' },
    label('compoundBetsDescTxt', { ...quiet, text: 'translate_308', x: -25, y: -20, w: 126 }),
    picture('Coin', { src: kitPicture('coin'), size: 28, x: -64, y: -49 }),
    label('compoundBetsTxt', { size: 28, color: COLORS.gold, x: -6, y: -49, w: 84 }),
    iconButton('compoundRuleBtn', 'help', { w: 44, h: 46, x: 62, y: -36 }),
  ),
  well(
    'compoundSharedRate',
    { y: 420, w: 184, h: 92, active: false, turns: 'children' },
    label('RateWord', { ...quiet, text: 'match_rate', x: -44, y: 26, w: 88 }),
    label('compoundSharedRateTxt', { string: 'x1', font: 'ludoyellow', size: 40, x: -44, y: -12, w: 84 }),
    label('compoundSharedRateChangeTxt', { font: 'ludoyellow', size: 30, x: -12, active: false }),
    label('compoundLeftPiece2Txt', { ...quiet, text: 'match_pieces_left', x: 44, y: 26, w: 88 }),
    picture('Pawn', { src: BoardPicture.pawn(2), w: 34, h: 42, x: 24, y: -14 }),
    group('Count', { x: 63, y: -13, scale: 1.6 }, label('compoundLeftPieceTxt', { outline: 'red' })),
    label('compoundLeftPieceChangeTxt', { string: '-1', font: 'ludored', size: 30, x: 62, opacity: 0 }),
  ),
);

/** The dice run from the piece toward the right; on the right half of the board the whole is mirrored. */
const choiceBubble = group(
  'chooseMc',
  { active: false },
  ...diceBubble('chooseDiceList', { die: 92, y: 104, h: 104 }),
  picture('chooseDiceArrow', { src: BoardPicture.pointer, anchor_y: 0.15, active: false }),
);

/**
 * Later children are drawn over earlier ones: event cards lie under the pieces, and the dice
 * bubble comes last, above the room-sized `chooseDiceClose`. The root starts at opacity 0, so
 * nothing is seen until that is raised.
 */
const layout = prefab(
  'ChessboardView',
  { w: BOARD_SIZE + 8, h: BOARD_SIZE + 24, opacity: 0 },
  group('chessboardMc', {}, group('boardBg'), ...campNodes, group('boardTop')),
  group('Stamp', {}, group('blitzTag', {}, ...arrows)),
  group('obstacles', {}, ...CAMPS.map(obstacle)),
  group('roundEvents'),
  goldRushHud,
  label('raceCountdownTxt', { size: 36, color: COLORS.gold, outline: 'night', y: 406, active: false }),
  group('piecesMc'),
  picture('recommendedArrow', { src: BoardPicture.pointer, anchor_y: 0.3, active: false }),
  picture('diceRefresh', { src: BoardPicture.dieFace(6), size: 60, motion: 'spin', active: false }),
  skeleton('safeShield', { src: BoardSpine.safeShield, active: false }),
  skeleton('enterFinal', { src: BoardSpine.enterFinal, active: false }),
  group('boardTip'),
  group('chooseDiceClose', { ...ROOM_SIZE, active: false }),
  choiceBubble,
);

/**
 * This view and the skin view below share `campNodes`, so a change to a camp's tree reaches both.
 */
export class RelatedChessboardView extends bindingOf(layout) {}

/** The four camps alone. */
export class RelatedChessboardSkin extends bindingOf(prefab('ChessboardSkin', {}, ...campNodes)) {}
