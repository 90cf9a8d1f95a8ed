/** The online board in its plainest form, and the moves that follow from it. */
import { type CampIndex, type Grid, MoveEvent } from './LudoDefine';
import { campOfPieceId, isNestGrid, isSafeArea, makeGrid } from './LudoHelper';
import type { MoveInfo, Walker } from './MoveResult';

/** Piece id to cell, written as `gridKey` writes it. */
export type ChessMap = Readonly<Record<string, string | undefined>>;

/** "0_13" for camp 0, cell 13. */
export const gridKey = (camp: CampIndex, gid: number) => `${camp}_${gid}`;

export function gridOfPiece(map: ChessMap, pid: number): Grid {
  const key = map[pid];
  if (key === undefined) throw new RangeError(`Piece ${pid} is not on the board`);
  const [camp, gid] = key.split('_');
  return makeGrid(Number(camp), Number(gid));
}

/** In ascending order. */
export function piecesOfGrid(map: ChessMap, camp: CampIndex, gid: number): number[] {
  const key = gridKey(camp, gid);
  return Object.keys(map)
    .filter((pid) => map[pid] === key)
    .map(Number);
}

export const isCampPiece = (a: number, b: number) => campOfPieceId(a) === campOfPieceId(b);

/** The lone piece of another camp on an unsafe cell, or 0. Online, teams play no part. */
export function doesEatPiece(map: ChessMap, pid: number, camp: CampIndex, gid: number): number {
  if (isNestGrid(gid) || isSafeArea(gid)) return 0;
  const [victim, second] = piecesOfGrid(map, camp, gid);
  return victim === undefined || second !== undefined || isCampPiece(pid, victim) ? 0 : victim;
}

/** What a die would do to a piece of the map. Changes nothing. */
export function predictMove(
  walker: Walker,
  map: ChessMap,
  pid: number,
  dice: number,
  hasObstacle: (camp: CampIndex) => boolean = () => false,
): MoveInfo {
  return new walker(pid, dice, gridOfPiece(map, pid), {
    doesEatPiece: (mover, camp, gid) => doesEatPiece(map, mover, camp, gid),
    hasObstacle,
  }).stepForwards();
}

/** A move as lines for the log. */
export function describeMove(move: MoveInfo): string[] {
  return [
    '棋子先行移动结果:',
    `  棋子编号: ${move.pid}`,
    `  移动步数: ${move.diceNum} 步`,
    `  移动之前: ${move.startCamp}-${move.startGrid}`,
    `  移动之后: ${move.endCamp}-${move.endGrid}`,
    `  移动路径: ${move.path.map(({ camp, gid }) => `${camp}-${gid}`).join(', ')}`,
    `  移动事件: ${move.events.map((event) => MoveEvent[event]).join(', ')}`,
    `  额外获赠: ${move.extraThrows}`,
    `  可能击杀: ${move.killPid}`,
  ];
}
