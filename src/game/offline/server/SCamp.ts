import { type CampIndex, GameMode, RobotType, type TeamIndex } from '../../rules/LudoDefine';
import { pieceIdsOf } from '../../rules/LudoHelper';
import type { CampData } from '../channel/EventDefine';
import { arrivalsToFinish } from '../variations';
import type { SBoard } from './SBoard';
import { SPiece } from './SPiece';
import { SPlayer } from './SPlayer';

/** One colour's side of a match: four pieces, an obstacle and whoever plays them. */
export class SCamp {
  readonly gameMode: GameMode;
  /** In ascending id. */
  readonly pieces: readonly SPiece[];
  readonly player: SPlayer;
  obstacle: boolean;

  constructor(
    readonly board: SBoard,
    readonly camp: CampIndex,
    readonly team: TeamIndex,
    readonly robotType: RobotType,
    readonly nickname: string,
  ) {
    this.gameMode = board.gameMode;
    this.obstacle = board.hasObstacle();
    this.pieces = pieceIdsOf(camp).map((pid) => new SPiece(pid, this));
    this.player = new SPlayer(this);
  }

  isRobot(): boolean {
    return this.robotType === RobotType.Robot;
  }

  isPlayer(): boolean {
    return this.robotType === RobotType.Player;
  }

  pieceOf(pid: number): SPiece | undefined {
    return this.pieces.find((piece) => piece.pid === pid);
  }

  pieceBy(nestGridId: number): SPiece | undefined {
    return this.pieces.find((piece) => piece.nestGridId === nestGridId);
  }

  resetPieces(): void {
    for (const piece of this.pieces) piece.sendHome();
  }

  /** A camp that is over gets no more turns. */
  isOver(): boolean {
    if (this.gameMode === GameMode.GoldRush) return this.player.isCompoundBroken();
    const arrived = this.pieces.filter((piece) => piece.isOver()).length;
    return arrived >= arrivalsToFinish(this.gameMode);
  }

  dataOf(): CampData {
    return {
      camp: this.camp,
      team: this.team,
      player: this.player.dataOf(),
      obstacle: this.obstacle,
      pieces: Object.fromEntries(this.pieces.map((piece) => [piece.pid, piece.dataOf()])),
    };
  }
}
