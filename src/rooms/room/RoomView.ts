import { director, stopTweens, tween } from '@/engine';
import { DEVELOPMENT_BUILD, settingIsOn } from '@/framework/settings';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { MatchPicture } from '@/game/match/matchArt';
import { Apps } from '@/model/Apps';
import { GameMatchingType, GoodsType, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf, type TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import {
  type EnterRoomResp,
  type GameRoomPlayerDataNotifyResp,
  GameStatus,
  MsgId,
  type PlayerSeatInfo,
} from '@/model/wire/ludo';
import { ProtoUtil } from '@/net/ProtoUtil';
import { toastIfAny } from '@/net/toastIfAny';
import { VoiceManager } from '@/platform/VoiceManager';
import { sendInvitation } from '@/social/friends/inviting/sendInvitation';
import { keepHostWishes } from '@/social/hosts/hostWishes';
import { tips } from '@/ui/dialogs/tips';
import { openMatch } from '@/ui/match/openMatch';
import { tableWords } from '@/ui/match/tableWords';
import { oneAtATime } from '@/ui/view/oneAtATime';
import { lookUpOwnRoom } from '../lookUpRoom';
import type { RoomViewParams } from '../prefabs';
import { showBoardOf } from './boardBackground';
import { leaveRefusedRoom, leaveRoom } from './exits';
import { Readiness } from './Readiness';
import { RoomMediator } from './RoomMediator';
import { RoomSeats } from './RoomSeats';
import { RoomSharing } from './RoomSharing';
import { RelatedRoomView, STAKE_HEIGHT } from './RoomView.layout';
import { RoomVoice } from './RoomVoice';

const SECONDS = { opening: 1, reveal: 0.2, panel: 0.3 };

/** Where the players of a private or VIP room gather before their match. It only follows what the server pushes. */
export class RoomView extends RelatedRoomView {
  readonly seats = new RoomSeats();
  readonly voice = new RoomVoice(this);
  readonly readiness = new Readiness(this);
  readonly shares = new RoomSharing(this);
  entranceId = '';
  /** The hand-over to the match has begun. */
  isGaming = false;

  /** Absent until the room is set up. */
  private tqs?: TableQueriesShowings;
  /** The latest player data that came before the seats. */
  private heldData?: GameRoomPlayerDataNotifyResp;
  /** The first player data has been handled. */
  private popupInvited = false;
  private hasAsked = false;
  private hasEntered = false;
  private readonly enter = oneAtATime(() => this.lookUpAndEnter());

  get roomId(): string {
    return this.params.roomId;
  }

  get people(): number {
    return this.tqs?.entranceNum ?? 0;
  }

  get isVip(): boolean {
    return this.tqs?.gameType === GameMatchingType.VIP;
  }

  override initUI({ roomId, entranceId }: RoomViewParams): void {
    this.__fringe(this.fringeMc);
    this.__fringe(this.fringeFold);
    this.register(RoomMediator);
    Object.assign(ModelLocator, { roomId, entranceId, chatHistory: [], curPlayerPosition: PlayerPosition.Room });
    this.codeTxt.string = roomId;
    this.testBtn.node.active = DEVELOPMENT_BUILD && settingIsOn('DEVELOPER_CONTROLS');
    this.node.opacity = 0;
    this.fadeIn(SECONDS.opening);
    this.setUp(entranceId);
    if (veltro.language.current === 'ar') this.chatBgSpr.picture = MatchPicture.menuRight;
    keepHostWishes();
  }

  override initEvent(on: boolean): void {
    const { gui } = veltro;
    const fromMenu = (action: () => void) => () => {
      action();
      this.toggleMenu();
    };
    this.wire(on, director, 'show', this.resume);
    this.wireTaps(on, {
      actionBtn: () => this.readiness.press(),
      foldBtn: this.toggleMenu,
      foldBg: this.toggleMenu,
      warnBtn: this.toggleMenu,
      settingBtn: fromMenu(() => gui.open(UIID.Setting, true)),
      rulesBtn: fromMenu(() => gui.open(UIID.Rules, undefined, tips.getPopCommonEffect())),
      quitBtn: this.quit,
      goldZone: () => gui.open(UIID.ShopQuick, GoodsType.Gold),
      diamondZone: () => gui.open(UIID.ShopQuick, GoodsType.Diamond),
      chatBtn: () => gui.open(UIID.Chat),
      chatEmojiBtn: () => gui.open(UIID.Emoji),
      voiceBtn: () => this.voice.press(),
      codeBtn: () => this.shares.copyCode(),
      shareBtn: () => this.shares.togglePanel(),
      shareQipaoBtn: () => this.shares.hideHint(),
      sharePublicBtn: () => this.shares.sharePublicly(),
      shareFriendBtn: () => this.shares.shareWithFriends(),
      testBtn: () => this.shares.postCard(),
    });
  }

  override handleBackEvent(): void {
    this.toggleMenu();
  }

  /** A new socket has to enter anew, and the server tells all of the room again. */
  override reload(): void {
    this.enter();
  }

  override destroying(): void {
    this.readiness.stop();
    if (!this.isGaming) VoiceManager.Ins.end();
  }

  onEntry({ respCode }: EnterRoomResp): void {
    // The answer to the room from which the player has come here.
    if (!this.hasAsked) return;
    if (respCode?.errCode !== 'SUCC') leaveRefusedRoom(this.tqs?.gameType);
    else if (this.params.invite && !this.hasEntered) {
      const { frame, locally } = ModelLocator.user;
      sendInvitation(this.params.invite, {}, { inviterFrameId: frame, inviterPresetAvatar: locally });
    }
    this.hasEntered = true;
  }

  onPlayerData(data: GameRoomPlayerDataNotifyResp): void {
    if (!this.seats.built) {
      this.heldData = data;
      return;
    }
    const { ownerId, roomPlayerGameData: players = {} } = data;
    this.readiness.isOwner = ownerId === ModelLocator.userId;
    const hasRoom = (players.playerGameData ?? []).length < this.people;
    if (!this.popupInvited) this.welcome(hasRoom);
    // The list of friends would hide that the match is about to begin.
    if (!hasRoom) veltro.gui.remove(UIID.RoomInviteDialog);
    showBoardOf(this, this.isVip ? ownerId : ModelLocator.userId, players);
    this.seats.show(players, ownerId);
    for (const player of players.playerGameData ?? []) this.voice.apply(player);
    this.onReadyState(players.playerSeatInfo, false);
    this.seats.tellChanges(players.playerSeatInfo ?? []);
  }

  /** One that comes before the seats is dropped: the player data that follows holds the same. */
  onReadyState(seatList: readonly PlayerSeatInfo[] = [], isNews = true): void {
    if (this.people === 0) return;
    this.seats.showReadiness(seatList);
    this.readiness.update(seatList, this.people, isNews);
  }

  /** The seat is gone, so unlike the quit button this leaves in the countdown's last seconds too. */
  onRemoval(reason: string | undefined): void {
    leaveRoom(this.roomId, this.isVip);
    toastIfAny(reason);
  }

  async handOver(): Promise<void> {
    const room = await lookUpOwnRoom(this.roomId, () => this.isValid);
    if (!this.isValid) return;
    this.isGaming = true;
    // Back from the background, the player may hear of a match that is over by now. It still has a result to show,
    // while the room already names its next one.
    const battleId = room && room.gameStatus !== GameStatus.WAITING ? room.playNo : ModelLocator.battleId;
    openMatch({ gRoomId: this.roomId, battleId, entranceId: this.entranceId });
  }

  /** A room that has closed refuses the entry, which closes the screen. */
  private async lookUpAndEnter(): Promise<void> {
    const room = await lookUpOwnRoom(this.roomId, () => this.isValid);
    if (!this.isValid) return;
    const { playNo: battleId = '', entranceId = this.entranceId } = room ?? {};
    if (this.tqs && entranceId !== this.entranceId) return this.openAnew(entranceId);
    ModelLocator.battleId = battleId;
    this.setUp(entranceId);
    this.hasAsked = true;
    void ProtoUtil.send(MsgId.EnterRoom, { userId: ModelLocator.userId, battleId, gRoomId: this.roomId });
  }

  /** It is played for another stake than the player was told. They get ready for that by their own tap alone. */
  private openAnew(entranceId: string): void {
    veltro.gui.remove(UIID.RoomView);
    Apps.pageProxy.openRoom({ roomId: this.roomId, entranceId, autoReady: false });
  }

  /** Builds the room as soon as its entrance is known, and once. */
  private setUp(entranceId: string): void {
    if (this.tqs || !entranceId) return;
    this.entranceId = entranceId;
    this.tqs = entranceOf(entranceId);
    const { gameType = GameMatchingType.Privacy, gameMode, entranceFee = 0 } = this.tqs;
    const { isVip, people } = this;
    Object.assign(ModelLocator, { entranceId, gameType, gameMode: gameMode ?? ModelLocator.gameMode });
    this.variationTxt.string = TableUtils.Alias.mode(gameMode);
    this.infoTxt.string = tableWords(this.tqs);
    this.stakeTxt.string = Utils.Tool.indent(entranceFee);
    this.tableMc.y = isVip ? STAKE_HEIGHT : 0;
    this.vipPanel.active = isVip;
    this.privacyPanel.active = !isVip;
    this.readiness.button.show('room_ready', isVip ? 'red' : 'green');
    this.readiness.button.setEnabled(false);
    this.seats.build(this.seatMc.children, people);
    this.shares.setUp(isVip);
    if (this.heldData) this.onPlayerData(this.heldData);
  }

  /**
   * The first player data brings the panel in, and asks the owner of a private room whom to invite, unless all are back
   * from a match.
   */
  private welcome(hasRoom: boolean): void {
    const { invite, fromPlayMsg } = this.params;
    this.popupInvited = true;
    if (!hasRoom) this.shares.hideHint();
    this.fadeIn(SECONDS.reveal);
    tween(this.panelMc).delay(SECONDS.reveal).to(SECONDS.panel, { opacity: 255, scale: 1 }).start();
    if (!hasRoom || !this.readiness.isOwner || this.tqs?.gameType !== GameMatchingType.Privacy || fromPlayMsg) return;
    veltro.gui.open(
      UIID.RoomInviteDialog,
      { ...(invite && { invited: invite }), source: 1 },
      tips.getPopCommonEffect(),
    );
  }

  private fadeIn(seconds: number): void {
    stopTweens(this.node);
    tween(this.node).to(seconds, { opacity: 255 }).start();
  }

  /** Back from another app. Whether what was counted still holds is in the answer. */
  private resume(): void {
    this.readiness.hold();
    void ProtoUtil.send(MsgId.GameRoomPlayerData, { userId: ModelLocator.userId, battleId: ModelLocator.battleId });
  }

  private toggleMenu(): void {
    this.foldMc.active = !this.foldMc.active;
  }

  private quit(): void {
    if (this.readiness.startCountdown.isLocked) veltro.gui.toast('translate_337', true);
    else leaveRoom(this.roomId, this.isVip);
  }
}
