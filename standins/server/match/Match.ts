import { type CampIndex, GameMode, type Grid } from '@/game/rules/LudoDefine';
import type { MoveInfo } from '@/game/rules/MoveResult';
import type { EntranceRow } from '@/model/tables/rows';
import { type GameResultNotifyResp, MsgId, type PlayerRoundStatus, type Replies } from '@/model/wire/ludo';
import type { ReplyId } from '@/net/proto/messages';
import type { Account } from '../core/Accounts';
import { Chance } from '../core/Chance';
import { gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { Signal } from '../core/Signal';
import { Board } from './Board';
import { Dice } from './Dice';
import { GoldRush } from './GoldRush';
import { CONFIG } from './pace';
import { cardDataOf, chessDataOf, moveableChessOf, obstaclesOf, playersOf } from './records';
import { Script } from './Script';
import type { Seat } from './Seat';

export interface Card {
  eventId: number;
  cell: Grid;
  /** The steps, or the rise of the rate, where the event has one. */
  value: number;
}

export type Phase = 'THROW_DICE' | 'RETHROW_DICE' | 'CHOSSE_CHESS';

/** What the referee is waiting for a seat to do. */
export interface Prompt {
  seat: Seat;
  phase: Phase;
  /** The face that a throw will show, told ahead so that it can start rolling at the tap. */
  die?: number;
  answered?: boolean;
  move?: MoveInfo;
  /** The player had to reconnect, or to choose again, and has twice the time. */
  restarted?: boolean;
}

export interface MatchIdentity {
  battleId: string;
  roomId: string;
  entranceId: string;
  entrance: EntranceRow;
  ownerId: string;
  hostId?: string;
}

const PLACES_PAID_OF_FOUR = 2;

/** One match's state, and the ways of telling its players. The referee and each `Turn` move it on. */
export class Match implements MatchIdentity {
  readonly battleId: string;
  readonly roomId: string;
  readonly entranceId: string;
  readonly entrance: EntranceRow;
  readonly ownerId: string;
  readonly hostId: string | undefined;
  readonly mode: GameMode;
  readonly startTime: number;
  readonly board: Board;
  readonly chance: Chance;
  readonly dice: Dice;
  readonly script: Script;
  readonly goldRush: GoldRush | undefined;
  readonly moved = new Signal<[seat: Seat, move: MoveInfo]>();
  /** A player has been sent the room's data, for the first time or again. */
  readonly entered = new Signal<[seat: Seat]>();
  stage: 'gathering' | 'playing' | 'settling' | 'over' = 'gathering';
  cards: Card[] = [];
  /** Robots send no chat, gifts or likes. */
  quiet = false;
  /** What the players are told as they enter, and what their turns are timed by. */
  readonly config = { ...CONFIG };
  /** The seat whose turn it is, or will be first. */
  turn: CampIndex;
  prompt: Prompt | undefined;
  result: GameResultNotifyResp | undefined;

  constructor(
    readonly server: Server,
    identity: MatchIdentity,
    /** In seat order. */
    readonly seats: readonly Seat[],
  ) {
    this.battleId = identity.battleId;
    this.roomId = identity.roomId;
    this.entranceId = identity.entranceId;
    this.entrance = identity.entrance;
    this.ownerId = identity.ownerId;
    this.hostId = identity.hostId;
    this.mode = identity.entrance.gameMode;
    this.startTime = server.now();
    // Its own stream, so that nothing else on the server changes how a seeded match goes.
    this.chance = new Chance(server.chance.next() * 2 ** 32);
    this.dice = new Dice(this.chance, server.options.dice);
    this.script = new Script(server);
    this.board = new Board(
      this.mode,
      seats.map(({ sitNo }) => sitNo),
    );
    this.goldRush = this.mode === GameMode.GoldRush ? new GoldRush(this) : undefined;
    this.turn = this.chance.pick(seats).sitNo;
  }

  get running(): boolean {
    return this.stage === 'gathering' || this.stage === 'playing';
  }

  get contenders(): Seat[] {
    return this.seats.filter((seat) => seat.inPlay);
  }

  /** The people at the table, watching ones included. */
  get people(): Seat[] {
    return this.seats.filter((seat) => !seat.account.robot && !seat.left);
  }

  /** Nothing is left to play for. */
  get decided(): boolean {
    if (this.contenders.length <= 1) return true;
    if (this.goldRush) return this.board.arrivals() >= this.goldRush.piecesToFinish;
    const finished = this.seats.filter(({ rank }) => rank > 0).length;
    return finished >= (this.mode === GameMode.Classic ? PLACES_PAID_OF_FOUR : 1);
  }

  seatOf(account: Account): Seat | undefined {
    return this.seats.find((seat) => seat.account === account);
  }

  seatAt(sitNo: number): Seat | undefined {
    return this.seats.find((seat) => seat.sitNo === sitNo);
  }

  rivalsOf(seat: Seat): Seat[] {
    return this.contenders.filter((other) => other !== seat);
  }

  /** Only a seat that has the board can make sense of anything else. */
  tell<Id extends ReplyId>(to: Seat | readonly Seat[], cmd: Id, record: Replies[Id]): void {
    const accounts = [to].flat().flatMap((seat) => (seat.watching ? [seat.account] : []));
    this.server.sockets.push(accounts, cmd, record);
  }

  tellAll<Id extends ReplyId>(cmd: Id, record: Replies[Id]): void {
    this.tell(this.seats, cmd, record);
  }

  tellOthers<Id extends ReplyId>(sender: Seat, cmd: Id, record: Replies[Id]): void {
    this.tell(
      this.seats.filter((seat) => seat !== sender),
      cmd,
      record,
    );
  }

  tellBoard(to: Seat | readonly Seat[] = this.seats): void {
    this.tell(to, MsgId.ChessDataNotify, { battleId: this.battleId, chessData: chessDataOf(this.board) });
  }

  tellObstacles(to = this.seats): void {
    this.tell(to, MsgId.ObstaclesNotify, obstaclesOf(this.board));
  }

  tellCards(): void {
    this.tellAll(MsgId.CardEventDataNotify, { cardData: cardDataOf(this) });
  }

  tellPlayers(): void {
    this.tellAll(MsgId.GameRoomPlayerDataNotify, { ownerId: this.ownerId, roomPlayerGameData: playersOf(this) });
  }

  tellStanding({ userId, sitNo, trusted, rank }: Seat): void {
    this.tellAll(MsgId.PlayerStatusNotify, { userId, sitNo, sysTrusted: trusted, rank });
  }

  tellStatus({ userId, sitNo }: Seat, playerRoundStatus: PlayerRoundStatus, to = this.seats): void {
    this.tell(to, MsgId.PlayerRoundStatusNotify, { userId, sitNo, playerRoundStatus });
  }

  /** Announces the open prompt. The coming die and the legal moves go to the prompted seat alone. */
  tellPrompt(to = this.seats): void {
    if (!this.prompt || this.prompt.answered) return;
    const { seat, phase, die } = this.prompt;
    const own = to.filter((other) => other === seat);
    if (die)
      this.tell(own, MsgId.PredictThrowDiceNotify, { userId: seat.userId, sitNo: seat.sitNo, predictDiceNum: die });
    this.tellStatus(seat, `${phase}_START`, to);
    if (phase !== 'CHOSSE_CHESS' || seat.automatic) return;
    this.tell(own, MsgId.MoveableChessListNotify, { moveableChess: moveableChessOf(this.movesOf(seat)) });
  }

  movesOf(seat: Seat): MoveInfo[] {
    return this.board.movesOf(seat.sitNo, seat.dice);
  }

  /** Moves gold between seats, each payer giving no more than it has at the table. True when any moved. */
  transfer(payments: { from: Seat; to: Seat; amount: number }[]): boolean {
    const { wallet } = this.server;
    const item = payments.flatMap(({ from, to, amount }) => {
      const purse = this.goldRush?.poolOf(from) ?? from.account.coin;
      const earnNum = Math.min(amount, purse);
      if (earnNum <= 0) return [];
      from.pool = purse - earnNum;
      to.pool += earnNum;
      wallet.spend(from.account, gold(earnNum));
      wallet.grant(to.account, gold(earnNum));
      from.takings -= earnNum;
      to.takings += earnNum;
      return [{ earnerSitNo: to.sitNo, spenderSitNo: from.sitNo, earnNum }];
    });
    if (item.length > 0) this.tellAll(MsgId.ExtraEarnNotify, { item });
    return item.length > 0;
  }
}
