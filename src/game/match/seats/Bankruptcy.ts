/*
 * Keeps a bankruptcy state for the seats of a Gold Rush match and turns it into seat effects and
 * dialogs. `update` derives a state from each player's flags, stores it by server seat number,
 * then starts an effect directly or goes through `beginWait`, `recover` or `giveUp`. The stored
 * state matters because a player who goes from waiting to ruined gets a give-up sequence first,
 * while one who is ruined without a recorded wait is shown as bankrupt at once. The relief record
 * decides between the alms popup and the top-up dialog.
 */
import { tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { PlayerGameData } from '@/model/wire/ludo';
import type { GoldRushAlms } from '@/net/api/rewards';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { EffectCompound } from '../../board/CompoundEffect';
import { closeOwnDialogs } from '../bankruptcy/topUp';
import { isGoldRush } from '../entrance';
import { getSelfSeatNoOnServer } from '../seating';
import type { PlayerViewReflex } from './PlayerViewReflex';
import type { Seat } from './Seat';

const { Bankrupt, Charging, ChargeGiveup, ChargeRevive, Escape } = EffectCompound;

/** The table at which a bankrupt player may claim relief. */
const TICKET_ENTRANCE = '61000';
/**
 * Delay in `giveUp` between the give-up effect and the bankrupt one.
 */
const WHITE_FLAG_SECONDS = 1;

export enum BankruptcyState {
  Normal = 0,
  /** Out of coins, with time to top up. */
  Waiting = 1,
  Left = 16,
  Ruined = 17,
}

/**
 * `eliminated` is tested first, so both flags together give Ruined (17), while `bankruptcy` alone
 * gives Waiting (1).
 */
function stateOf({ eliminated, bankruptcy }: PlayerGameData): BankruptcyState {
  if (eliminated) return bankruptcy ? BankruptcyState.Ruined : BankruptcyState.Left;
  return bankruptcy ? BankruptcyState.Waiting : BankruptcyState.Normal;
}

/** Who has run out of coins in a Gold Rush: the marks at their seats, and the dialogs for the player. */
export class Bankruptcy {
  private readonly states = new Map<number, BankruptcyState>();
  /**
   * Zero chances until the server answers, so `canReceiveAlms` starts out false.
   */
  private relief: GoldRushAlms = { receiveTimes: 0, totalReceiveTimes: 0 };

  constructor(private readonly view: PlayerViewReflex) {}

  get canReceiveAlms(): boolean {
    return this.relief.receiveTimes > 0;
  }

  /** Without an answer, the player is offered the shop. */
  async queryRelief(): Promise<void> {
    if (!isGoldRush()) return;
    const relief = await Apps.httpProxy.queryGrAlmsRecTimes().catch(() => undefined);
    if (relief) this.onNotifyGoldRushAlmsUpdate(relief);
  }

  onNotifyGoldRushAlmsUpdate({ receiveTimes, totalReceiveTimes }: GoldRushAlms): void {
    this.relief = { receiveTimes, totalReceiveTimes };
  }

  /**
   * A seat that no update has mentioned has no state and counts as still in the match.
   */
  isEliminated(sitNo: number): boolean {
    const state = this.states.get(sitNo);
    return state === BankruptcyState.Left || state === BankruptcyState.Ruined;
  }

  update(players: readonly PlayerGameData[] = []): void {
    if (!isGoldRush()) return;
    // Worked out over the whole list before any seat changes, so that `recover` can tell whether
    // the wait dialog is still needed for another seat, whatever the order of the players.
    const somebodyWaits = players.some((player) => stateOf(player) === BankruptcyState.Waiting);
    for (const player of players) this.updatePlayerBankruptcyStatus(player, somebodyWaits);
    // The pieces of a player who is out leave the board.
    this.view.chessboard.camps.reloadGridPieceCat();
  }

  /** Opens the dialog that fits a bankrupt player who has `remaining` chances of a subsidy. */
  updatePlayerSubsudyRemainTimes(userId: string, bankrupt: boolean, remaining: number): void {
    if (!isGoldRush() || !bankrupt) return;
    // Another player's bankruptcy opens the wait dialog whatever their chances are; for the
    // player's own, 0 remaining opens nothing.
    if (userId !== ModelLocator.userId) this.waitForOthers();
    else if (remaining !== 0) this.offerTopUp();
  }

  private updatePlayerBankruptcyStatus(player: PlayerGameData, somebodyWaits: boolean): void {
    const { sitNo = 0 } = player;
    const seat = this.view.seatOf(sitNo);
    const isOwn = sitNo === getSelfSeatNoOnServer();
    // The old state must be read before the next line overwrites it, or the step from Waiting to
    // Ruined could not be recognised.
    const [before, state] = [this.states.get(sitNo), stateOf(player)];
    this.states.set(sitNo, state);
    seat.part('Compound').active = true;

    if (state === BankruptcyState.Left) seat.effects.start(Escape);
    else if (state === BankruptcyState.Waiting) this.beginWait(seat, isOwn);
    else if (state === BankruptcyState.Normal) this.recover(seat, isOwn, somebodyWaits);
    else if (before === BankruptcyState.Waiting) this.giveUp(seat, isOwn);
    else {
      seat.die.setTouziActive(false);
      seat.effects.start(Bankrupt);
      seat.effects.end(Charging, ChargeRevive, ChargeGiveup, Escape);
    }
  }

  private beginWait(seat: Seat, isOwn: boolean): void {
    seat.effects.start(Charging);
    if (!isOwn) {
      // A player who is out of coins too gets no wait dialog on top of their own top-up dialog.
      if (!this.view.isSelfBankrupt()) this.waitForOthers();
      return;
    }
    const hasRelief = this.canReceiveAlms && ModelLocator.entranceId === TICKET_ENTRANCE;
    if (hasRelief) veltro.gui.open(UIID.AlmsGoldRushPopup, this.relief);
    else this.offerTopUp();
    FirebaseAnalysis.analytics(FirebaseEventNames.GAME_BANKRUPTCY);
  }

  private recover(seat: Seat, isOwn: boolean, somebodyWaits: boolean): void {
    seat.effects.end(Charging, ChargeRevive, ChargeGiveup, Escape, Bankrupt);
    if (!isOwn) return;
    closeOwnDialogs();
    if (!somebodyWaits) veltro.gui.remove(UIID.LudoBankruptWaitDialog);
  }

  private giveUp(seat: Seat, isOwn: boolean): void {
    seat.effects.start(ChargeGiveup);
    seat.effects.end(Charging);
    // Not on the view's schedule, which the player's own result cancels.
    tween(seat.node)
      .delay(WHITE_FLAG_SECONDS)
      .call(() => seat.effects.start(Bankrupt))
      .start();
    // For another seat the wait dialog stays here. The player's own `recover` removes it once no
    // player in the update is waiting.
    if (!isOwn) return;
    closeOwnDialogs();
    veltro.gui.remove(UIID.LudoBankruptWaitDialog);
  }

  private offerTopUp(): void {
    const { CompoundBets, CompoundConfigId } = this.view.chessboard.hud;
    veltro.gui.open(UIID.LudoBankruptChargeDialog, { bets: CompoundBets, configId: CompoundConfigId });
  }

  private waitForOthers(): void {
    veltro.gui.open(UIID.LudoBankruptWaitDialog, { playerView: this.view });
  }
}
