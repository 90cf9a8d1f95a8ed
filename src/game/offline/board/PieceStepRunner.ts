import type { MoveData } from '../channel/EventDefine';
import type { LudoGridItemReflex } from './LudoGridItemReflex';
import type { LudoPieceItemReflex } from './LudoPieceItemReflex';

/** One move of one piece, a cell at a time. */
export class PieceStepRunner {
  private readonly ahead: LudoGridItemReflex[];

  constructor(
    readonly piece: LudoPieceItemReflex,
    readonly move: MoveData,
    cells: readonly LudoGridItemReflex[],
  ) {
    this.ahead = [...cells];
  }

  get restOfSteps(): number {
    return this.ahead.length;
  }

  /** Skips the cells still ahead, and says how many they were. */
  dropRest(): number {
    return this.ahead.splice(0).length;
  }

  async run(): Promise<void> {
    for (let cell = this.ahead.shift(); cell?.isValid; cell = this.ahead.shift()) await cell.enterPiece(this);
  }
}
