/*
 * Runs an offline match as its server: channel requests and expired timers lead to the same steps,
 * which change the board, send notifications and schedule what comes next. A turn goes from
 * changeTurn through throwStep and makeMove to checkStep, which picks another throw, another move,
 * the next camp or the end. That next step sits in one shared timer, so scheduling a step replaces
 * the one before it, and money news therefore runs on timers of its own. Time advances through
 * tick, and just while the status is Running.
 */
import { type CampIndex, GameMode, MoveEvent, OperateMode, PlayMode } from '../../rules/LudoDefine';
import { campOfPieceId } from '../../rules/LudoHelper';
import { isPossible, type MoveInfo } from '../../rules/MoveResult';
import { C2S, type Notifications, type Requests, S2C } from '../channel/EventDefine';
import { LudoChannel, SUCCESS } from '../channel/LudoChannel';
import { LudoLogger } from '../channel/LudoLogger';
import { SBoard } from './SBoard';
import type { SPlayer } from './SPlayer';

/** In seconds. */
const DELAY = { firstTurn: 2, nextTurn: 1, robot: 2, gameOver: 2, money: 1, autoThrow: 15, autoMove: 10 };

/** A one-shot delay that is advanced by frames, so it stands still while the game does. */
export class WaitTask {
  running = true;
  private elapsed = 0;

  constructor(
    private time: number,
    private action: () => void,
  ) {}

  /** Starts over; whatever was pending is dropped. */
  raise(time: number, action: () => void): void {
    this.time = time;
    this.action = action;
    this.elapsed = 0;
    this.running = true;
  }

  tick(dt: number): void {
    if (!this.running) return;
    this.elapsed += dt;
    if (this.elapsed < this.time) return;
    // The flag drops before the action runs, because the action may raise this same task again;
    // clearing it afterwards would cancel the new wait. With a time of 1 and frames of 0.4, the
    // action fires on the third frame and the surplus 0.2 is discarded.
    this.running = false;
    this.action();
  }
}

export enum ServerStatus {
  Idle,
  Running,
  Paused,
  Over,
}

const log = LudoLogger.server;
const nothing = () => {};

function notify<Name extends keyof Notifications>(name: Name, data: Notifications[Name]): void {
  LudoChannel.notify(name, SUCCESS, data);
}

/** The referee of offline matches. It paces the match by frames and never waits for the screens. */
export class LudoServer {
  /**
   * Created while the module loads, which also subscribes the request handlers. At that moment
   * `tell`, declared below the class, is not initialised yet, so the constructor must not call it.
   */
  static readonly inst = new LudoServer();

  status = ServerStatus.Idle;
  board?: SBoard;
  /** In `Auto`, people who dawdle are played for. */
  operateMode = OperateMode.Manual;
  private readonly task = new WaitTask(0, nothing);
  private parallelTasks: WaitTask[] = [];

  private constructor() {
    LudoChannel.c2s.on(C2S.EnterRoom, ({ data }) => this.onEnterRoom(data));
    LudoChannel.c2s.on(C2S.QuitGame, () => this.onQuitGame());
    LudoChannel.c2s.on(C2S.ThrowDice, ({ data }) => this.onThrowDice(data));
    LudoChannel.c2s.on(C2S.MovePiece, ({ data }) => this.onMovePiece(data));
  }

  tick(dt: number): void {
    if (this.status !== ServerStatus.Running) return;
    this.task.tick(dt);
    // Walking a reversed copy keeps tasks that an action queues out of this pass, and the filter
    // below reads the list afresh, so they survive it. News queued together comes out last first:
    // after a capture, coins go out before the shared rate and the temporary rate.
    for (const task of this.parallelTasks.toReversed()) task.tick(dt);
    this.parallelTasks = this.parallelTasks.filter((task) => task.running);
  }

  private onEnterRoom({ gameMode, playMode, robotTypes }: Requests['EnterRoom']): void {
    // Pending timers hold the previous board in their closures, so they have to go before a new
    // match begins.
    this.dropTasks();
    log.info('进入房间', GameMode[gameMode], PlayMode[playMode], robotTypes);
    const board = new SBoard(gameMode, playMode, robotTypes);
    board.init();
    this.board = board;
    this.status = ServerStatus.Running;
    notify(S2C.EnterRoom, { gameMode, playMode, board: board.dataOf() });
    this.task.raise(DELAY.firstTurn, () => this.changeTurn(board));
  }

  private onQuitGame(): void {
    if (this.status !== ServerStatus.Running) return;
    this.dropTasks();
    this.board = undefined;
    this.status = ServerStatus.Idle;
    notify(S2C.QuitGame, {});
  }

  /** The throw count is not checked: a seat that was refused would roll for good. */
  private onThrowDice({ camp }: Requests['ThrowDice']): void {
    const board = this.boardOpenTo(camp);
    if (board) this.throwStep(board, board.campOf(camp).player);
  }

  private onMovePiece({ camp, pid, diceNum }: Requests['MovePiece']): void {
    const board = this.boardOpenTo(camp);
    if (!board) return;
    const { player } = board.campOf(camp);
    const move = player.holds(diceNum) && player.actMovePiece(pid, diceNum);
    if (!move) return;
    // The pending automatic step is dropped before the person's move is played. After makeMove,
    // clear would erase the step that checkStep has just scheduled.
    this.clear();
    this.makeMove(board, player, move);
  }

  /** The board, if this camp may act on it now. A decided match takes no more play. */
  private boardOpenTo(camp: CampIndex): SBoard | undefined {
    const { board } = this;
    // Needed for the wait between the deciding step and gameOverStep, when the board is still
    // there and the turn has not changed.
    if (!board || board.isGameOver().isOver) return undefined;
    if (board.turnCamp() === camp) return board;
    log.warn(`非该玩家回合。当前回合阵营：${board.turnCamp()} 玩家阵营：${camp}`);
    return undefined;
  }

  private changeTurn(board: SBoard): void {
    log.info('任务：切换回合');
    board.nextTurn();
    notify(S2C.PlayerTurn, { turn: board.turnCamp() });
    this.awaitThrow(board, board.campOf(board.turnCamp()).player);
  }

  private throwStep(board: SBoard, player: SPlayer): void {
    log.info('任务：掷骰子');
    const { type, data } = player.throwDice();
    notify(S2C.ThrowDice, data);
    // A '666' leaves neither throws nor dice, so it ends up in passTurn.
    if (type === '6') this.awaitThrow(board, player);
    else if (player.throwable() || player.movable()) this.awaitMove(board, player);
    else this.passTurn(board);

    if (!board.isCompoundMode()) return;
    // Settled after the next throw has been scheduled: if the payments decide the match, endMatch
    // overwrites that throw in the shared timer. The other way round, a robot's throw would
    // replace the end of the match.
    if (type === '6') this.settleSix(board, player);
    if (type === '666') {
      player.clearCompoundRate();
      tell.tempRate(player);
    }
  }

  private makeMove(board: SBoard, player: SPlayer, move: MoveInfo | undefined): void {
    log.info('任务：移动棋子');
    if (!move || !isPossible(move)) {
      log.info(`玩家 ${player.camp} 没有可操作的棋子，回合结束`);
      this.changeTurn(board);
      return;
    }
    const result = player.move(move);
    // This has to come before checkStep, because a payment or an arrival can decide a Gold Rush
    // match.
    if (board.isCompoundMode()) this.settleMove(board, player, move);
    notify(S2C.MovePiece, result);
    this.checkStep(board, player);
  }

  private checkStep(board: SBoard, player: SPlayer): void {
    log.info('任务：检查回合');
    if (board.isGameOver().isOver) this.endMatch(board);
    else if (player.throwable()) this.awaitThrow(board, player);
    else if (player.movable()) this.awaitMove(board, player);
    else this.passTurn(board);
  }

  private gameOverStep(board: SBoard): void {
    log.info('任务：游戏结束');
    const { winner } = board.isGameOver();
    const quantities = board.camps.map(({ camp, player }) => [camp, player.compoundQuantity] as const);
    const money = board.isCompoundMode() ? { compoundQuantity: Object.fromEntries(quantities) } : {};
    notify(S2C.GameOver, { winner, team: board.campOf(winner).team, rewards: [], ...money });
  }

  /**
   * The six is paid at the present rate and the stakes rise afterwards. With a bet of 1000 and a
   * rate of 1, the first six asks up to 1000 of each payer and leaves the rate at 2, so a second
   * six in a row asks up to 2000.
   */
  private settleSix(board: SBoard, thrower: SPlayer): void {
    board.settleCompoundTempRateAll(thrower);
    raiseStakes(board, thrower);
    tell.tempRate(thrower);
    tell.sharedRate(board);
    tell.coins(board);
    if (board.isGameOver().isOver) this.endMatch(board);
  }

  private settleMove(board: SBoard, mover: SPlayer, { events, killPid, pid }: MoveInfo): void {
    if (events.includes(MoveEvent.EatPiece)) {
      board.settleCompoundTempRateOne(mover, board.campOf(campOfPieceId(killPid)).player);
      raiseStakes(board, mover);
      this.tellLater(
        () => tell.tempRate(mover),
        () => tell.sharedRate(board),
        () => tell.coins(board),
      );
    } else if (events.includes(MoveEvent.EnterFinal)) {
      board.addCompoundPieceCount();
      board.settleCompoundSharedRate(mover);
      // Gold Rush counts arrivals in compoundPieceCount and not by the pieces on the final cell,
      // so the piece can go back to its waiting cell.
      board.findPiece(pid)?.sendHome();
      this.tellLater(
        () => tell.sharedRate(board),
        () => tell.coins(board),
        () => tell.pieceCount(board),
      );
    }
  }

  /** Money is shown once the piece has had time to get there. */
  private tellLater(...news: (() => void)[]): void {
    // The actions read the player or the board when they fire, so the figures sent are those of
    // that moment and not of the time of queueing.
    this.parallelTasks.push(...news.map((action) => new WaitTask(DELAY.money, action)));
  }

  private awaitThrow(board: SBoard, player: SPlayer): void {
    this.autoRun(board, DELAY.autoThrow, () => this.throwStep(board, player));
  }

  private awaitMove(board: SBoard, player: SPlayer): void {
    this.autoRun(board, DELAY.autoMove, () => this.makeMove(board, player, player.actMovePieceAuto()));
  }

  private passTurn(board: SBoard): void {
    this.task.raise(DELAY.nextTurn, () => this.changeTurn(board));
  }

  private endMatch(board: SBoard): void {
    this.task.raise(DELAY.gameOver, () => this.gameOverStep(board));
  }

  /** Robots act by themselves; a person is waited for. */
  private autoRun(board: SBoard, humanDelay: number, action: () => void): void {
    // The mode is read when the wait begins, so a switch to Auto takes effect from the next wait
    // on. For a person in Manual nothing is scheduled, and the match stands until a request
    // arrives.
    if (board.campOfTurn()?.isRobot()) this.task.raise(DELAY.robot, action);
    else if (this.operateMode === OperateMode.Auto) this.task.raise(humanDelay, action);
  }

  private clear(): void {
    this.task.raise(0, nothing);
  }

  private dropTasks(): void {
    this.clear();
    this.parallelTasks = [];
  }
}

function raiseStakes(board: SBoard, player: SPlayer): void {
  // The two rates grow differently: after three raises from 1, the temporary rate is 8 and the
  // shared rate is 4.
  player.addCompoundRate();
  board.addCompoundSharedRate();
}

/** The Gold Rush notifications. */
const tell = {
  tempRate: ({ camp, compoundTempRate }: SPlayer) => notify(S2C.CompoundTempRate, { camp, rate: compoundTempRate }),
  sharedRate: (board: SBoard) => notify(S2C.CompoundSharedRate, { rate: board.compoundSharedRate }),
  pieceCount: (board: SBoard) => notify(S2C.CompoundPieceCount, { count: board.compoundPieceCount }),
  coins: (board: SBoard) =>
    notify(
      S2C.CompoundCoin,
      board.camps.map(({ camp, player }) => ({
        camp,
        coin: player.compoundCoin,
        brokens: player.compoundBrokenCount,
        fund: player.compoundFund,
      })),
    ),
};
