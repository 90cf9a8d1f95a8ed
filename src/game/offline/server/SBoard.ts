/*
 * Keeps the seats, cells, turn and Gold Rush totals of a match, and answers whose turn it is and
 * whether the match is decided. Camps and cells hold a reference back to the board, so a player's
 * question about moves travels through it to the grids and on to the walker of the game mode. A
 * new board has pieces without cells: init must run before play, and nextTurn before a player has
 * a throw. The end of the match is worked out afresh on each call and not stored.
 */
import { say } from '@/framework/language/say';
import {
  CampIndex,
  GameMode,
  type PlayMode,
  RobotType,
  SEATS,
  SpecialGridIndex,
  type TeamIndex,
} from '../../rules/LudoDefine';
import { campOfPieceId, teamsOf } from '../../rules/LudoHelper';
import { MoveResultArrow, MoveResultBlitz, MoveResultClassic, type Walker } from '../../rules/MoveResult';
import type { BoardData } from '../channel/EventDefine';
import { LudoLogger } from '../channel/LudoLogger';
import { SCamp, type SPiece } from './SCamp';
import { SGrids } from './SGrids';
import type { SPlayer } from './SPlayer';

const WALKERS: Partial<Record<GameMode, Walker>> = {
  [GameMode.Classic]: MoveResultClassic,
  [GameMode.GoldRush]: MoveResultClassic,
  [GameMode.Blitz]: MoveResultBlitz,
  [GameMode.Arrow]: MoveResultArrow,
};

const BROKE_PLAYERS_THAT_END_A_MATCH = 3;

/** Seats are numbered per kind: Player1, Robot1, Player2. */
function nicknameOf(robotTypes: readonly RobotType[], seat: number): string {
  const kind = robotTypes[seat] ?? RobotType.Player;
  // For the seats Player, Robot, Player, the third finds one earlier Player and gets the number 2.
  return say(`${RobotType[kind]}{0}`, robotTypes.slice(0, seat).filter((other) => other === kind).length + 1);
}

/** The whole state of one offline match. */
export class SBoard {
  /** The arrivals that end a Gold Rush match. */
  static readonly COMPOUND_PIECE_COUNT = 1;

  readonly teams: number;
  /** In turn order. */
  readonly camps: readonly SCamp[];
  readonly grids: SGrids;
  compoundSharedRate = 1;
  compoundPieceCount = 0;
  private turnIndex = -1;

  constructor(
    readonly gameMode: GameMode,
    readonly playMode: PlayMode,
    readonly robotTypes: readonly RobotType[],
  ) {
    const walker = WALKERS[gameMode];
    if (!walker) throw new RangeError(`${GameMode[gameMode]} cannot be played offline`);
    this.grids = new SGrids(this, walker);
    this.teams = teamsOf(playMode);
    this.camps = SEATS[playMode].map(
      ({ camp, team }, seat) =>
        new SCamp(this, camp, team, robotTypes[seat] ?? RobotType.Player, nicknameOf(robotTypes, seat)),
    );
    // campOf throws for a camp without a seat, so each seat layout has to include Red.
    this.campOf(CampIndex.Red).player.roomOwner = true;
  }

  init(): void {
    for (const side of this.camps) {
      // The pieces must be in their waiting cells first. In Blitz and Arrow the piece that waits
      // in Nest1 then goes out to Start, and a later reset would bring it back.
      side.resetPieces();
      if (!this.isBlitzMode() && !this.isArrowMode()) continue;
      side.obstacle = true;
      side.pieceBy(SpecialGridIndex.Nest1)?.enterGrid(this.gridOf(side.camp, SpecialGridIndex.Start));
    }
  }

  isClassicMode = () => this.gameMode === GameMode.Classic;
  isBlitzMode = () => this.gameMode === GameMode.Blitz;
  isCompoundMode = () => this.gameMode === GameMode.GoldRush;
  isArrowMode = () => this.gameMode === GameMode.Arrow;
  hasObstacle = () => this.isBlitzMode();

  campOf(camp: CampIndex): SCamp {
    const side = this.camps.find((other) => other.camp === camp);
    if (!side) throw new RangeError(`Camp ${camp} is not in this match`);
    return side;
  }

  gridOf = (camp: CampIndex, gid: number) => this.grids.gridOf(camp, gid);
  /**
   * Gives undefined for a camp without a seat, where campOf throws.
   */
  pieceOf(camp: CampIndex, pid: number): SPiece | undefined {
    return this.camps.find((side) => side.camp === camp)?.pieceOf(pid);
  }

  findPiece = (pid: number) => this.pieceOf(campOfPieceId(pid), pid);
  pieceAt = (piece: SPiece) => this.grids.gridOfPiece(piece);
  getMovablePieces = (camp: CampIndex, diceNum: number) => this.grids.getMovablePieces(camp, diceNum);
  getMoveOfPiece = (piece: SPiece, diceNum: number) => this.grids.stepForwards(piece, diceNum);
  movePiece = (piece: SPiece, diceNum: number) => this.grids.movePiece(piece, diceNum);
  /** Nothing before the first turn. */
  campOfTurn(): SCamp | undefined {
    return this.camps[this.turnIndex];
  }

  turnCamp(): CampIndex {
    return this.campOfTurn()?.camp ?? CampIndex.Min;
  }

  nextTurn(): void {
    this.campOfTurn()?.player.next();
    // Camps that are over are skipped, and the bound ends the search even when no camp can play.
    // The first call takes the index from -1 to 0; with four camps, 3 wraps round to 0.
    for (let tries = 1; tries < CampIndex.Max; tries++) {
      this.turnIndex = (this.turnIndex + 1) % this.camps.length;
      if (this.isCampOver(this.turnCamp())) continue;
      this.campOfTurn()?.player.turn();
      break;
    }
    LudoLogger.server.info(`现在是玩家${this.turnCamp()}的行动回合`);
  }

  isCampOver = (camp: CampIndex) => this.campOf(camp).isOver();
  isTeamOver(team: TeamIndex): boolean {
    return this.camps.every((side) => side.team !== team || side.isOver());
  }

  isGameOver(): { isOver: boolean; winner: CampIndex } {
    const winner = this.isCompoundMode() ? this.goldRushWinner() : this.raceWinner();
    // CampIndex.Max stands for no winner here, so read isOver before using the camp.
    return { isOver: winner !== undefined, winner: winner?.camp ?? CampIndex.Max };
  }

  compoundBrokenCount(): number {
    // Counts the players who have no coins now, whereas the field of the same name on a player
    // counts how often a change of coins left that player with none.
    return this.camps.filter(({ player }) => player.isCompoundBroken()).length;
  }

  addCompoundSharedRate(): void {
    if (this.isCompoundMode()) this.compoundSharedRate++;
  }

  clearCompoundSharedRate(): void {
    this.compoundSharedRate = 1;
  }

  addCompoundPieceCount(): void {
    if (this.isCompoundMode()) this.compoundPieceCount++;
  }

  /** A six: everyone who still has money pays the thrower. */
  settleCompoundTempRateAll(thrower: SPlayer): void {
    // Charging a player who has nothing left would raise their broken count and reset their pieces
    // once more.
    const payers = this.opponentsOf(thrower).filter((player) => !player.isCompoundBroken());
    this.settle('临时倍率结算（摇六）', thrower, payers, thrower.compoundTempRate);
  }

  /** A capture: the owner of the piece pays. */
  settleCompoundTempRateOne(mover: SPlayer, victim: SPlayer): void {
    this.settle('临时倍率结算（吃子）', mover, [victim], mover.compoundTempRate);
  }

  /** An arrival: everyone is charged, at the rate that the whole match has built up. */
  settleCompoundSharedRate(mover: SPlayer): void {
    this.settle('全局倍率结算（终点）', mover, this.opponentsOf(mover), this.compoundSharedRate);
  }

  dataOf(): BoardData {
    return {
      camps: Object.fromEntries(this.camps.map((side) => [side.camp, side.dataOf()])),
      compoundSharedRate: this.compoundSharedRate,
      compoundPieceCount: this.compoundPieceCount,
      compoundPieceMax: SBoard.COMPOUND_PIECE_COUNT,
    };
  }

  private raceWinner(): SCamp | undefined {
    // While no team has finished this is undefined, and the search below then matches no seat. For
    // a finished team on seats 0 and 2, the camp on seat 2 is reported.
    const team = this.camps.find((side) => this.isTeamOver(side.team))?.team;
    return this.camps.findLast((side) => side.team === team);
  }

  private goldRushWinner(): SCamp | undefined {
    const over =
      this.compoundPieceCount >= SBoard.COMPOUND_PIECE_COUNT ||
      this.compoundBrokenCount() >= BROKE_PLAYERS_THAT_END_A_MATCH;
    if (!over) return undefined;
    // The `>=` gives a tie to the later seat: with 3000, -6000 and 3000, the third camp wins.
    return this.camps.reduce((best, side) =>
      side.player.compoundQuantity >= best.player.compoundQuantity ? side : best,
    );
  }

  private opponentsOf(player: SPlayer): SPlayer[] {
    // The comparison is by player and not by team, so a team mate counts as an opponent too.
    return this.camps.map((side) => side.player).filter((other) => other !== player);
  }

  /** Nobody can win more from one payer than they hold themselves. */
  private settle(occasion: string, receiver: SPlayer, payers: readonly SPlayer[], rate: number): void {
    if (!this.isCompoundMode()) return;
    // Fixed before money moves. With a bet of 1000, a rate of 4 and 2500 coins in the receiver's
    // hand, the charge is 2500 and not 4000.
    const charge = Math.min(receiver.compoundBet * rate, receiver.compoundCoin);
    const pay = (player: SPlayer, amount: number) => {
      const change = player.addCompoundCoin(amount);
      player.addCompoundQuantity(change);
      LudoLogger.server.info(occasion, {
        rate,
        bet: receiver.compoundBet,
        camp: player.camp,
        coin: player.compoundCoin,
        change,
      });
      return change;
    };
    // Payers' changes are zero or negative, so subtracting them adds up what was really paid: at a
    // charge of 2500, payers holding 10000 and 1500 bring in 4000. The receiver gets exactly that,
    // which keeps the sum of the players' quantities at zero.
    const collected = payers.reduce((sum, payer) => sum - pay(payer, -charge), 0);
    pay(receiver, collected);
  }
}
