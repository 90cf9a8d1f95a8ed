import { localStore } from '@/engine/localStore';
import { LanguageData } from '@/framework/language/LanguageData';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { Routing } from '@/net/api/Routing';
import { askQuietly, type Failure } from '@/net/http/ask';
import type { AccountKeeper } from '@/net/proxies/forgetAccount';
import { tellFailure } from '@/net/tellFailure';
import { DiceBetType, isBet, MinBetNum, payoutFactor } from './DiceBetType';

const RECORD_LENGTH = 8;

/** Without an answer the bet may have been settled all the same, and the player must not take it for void. */
const tellFate: Failure = (reply) =>
  tellFailure(reply?.code === undefined ? LanguageData.getLangByID('dice_unanswered') : reply.message);

/** The bets of "Lucky 7", `Apps.diceGameProxy`. The server alone decides a bet and moves the gold. */
export class DiceGameProxy extends BaseProxy implements AccountKeeper {
  static readonly BET_RECORD_KEY = 'DiceGameBetRecord';

  private last = { type: DiceBetType.Small, amount: MinBetNum, result: 0 };
  private totals: readonly number[] = [];
  private settling?: Promise<boolean>;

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
    this.settling = undefined;
  }

  /**
   * Calls back only for a bet that the server settled. Of any other the player is told before the promise resolves.
   * While one is being settled, also by a screen that has closed, this tells of that one and places none.
   */
  async diceGamePlay(
    betAmount: number,
    guessBetType: DiceBetType,
    callback: (won: boolean, settled: DiceBetType) => void,
  ): Promise<void> {
    this.settling ??= this.settle(betAmount, guessBetType).finally(() => {
      this.settling = undefined;
    });
    if (await this.settling) callback(this.betResult > 0, this.betType);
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

  private async settle(betAmount: number, guessBetType: DiceBetType): Promise<boolean> {
    const bet = { betAmount, guessBetType };
    const verdict = await askQuietly(Routing.apis.throwDice, bet, tellFate).catch(() => undefined);
    if (verdict) this.last = { type: verdict.guessBetType ?? guessBetType, amount: betAmount, result: verdict.result };
    return verdict !== undefined;
  }
}
