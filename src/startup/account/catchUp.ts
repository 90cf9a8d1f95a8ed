import { clock, input, type TimerId } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { isVip } from '@/model/player/isVip';
import { progressOf } from '@/model/records/modelRecords';

/** For when pushes may have been missed: in the background, or while the socket was down. */
export async function refreshCapital(): Promise<void> {
  const { userId } = ModelLocator;
  const { asked } = veltro.http;
  const { balances } = asked;
  // An answer that is on its way may come from before what was missed.
  asked.noteNews();
  const takeBalances = Monetary.Ins.awaitBalances();
  const items = Apps.httpProxy.propsList(true).catch(() => console.warn('The items were not refreshed'));
  const offers = Apps.httpProxy.activityQuery(true).catch(() => console.warn('The offers were not refreshed'));
  const membership =
    isVip() && Apps.httpProxy.vipInfo(true).catch(() => console.warn('The membership was not refreshed'));
  const capital = await Apps.httpProxy.capital().catch(() => console.warn('The balances were not refreshed'));
  if (!capital || userId !== ModelLocator.userId) return;
  takeBalances(capital);
  const { user } = ModelLocator;
  for (const field of ['level', 'experience', 'nextExp'] as const) user[field] = capital[field] ?? user[field];
  user.progressExp = progressOf(user);
  await Promise.all([items, offers, membership]);
  // These answers may have undone what was pushed meanwhile.
  if (asked.balances !== balances && userId === ModelLocator.userId) await refreshCapital();
}

/** The pauses before it reads again, the longest time that one reading takes, and how long a trouble is remembered. */
const MS = { first: 2000, longest: 60_000, patience: 20_000, memory: 180_000 };
const A_DAY = 86_400;

/**
 * Has everything read again that may have changed unseen: balances, items, red dots, the server's time and the open
 * screens. It does so after each reconnection, as the player comes back to the app, when the server's day begins, as a
 * membership ends, with a new level, after whatever was bought or granted, after a trade that was refused or not answered,
 * after one during which something was read, and, with growing pauses, after a read that has failed. The end of a week or a
 * season has the open screens alone read again.
 * Who repeats what: "What a bad line has lost" in ARCHITECTURE.md.
 */
export class CatchUp {
  private running = 0;
  private begunAt = 0;
  private next?: TimerId;
  private pause = MS.first;
  private lastFailure = 0;
  private today = 0;

  /** What it asks fails in silence, since it is asked again. A player who touches the screen meanwhile asks as well. */
  get isSilent(): boolean {
    return this.running > 0 && input.touchedAt < this.begunAt;
  }

  async run(): Promise<void> {
    clock.clear(this.next);
    this.next = undefined;
    if (!ModelLocator.isSignedIn) return;
    this.running++;
    this.begunAt = clock.uptime();
    Apps.redProxy.redPoint();
    Apps.httpProxy.reqServerTime().catch(() => {});
    // Some questions are never answered.
    await Promise.race([Promise.all([refreshCapital(), veltro.gui.reload()]), clock.wait(MS.patience)]);
    this.running--;
  }

  /** A read has failed. One that always fails, whoever asks for it, must not have all the others repeated every moment. */
  soon(): void {
    const now = clock.uptime();
    if (now - this.lastFailure > MS.memory) this.pause = MS.first;
    this.lastFailure = now;
    if (this.next !== undefined) return;
    this.next = clock.setTimeout(() => void this.run(), this.pause);
    this.pause = Math.min(this.pause * 2, MS.longest);
  }

  /** Also the end of the membership, which nobody tells. */
  watchDay(): void {
    const { today } = this;
    const { httpProxy } = Apps;
    const hasLapsed = httpProxy.serverTime > httpProxy.vipEnds;
    if (hasLapsed) httpProxy.vipEnds = Number.POSITIVE_INFINITY;
    this.today = Math.floor(httpProxy.serverTime / A_DAY);
    if (hasLapsed || (today > 0 && this.today > today)) void this.run();
  }
}
