/*
 * Brings the seats' coin figures in line with server notices and animates the coins that pass
 * between them. A capital notice sets the amount, label and effects of the seats it lists, but
 * only in Gold Rush. An extra-earn notice goes through transfersOf, which works on the items
 * alone, and each resulting transfer then flies independently of the others. Seats are looked up
 * through the shared view, and effects start and end on the seat that shows them.
 */
import { Label } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import type { ExtraEarnItem, ExtraEarnNotifyResp, InGameCapitalItem, InGameCapitalNotifyResp } from '@/model/wire/ludo';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { EffectCompound } from '../../board/CompoundEffect';
import { FLAMING_STREAK, floatCoinChange, flyCoins, timePayment } from '../../board/coinFlight';
import { componentAt } from '../../board/nodeAt';
import { isGoldRush } from '../entrance';
import type { PlayerViewReflex } from './PlayerViewReflex';

const EARN_TIP = { delay: 2.5, seconds: 2, y: 40 };

/** Coins that fly to one seat, and the figures shown when they have landed. */
export interface Transfer {
  spenders: [sitNo: number, change: number][];
  earner: number;
  total: number;
}

/** A notice has one earner or one spender. A spender who pays several shows the whole loss with each flight. */
export function transfersOf(items: readonly ExtraEarnItem[]): Transfer[] {
  const all = items.map(({ earnerSitNo = 0, spenderSitNo = 0, earnNum = 0 }) => ({
    earnerSitNo,
    spenderSitNo,
    earnNum,
  }));
  // With a single item, second falls back to first, so the earners match and the one-earner branch
  // handles it.
  const [first, second = first] = all;
  const paid = all.filter(({ earnNum }) => earnNum > 0);
  const total = paid.reduce((sum, { earnNum }) => sum + earnNum, 0);
  if (!first || total === 0) return [];
  // Seat 1 paying 30 and seat 3 paying 20 to seat 0 give one transfer with spenders [1, -30] and
  // [3, -20] and total 50.
  if (first.earnerSitNo === second?.earnerSitNo) {
    return [
      { spenders: paid.map(({ spenderSitNo, earnNum }) => [spenderSitNo, -earnNum]), earner: first.earnerSitNo, total },
    ];
  }
  // Seat 0 paying 30 to seat 1 and 20 to seat 2 gives two transfers, both with spender [0, -50],
  // with totals 30 and 20.
  return paid.map(({ earnerSitNo, earnNum }) => ({
    spenders: [[first.spenderSitNo, -total]],
    earner: earnerSitNo,
    total: earnNum,
  }));
}

/** The seats' Gold Rush pools, and the coins that pass between them. */
export class SeatMoney {
  constructor(private readonly view: PlayerViewReflex) {}

  updateAllPlayerCoins({ items = [] }: InGameCapitalNotifyResp): void {
    if (!isGoldRush()) return;
    for (const item of items) {
      this.updatePlayerCoin(item.sitNo, item.coinCache);
      this.updatePlayerBankruptcy(item);
      this.updatePlayerFlame(item.sitNo, item.coinStreak);
    }
  }

  updatePlayerCoin(sitNo: number | undefined, amount = 0): void {
    const seat = this.view.seatOf(sitNo);
    // The stored coin keeps a negative amount as it came, while the label shows nothing below 0.
    seat.coin = amount;
    seat.part('Compound').active = true;
    componentAt(seat.node, 'Compound/CompoundCoinTxt', Label).string = Utils.Tool.indent(Math.max(0, amount));
  }

  handleExtraEarn({ item = [] }: ExtraEarnNotifyResp): void {
    for (const transfer of transfersOf(item)) void this.flyCoin(transfer);
  }

  /** Tells the player, at their own seat, that a six wins coins. */
  async showEarnCoinTip(): Promise<void> {
    const { view } = this;
    const tip = await ResCtrl.Ins.getExtraEarnTipAsync();
    // The match can be gone by the time the tip has loaded.
    if (!tip || !view.isValid) return;
    tip.y = EARN_TIP.y;
    view.scheduleOnce(() => view.ownSeat.node.addChild(tip), EARN_TIP.delay);
    // Both delays count from the same moment, so the tip appears after 2.5 seconds and goes after
    // 4.5.
    view.scheduleOnce(() => tip.destroy(), EARN_TIP.delay + EARN_TIP.seconds);
  }

  private updatePlayerBankruptcy({ sitNo, resurgence }: InGameCapitalItem): void {
    if (resurgence) this.view.seatOf(sitNo).effects.start(EffectCompound.ChargeRevive);
  }

  /**
   * Runs with every item of a capital notice: the seat's effects ignore a repeated start, and a
   * missing streak counts as 0 and puts the flame out.
   */
  private updatePlayerFlame(sitNo: number | undefined, streak = 0): void {
    const { effects } = this.view.seatOf(sitNo);
    if (streak >= FLAMING_STREAK) effects.start(EffectCompound.Flame);
    else effects.end(EffectCompound.Flame);
  }

  private flyCoin({ spenders, earner, total }: Transfer): Promise<void> {
    const { view } = this;
    const { node, effects } = view.seatOf(earner);
    const flights = spenders.map(([sitNo]) => flyCoins(view, view.seatOf(sitNo).node, node));
    return timePayment(view, flights, {
      onArriving: () => effects.start(EffectCompound.CoinTransfer),
      onLanded: () => {
        for (const [sitNo, change] of spenders) floatCoinChange(view.seatOf(sitNo).node, change);
        floatCoinChange(node, total);
        effects.end(EffectCompound.CoinTransfer);
      },
    });
  }
}
