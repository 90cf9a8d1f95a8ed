import { MoveEvent } from '@/game/rules/LudoDefine';
import { campOfPieceId } from '@/game/rules/LudoHelper';
import type { MoveInfo } from '@/game/rules/MoveResult';
import { STAKES_FOR_QUITTING } from '@/game/rules/online';
import { poolLimitOf } from '@/hall/modes/pool';
import { MsgId } from '@/model/wire/ludo';
import type { Match } from './Match';
import { PACE } from './pace';
import { reportOf, resultRowOf } from './results';
import type { Flow } from './Script';
import type { Seat } from './Seat';

/** Counted over all players together. */
const PIECES_TO_FINISH = { ofTwo: 3, ofFour: 4 };

/** Out of gold, and has neither topped up nor given up yet. */
const isUndecided = (seat: Seat) => seat.bankrupt && seat.inPlay;

/**
 * The money of a Gold Rush match. Each player lays a pool on the table: no more can be lost, and none of it spent elsewhere
 * meanwhile. Any gold that a bankrupt player gains is a top-up.
 */
export class GoldRush {
  sharedRate = 1;
  /** Lasts one turn. */
  private tempRate = 1;
  /** How long the table waits for the people who are bankrupt now. */
  private topUpMs = PACE.topUp;

  constructor(private readonly match: Match) {}

  get piecesToFinish(): number {
    return this.match.seats.length === 2 ? PIECES_TO_FINISH.ofTwo : PIECES_TO_FINISH.ofFour;
  }

  private get stake(): number {
    return this.match.entrance.bets ?? 0;
  }

  layPool(seat: Seat): void {
    seat.pool = Math.min(seat.account.coin, poolLimitOf(this.match.entrance));
  }

  poolOf({ pool, account }: Seat): number {
    return Math.min(pool, account.coin);
  }

  resetTempRate(): void {
    this.tempRate = 1;
  }

  *afterSix(seat: Seat): Flow {
    yield* this.collect(seat, this.match.rivalsOf(seat), this.raiseRates());
  }

  *afterMove(seat: Seat, move: MoveInfo): Flow {
    const victim = move.killPid ? this.match.seatAt(campOfPieceId(move.killPid)) : undefined;
    if (victim?.inPlay) yield* this.collect(seat, [victim], this.raiseRates());
    if (!move.events.includes(MoveEvent.EnterFinal)) return;
    if (!this.match.decided) this.match.board.addPiece(seat.sitNo);
    this.match.tellBoard();
    yield* this.collect(seat, this.match.rivalsOf(seat), this.sharedRate);
  }

  surge(rise: number): void {
    this.sharedRate += rise;
    this.tellRates();
  }

  /** Whoever walks out pays those who stay. */
  chargeQuitter(from: Seat): void {
    const stayers = this.match.rivalsOf(from);
    const loss = Math.min(this.stake * this.sharedRate * STAKES_FOR_QUITTING, this.poolOf(from));
    // The shares differ by at most one and add up exactly.
    this.match.transfer(
      stayers.map((to, index) => ({ from, to, amount: Math.floor((loss + index) / stayers.length) })),
    );
    from.eliminated = true;
    this.tellPools();
    this.match.tellPlayers();
  }

  /** A bankrupt player who has reloaded is shown a fresh countdown. The table waits for one such, not for more. */
  allowSecondCountdown(seat: Seat): void {
    if (isUndecided(seat)) this.topUpMs = 2 * PACE.topUp;
  }

  revive(seat: Seat): void {
    if (!isUndecided(seat) || seat.account.coin <= 0) return;
    this.layPool(seat);
    seat.bankrupt = false;
    // In this order: the player data would cut the revival effect short.
    this.match.tellPlayers();
    this.tellPools(this.match.seats, seat);
    this.match.script.nudge();
  }

  eliminate(seat: Seat): void {
    if (!isUndecided(seat)) return;
    const { match } = this;
    seat.eliminated = true;
    match.tellPlayers();
    match.script.nudge();
    match.server.after(PACE.ruin, () => this.tellRuin(seat));
  }

  /** A ruined player's own result, while the others play on. */
  private tellRuin(seat: Seat): void {
    const { match } = this;
    if (match.decided || seat.left) return;
    match.tell(seat, MsgId.GameResultNotify, reportOf(match, [resultRowOf(match, seat)]));
  }

  tellRates(to = this.match.seats): void {
    const { seats, turn } = this.match;
    const items = seats.map(({ sitNo }) => ({ sitNo, tempMultiplier: sitNo === turn ? this.tempRate : 1 }));
    this.match.tell(to, MsgId.MultiplierNotify, { globalMultiplier: this.sharedRate, items });
  }

  tellPools(to = this.match.seats, revived?: Seat): void {
    const items = this.match.seats.map((seat) => ({
      sitNo: seat.sitNo,
      coinCache: this.poolOf(seat),
      coinStreak: seat.streak,
      resurgence: seat === revived,
    }));
    this.match.tell(to, MsgId.InGameCapitalNotify, { items });
  }

  /** A six or a capture pays at the turn's rate, which this gives, and then raises both rates. */
  private raiseRates(): number {
    const rate = this.tempRate;
    this.tempRate *= 2;
    this.sharedRate++;
    return rate;
  }

  private *collect(to: Seat, payers: Seat[], rate: number): Flow {
    if (!to.inPlay) return;
    this.match.transfer(payers.map((from) => ({ from, to, amount: this.stake * rate })));
    to.streak++;
    for (const payer of payers) payer.streak = 0;
    this.tellRates();
    this.tellPools();
    yield PACE.coins;
    if (!this.match.decided) yield* this.awaitTopUps(payers.filter((seat) => seat.inPlay && this.poolOf(seat) === 0));
  }

  private *awaitTopUps(broke: Seat[]): Flow {
    if (broke.length === 0) return;
    for (const seat of broke) seat.bankrupt = true;
    this.topUpMs = PACE.topUp;
    this.match.tellPlayers();
    const undecided = () => broke.filter(isUndecided);
    const patience = () => (undecided().every(({ account }) => account.robot) ? PACE.robotGivesUp : this.topUpMs);
    yield* this.match.script.until(() => undecided().length === 0, patience);
    for (const seat of undecided()) this.eliminate(seat);
    yield PACE.coins;
  }
}
