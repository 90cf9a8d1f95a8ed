/*
 * Builds the match screen round the game view, connects its bars and menu, and leads from the
 * search into the room. `initUI` resets the shared match state, lets `setTable` create the game
 * for the current entrance, and then starts music and timers. A match notice either ends the
 * search or stores the new ids in `ModelLocator` and launches the game. Quitting, voice and prizes
 * are left to three helpers that hold the screen and are also reached by its mediator. Teardown
 * clears the shared state that the next match must not inherit.
 */
import { screen, Widget } from '@/engine';
import { EventMessage } from '@/framework/events/EventMessage';
import { veltro } from '@/framework/veltro';
import { GameMatchingType, GoodsType, PlayerPosition, StorageKey } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { countSameGame } from '@/model/player/sameGameCount';
import { entranceOf, type TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import type { MatchMsgNotifyResp } from '@/model/wire/ludo';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { tips } from '@/ui/dialogs/tips';
import { leaveFailedSearch } from '@/ui/match/backToHall';
import { addView } from '@/ui/view/addView';
import { updateStatsInfo } from '../settlement/LudoStatsInfo';
import { isGoldRush, isPublicTable, reportNewcomer } from './entrance';
import { GameViewReflex } from './GameViewReflex';
import { LudoRoom } from './LudoRoom';
import { type LudoViewParams, RelatedLudoView } from './LudoView.layout';
import { LudoViewMediator } from './LudoViewMediator';
import { MatchPicture } from './matchArt';
import { MatchExit } from './screen/MatchExit';
import { NETWORK_DIALOGS } from './screen/networkDialogs';
import { PrizeBubble } from './screen/PrizeBubble';
import { prizesOf } from './screen/prizes';
import { reportBackground, reportMatchFound } from './screen/reports';
import { VoiceButton } from './screen/VoiceButton';
import { runningTutorial } from './tutorial';

/**
 * Both delays are in seconds, as `scheduleOnce` takes them.
 */
const EVENT_LIST_DELAY = 1;
const CONNECTION_PATIENCE = 3;
/** The voice controls' left margins where there is no chat button. */
const WITHOUT_CHAT = { voice: 145, price: 210 };

/** The screen of every online match: the bars and the menu round the game, and the roads into and out of it. */
export class LudoViewReflex extends RelatedLudoView {
  /** Both are absent when the screen was opened without an entrance. */
  game?: GameViewReflex;
  /**
   * Set by `setTable`, so `hasEvents` is false before that.
   */
  tqs?: TableQueriesShowings;
  newPlayerGame = false;

  readonly exit = new MatchExit(this);
  readonly voice = new VoiceButton(this);
  readonly prizes = new PrizeBubble(this);

  /**
   * The newcomer flag has to be stored before `setTable`, which hands it to the game view and to
   * the prizes. The result is the arrival of the board's scenery, so a caller can wait for it;
   * without an entrance there is no game and the result is `undefined`.
   */
  override initUI({ newPlayerGame = false, startMatchingTime }: LudoViewParams = {}): Promise<void> | undefined {
    this.__fringe(this.fringeMc);
    this.__fringe(this.fringeFold);
    this.clearNotch();
    this.register(LudoViewMediator);
    ModelLocator.chatHistory = [];
    ModelLocator.newPlayerGaming = newPlayerGame;
    this.newPlayerGame = newPlayerGame;

    if (ModelLocator.entranceId) this.setTable(entranceOf(ModelLocator.entranceId));
    else veltro.gui.toast('match_table_unknown', true);
    if (runningTutorial()) for (const bar of [this.bottomBar, this.gridTop]) bar.active = false;
    // Compared with `undefined` because a starting time of 0 is valid. The cards are introduced
    // only when a search has just begun and the table has events.
    if (startMatchingTime !== undefined && this.hasEvents)
      this.scheduleOnce(() => veltro.gui.open(UIID.RoundEvent, { pid: ModelLocator.entranceId }), EVENT_LIST_DELAY);
    this.languageLayout();

    ModelLocator.curPlayerPosition = PlayerPosition.Gaming;
    ModelLocator.playingBgMusic = false;
    veltro.audio.stopMusic();
    veltro.audio.playMusicLoop('audios/bg_music');
    void updateStatsInfo();
    // The connection is judged when the timer fires, not now, so one that recovers within three
    // seconds causes no warning.
    this.scheduleOnce(() => ModelLocator.warnIfDisconnected(), CONNECTION_PATIENCE);
    return this.game?.chessboard.scenery.arrival;
  }

  override initEvent(on: boolean): void {
    // Folds the menu before the action runs, so the dialog it opens does not leave the menu lying
    // open behind it.
    const fromMenu = (action: () => void) => () => {
      this.toggleMenu();
      action();
    };
    const pop = () => tips.getPopCommonEffect();
    this.wireTaps(on, {
      foldBtn: this.toggleMenu,
      foldBg: this.toggleMenu,
      warnBtn: this.toggleMenu,
      settingBtn: fromMenu(() => veltro.gui.open(UIID.Setting, true)),
      rulesBtn: fromMenu(() => veltro.gui.open(UIID.Rules, undefined, pop())),
      eventBtn: fromMenu(() => veltro.gui.open(UIID.RoundEvent, { pid: ModelLocator.entranceId }, pop())),
      quitBtn: fromMenu(() => this.exit.ask()),
      goldZone: () => openShop(GoodsType.Gold),
      diamondZone: () => openShop(GoodsType.Diamond),
      chatEmojiBtn: () => veltro.gui.open(UIID.Emoji),
      chatBtn: () => veltro.gui.open(UIID.Chat),
      voiceBtn: () => this.voice.tap(),
      voiceTipBtn: () => veltro.gui.toast('match_voice_unavailable', true),
      rewardBtn: () => this.prizes.toggle(),
      rewardBgBtn: () => this.prizes.toggle(),
    });
    // The notch can change with the window, so the margin set in `initUI` is worked out again on
    // each resize.
    this.wire(on, screen, 'resize', this.clearNotch);
    this.wireEvents(on, {
      ...NETWORK_DIALOGS,
      [GameEvent.RespMatchingMsgNotify]: this.onMatchNotice,
      [GameEvent.QuitRoom]: () => LudoRoom.inst.requestQuitRoom(),
      [EventMessage.GAME_HIDE]: reportBackground,
    });
  }

  override destroying(): void {
    ModelLocator.newPlayerGaming = false;
    ModelLocator.seatInfoList = [];
    // Without a battle id no battle was entered, and the map of pieces is left as it is.
    if (ModelLocator.battleId) ModelLocator.chessMap = {};
  }

  override handleBackEvent(): void {
    this.toggleMenu();
  }

  /**
   * Also called by `initUI`, so the right picture is there from the start and not only after a
   * change of language.
   */
  override languageLayout(language = veltro.language.current): void {
    super.languageLayout(language);
    this.chatBgSpr.picture = language === 'ar' ? MatchPicture.menuRight : MatchPicture.menu;
  }

  private get hasEvents(): boolean {
    return Boolean(this.tqs?.event?.length);
  }

  /** The talk buttons below are as high as the bar above, so only the notch is left to make up for. */
  private clearNotch(): void {
    this.gameCont.getOrAddComponent(Widget).top = this.fringeMc.h;
  }

  /**
   * The table must be stored before `hasEvents` is read, and the game view must exist before its
   * HUD is given the top bar. Missing values fall back to an ordinary game, mode 0 and an empty
   * player count.
   */
  private setTable(tqs: TableQueriesShowings): void {
    const { gameType = GameMatchingType.Ordinary, gameMode = 0, entranceNum = '' } = tqs;
    this.tqs = tqs;
    ModelLocator.gameType = gameType;
    ModelLocator.gameMode = gameMode;
    if (gameType === GameMatchingType.VIP) {
      // Keeps the room id beyond this screen. Leaving the room has to remove it again.
      veltro.storage.set(StorageKey.MatchRecord, JSON.stringify({ roomId: ModelLocator.roomId }));
    }
    this.eventBtn.node.active = this.hasEvents;
    this.playersCountTxt.string = String(entranceNum);
    this.showVariation(TableUtils.Alias.mode(gameMode));
    this.goldAdd.active = !isGoldRush();
    this.diamondAdd.active = !isGoldRush();
    if (isPublicTable()) this.dropChat();

    this.game = addView(this.gameCont, GameViewReflex, { newPlayerGame: this.newPlayerGame });
    this.game.chessboard.hud.topBar = this.gridTop;
    // The prizes may arrive after the player has left, so they are offered only while the screen
    // is still valid.
    void prizesOf(tqs, this.newPlayerGame).then((prizes) => this.isValid && this.prizes.offer(prizes));
  }

  /** Only Classic and Blitz have a name here; without one, the number of players stands alone. */
  private showVariation(name: string): void {
    this.variationTxt.string = name;
    this.varNameTxt.node.active = name !== '';
    if (!name) for (const { node } of [this.playersTxt, this.playersCountTxt]) node.y = 0;
  }

  private dropChat(): void {
    this.chatBtn.node.active = false;
    for (const { node } of [this.voiceBtn, this.voiceTipBtn]) node.getOrAddComponent(Widget).left = WITHOUT_CHAT.voice;
    this.voiceCost.getOrAddComponent(Widget).left = WITHOUT_CHAT.price;
  }

  /**
   * One method opens and folds, and the back key uses it too. The game is told the new state, so
   * that the trust display can make way for an open menu and return afterwards.
   */
  private toggleMenu(): void {
    const { foldMc, game } = this;
    foldMc.active = !foldMc.active;
    game?.player.trust.makeWay(foldMc.active);
  }

  /**
   * Anything but `SUCC` counts as failure, a notice without a response code included, and nothing
   * is stored or counted then.
   */
  private onMatchNotice({ respCode, gRoomId = '', battleId = '', entranceId = '' }: MatchMsgNotifyResp): void {
    if (respCode?.errCode !== 'SUCC') {
      leaveFailedSearch();
      return;
    }
    reportMatchFound(entranceOf(entranceId), this.params);
    countSameGame(ModelLocator.gameType, ModelLocator.gameMode);
    // The ids must be in place before the game launches, because the request to enter the room
    // carries them.
    Object.assign(ModelLocator, { roomId: gRoomId, battleId, entranceId });
    this.game?.launching();
    veltro.audio.playEffect('audios/hall/match_suc');
  }
}

/** In Gold Rush the balance is at stake, and is topped up only on bankruptcy. */
function openShop(tab: GoodsType): void {
  if (isGoldRush()) return;
  // Reported for gold only, and after the Gold Rush check, so a tap that opens nothing is not
  // counted.
  if (tab === GoodsType.Gold) reportNewcomer(FirebaseEventNames.newPlayer_click_currency);
  veltro.gui.open(UIID.ShopQuick, tab);
}
