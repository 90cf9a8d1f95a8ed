import { TimerUtil } from '@/framework/time/TimerUtil';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from './Apps';
import { GoodsType, Money } from './EnumLocator';
import { UIID } from './UIID';

/** Below this much gold a player cannot enter any match, and is offered relief. */
export const RELIEF_THRESHOLD = 500;

const CURRENCIES = ['coin', 'diamond'] as const;
type Balances = { [Kind in (typeof CURRENCIES)[number]]?: number };

const isAmount = (value: unknown): value is number => typeof value === 'number' && !Number.isNaN(value);

/** The player's balances. A write of anything but a number is ignored. */
export class Monetary {
  private static instance?: Monetary;

  static get Ins(): Monetary {
    Monetary.instance ??= new Monetary();
    return Monetary.instance;
  }

  /** Screens bind to this record under the tag `MONEY`. */
  readonly money = {
    num_coin: 0,
    str_coin: '0',
    num_diamond: 0,
    str_diamond: '0',
    num_double_exp: 0,
    race_open_ticket: 0,
    str_race_open_ticket: '0',
  };

  /** Lets `checkAlmsVerification` act; off while a match result is on its way. */
  enableAlmsVerification = false;

  private doubleExpTimer?: number;
  /** How often each balance has been pushed. */
  private readonly pushes = { coin: 0, diamond: 0 };

  get coin(): number {
    return this.money.num_coin;
  }

  set coin(amount: number | undefined) {
    if (!isAmount(amount)) return;
    this.money.num_coin = amount;
    this.money.str_coin = Utils.Tool.indent(amount);
  }

  get diamond(): number {
    return this.money.num_diamond;
  }

  set diamond(amount: number | undefined) {
    if (!isAmount(amount)) return;
    this.money.num_diamond = amount;
    this.money.str_diamond = Utils.Tool.indent(amount);
  }

  /** Tournament tickets. */
  get raceOpenTicket(): number {
    return this.money.race_open_ticket;
  }

  set raceOpenTicket(amount: number | undefined) {
    if (!isAmount(amount)) return;
    this.money.race_open_ticket = amount;
    this.money.str_race_open_ticket = Utils.Tool.indent(amount);
  }

  /** Seconds of double experience as last told; falls to 0 when they are over. */
  get doubleExp(): number {
    return this.money.num_double_exp;
  }

  set doubleExp(seconds: number | undefined) {
    if (!isAmount(seconds)) return;
    this.money.num_double_exp = seconds;
    if (this.doubleExpTimer !== undefined) TimerUtil.clear(this.doubleExpTimer);
    const expire = () => {
      this.doubleExp = 0;
    };
    this.doubleExpTimer = seconds > 0 ? TimerUtil.timeout(seconds * 1000, expire) : undefined;
  }

  /** Takes what the server says by itself. */
  push(balances: Balances): void {
    for (const kind of CURRENCIES) {
      if (balances[kind] === undefined) continue;
      this.pushes[kind]++;
      this[kind] = balances[kind];
    }
  }

  /** Call it before asking for the balances. What it gives takes the answer, but for what has been pushed meanwhile. */
  awaitBalances(): (answer: Balances) => void {
    const before = { ...this.pushes };
    return (answer) => {
      for (const kind of CURRENCIES) if (this.pushes[kind] === before[kind]) this[kind] = answer[kind];
    };
  }

  /** Whether the player can pay. If not, the quick shop opens on that currency's tab. */
  consumptionVerification(amount: number | string | undefined, kind: Money, openShop = true): boolean {
    if (kind !== Money.Gold && kind !== Money.Diamond) {
      console.warn(`There is no currency ${kind}`);
      return false;
    }
    const [balance, tab] = kind === Money.Gold ? [this.coin, GoodsType.Gold] : [this.diamond, GoodsType.Diamond];
    const short = balance < Number(amount);
    if (short && openShop) veltro.gui.open(UIID.ShopQuick, tab);
    return !short;
  }

  /** Offers a player who is out of gold the day's relief, or else a starter pack. True when it opened one. */
  almsVerification(): boolean {
    const alms = Apps.httpProxy.activity?.alms;
    if (!alms || this.coin >= RELIEF_THRESHOLD) return false;
    if (alms.almsCoinTimes > 0) veltro.gui.open(UIID.AlmsPopUp);
    else if (alms.starterPackTimes > 0) veltro.gui.open(UIID.ShopQuick, GoodsType.Gold);
    else return false;
    return true;
  }

  checkAlmsVerification(): void {
    if (this.enableAlmsVerification) this.almsVerification();
  }

  /** How many of an item the player owns. */
  async hasProp(propId: string | undefined): Promise<number> {
    if (!propId) return 0;
    const props = await Apps.httpProxy.propsList().catch(() => undefined);
    return props?.[propId]?.propNum ?? 0;
  }
}
