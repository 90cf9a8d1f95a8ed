import type { Account } from './Accounts';

/** How often a player may do something: so many times within a span. */
export class Allowance {
  private readonly uses = new WeakMap<Account, number[]>();

  constructor(
    private readonly uptime: () => number,
    private readonly most: number,
    private readonly spanMs: number,
  ) {}

  isSpent(account: Account): boolean {
    return this.recentUses(account).length >= this.most;
  }

  /** False when there is none left. */
  use(account: Account): boolean {
    if (this.isSpent(account)) return false;
    this.uses.set(account, [...this.recentUses(account), this.uptime()]);
    return true;
  }

  private recentUses(account: Account): number[] {
    const since = this.uptime() - this.spanMs;
    return (this.uses.get(account) ?? []).filter((time) => time > since);
  }
}
