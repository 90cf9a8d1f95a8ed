/*
 * Turns each round-status notice from the server into what the table shows. A notice hands the
 * turn over if its seat differs from the current one, and then runs the handler of its phase,
 * which drives the dice, the turn clock, the tap prompt and the re-throw button. Hand-over and
 * handlers share the fields for the current seat and for whether the turn is the local player's,
 * so the order in serverPlayerRoundStatusNotify matters.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { PlayerRoundStatus, PlayerRoundStatusNotifyResp } from '@/model/wire/ludo';
import { NativeUtils } from '@/platform/NativeUtils';
import { noteAbsence } from '../../settlement/exits';
import { isGoldRush } from '../entrance';
import { OWN_SEAT } from '../seating';
import { runningTutorial } from '../tutorial';
import type { PlayerViewReflex } from './PlayerViewReflex';
import type { Seat } from './Seat';
import type { CountdownType } from './TurnClock';

declare module '@/engine/events' {
  interface NodeEvents {
    changePlayerTurn: [];
  }
}

const YOUR_TURN_BUZZ_MS = 500;

/** Shows whose turn it is and in which phase. Only the server moves the turn on. */
export class TurnFollower {
  private currentRoundServerSitNo?: number;
  /** Whose turn was last announced by a sound. */
  private curPlayerUserId = '';
  private isSelfPlayer = false;
  private isFirstThrowDice = false;

  /**
   * A status without an entry here can still hand the turn over, but runs no handler.
   */
  private readonly phases: Partial<Record<PlayerRoundStatus, (seat: Seat, userId: string) => void>> = {
    THROW_DICE_START: (seat, userId) => {
      seat.die.setTouziActive(true);
      seat.playHeadZoomIn();
      this.view.throwing.showMagic6Glow(seat);
      this.count(seat, 'THROW');
      if (this.isSelfPlayer) this.view.prompt.show();
      this.announce(userId);
    },
    THROW_DICE_END: (seat) => {
      this.view.throwing.hideMagic6Glow(seat);
      this.view.countdown.hidePlayerCountdown(seat);
    },
    RETHROW_DICE_START: (seat) => {
      // Left set, it could make the server's report of the player's next throw pass for the echo
      // of a predicted one, and that throw would not be shown.
      this.view.throwing.hasPredictThrowData = false;
      seat.die.setTouziActive(true);
      this.count(seat, 'RETHROW');
      if (this.isSelfPlayer && !runningTutorial()) this.view.throwing.setRethrowActive(true);
    },
    RETHROW_DICE_END: (seat) => {
      if (this.isSelfPlayer) this.view.throwing.setRethrowActive(false);
      else seat.die.resetTouziAnim();
    },
    CHOSSE_CHESS_START: (seat) => {
      // Starting this clock also stops a re-throw clock that is still running, which
      // RETHROW_DICE_END leaves alone.
      this.count(seat, 'CHOSSE');
      if (this.isSelfPlayer) this.view.prompt.hint('choose');
    },
    CHOSSE_CHESS_END: (seat) => {
      seat.die.resetTouziAnim();
      this.view.countdown.hidePlayerCountdown(seat);
      this.view.prompt.hint();
    },
  };

  constructor(private readonly view: PlayerViewReflex) {}

  private get current(): Seat | undefined {
    // Seat 0 is a valid seat, so only undefined stands for no turn yet.
    return this.currentRoundServerSitNo === undefined ? undefined : this.view.seatOf(this.currentRoundServerSitNo);
  }

  serverPlayerRoundStatusNotify(notice: PlayerRoundStatusNotifyResp): void {
    const { userId = '', sitNo = 0, playerRoundStatus = 'THROW_DICE_START' } = notice;
    const seat = this.view.seatOf(sitNo);
    this.view.placeholders.noteStart();
    // Set before the hand-over, which reads it to decide on the buzz.
    this.isSelfPlayer = userId === ModelLocator.user.userId;
    // The field still holds the old seat here: with 1 stored and 2 in the notice, seat 1 is left
    // and seat 2 takes over. Storing the new number first would make previous and next the same
    // seat.
    if (sitNo !== this.currentRoundServerSitNo) this.handOver(this.current, seat);
    this.currentRoundServerSitNo = sitNo;
    this.phases[playerRoundStatus]?.(seat, userId);
  }

  /** A capture on the player's own turn earns another throw. */
  promptGiveDice(): void {
    if (this.current?.clientSeat === OWN_SEAT)
      Apps.facade.sendNotification(Notices.Event.APP_OTHER_SURPRISED_TRICK_EVENT);
  }

  private handOver(previous: Seat | undefined, next: Seat): void {
    // Who is home before the others is not asked for anything any more.
    if (this.view.ownSeat.place > 0) {
      noteAbsence();
      this.view.showWayOut();
    }
    this.view.node.emit('changePlayerTurn');
    for (const seat of this.view.seats) {
      seat.die.resetTouziAnim();
      seat.die.hideSix();
      seat.showTurn(seat === next);
      // The argument is true only at the first hand-over, when there is no previous seat.
      if (seat === next && isGoldRush()) seat.rate.enterTempRate(!previous);
      else seat.rate.exitTempRate();
    }
    if (previous) this.leave(previous);
    if (!ModelLocator.isPlayer || !this.isSelfPlayer) return;
    // The table's events open by themselves, and whoever reads on would miss the turn behind them.
    for (const id of [UIID.RoundEventCardDetails, UIID.RoundEvent]) veltro.gui.remove(id);
    NativeUtils.General.mobileVibrator(YOUR_TURN_BUZZ_MS);
  }

  private leave(seat: Seat): void {
    const isOwn = seat.clientSeat === OWN_SEAT;
    this.view.clearTurnAt(seat);
    // The player's own die stays active between turns, while another seat's is switched off.
    seat.die.setTouziActive(isOwn);
    seat.playHeadZoomOut();
    Apps.facade.sendNotification(Notices.Event.APP_HIDE_PIECE_LIGHT_ANIMATION_EVENT, seat.clientSeat);
    if (isOwn) Apps.facade.sendNotification(Notices.Event.APP_CLOSE_CHOOSE_EVENT);
  }

  private count(seat: Seat, type: CountdownType): void {
    const { isSelfPlayer } = this;
    // While the server plays for the player, their own clock runs without its number.
    const showNumber = !(isSelfPlayer && this.view.trust.isTrust);
    this.view.countdown.showPlayerCountdown(seat, type, { showNumber, isSelfPlayer });
  }

  private announce(userId: string): void {
    // A player who throws again, after a capture for instance, is not announced a second time.
    if (userId !== this.curPlayerUserId)
      veltro.audio.playEffect(this.isSelfPlayer ? 'audios/begin_self' : 'audios/begin_other');
    this.curPlayerUserId = userId;
    if (!this.isFirstThrowDice) Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_FIRST_THROW_DICE);
    this.isFirstThrowDice = true;
  }
}
