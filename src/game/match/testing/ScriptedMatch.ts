/*
 * Puts the real match screen in front of a scripted network and feeds it server messages on
 * demand. The constructor fills the shared models, `open` shows the screen, and `enter` seats the
 * players; after that the public methods push messages and wait a moment for the client to take
 * them in. A private record of cells, keyed by piece id, stands for the server's idea of the
 * board: `move` and `check` change it, and the board messages are built from it. A table made for
 * a search stays unseated until `find` is called.
 */
import { veltro } from '@/framework/veltro';
import { VM } from '@/framework/vm/VM';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import {
  type Chess,
  type ChessMoveType,
  type GameRoomDataNotifyResp,
  MsgId,
  type PlayerEquipInfo,
  type PlayerGameData,
  type PlayerRoundStatus,
  type Replies,
} from '@/model/wire/ludo';
import type { ReplyId } from '@/net/proto/messages';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { CAMPS } from '../../rules/LudoDefine';
import { campOfPieceId, nestOfPiece, pieceIdsOf } from '../../rules/LudoHelper';
import type { LudoViewParams } from '../LudoView.layout';
import { getServerColor } from '../seating';

/**
 * The camp is in the client's numbering. `getServerColor` turns it into the server's when a
 * message is built.
 */
export type Cell = [camp: number, gid: number];

export interface TableSetting {
  entranceId: number;
  /** The player's server seat. */
  seat?: number;
  /** Opens the screen for a search, and waits for `find`. */
  searching?: boolean;
  params?: LudoViewParams;
  /** By piece id; the others are in their nests. */
  pieces?: Record<number, Cell>;
  /** By server seat. */
  players?: Record<number, PlayerGameData>;
  equipment?: Record<number, PlayerEquipInfo>;
  room?: GameRoomDataNotifyResp;
}

const SUCCESS = { respCode: { errCode: 'SUCC' } } as const;
const NAMES = ['Mira', 'Omar', 'Anika', 'Luis Fernández'];
const PORTRAITS = [106003, 106008, 106005, 106012];
const CONFIG = {
  throwCostTime: 10,
  reThrowCostTime: 2,
  chooseChessCostTime: 10,
  maxReThrowNum: 8,
  imUnlockPrice: 10,
  chatPrice: 50,
  finishNeedChessNumInBleed: 4,
};

/**
 * Seat 2 is user '9002'. The model, the seat data and the turn messages all take the id from here,
 * so they agree on who is who.
 */
export const userAt = (sitNo: number) => String(9000 + sitNo);

/** The real match screen in front of a server that says only what it is told to. For tests and stories alike. */
export class ScriptedMatch {
  readonly net = scriptedNet();
  readonly seat: number;
  readonly seats: readonly number[];
  private readonly cells: Record<number, Cell>;

  /** `wait` lets game time pass. */
  constructor(
    private readonly table: TableSetting,
    readonly wait: (seconds: number) => Promise<unknown>,
  ) {
    const { entranceId, seat = 0, searching = false, pieces } = table;
    const userId = userAt(seat);
    this.seat = seat;
    // An entrance for four seats every camp. Otherwise only seats of the player's own parity are
    // taken, so a player on seat 1 faces seat 3.
    this.seats = CAMPS.filter((sitNo) => entranceOf(entranceId).entranceNum === 4 || sitNo % 2 === seat % 2);
    const nests = this.seats.flatMap(pieceIdsOf).map((pid) => [pid, [campOfPieceId(pid), nestOfPiece(pid)]]);
    // The later spread wins, so only the pieces named in the table leave their nests. The record
    // is a new object, and later moves don't change the table's own `pieces`.
    this.cells = { ...Object.fromEntries(nests), ...pieces };

    const ids = searching ? { battleId: '', roomId: '' } : { battleId: 'b1', roomId: 'r1' };
    // This writes to the one shared model, so making a second match replaces the user and entrance
    // of the first.
    Object.assign(ModelLocator, { userId, entranceId: String(entranceId), matchingMode: searching, ...ids });
    Object.assign(ModelLocator.user, { userId, nickname: NAMES[seat], locally: PORTRAITS[seat] });
    Object.assign(Monetary.Ins, { coin: 48_200, diamond: 120 });
    VM.add(Monetary.Ins.money, 'MONEY');
    this.net.http.reply('/user/backpack/userEquip', undefined);
  }

  /** Opens the screen and, unless it is for a search, seats everybody. */
  async open(): Promise<this> {
    // The wait starts together with the opening, so that game time passes while the screen is
    // still being opened.
    await Promise.all([veltro.gui.openAsync(UIID.Ludo, this.table.params), this.wait(0.1)]);
    await this.wait(0.1);
    if (!this.table.searching) await this.enter();
    return this;
  }

  async find(): Promise<void> {
    // The ids are the ones that a table opened without a search has from the start.
    const found = { ...SUCCESS, entranceId: ModelLocator.entranceId, gRoomId: 'r1', battleId: 'b1' };
    veltro.message.dispatchEvent(GameEvent.RespMatchingMsgNotify, found);
    await this.enter();
  }

  async enter(): Promise<void> {
    const { socket } = this.net;
    socket.push(MsgId.EnterRoom, SUCCESS);
    socket.push(MsgId.GameConf, CONFIG);
    // `room` comes last and replaces whole fields: a `chessData` given there is sent instead of
    // the pieces in `cells`, not merged with them.
    socket.push(MsgId.GameRoomDataNotify, {
      isPlayer: true,
      imData: { imToken: 'token', imChannel: 'channel', imAppId: 'app', remainingChatNum: 5 },
      roomPlayerGameData: this.players(),
      chessData: { chess: this.chess() },
      ...this.table.room,
    });
    await this.wait(0.9);
  }

  /** Pushes a message and lets the client handle it. */
  async say<Id extends ReplyId>(cmd: Id, record: Replies[Id]): Promise<void> {
    this.net.socket.push(cmd, record);
    await this.wait(0.04);
  }

  status(playerRoundStatus: PlayerRoundStatus, sitNo = this.seat): Promise<void> {
    return this.say(MsgId.PlayerRoundStatusNotify, { userId: userAt(sitNo), sitNo, playerRoundStatus });
  }

  /** A whole throw, after which the seat holds these dice. */
  async throws(diceNum: number[], sitNo = this.seat): Promise<void> {
    const thrower = { userId: userAt(sitNo), sitNo };
    // Start, end and dice are pushed with no game time between them; the single wait afterwards
    // covers the whole throw.
    for (const playerRoundStatus of ['THROW_DICE_START', 'THROW_DICE_END'] as const) {
      this.net.socket.push(MsgId.PlayerRoundStatusNotify, { ...thrower, playerRoundStatus });
    }
    this.net.socket.push(MsgId.ThrowDiceNotify, { ...thrower, diceNum });
    await this.wait(0.85);
  }

  /** Asks the player to choose. Each piece has a list of dice with the cells that they lead to. */
  async offer(moves: [pid: number, ...[die: number, ...Cell][]][]): Promise<void> {
    await this.status('CHOSSE_CHESS_START');
    // `[[5, [6, 0, 12]]]` offers piece 5 one choice: a die of 6 that leads to cell 12 of camp 0.
    const moveableChess = moves.map(([chessId, ...items]) => ({
      chessId,
      moveItem: items.map(([choosedNum, camp, targetGridIndex]) => ({
        choosedNum,
        targetArea: getServerColor(camp),
        targetGridIndex,
      })),
    }));
    await this.say(MsgId.MoveableChessListNotify, { moveableChess });
  }

  /**
   * Moves this one piece only. A capture doesn't send the victim home in `cells`; that takes a
   * move of its own or a `check`.
   */
  move(
    chessId: number,
    to: Cell,
    moveType: ChessMoveType = 'NORMAL',
    sitNo: number = campOfPieceId(chessId),
  ): Promise<void> {
    // A piece without a recorded cell starts where it ends, so the message has two equal ends.
    const [camp, sGridIndex] = this.cells[chessId] ?? to;
    this.cells[chessId] = to;
    const ends = { sBoardArea: getServerColor(camp), sGridIndex, boardArea: getServerColor(to[0]), gridIndex: to[1] };
    return this.say(MsgId.MoveChessNotify, { chessId, sitNo, moveType, ...ends });
  }

  /** The board check, with these pieces put elsewhere first. */
  check(changes: Record<number, Cell> = {}): Promise<void> {
    // The changes stay in the record, so later moves start from them.
    Object.assign(this.cells, changes);
    return this.say(MsgId.ChessDataNotify, { chessData: { chess: this.chess() } });
  }

  obstacles(...barred: number[]): Promise<void> {
    // Every camp gets an entry, so calling this with no arguments reports that no camp has an
    // obstacle.
    return this.say(MsgId.ObstaclesNotify, { obstacle: CAMPS.map((camp) => ({ has: barred.includes(camp) })) });
  }

  standings(changes: Record<number, PlayerGameData> = {}): Promise<void> {
    // The changes go into this message alone; the next call starts again from the table's
    // settings.
    return this.say(MsgId.GameRoomPlayerDataNotify, { roomPlayerGameData: this.players(changes) });
  }

  private players(changes: Record<number, PlayerGameData> = {}) {
    const { players, equipment } = this.table;
    const usual = {
      curGift: '100000',
      imStatus: 0,
      rank: -1,
      reThrowPrice: 3,
      leftReThrowDiceNum: 8,
      coinCache: 48_200,
    };
    // Later spreads win: the usual values, then the seat's identity, then the table's settings,
    // then the changes for this message.
    return {
      playerGameData: this.seats.map((sitNo) => ({
        ...usual,
        sitNo,
        userId: userAt(sitNo),
        nickName: NAMES[sitNo],
        ...players?.[sitNo],
        ...changes[sitNo],
      })),
      playerEquipInfo: this.seats.map((sitNo) => ({ sitNo, avatarEquip: PORTRAITS[sitNo], ...equipment?.[sitNo] })),
    };
  }

  private chess(): Chess[] {
    // A piece's colour follows from its id and its area from its cell, so a piece visiting another
    // camp keeps its own colour.
    return Object.entries(this.cells).map(([pid, [camp, gridIndex]]) => ({
      id: Number(pid),
      playerColor: getServerColor(campOfPieceId(Number(pid))),
      boardArea: getServerColor(camp),
      gridIndex,
    }));
  }
}
