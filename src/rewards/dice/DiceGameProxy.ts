import { localStore } from '@/engine/localStore';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { Routing } from '@/net/api/Routing';
import { ask } from '@/net/http/ask';
import type { AccountKeeper } from '@/net/proxies/forgetAccount';
import { DiceBetType, isBet, MinBetNum, payoutFactor } from './DiceBetType';

const RECORD_LENGTH = 8;

/** The bets of "Lucky 7", `Apps.diceGameProxy`. The server alone decides a bet and moves the gold. */
export class DiceGameProxy extends BaseProxy implements AccountKeeper {
  static readonly NAME = 'DiceGameProxy';
  static readonly BET_RECORD_KEY = 'DiceGameBetRecord';

  private last = { type: DiceBetType.Small, amount: MinBetNum, result: 0 };
  private totals: readonly number[] = [];

  get betType(): DiceBetType {
    return this.last.type;
  }

  get lastBetNum(): number {
    return this.last.amount;
  }

  /** Above 0 when the last bet won. */
  get betResult(): number {
    return this.last.result;
  }

  /** The totals of the last throws, oldest first. */
  get betRecord(): readonly number[] {
    return this.totals;
  }

  override onRegister(): void {
    const stored = Number(localStore.getItem(DiceGameProxy.BET_RECORD_KEY));
    this.last.amount = isBet(stored) ? stored : MinBetNum;
  }

  forgetAccount(): void {
    this.totals = [];
  }

  /** Calls back only for a bet that the server settled. */
  async diceGamePlay(
    betAmount: number,
    guessBetType: DiceBetType,
    callback: (won: boolean, settled: DiceBetType) => void,
  ): Promise<void> {
    const verdict = await ask(Routing.apis.throwDice, { betAmount, guessBetType }).catch((message) =>
      console.warn('The bet was not taken', message),
    );
    if (!verdict) return;
    this.last = { type: verdict.guessBetType ?? guessBetType, amount: betAmount, result: verdict.result };
    callback(this.betResult > 0, this.betType);
  }

  addBetRecord(total: number): void {
    this.totals = [...this.totals, total].slice(-RECORD_LENGTH);
    veltro.message.dispatchEvent(GameEvent.DiceGameResult);
  }

  /** The gold that the last bet won or, below 0, lost. */
  getBetResultScore(): number {
    const { type, amount, result } = this.last;
    return result > 0 ? result * amount * payoutFactor(type) : -amount;
  }

  saveLastBet(): void {
    localStore.setItem(DiceGameProxy.BET_RECORD_KEY, String(this.lastBetNum));
  }
}

declare module '@/model/Apps' {
  interface Proxies {
    diceGameProxy: DiceGameProxy;
  }
}
