/*
 * Owns the seats and joins the parts that act on them, such as the countdown, throwing, automatic
 * play, money and bankruptcy. The parts are created with the view and keep a reference to it, and
 * they reach seats and each other through it. Seats exist only once `onLoad` has run, and the
 * throw prompt is made right after them. Server data comes in through methods such as
 * `renderChessPlayer` and `serverPlayerStatusNotify`, which translate server seat numbers or user
 * ids into seats; `gameOver` clears what a match leaves behind.
 */
import type { Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { SeatInfo } from '@/model/records/modelRecords';
import type { GameConfResp, PlayerStatusNotifyResp } from '@/model/wire/ludo';
import { EffectCompound } from '../../board/CompoundEffect';
import { nodeAt } from '../../board/nodeAt';
import { CAMPS } from '../../rules/LudoDefine';
import { SettleSound } from '../../settlement/look/settlementArt';
import type { ChessboardViewReflex } from '../board/ChessboardViewReflex';
import { isGoldRush, isTournament } from '../entrance';
import type { GameViewReflex } from '../GameViewReflex';
import { LudoRoom } from '../LudoRoom';
import { getClientSeatIdByServerSeatId, getPlayerInfoByUserId, OWN_SEAT } from '../seating';
import { Bankruptcy } from './Bankruptcy';
import { Placeholders } from './Placeholders';
import { RelatedPlayerView } from './PlayerView.layout';
import { PlayerViewMediator } from './PlayerViewMediator';
import { Seat } from './Seat';
import { SeatMoney } from './SeatMoney';
import { SeatSocial } from './SeatSocial';
import { Throwing } from './Throwing';
import { ThrowPrompt } from './ThrowPrompt';
import { Trusteeship } from './Trusteeship';
import { TurnClock } from './TurnClock';
import { TurnFollower } from './TurnFollower';

/** The four seats round the board, and the parts that act on them. */
export class PlayerViewReflex extends RelatedPlayerView {
  /** By client seat. */
  seats: readonly Seat[] = [];
  /**
   * Declared without a value because it needs the own seat; `onLoad` assigns it.
   */
  declare prompt: ThrowPrompt;

  /**
   * These are built while `seats` is still empty, so a part's constructor may store the view but
   * must not ask it for a seat.
   */
  readonly placeholders = new Placeholders(this);
  readonly turn = new TurnFollower(this);
  readonly countdown = new TurnClock(this);
  readonly throwing = new Throwing(this);
  readonly trust = new Trusteeship(this);
  readonly money = new SeatMoney(this);
  readonly bankruptcy = new Bankruptcy(this);
  readonly social = new SeatSocial(this);

  get game(): GameViewReflex {
    return this.params.game;
  }

  get chessboard(): ChessboardViewReflex {
    return this.params.chessboard;
  }

  get ownSeat(): Seat {
    return this.seatAt(OWN_SEAT);
  }

  get seat0TouziNode(): Node {
    return this.ownSeat.die.skeleton.node;
  }

  override onLoad(): void {
    super.onLoad();
    // `seatAt` uses the client seat as an index, so `CAMPS` has to run 0, 1, 2, 3 in that order.
    this.seats = CAMPS.map((clientSeat) => new Seat(nodeAt(this.node, `seatPlayer_${clientSeat}`), clientSeat));
    // Must follow the line above, since `ownSeat` throws while there are no seats.
    this.prompt = new ThrowPrompt(this, this.ownSeat);
    this.___complete();
  }

  override initUI(): void {
    this.register(PlayerViewMediator);
    ModelLocator.voicing = false;
    // A failed refresh is only logged, and the view opens regardless.
    Apps.httpProxy.userEquip().catch(() => console.warn('The equipped items could not be refreshed'));
  }

  override reload(): Promise<void> {
    return this.bankruptcy.queryRelief();
  }

  override initEvent(on: boolean): void {
    const cancelTrust = () => LudoRoom.inst.requestCancelTrust();
    // Each throwing area of the prompt leads to the same handler, so it makes no difference which
    // one is tapped.
    for (const button of this.prompt.buttons) this.wireTap(on, button, () => this.throwing.clickBtnThrowDice());
    for (const seat of this.seats) this.wireTap(on, seat.part('gift-btn'), () => this.social.__giftClickHandler(seat));
    this.wireTaps(on, {
      rethrowBtn: () => this.throwing.clickBtnRethrowDice(),
      trustTip: cancelTrust,
      markBtn: cancelTrust,
      goBtn: () => Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_QUIT_ROOM),
      trustBtn: () => this.trust.hideDescription(),
    });
    this.wireEvents(on, {
      [GameEvent.GoldRushAlmsUpdate]: (relief) => this.bankruptcy.onNotifyGoldRushAlmsUpdate(relief),
    });
  }

  override destroying(): void {
    this.social.leaveVoice();
  }

  override update(): void {
    this.trust.update();
  }

  seatAt(clientSeat: number): Seat {
    const seat = this.seats[clientSeat];
    if (!seat) throw new RangeError(`There is no seat ${clientSeat}`);
    return seat;
  }

  /** By the server's number. */
  seatOf(sitNo: number | undefined): Seat {
    // Server numbers and client seats are different counts, so a `sitNo` must come through here
    // and never go straight to `seatAt`.
    return this.seatAt(getClientSeatIdByServerSeatId(sitNo));
  }

  playerOf(clientSeat: number): Node {
    return this.seatAt(clientSeat).node;
  }

  isSelfBankrupt(): boolean {
    // A seat's coins start at 0, so this is true until a pool has been written to the own seat.
    return this.ownSeat.coin <= 0;
  }

  /** The player has a place, and the others play on for theirs. */
  get isFreeToGo(): boolean {
    return this.freeToGo.active;
  }

  showWayOut(): void {
    const { freeToGo, ownSeat } = this;
    // The check on `freeToGo` keeps the winning sound from playing again on a repeated call;
    // spectators never get the button.
    if (!ModelLocator.isPlayer || freeToGo.active) return;
    freeToGo.active = true;
    // The winning words are for first place alone. The place comes from `setAvatarRank`, so the
    // rank has to be set before this call.
    this.wonTxt.node.active = ownSeat.place === 1;
    veltro.audio.playEffect(SettleSound.win);
  }

  configure(config: GameConfResp): void {
    this.countdown.configure(config);
    this.throwing.maxReThrowNum = config.maxReThrowNum ?? 0;
  }

  renderChessPlayer(): void {
    for (const [clientSeat, player] of ModelLocator.seatInfoList.entries())
      this.renderSeat(this.seatAt(clientSeat), player);
  }

  serverPlayerStatusNotify({ userId, sitNo, sysTrusted, rank = 0 }: PlayerStatusNotifyResp): void {
    const seat = this.seatOf(sitNo);
    this.trust.setPlayerTrustedStatus(seat, userId, sysTrusted);
    // A status without a rank arrives as 0 and must leave the badge alone, because
    // `setAvatarRank(0)` would erase a place already won.
    if (rank > 0) seat.setAvatarRank(rank);
  }

  updateRaceUserTrustInfo(userId: string | undefined, rounds = 0): void {
    const player = getPlayerInfoByUserId(userId);
    // An unknown user or zero rounds changes nothing, so pips that are already lit stay lit.
    if (player && rounds > 0 && isTournament()) this.seatOf(player.sitNo).updateRaceTrustInfo(rounds);
  }

  /** Takes away what a turn shows at a seat. */
  clearTurnAt(seat: Seat): void {
    // Called without dice, in contrast to `renderSeat`, which passes the dice that the player
    // holds.
    this.throwing.refreshDiceList(seat.clientSeat);
    this.throwing.setRethrowActive(false);
    this.countdown.hidePlayerCountdown(seat);
    seat.die.setRethrowTip(false);
    // The arrow belongs to the player's own seat; clearing another seat must not hide it.
    if (seat === this.ownSeat) this.prompt.hideArrowAnim();
  }

  gameOver(): void {
    veltro.audio.playEffect('audios/game/game_finish');
    this.trust.end();
    this.freeToGo.active = false;
    // Also drops a waiting notice that `Placeholders` has scheduled on this view, which would
    // otherwise appear after the end.
    this.unscheduleAllCallbacks();
    for (const seat of this.seats) {
      this.clearTurnAt(seat);
      seat.die.setTouziActive(false);
      seat.effects.end(EffectCompound.CoinTransfer);
      seat.showTurn(false);
      // No argument means rank 0, which resets the place and hides the badge for the next match.
      seat.setAvatarRank();
    }
  }

  private renderSeat(seat: Seat, player: SeatInfo): void {
    const { userId, sysTrusted, diceNum } = player;
    seat.render(player);
    // `seat.render` has already written the name and cleared the avatar, which is as much as an
    // empty seat needs.
    if (!userId) return;
    // The re-throw terms are the player's own, so other seats do not touch them.
    if (userId === ModelLocator.userId) this.throwing.setRethrowTerms(player);
    if (diceNum?.length) this.throwing.refreshDiceList(seat.clientSeat, diceNum);
    this.trust.setPlayerTrustedStatus(seat, userId, sysTrusted);
    this.social.render(seat, player);
    if (isGoldRush()) seat.rate.updateTempRate(1);
  }
}
