/*
 * Runs the client's half of an offline match. Requests leave through LudoChannel, and responses
 * come back to one receiver, which stops errors and hands the rest to the handler of that name.
 * The handlers for play keep the mirror in impl up to date and pass the news on to the screens as
 * UI events. init has to run before the first request, or nobody hears the reply; leaving a match
 * undoes it. The engine's update event drives the server's clock through tick.
 */
import { clock, director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { UIID } from '@/model/UIID';
import { NativeUtils } from '@/platform/NativeUtils';
import { LudoSkin } from '../../board/LudoSkin';
import { type CampIndex, GameMode, OperateMode, PlayMode, RobotMode, type RobotType } from '../../rules/LudoDefine';
import { teamsOf } from '../../rules/LudoHelper';
import type { LofBoardViewReflex } from '../board/LofBoardViewReflex';
import { C2S, type Notifications, type Requests, UIEvent } from '../channel/EventDefine';
import { LudoChannel, type MessageRsp, respSelfCheck } from '../channel/LudoChannel';
import { LudoServer } from '../server/LudoServer';
import { LudoLogic } from './LudoLogic';

const MOVE_INTERVAL_MS = 500;

/**
 * One handler for each notification name: a notification added without a handler fails to compile.
 */
type Handlers = { [Name in keyof Notifications]: (data: Notifications[Name]) => void };

/** The client's end of an offline match: it passes requests in and news out, and moves between the screens. */
export class LudoAgent {
  static readonly inst = new LudoAgent();

  /** Decides which setup screen follows a match. */
  RobotMode = RobotMode.Player;
  /** Nothing outside a match. */
  impl?: LudoLogic;
  /** The skin of the board on show. Online screens put theirs here too. */
  skin = new LudoSkin(Exceptionals.DEFAULT_BOARD_EQUIP);
  board?: LofBoardViewReflex;

  gameMode = GameMode.Classic;
  playMode = PlayMode.Single2;
  robotTypes: readonly RobotType[] = [];

  private readonly server = LudoServer.inst;
  /**
   * Lets the first move through, since the time since minus infinity is never below the interval.
   */
  private lastMoveAt = Number.NEGATIVE_INFINITY;

  private readonly handlers: Handlers = {
    EnterRoom: (data) => this.enter(data),
    QuitGame: () => this.leave(),
    // The mirror changes before the event goes out, so a screen that reads the board while
    // handling the event sees the new turn. Dice and moves keep the same order.
    PlayerTurn: (data) => {
      this.impl?.followTurn(data.turn);
      LudoChannel.ui.emit(UIEvent.PlayerTurn, data);
    },
    ThrowDice: (data) => {
      this.impl?.followDice(data);
      LudoChannel.ui.emit(UIEvent.ThrowDice, data);
    },
    MovePiece: (data) => {
      this.impl?.followMove(data);
      LudoChannel.ui.emit(UIEvent.MovePiece, data);
    },
    GameOver: (data) => LudoChannel.ui.emit(UIEvent.GameOver, data),
    // The other way round here: while the event is handled, the mirror still holds the old
    // balances, and a broke player's pieces have not yet gone back.
    CompoundCoin: (data) => {
      LudoChannel.ui.emit(UIEvent.CompoundCoin, data);
      this.impl?.followCoins(data);
    },
    CompoundTempRate: (data) => {
      LudoChannel.ui.emit(UIEvent.CompoundTempRate, data);
      const player = this.impl?.board.playerOf(data.camp);
      if (player) player.compoundTempRate = data.rate;
    },
    CompoundSharedRate: (data) => {
      if (this.impl) this.impl.board.compoundSharedRate = data.rate;
      LudoChannel.ui.emit(UIEvent.CompoundSharedRate, data);
    },
    CompoundPieceCount: (data) => {
      if (this.impl) this.impl.board.compoundPieceCount = data.count;
      LudoChannel.ui.emit(UIEvent.CompoundPieceCount, data);
    },
  };

  get OperateMode(): OperateMode {
    return this.server.operateMode;
  }
  set OperateMode(mode: OperateMode) {
    this.server.operateMode = mode;
  }

  get teams(): number {
    return teamsOf(this.playMode);
  }

  get isGoldRush(): boolean {
    return this.gameMode === GameMode.GoldRush;
  }

  get ownerCamp(): CampIndex | undefined {
    return this.impl?.board.roomOwner?.camp;
  }

  isAutoMode = () => this.OperateMode === OperateMode.Auto;
  isManualMode = () => this.OperateMode === OperateMode.Manual;

  /** Safe to repeat. */
  init(): void {
    // The handlers' own keys are the list of subscriptions, so a new handler needs no
    // registration.
    for (const name of this.notificationNames) LudoChannel.s2c.on(name, this.receive, this);
    director.on('after-update', this.tick, this);
  }

  exit(): void {
    // off has to name the same function and target as on did in init; a closure made on the spot
    // would not match.
    for (const name of this.notificationNames) LudoChannel.s2c.off(name, this.receive, this);
    director.off('after-update', this.tick, this);
    this.impl = undefined;
  }

  /** The match waits for its board: on a slow line the room takes longer to load than the first turn to come. */
  tick(dt: number): void {
    // The dt of a skipped frame is dropped, not saved up, so the server's waits start counting
    // when the board is there.
    if (this.board?.isValid) this.server.tick(dt);
  }

  requestEnterRoom(gameMode: GameMode, playMode: PlayMode, robotTypes: readonly RobotType[]): void {
    this.gameMode = gameMode;
    this.playMode = playMode;
    // The reply repeats both modes but not the robot types, so this is where they are kept.
    this.robotTypes = robotTypes;
    LudoChannel.request(C2S.EnterRoom, { gameMode, playMode, robotTypes });
  }

  requestQuitGame(): void {
    LudoChannel.request(C2S.QuitGame, {});
  }

  requestThrowDice(data: Requests['ThrowDice']): void {
    LudoChannel.request(C2S.ThrowDice, data);
  }

  /** A request hard on the heels of the last is a double tap, and is dropped. */
  requestMovePiece(data: Requests['MovePiece']): void {
    // With moves at 1000, 1400 and 1500 ms, the second is dropped and the third passes, because a
    // dropped request does not move lastMoveAt.
    if (clock.uptime() - this.lastMoveAt < MOVE_INTERVAL_MS) return;
    this.lastMoveAt = clock.uptime();
    LudoChannel.request(C2S.MovePiece, data);
  }

  /** Back to the screen that started the match, by way of an advertisement. */
  returnToSetup(): void {
    veltro.gui.open(this.RobotMode === RobotMode.Player ? UIID.LofMatch : UIID.RobotMatch);
    NativeUtils.General.showGoogleInterstitialAdById(Exceptionals.AD_ID_OFFLINE);
  }

  private get notificationNames(): (keyof Notifications)[] {
    return Object.keys(this.handlers) as (keyof Notifications)[];
  }

  private receive<Name extends keyof Notifications>(response: MessageRsp<Name>): void {
    // An error is logged and goes no further, so neither the mirror nor the screens change.
    if (!respSelfCheck(response)) this.handlers[response.rid](response.data);
  }

  /**
   * Builds the mirror from the snapshot before it opens the room, so the room finds it ready. If
   * the room fails to load, a quit request goes out, and its reply runs leave, which brings back
   * the setup screen.
   */
  private enter({ gameMode, playMode, board }: Notifications['EnterRoom']): void {
    this.gameMode = gameMode;
    this.playMode = playMode;
    this.skin = new LudoSkin(Exceptionals.DEFAULT_BOARD_EQUIP);
    this.impl = new LudoLogic(gameMode, board);
    veltro.gui.remove(UIID.Hall);
    veltro.gui.remove(UIID.LofMatch, true);
    veltro.gui.remove(UIID.RobotMatch, true);
    veltro.gui.open(UIID.LofRoom, undefined, { onLoadFailure: () => this.requestQuitGame() });
  }

  private leave(): void {
    // Listeners and mirror go first, so no late notification reaches a match that is being closed.
    // The hall opens before the setup screen, which therefore ends up on top of it.
    this.exit();
    veltro.gui.remove(UIID.LofRoom, true);
    console.log('[SettlementQuitHall] open Hall LudoAgent 1');
    veltro.gui.open(UIID.Hall);
    this.returnToSetup();
  }
}
