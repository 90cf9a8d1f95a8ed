/*
 * Predicts where a throw takes a piece in online play, by handing the shared chess map and a
 * mode's walker to the rule functions. The helpers read `ModelLocator` afresh at each call, so an
 * answer holds only until that state changes. `strategyOf` picks one of three ready-made
 * instances, which differ only in their walker.
 */
import type { GameMatchingMode } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { describeMove, doesEatPiece, gridOfPiece, isCampPiece, piecesOfGrid, predictMove } from '../rules/chessMap';
import type { CampIndex } from '../rules/LudoDefine';
import { isNestGrid } from '../rules/LudoHelper';
import {
  type MoveInfo,
  MoveResultArrow,
  MoveResultBlitz,
  MoveResultClassic,
  ONLINE_WALKERS,
  type Walker,
} from '../rules/MoveResult';

/** Foresees an online move from the positions that the server has confirmed. It changes nothing. */
export class StrategyBase {
  static readonly IsCampPiece = isCampPiece;
  static readonly IsNestGrid = isNestGrid;

  static GetGridOfPiece(pid: number): [camp: CampIndex, gid: number] {
    const { camp, gid } = gridOfPiece(ModelLocator.chessMap, pid);
    return [camp, gid];
  }

  static GetPiecesOfGrid(camp: CampIndex, gid: number): string[] {
    return piecesOfGrid(ModelLocator.chessMap, camp, gid).map(String);
  }

  static DoesEatPiece(pid: number, camp: CampIndex, gid: number): number {
    return doesEatPiece(ModelLocator.chessMap, pid, camp, gid);
  }

  static HasObstacle(camp: CampIndex): boolean {
    // A camp without an entry counts as having no obstacle.
    return ModelLocator.obstacles[camp]?.has === true;
  }

  static DumpMoveResult(move: MoveInfo): void {
    for (const line of describeMove(move)) console.log(line);
  }

  constructor(readonly walker: Walker) {}

  stepForwards(pid: number, dice: number): MoveInfo {
    // `HasObstacle` is passed unbound, so it must not come to rely on `this`.
    return predictMove(this.walker, ModelLocator.chessMap, pid, dice, StrategyBase.HasObstacle);
  }
}

/**
 * The instances hold nothing but their walker, so all callers can share them. `strategyOf`
 * compares walkers by identity.
 */
export const StrategyClassic = new StrategyBase(MoveResultClassic);
export const StrategyBlitz = new StrategyBase(MoveResultBlitz);
export const StrategyArrow = new StrategyBase(MoveResultArrow);

/** By the table of walkers that the referee plays by. */
export const strategyOf = (mode: GameMatchingMode): StrategyBase =>
  [StrategyBlitz, StrategyArrow].find(({ walker }) => walker === ONLINE_WALKERS[mode]) ?? StrategyClassic;
