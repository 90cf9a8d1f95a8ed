import { TakesQuickTaps } from '@/engine';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { entranceOf, type TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import type * as Wire from '@/model/wire/ludo';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { VoiceManager } from '@/platform/VoiceManager';
import { embed, fullScreen, group, use } from '@/ui/kit';
import { backToHall } from '@/ui/match/backToHall';
import { addView } from '@/ui/view/addView';
import { bindingOf } from '@/ui/view/bindingOf';
import { noteAbsence } from '../settlement/exits';
import { ownRow, wentBankrupt } from '../settlement/outcome';
import { ChessboardViewReflex } from './board/ChessboardViewReflex';
import { LudoRoundEventMgr } from './cards/LudoRoundEventMgr';
import { hasVoice, isGoldRush } from './entrance';
import { GameViewMediator } from './GameViewMediator';
import { LudoRoom } from './LudoRoom';
import { openResult } from './openResult';
import { OtherViewReflex } from './overlay/OtherViewReflex';
import { convertServerDataToLocalData, getClientSeatIdByServerSeatId } from './seating';
import { PlayerViewReflex } from './seats/PlayerViewReflex';
import { runningTutorial } from './tutorial';

const TUTORIAL_DELAY = 0.5;

const layout = fullScreen(
  'GameView',
  group('chessboardLayer', { with: [use(TakesQuickTaps)] }),
  group('playerLayer', { pin: 'fill', with: [use(TakesQuickTaps)] }),
  embed('OtherView', OtherViewReflex),
);

export class RelatedGameView extends bindingOf(layout)<{ newPlayerGame?: boolean } | undefined> {}

/** The controller of an online match: it joins the board to the seats and turns the server's messages into calls on them. */
export class GameViewReflex extends RelatedGameView {
  declare chessboard: ChessboardViewReflex;
  declare player: PlayerViewReflex;
  readonly roundEventMgr = new LudoRoundEventMgr();
  /** The entrance of the last result. */
  tqs?: TableQueriesShowings;
  newPlayerGame = false;
  isGuideView = false;
  roomEntered = false;
  /** The server tells whoever enters what is due now, and so voids all that was asked of anybody before. */
  private isEntering = false;
  /** The face that the player's next throw will show. */
  predictThrowDiceData?: Wire.PredictThrowDiceNotifyResp;

  /** While the search runs there is no room to return to. */
  private launched = false;
  /** The server tells a result anew after each reconnection, lest it went down with the socket. */
  private settledBattleId?: string;

  get isOver(): boolean {
    return this.settledBattleId === ModelLocator.battleId;
  }

  override onLoad(): void {
    super.onLoad();
    this.___complete();
  }

  override initUI({ newPlayerGame = false } = {}): void {
    this.register(GameViewMediator);
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_LUDO);
    this.newPlayerGame = newPlayerGame;
    this.chessboard = addView(this.chessboardLayer, ChessboardViewReflex);
    this.player = addView(this.playerLayer, PlayerViewReflex, { game: this, chessboard: this.chessboard });
    this.chessboard.playerView = this.player;

    const tutorial = runningTutorial();
    this.isGuideView = tutorial !== undefined;
    if (tutorial) this.scheduleOnce(() => tutorial.ExecuteTutorial(), TUTORIAL_DELAY);
    else if (ModelLocator.matchingMode) {
      this.player.placeholders.renderMatchPlayer();
      this.chessboard.renderChessBoard({});
    } else this.launching();
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.player.node, 'changePlayerTurn', () => this.chessboard.choice.changePlayerTurn());
  }

  launching(): void {
    if (runningTutorial()) return;
    this.launched = true;
    this.isEntering = true;
    LudoRoom.inst.requestEnterRoom();
  }

  reconnect(): void {
    if (this.launched) this.launching();
  }

  getGiveUpLostCoin(): number {
    return Math.min(this.chessboard.hud.getGiveUpLostCoin(), this.player.ownSeat.coin);
  }

  isSelfBankrupt(): boolean {
    return this.player.isSelfBankrupt();
  }

  getPredictThrowDiceData(): Wire.PredictThrowDiceNotifyResp | undefined {
    return this.predictThrowDiceData;
  }

  hasPredictThrowData(): boolean {
    return this.predictThrowDiceData !== undefined;
  }

  clearPrefictThrowData(): void {
    this.predictThrowDiceData = undefined;
  }

  enterRoomResp({ respCode, battleId }: Wire.EnterRoomResp): void {
    const isOfAnother = battleId && battleId !== ModelLocator.battleId;
    if (respCode?.errCode === 'SUCC') this.roomEntered = true;
    // Whoever reads the result of a match that has closed meanwhile may read on.
    else if (!this.isOver && !isOfAnother) backToHall();
  }

  gameConfResp(config: Wire.GameConfResp): void {
    ModelLocator.GameConfig = config;
    this.player.configure(config);
    this.chessboard.seat0TouziNode = this.player.seat0TouziNode;
    this.chessboard.hud.updateGoldRushConf(config);
  }

  gameStatusNotify({ status }: Wire.GameStatusNotifyResp): void {
    if (status === 'GAMING') {
      this.player.placeholders.noteStart();
      Apps.facade.sendNotification(Notices.Event.APP_OTHER_GAME_START_TRICK_EVENT);
      FirebaseAnalysis.analytics(FirebaseEventNames.START_LUDO);
    } else if (status === 'END') {
      FirebaseAnalysis.analytics(FirebaseEventNames.END_LUDO);
      backToHall();
    }
  }

  /** Draws the whole match from scratch, on entering and after every reconnection. */
  gameRoomDataNotify(room: Wire.GameRoomDataNotifyResp): void {
    const { chessboard, player } = this;
    if (this.isEntering) this.forgetTurn();
    this.isEntering = false;
    if (hasVoice()) startVoice(room.imData);
    ModelLocator.chatTrialRemaining = room.imData?.remainingChatNum ?? 0;
    ModelLocator.chatTrialUse = 0;
    ModelLocator.isPlayer = room.isPlayer ?? false;
    convertServerDataToLocalData(room.roomPlayerGameData);

    chessboard.renderChessBoard(room);
    chessboard.renderChessPiece(room.chessData?.chess);
    player.renderChessPlayer();
    if (this.roomEntered) player.placeholders.removeMatchPlayer();
    player.placeholders.awaitStart();
    // Also when there are none: the last card may have gone while the connection was down.
    this.serverRoundEventListNotify(room.cardData?.card);

    if (!isGoldRush()) return;
    for (const { sitNo, coinCache } of room.roomPlayerGameData?.playerGameData ?? []) {
      player.money.updatePlayerCoin(sitNo, coinCache);
    }
    Apps.facade.sendNotification(Notices.Room.APP_ROOM_GAME_PLAYER_DATA_RESP, room);
  }

  private forgetTurn(): void {
    this.clearPrefictThrowData();
    this.chessboard.choice.forgetMoves();
    this.chessboard.choice.clickBtnCloseChoose(true);
    for (const seat of this.player.seats) this.player.clearTurnAt(seat);
  }

  moveChessNotify(move: Wire.MoveChessNotifyResp): void {
    const clientSeat = getClientSeatIdByServerSeatId(move.sitNo);
    this.chessboard.choice.hidePieceLightAnim(clientSeat);
    this.player.throwing.refreshDiceList(clientSeat, move.diceNum);
    this.chessboard.moves.moveChess(move);
  }

  multiplierNotify({ items = [], globalMultiplier = 0 }: Wire.MultiplierNotifyResp): void {
    for (const { sitNo, tempMultiplier = 0 } of items) {
      if (isGoldRush() && tempMultiplier > 1) this.player.seatOf(sitNo).rate.updateTempRate(tempMultiplier);
    }
    this.chessboard.hud.updateSharedRate(globalMultiplier);
  }

  serverRoundEventListNotify(cards?: readonly Wire.Card[]): void {
    this.roundEventMgr.replaceRoundEvents(cards);
  }

  gameResultNotify(result: Wire.GameResultNotifyResp): void {
    if (this.isOver) return;
    // In Gold Rush a player's own early result is followed by the table's, which ends this screen.
    if (!isGoldRush()) this.settledBattleId = ModelLocator.battleId;
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_GAME_RESULT);
    // Whoever is ruined at Gold Rush only watches from then on, and is on AUTO no more.
    if (this.player.trust.isTrust || wentBankrupt(ownRow(result))) noteAbsence();
    this.player.gameOver();
    this.tqs = entranceOf(result.entranceId);
    openResult(result, this.tqs, this.newPlayerGame);
  }
}

function startVoice({ imToken = '', imChannel = '', imAppId = '' }: Wire.ImData = {}): void {
  ModelLocator.voiceToken = imToken;
  ModelLocator.voiceChannel = imChannel;
  VoiceManager.Ins.voiceStartup(imAppId, Number(ModelLocator.userId));
}
