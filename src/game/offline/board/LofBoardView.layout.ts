/*
 * Describes the node tree of the offline board: background, camp decorations, cells, pieces, the
 * Gold Rush figures, effects and the dice chooser. Names are built from camp, cell and piece
 * numbers, and `BoardItems` finds the nodes again by those names, so both have to change together.
 */
import type { ViewClass } from '@/engine';
import { COLORS, embed, group, kitPicture, label, picture, prefab, skeleton, use, well } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { BOARD_SIZE, BoardPicture, BoardSpine } from '../../board/boardArt';
import { diceBubble } from '../../board/diceBubble.layout';
import { CAMPS } from '../../rules/LudoDefine';
import { ALL_GRIDS, pieceIdsOf } from '../../rules/LudoHelper';
import {
  LudoInteractItemReflex,
  LudoNestItemReflex,
  LudoObstacleItemReflex,
  LudoStraightTeleportItemReflex,
  LudoTurnTeleportItemReflex,
} from './decorations';
import { LofChooseDiceList } from './LofChooseDiceList';
import { LudoGridItemReflex } from './LudoGridItemReflex';
import { LudoPieceItemReflex } from './LudoPieceItemReflex';

/**
 * `BoardItems` collects its pieces from this same list, so each id here has a node there.
 */
export const PieceArray = CAMPS.flatMap(pieceIdsOf);

/**
 * Gives one node per camp, named like `nest-0`.
 */
const forEachCamp = (name: string, view: ViewClass) => CAMPS.map((camp) => embed(`${name}-${camp}`, view));

/**
 * The view shows this group only in Gold Rush, and fills in the shared rate and the number of
 * pieces left.
 */
const goldRush = group(
  'compound',
  {},
  well(
    'compoundBets',
    { w: 236, h: 52, turns: 'children' },
    label('compoundBetsDescTxt', { text: 'offline_bets', size: 22, color: COLORS.mist, x: -52, w: 112 }),
    picture('Coin', { src: kitPicture('coin'), size: 34, x: 24 }),
    label('compoundBetsTxt', { string: '1000', size: 26, x: 76, w: 64 }),
  ),
  well(
    'Stakes',
    { w: 220, h: 48, y: 392 },
    label('compoundSharedRateTxt', { font: 'ludoyellow', size: 32, x: -54, w: 92 }),
    label('compoundLeftPieceTxt', { size: 24, x: 48, w: 104 }),
  ),
);

/** The faces run from the piece toward the right; the whole list is mirrored on the right half of the screen. */
const diceChoice = group(
  'chooseDice',
  { with: [use(LofChooseDiceList)] },
  group('Mask', { w: 2000, h: 4000, active: false }),
  group('chooseDiceList', { active: false }, ...diceBubble('Faces', { die: 84, y: 30, h: 100 })),
  group(
    'template',
    { w: 84, h: 84, active: false },
    group('diceBtn', { w: 84, h: 100 }, picture('diceSpr', { size: 72, y: 2 })),
  ),
);

/**
 * Siblings are drawn in this order, so pieces lie above cells, arrows and obstacles, and the dice
 * chooser above them all. Pieces have a group of their own, which makes their path
 * `pieces/piece-5`.
 */
const layout = prefab(
  'LofBoardView',
  { w: BOARD_SIZE + 8, h: BOARD_SIZE + 48 },
  picture('Shadow', { src: BoardPicture.shadow }),
  picture('boardBg', { size: BOARD_SIZE }),
  ...forEachCamp('nest', LudoNestItemReflex),
  ...forEachCamp('interact', LudoInteractItemReflex),
  ...ALL_GRIDS.map(({ camp, gid }) => embed(`grid-${camp}-${gid}`, LudoGridItemReflex)),
  picture('centreSpr', { fit: 'natural' }),
  ...forEachCamp('straight-teleport', LudoStraightTeleportItemReflex),
  ...forEachCamp('turn-teleport', LudoTurnTeleportItemReflex),
  ...forEachCamp('obstacle', LudoObstacleItemReflex),
  group('pieces', {}, ...PieceArray.map((pid) => embed(`piece-${pid}`, LudoPieceItemReflex))),
  goldRush,
  group('boardTip'),
  skeleton('safeShield', { src: BoardSpine.safeShield, active: false }),
  skeleton('enterFinal', { src: BoardSpine.enterFinal, active: false }),
  diceChoice,
);

/**
 * The binding gives the view its nodes as members, such as `boardBg` or `compoundSharedRateTxt`.
 */
export class RelatedLofBoardView extends bindingOf(layout) {}
